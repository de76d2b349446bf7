import { NEVER, type Observable, of, Subject, throwError } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { itemAddedToBag } from '#/foundation/bagEvents';
import { reportCrash } from '#/platform/crashReporter';
import { backAction, jumpToAction } from '#/router/actions';
import type { ActionType } from '#/state/actions';
import { unseen } from '#/state/actions/app/common';
import * as bag from '#/state/actions/bag/orderBag';
import type { OrderReply } from '#/state/actions/bag/orderRecord';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import type { Reply } from '#/state/services/apiClient';
import { startStore, startStoreAt } from '#/state/store.testing';
import * as adding from './bagAdding';
import * as editing from './bagEditing';
import * as epics from './orderBag';

vi.mock('#/state/analytics/customerDataMenu');
vi.mock('#/state/analytics/customerDataOrder');
vi.mock('#/platform/crashReporter');

const reply = (order: OrderReply = {}): Reply<OrderReply> => ({ httpStatus: 200, ...order });
const bagWith = (...names: string[]) =>
  reply({ orderId: 7, storeNumber: '1', menuItems: names.map(displayName => ({ displayName, menuItemQuantity: 1 })) });

const dropped = { error: 'Error-0', description: 'Gone', displayType: 'Ignore' };
const refused = { error: 'OE1', description: 'No', displayType: 'Custom Dialog' };
const fail = (failure: object) => throwError(() => failure);

type Answer = Observable<Reply<OrderReply>>;

/** `bagAnswers` are what the gateway says to one bag load after another. */
function start(answers: Partial<Record<'add' | 'change' | 'order', () => Answer>>, ...bagAnswers: Answer[]) {
  const { add = () => of(reply()), change = () => of(reply()), order = () => NEVER } = answers;
  const store = startStore(
    adding.createAddItemToOrderEpic(add),
    adding.createAddComboToOrderEpic(add),
    editing.createAdjustItemQuantityInOrderEpic(change),
    editing.createEditItemInOrderEpic(change),
    editing.createRemoveMissingIngredientsEpic(change),
    epics.createLoadCurrentOrderEpic(order),
    epics.createBagDetailsEpic(() => bagAnswers.shift() ?? NEVER),
  );
  const take = (type: ActionType) => store.dispatched.filter(action => action.type === type);
  const names = () => store.getState().currentOrder.currentOrder.menuItems.map(({ displayName }) => displayName);
  return { ...store, take, names, slice: () => store.getState().currentOrder };
}

const toRoute = (name: string) => ({ routeName: name, key: name });

const bagel = { menuItemId: 'm1', storeNumber: '1' };

it('sends one add for two taps, and ends the wait of both', () => {
  const answer = new Subject<Reply<OrderReply>>();
  const add = vi.fn(() => answer);
  const { dispatch, slice } = start({ add });
  dispatch(bag.addItemToOrderAction(bagel));
  dispatch(bag.addItemToOrderAction(bagel));
  expect(slice().isAddingItemToOrder).toBe(true);
  answer.next(reply());
  answer.complete();
  expect(add).toHaveBeenCalledOnce();
  expect(slice()).toMatchObject({ isAddingItemToOrder: false, isLoading: false });
  dispatch(bag.addItemToOrderAction(bagel));
  expect(add).toHaveBeenCalledTimes(2);
});

it('reports a failed add under the name by which it is looked for', () => {
  start({ add: () => fail(refused) }).dispatch(bag.addItemToOrderAction(bagel));
  expect(reportCrash).toHaveBeenCalledWith(expect.objectContaining({ message: 'ADD_TO_BAG' }));
});

it('doesn’t let the next customer wait for an add of the last one', () => {
  const add = vi.fn((): Answer => NEVER);
  const { dispatch, slice } = start({ add });
  dispatch(bag.addItemToOrderAction(bagel));
  dispatch(logoutSuccessAction());
  expect(slice().isAddingItemToOrder).toBe(false);
  dispatch(bag.addItemToOrderAction(bagel));
  expect(add).toHaveBeenCalledTimes(2);
});

