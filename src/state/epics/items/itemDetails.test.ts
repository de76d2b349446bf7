/*
 * Follows a tap on an item, combo or product group from the load action through the service reply
 * to the page that opens, the dialog that is shown and the state left behind. The three services
 * are mocks whose default replies arrive synchronously, so a test can look at the result right
 * after `start` returns. `start` sets up the order's store, dispatches the given actions in order
 * and offers `opened` and `dialog` to read the outcome. Where timing matters, a test swaps in a
 * Subject and replies after the customer has moved on. Later groups cover failed loads, choices
 * carried over to an item picked again, and the places of a combo.
 */
import { NEVER, of, Subject, throwError } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DeliveryMethods } from '#/foundation/constants';
import { ErrorDisplayType } from '#/foundation/errors';
import { backAction, jumpToAction, navigateAction, resetAction } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { parseOrderItem, type SentOrderItem } from '#/state/actions/bag/orderLine';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { addItemToComboAction, setComboSelectedCategoryAction } from '#/state/actions/items/comboDetails';
import { sent } from '#/state/actions/items/condiment.testing';
import { setMenuItemForEditAction } from '#/state/actions/items/itemDetails';
import {
  getProductGroupDetailsAction,
  loadComboDetailsAction,
  loadMenuItemDetailsAction,
} from '#/state/actions/items/itemLoading';
import {
  type ItemDetailsReply,
  parseMenuItemWithDetails,
  type SentItemDetails,
} from '#/state/actions/items/itemRecord';
import { setProductGroupFinalCondimentsSelectionAction } from '#/state/actions/items/productGroupDetails';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import type * as services from '#/state/services/items/itemDetails';
import { startStore } from '#/state/store.testing';
import {
  createGetProductGroupDetailsEpic,
  createLoadComboDetailsEpic,
  createLoadMenuItemDetailsEpic,
} from './itemDetails';

const place = { storeNumber: '00571', deliveryMethod: DeliveryMethods.CURBSIDE };
/**
 * `minItems: 1` makes the set one that has to be answered, which is why it counts among the
 * `requiredCondimentSets`.
 */
const set = (id: string) => ({ condimentSetUUID: id, minItems: 1, condiments: [sent(`${id} 1`)] });
/**
 * The spread is shallow: a test that passes its own `condimentSets` replaces both 'size' and
 * 'bread' rather than adding to them.
 */
const reply = (menuItemUUID: string, menuItemJson: SentItemDetails = {}) => ({
  httpStatus: 200,
  menuItemUUID,
  menuItemJson: { displayName: menuItemUUID, condimentSets: [set('size'), set('bread')], ...menuItemJson },
});
const combo = (id: string) => ({ httpStatus: 200, comboUUID: id, comboItems: [{ comboGroupUUID: 'side' }] });

const getItem = vi.fn<typeof services.getMenuItemDetails>();
const getCombo = vi.fn<typeof services.getComboDetails>();
const getGroup = vi.fn<typeof services.getProductGroupDetails>();
// The reset also discards one-time replies that a test queued but didn't use, and the recorded
// calls. The defaults echo the requested id, so 'wrap' gets a reply for 'wrap'.
beforeEach(() => {
  getItem.mockReset().mockImplementation(({ menuItemId }) => of(reply(menuItemId)));
  getCombo.mockReset().mockImplementation(({ comboId }) => of(combo(comboId)));
  getGroup.mockReset().mockImplementation(({ productGroupId }) => of(reply(productGroupId, { isProductGroup: true })));
});

function start(...before: AppAction[]) {
  const store = startStore(
    createLoadMenuItemDetailsEpic(getItem),
    createLoadComboDetailsEpic(getCombo),
    createGetProductGroupDetailsEpic(getGroup),
  );
  // `loadMenuItemDetailsAction` is given just an id here, so the store number and delivery method
  // expected in the request have to come from this setup. It must precede the actions in `before`.
  store.dispatch(confirmOrderSetupAction(place.deliveryMethod, { storeNumber: '00571', coords: null, address: null }));
  for (const action of before) store.dispatch(action);
  // Collects the navigations in order, including those that a test dispatches itself. The
  // `flatMap` filters and narrows the action type in one step.
  const opened = () => store.dispatched.flatMap(action => (action.type === 'NAVIGATE' ? [action] : []));
  // Not every kind of dialog has a description, so the key is looked for first; without one the
  // result is undefined.
  const dialog = () => {
    const { modalProps } = store.getState().modal;
    return modalProps && 'description' in modalProps ? modalProps.description : undefined;
  };
  return { ...store, opened, dialog };
}