it.each([
  ['broke off', dropped, { title: 'Is It in Your Bag?' }],
  ['broke the gateway', { ...refused, error: 'SE500' }, { title: 'Is It in Your Bag?' }],
  ['was refused', refused, { title: 'Something Went Wrong', errorCode: 'OE1' }],
  ['was refused with a banner', { ...refused, displayType: 'Banner' }, { errorCode: 'OE1' }],
])('tells of an add that %s, and counts the bag anew', (_, failure, modalProps) => {
  const { dispatch, take, slice } = start({ add: () => fail(failure) });
  dispatch(bag.addItemToOrderAction(bagel));
  dispatch(bag.addComboToOrderAction({ comboMenuItem: {}, comboSelection: new Map() }));
  expect(take('OPEN_MODAL')).toMatchObject([{ modalProps }, { modalProps }]);
  expect(take('LOAD_CUSTOMER_HOME')).toHaveLength(2);
  expect(slice()).toMatchObject({ isAddingItemToOrder: false, isLoading: false });
});

it('doesn’t take an add for failed because nobody can read what goes with it', () => {
  const odd = JSON.parse('{"httpStatus":200,"recommendations":[{"menuItemUUID":5,"displayName":{}}]}');
  const { dispatch, take } = start({ add: () => of(odd) });
  dispatch(bag.addItemToOrderAction({ ...bagel, shouldRequestRecommendations: true }));
  expect(take('ADD_ITEM_TO_ORDER_SUCCESS')).toHaveLength(1);
  expect(take('OPEN_MODAL')).toHaveLength(0);
});

it('announces a quick add before the store knows of it', () => {
  const { dispatch, take } = start({});
  const heard = vi.fn(() => take('ADD_ITEM_TO_ORDER_SUCCESS').length);
  const listener = itemAddedToBag.add(heard);
  dispatch(bag.addItemToOrderAction(bagel));
  dispatch(bag.addItemToOrderAction({ ...bagel, shouldRequestRecommendations: true }));
  listener.remove();
  expect(heard).toHaveReturnedWith(0);
  expect(heard).toHaveBeenCalledExactlyOnceWith({ menuItemId: 'm1' });
});

it.each([
  ['succeeds', of(reply()), of(bagWith('Bagel')), ['Bagel']],
  ['breaks off after it arrived', fail(dropped), of(bagWith('Bagel')), ['Bagel']],
  ['breaks off, and so does the reload', fail(dropped), fail(dropped), ['Bagel', 'Soda']],
])('shows what the bag holds when a removal %s', (_, change, reload, left) => {
  const { dispatch, names, slice } = start({ change: () => change }, of(bagWith('Bagel', 'Soda')), reload);
  dispatch(bag.loadBagDetailsAction(true));
  dispatch(bag.adjustItemQuantityInOrderAction({ orderMenuItemId: 2, quantity: 0 }));
  expect(names()).toEqual(left);
  expect(slice().isLoading).toBe(false);
});

it('says why a line stays as it was, though the server meant that for a banner', () => {
  const { dispatch, take } = start({ change: () => fail({ ...refused, displayType: 'Banner' }) });
  dispatch(bag.adjustItemQuantityInOrderAction({ orderMenuItemId: 2, quantity: 3 }));
  expect(take('OPEN_MODAL')).toMatchObject([{ modalProps: { errorCode: 'OE1' } }]);
});

it.each([
  ['at once what the change has left', bagWith('Bagel'), ['Bagel']],
  ['that it loads when the reply tells nothing', reply(), []],
])('shows %s', (_, changed, shown) => {
  const { dispatch, names, slice } = start({ change: () => of(changed) }, of(bagWith('Bagel', 'Soda')));
  dispatch(bag.loadBagDetailsAction(true));
  dispatch(bag.adjustItemQuantityInOrderAction({ orderMenuItemId: 2, quantity: 0 }));
  expect(names()).toEqual(shown);
  expect(slice().isLoading).toBe(true);
});

it('takes a bag without its lines for a failure, not for an empty one', () => {
  const { dispatch, names, slice } = start({}, of(bagWith('Bagel')), of(reply({ orderId: 7, subTotal: 2.5 })));
  dispatch(bag.loadBagDetailsAction(true));
  dispatch(bag.loadBagDetailsAction(true));
  expect(names()).toEqual(['Bagel']);
  expect(slice().error).toMatchObject({ description: 'Unreadable reply' });
});

it.each([
  ['an empty reply', { httpStatus: 204 }],
  ['an order without an id', reply({ menuItems: [] })],
  ['an open order that nothing is in', reply({ orderId: 7, subTotal: 0 })],
  ['a record without a word', reply()],
])('empties the bag after %s', (_, empty) => {
  const { dispatch, names, slice } = start({}, of(bagWith('Bagel')), of(empty));
  dispatch(bag.loadBagDetailsAction(true));
  dispatch(bag.loadBagDetailsAction(true));
  expect(names()).toEqual([]);
  expect(slice().error).toBeNull();
});

it.each([
  ['to the bag', undefined, 1],
  ['nowhere who has gone back', backAction(), 0],
  ['nowhere who looks at another tab', jumpToAction(1), 0],
])('leads the customer after an edit %s', (_, left, count) => {
  const answer = new Subject<Reply<OrderReply>>();
  const { dispatch, take, names } = start({ change: () => answer });
  dispatch(bag.editItemInOrderAction({ orderMenuItemId: 2, menuItemQuantity: 1 }));
  if (left) dispatch(left);
  answer.next(bagWith('Bagel'));
  expect([...take('NAVIGATE'), ...take('RESET')]).toHaveLength(count);
  expect(names()).toEqual(['Bagel']);
});

it('doesn’t put back what was removed since the bag was asked for', () => {
  const late = new Subject<Reply<OrderReply>>();
  const removal = new Subject<Reply<OrderReply>>();
  const { dispatch, names, getState } = start({ change: () => removal }, of(bagWith('Bagel', 'Soda')), late);
  dispatch(bag.loadBagDetailsAction(true));
  dispatch(bag.loadBagDetailsAction(true));
  dispatch(bag.adjustItemQuantityInOrderAction({ orderMenuItemId: 2, quantity: 0 }));
  late.next(bagWith('Bagel', 'Soda'));
  expect(getState()).toMatchObject({ loading: { isActive: true }, currentOrder: { isLoading: true } });
  removal.next(bagWith('Bagel'));
  expect(names()).toEqual(['Bagel']);
});

it('doesn’t show an order that comes late in place of the bag', () => {
  const late = new Subject<Reply<OrderReply>>();
  const { dispatch, names } = start({ order: () => late }, of(bagWith('Bagel')));
  dispatch(bag.loadCurrentOrderAction({ orderId: 1 }));
  dispatch(bag.loadBagDetailsAction(true));
  late.next(bagWith('Last week’s soup'));
  expect(names()).toEqual(['Bagel']);
});

it.each([false, true])('tells only who is still there that the bag doesn’t come: %s', isLeft => {
  const answer = new Subject<never>();
  const place = { index: 0, routes: [{ index: 1, routes: ['Tabs', 'OrderBag'].map(toRoute), ...toRoute('App') }] };
  const { dispatch, getState } = startStoreAt(
    place,
    epics.createBagDetailsEpic(() => answer),
  );
  dispatch(unseen(bag.loadBagDetailsAction(true)));
  if (isLeft) place.routes = [{ index: 0, routes: [toRoute('Tabs')], ...toRoute('App') }];
  answer.error(refused);
  expect(getState().modal.isActive).toBe(!isLeft);
});

it('says nothing of an order that fails once its page was left', () => {
  const late = new Subject<never>();
  const { dispatch, getState } = start({ order: () => late });
  dispatch(bag.loadCurrentOrderAction({ orderId: 1 }));
  dispatch(bag.clearCurrentOrderAction());
  late.error(refused);
  expect(getState().modal.modalName).toBeFalsy();
});

it('leaves an order in view that can’t be loaded anew', () => {
  const answers = [of(bagWith('Last week’s soup')), fail(refused)];
  const { dispatch, names, getState } = start({ order: () => answers.shift() ?? NEVER });
  dispatch(bag.loadCurrentOrderAction({ orderId: '7' }));
  dispatch(bag.loadCurrentOrderAction({ orderId: '7' }));
  expect(names()).toEqual(['Last week’s soup']);
  expect(getState().modal.modalName).toBeFalsy();
});