/**
 * The id 7 matches the second argument of `loadMenuItemDetailsAction('club', 7)`, which makes that
 * load an edit of this line. A line that can't be parsed throws, so a bad fixture fails at once
 * instead of passing undefined on.
 */
const line = (fields: SentOrderItem) => {
  const parsed = parseOrderItem({ orderMenuItemId: 7, menuItemUUID: 'club', ...fields });
  if (!parsed) throw new Error('No line');
  return parsed;
};

const openGroup = getProductGroupDetailsAction({ ...place, productGroupId: 'coffee' });
const openCombo = (comboId = 'trio') => loadComboDetailsAction({ ...place, comboId });

const goHome = resetAction(0, [navigateAction({ routeName: 'Tabs', key: 'Tabs' })]);

describe('a tap', () => {
  it('opens the item, with a step for each of its sets', () => {
    const late = new Subject<ReturnType<typeof reply>>();
    getItem.mockReturnValueOnce(late);
    const { getState, opened } = start(loadMenuItemDetailsAction('club'));
    late.next(reply('club'));
    expect(getItem).toHaveBeenCalledWith(expect.objectContaining({ ...place, menuItemId: 'club' }));
    expect(opened()).toMatchObject([{ routeName: 'MenuItemDetails', params: { slideUp: true } }]);
    // `toMatchObject` compares the length of arrays too, so the two empty objects demand exactly
    // two steps, one for 'size' and one for 'bread'.
    expect(getState().item).toMatchObject({ requiredCondimentSets: [{}, {}], error: null });
    expect(getState().loading.isActive).toBe(false);
  });

  it('followed by another one opens that alone', () => {
    const late = new Subject<ReturnType<typeof reply>>();
    getItem.mockReturnValueOnce(late);
    const { opened } = start(loadMenuItemDetailsAction('club'), loadMenuItemDetailsAction('wrap'));
    // The wrap has been answered and opened already. The late club reply belongs to the tap it
    // replaced and must not open a second page.
    late.next(reply('club'));
    expect(opened().map(({ key }) => key)).toEqual(['MenuItemDetails-wrap']);
  });

  // Each row is a way of leaving while the item is still loading. Both the loading state and the
  // late reply are tested, since clearing only the first would still pull the customer to a page
  // they no longer want.
  it.each<[string, AppAction]>([
    ['a sign-out', logoutSuccessAction()],
    ['a step back', backAction()],
    ['a message that leads Home', goHome],
    ['a look at the favorites', jumpToAction(1)],
    ['a tap on another tab', navigateAction({ routeName: 'HomeRoot' })],
    ['a step back to another question', setProductGroupFinalCondimentsSelectionAction(new Map())],
  ])('leads nobody anywhere after %s', (_, leave) => {
    const late = new Subject<ReturnType<typeof reply>>();
    getItem.mockReturnValueOnce(late);
    const { opened, getState } = start(loadMenuItemDetailsAction('club', 7), leave);
    const { loading, modal } = getState();
    expect([loading.isActive, modal.isActive]).toEqual([false, false]);
    late.next(reply('club'));
    // Some of the ways to leave are navigations themselves, so that very action object is taken
    // out before checking that nothing else was opened.
    expect(opened().filter(action => action !== leave)).toEqual([]);
  });

  it('still opens the item when the network was gone for a moment', () => {
    const late = new Subject<ReturnType<typeof reply>>();
    getItem.mockReturnValueOnce(late);
    // These two navigations come from the connection, not from the customer, so unlike the ones
    // above they must not cancel the load. They appear in `opened` as well, hence the look at the
    // last entry.
    const flows = (['Offline', 'App'] as const).map(routeName => navigateAction({ routeName }));
    const { opened } = start(loadMenuItemDetailsAction('club'), ...flows);
    late.next(reply('club'));
    expect(opened().at(-1)).toMatchObject({ routeName: 'MenuItemDetails' });
  });

  // The reply is withheld for good, so it is the step back itself that has to end the edit.
  it('on a line of the bag changes nothing more once it is given up', () => {
    getItem.mockReturnValueOnce(NEVER);
    const { getState } = start(setMenuItemForEditAction(line({})), loadMenuItemDetailsAction('club', 7), backAction());
    expect(getState().item.menuItemForEdit).toBeUndefined();
  });

  // What was begun is left in the state when a message leads away, so the reset has to clear it.
  // Otherwise the wrap could be taken for a part of the combo, a member of the group or the new
  // version of the edited line.
  it.each<[string, AppAction[]]>([
    ['a combo', [openCombo()]],
    ['a product group', [openGroup, loadMenuItemDetailsAction('large-coffee')]],
    ['an edit', [setMenuItemForEditAction(line({})), loadMenuItemDetailsAction('club', 7)]],
  ])('after a message that led away from %s has nothing to do with that', (_, before) => {
    const { getState } = start(...before, goHome, loadMenuItemDetailsAction('wrap'));
    const { item, productGroupMenuItem, comboDetails } = getState();
    expect([item.menuItemForEdit, productGroupMenuItem.productGroup]).toEqual([undefined, undefined]);
    expect(comboDetails.comboMenuItem).toBeNull();
  });

  // The group asks for 'size' and the item's default reply holds 'size' and 'bread', so only
  // 'bread' is left to ask. The item follows the group's page and therefore doesn't slide up.
  it('on a product group opens its questions, which the item doesn’t ask again', () => {
    getGroup.mockReturnValue(of(reply('coffee', { isProductGroup: true, condimentSets: [set('size')] })));
    const { getState, opened } = start(openGroup, loadMenuItemDetailsAction('large-coffee'));
    expect(opened()).toMatchObject([{ routeName: 'ProductGroupDetails' }, { params: { slideUp: false } }]);
    expect(getState().item.requiredCondimentSets.map(({ condimentSetId }) => condimentSetId)).toEqual(['bread']);
  });

  it('on a product group with a recipe card opens that, unless a line is edited', () => {
    getGroup.mockReturnValue(of(reply('latte', { isProductGroup: true, customizableIndicator: 3 })));
    const { opened, dispatch, getState } = start(openGroup);
    expect(opened()).toMatchObject([{ key: 'MenuItemDetails-latte' }]);
    expect(getState().item.menuItem).toMatchObject({ menuItemId: '', productGroupId: 'latte' });
    // The same reply leads to a different page here, because this time the action carries the line
    // being edited.
    dispatch(getProductGroupDetailsAction({ ...place, productGroupId: 'latte', originalMenuItemForEdit: line({}) }));
    expect(opened().at(-1)?.routeName).toBe('ProductGroupDetails');
    expect(getState().productGroupMenuItem.productGroup?.customizationType).toBe('CUSTOMIZABLE');
  });
});