it.each([
  ['opens an order', bag.loadCurrentOrderAction({ orderId: 1 }), ['Last week’s soup']],
  ['steps back', backAction(), []],
])('keeps nobody waiting for the bag who %s', (_, left, shown) => {
  const late = new Subject<Reply<OrderReply>>();
  const { dispatch, names, getState } = start({ order: () => of(bagWith('Last week’s soup')) }, late);
  dispatch(bag.loadBagDetailsAction(true));
  dispatch(left);
  late.next(bagWith('Bagel'));
  expect(names()).toEqual(shown);
  expect(getState().loading.isActive).toBe(false);
});

it.each([
  ['bag', bag.loadBagDetailsAction(true)],
  ['order', bag.loadCurrentOrderAction({ orderId: 7 })],
])('doesn’t show the next customer the %s of the last one', (_, load) => {
  const late = new Subject<Reply<OrderReply>>();
  const { dispatch, names, getState } = start({ order: () => late }, late);
  dispatch(load);
  dispatch(logoutSuccessAction());
  late.next(bagWith('Bagel'));
  expect(names()).toEqual([]);
  expect(getState().loading.isActive).toBe(false);
});

it.each([
  ['signed out', logoutSuccessAction()],
  ['stepped back', backAction()],
])('leads nobody to checkout who has %s', (_, left) => {
  const late = new Subject<Reply<OrderReply>>();
  const { dispatch, dispatched, getState } = startStore(epics.createLoadRecommendedMenuItemsEpic(() => late));
  dispatch(bag.loadRecommendedMenuItemsAction({ storeId: '1', screenName: 'lastminute', deliveryMethod: 0 }));
  dispatch(left);
  late.next(reply());
  expect(JSON.stringify(dispatched)).not.toContain('OrderStorePickupCheckout');
  expect(getState().loading.isActive).toBe(false);
});

const store = { coords: null, storeNumber: '1', address: null };

it.each([
  ['the first combo from Home', 'HomeScreen', 0, 0, 1],
  ['the second', 'HomeScreen', 1, 0, 0],
  ['one from the menu', 'ComboDetailScreen', 0, 0, 0],
  ['one to be delivered', 'HomeScreen', 0, 2, 0],
] as const)('asks for the store after %s, where nobody has chosen it', (_, screenName, itemsInCart, method, asked) => {
  const { dispatch, take } = start({});
  dispatch(confirmOrderSetupAction(method, store));
  dispatch(loadCustomerHomeSuccessAction({ itemsInCart }));
  const combo = { comboMenuItem: {}, comboSelection: new Map() };
  dispatch(bag.addComboToOrderAction({ ...combo, screenName, deliveryMethod: method }));
  expect(take('OPEN_MODAL')).toHaveLength(asked);
});

const suggestion = { menuItemUUID: 'm1', isPackagedItem: true };

it.each([
  ['suggestions', 0, of({ httpStatus: 200, recommendations: [suggestion] }), 'LastMinuteSuggestionsScreen'],
  [
    'none that can be added at once',
    0,
    of({ httpStatus: 200, recommendations: [{ menuItemUUID: 'm1' }] }),
    'OrderStorePickupCheckout',
  ],
  ['a failure', 1, fail(refused), 'OrderStorePickupCheckout'],
  ['an empty reply', 2, of({ httpStatus: 204 }), 'LOAD_ORDERING_SUMMARY_AND_NAVIGATE_TO_CHECKOUT'],
] as const)('leads on to checkout after %s', (_, deliveryMethod, answer, next) => {
  const { dispatch, dispatched, getState } = startStore(epics.createLoadRecommendedMenuItemsEpic(() => answer));
  dispatch(bag.loadRecommendedMenuItemsAction({ storeId: '1', screenName: 'lastminute', deliveryMethod }));
  expect(JSON.stringify(dispatched.at(-1))).toContain(next);
  // A delivery asks for the summary next, and the customer waits on.
  expect(getState().loading.isActive).toBe(next.startsWith('LOAD_'));
  expect(getState().recommendedMenuItems.isLoading).toBe(false);
});