describe('what can’t be opened', () => {
  const nothing: ItemDetailsReply & { httpStatus: number } = { httpStatus: 204 };
  const unavailable = 'This item is unavailable right now. Select a new item to continue';
  // The error is marked to be ignored, yet a tap that leads nowhere still has to be explained, so
  // the table expects a dialog for it too.
  const offline = throwError(() => ({ error: 'Error-0', description: 'Lost', displayType: ErrorDisplayType.IGNORE }));

  it.each<[string, AppAction, () => void, string]>([
    ['an empty item', loadMenuItemDetailsAction('club'), () => getItem.mockReturnValue(of(nothing)), unavailable],
    [
      'an item of which only half has come',
      loadMenuItemDetailsAction('club'),
      () => getItem.mockReturnValue(of({ httpStatus: 200, menuItemUUID: 'club', menuItemJson: {} })),
      unavailable,
    ],
    [
      'an item without its id',
      loadMenuItemDetailsAction('club'),
      () => getItem.mockReturnValue(of({ httpStatus: 200, menuItemJson: { displayName: 'Club' } })),
      unavailable,
    ],
    ['an empty combo', openCombo(), () => getCombo.mockReturnValue(of({ httpStatus: 204 })), unavailable],
    [
      'a combo of nothing',
      openCombo(),
      () => getCombo.mockReturnValue(of({ httpStatus: 200, comboUUID: 'trio', comboItems: [null] })),
      unavailable,
    ],
    [
      'a combo without its id',
      openCombo(),
      () => getCombo.mockReturnValue(of({ httpStatus: 200, comboItems: [{ comboGroupUUID: 'side' }] })),
      unavailable,
    ],
    ['an empty group', openGroup, () => getGroup.mockReturnValue(of(nothing)), unavailable],
    [
      'a group without questions to ask',
      openGroup,
      () => getGroup.mockReturnValue(of(reply('coffee', { customizableIndicator: 2 }))),
      unavailable,
    ],
    [
      'an item behind a lost connection',
      loadMenuItemDetailsAction('club'),
      () => getItem.mockReturnValue(offline),
      'generic',
    ],
    [
      'an unreadable item',
      loadMenuItemDetailsAction('club'),
      () =>
        getItem.mockReturnValue(
          of(
            reply(
              'club',
              JSON.parse(
                '{"condimentSets":[{"condiments":[{"condimentUUID":"a","displayName":7,"choiceTypes":[{}]}]}]}',
              ),
            ),
          ),
        ),
      'generic',
    ],
  ])('is told of %s, and opens nothing', (_, load, prepare, text) => {
    // The rows hold functions because the table is built before `beforeEach` runs; replies set
    // there directly would be wiped by the reset.
    prepare();
    const { opened, dialog, getState } = start(load);
    expect(opened()).toEqual([]);
    expect(getState().modal.modalName).toBe('ERROR_MODAL');
    // 'generic' marks rows where some error dialog must appear but its wording isn't compared.
    if (text !== 'generic') expect(dialog()).toBe(text);
    const { loading, item, productGroupMenuItem, comboDetails } = getState();
    // A failed load must leave neither a waiting screen nor half a product behind. An absent group
    // is undefined in the state, while an absent item or combo is null.
    expect([loading.isActive, item.isLoading, item.menuItem]).toEqual([false, false, null]);
    expect([productGroupMenuItem.productGroup, comboDetails.comboMenuItem]).toEqual([undefined, null]);
  });

  it.each<[string, SentOrderItem, AppAction, boolean]>([
    ['of a line that itself can’t be opened', {}, loadMenuItemDetailsAction('club', 7), false],
    ['of a combo that itself can’t be opened', { isCombo: true }, openCombo(), false],
    ['of a product group that itself can’t be opened', { productGroupUUID: 'coffee' }, openGroup, false],
    ['of a combo one of whose items can’t be opened', { isCombo: true }, loadMenuItemDetailsAction('club'), true],
    [
      'of a product group whose item can’t be opened',
      { productGroupUUID: 'coffee' },
      loadMenuItemDetailsAction('c'),
      true,
    ],
  ])('ends the edit %s: %j', (_, edited, load, goesOn) => {
    // All three services fail, so each row fails whichever one its action asks. The edit ends if
    // the line itself can't be loaded, but goes on if only an item within the combo or group
    // can't, since the page around it is still there.
    const failure = throwError(() => ({ error: 'SE500' }));
    for (const get of [getItem, getCombo, getGroup]) get.mockReturnValue(failure);
    const { getState } = start(setMenuItemForEditAction(line(edited)), load);
    expect(Boolean(getState().item.menuItemForEdit)).toBe(goesOn);
  });
});

describe('an item that is chosen again', () => {
  // 'milk' comes with nothing selected, while 'toppings' comes with 'leaf' selected. An untouched
  // item thus gives ['leaf'], and one with the customer's choices gives ['oat', 'egg'], so the two
  // cases can't be confused.
  const milk = { condimentSetUUID: 'milk', minItems: 1, maxItems: 1, condiments: [sent('oat'), sent('whole')] };
  const toppings = { condimentSetUUID: 'toppings', condiments: [sent('leaf', { isSelected: true }), sent('egg')] };
  const details = { condimentSets: [milk, toppings] };
  const had = [{ condimentUUID: 'oat' }, { condimentUUID: 'egg' }];
  const side = { categoryId: 'side', displayName: 'Side', imageUrl: undefined, menuItems: [] };
  // Carries the same two choices as `had`, but as the selection of a combo place instead of the
  // details of a bag line.
  const part = addItemToComboAction({
    menuItem: parseMenuItemWithDetails(reply('club')),
    productGroupId: '',
    totalCaloriesCount: 340,
    selectedCondiments: [{ condimentId: 'oat' }, { condimentId: 'egg' }],
  });
  // The line holds a small coffee and the test then loads a large one: the ids differ, and the
  // shared group 'coffee' is what links them.
  const coffee = line({ menuItemUUID: 'small-coffee', productGroupUUID: 'coffee', menuItemDetails: had });

  // Carried choices replace the preselected ones rather than joining them: 'leaf' must be gone,
  // since the customer didn't have it. In a combo they carry over only to the same item, so 'wrap'
  // keeps its own defaults although 'club' was in that place.
  it.each<[string, AppAction[], string, string[]]>([
    ['in another size', [setMenuItemForEditAction(coffee), openGroup], 'large-coffee', ['oat', 'egg']],
    ['for its place in a combo', [openCombo(), setComboSelectedCategoryAction(side), part], 'club', ['oat', 'egg']],
    ['for an order of its own', [], 'club', ['leaf']],
    ['after another', [openCombo(), setComboSelectedCategoryAction(side), part], 'wrap', ['leaf']],
  ])('%s has what the customer had in it', (_, before, id, chosen) => {
    getItem.mockReturnValue(of(reply(id, details)));
    const { getState } = start(...before, loadMenuItemDetailsAction(id));
    const sets = getState().item.menuItem?.details?.condimentSets ?? [];
    // The order follows the sets in the reply, milk before toppings, so the expected ids are
    // listed that way.
    const selected = sets.flatMap(({ condiments }) => condiments.filter(({ isSelected }) => isSelected));
    expect(selected.map(({ condimentId }) => condimentId)).toEqual(chosen);
  });
});

describe('a combo', () => {
  const side = { categoryId: 'side', displayName: 'Side', imageUrl: undefined, menuItems: [] };
  // The action names no place: the choice goes to the category that was selected last, so
  // `setComboSelectedCategoryAction` has to come first.
  const add = (id: string) =>
    addItemToComboAction({
      menuItem: parseMenuItemWithDetails(reply(id)),
      productGroupId: '',
      totalCaloriesCount: 340,
      selectedCondiments: [],
    });

  it('keeps the last choice for a place', () => {
    const { getState } = start(openCombo(), setComboSelectedCategoryAction(side), add('fries'), add('salad'));
    const { comboSelection } = getState().comboDetails;
    // Spreading the Map shows both its size and its contents: the salad has to take the place of
    // the fries under the key 'side', not stand beside them.
    expect([...comboSelection].map(([id, { menuItem }]) => [id, menuItem.displayName])).toEqual([['side', 'salad']]);
  });

  it.each([
    ['another combo', openCombo('duo')],
    ['another customer', logoutSuccessAction()],
  ])('leaves nothing of it to %s', (_, next) => {
    const { getState } = start(openCombo(), setComboSelectedCategoryAction(side), add('fries'), next);
    expect(getState().comboDetails).toMatchObject({ comboSelection: new Map(), selectedComboCategory: null });
    // Checked for the sign-out alone, because after 'duo' has been opened a combo is rightly there
    // again.
    if (next.type === 'LOGOUT_SUCCESS') expect(getState().comboDetails.comboMenuItem).toBeNull();
  });
});
