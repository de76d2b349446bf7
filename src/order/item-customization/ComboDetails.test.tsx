/*
 * Draws the combo screen over a test store and checks what the customer reads and which actions go
 * out. Each test first puts the store into its starting state by dispatching actions, then draws
 * the screen, presses the add button where needed, and looks at the texts, the list of dispatched
 * types or the state. The covered rules are that an open place keeps the combo out of the bag,
 * that unknown calories don't spoil the sum, and that an edited line needs no room.
 */
import { act, screen } from '@testing-library/react';
import { Subject } from 'rxjs';
import { expect, it } from 'vitest';
import { DeliveryMethods } from '#/foundation/constants';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import type { AppAction } from '#/state/actions';
import { addComboToOrderAction } from '#/state/actions/bag/orderBag';
import { parseOrderItem } from '#/state/actions/bag/orderLine';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { loadComboDetailsSuccessAction, setDefaultComboSelectionAction } from '#/state/actions/items/comboDetails';
import type { ComboChoice } from '#/state/actions/items/comboRecord';
import { setMenuItemForEditAction } from '#/state/actions/items/itemDetails';
import { createAddComboToOrderEpic } from '#/state/epics/bag/bagAdding';
import { startStore } from '#/state/store.testing';
import { ComboDetailsScreen } from './ComboDetails';

/**
 * Each place has its name as its id, so the keys given to `fill` can be the names that the
 * expected texts show.
 */
const trio = {
  comboUUID: 'trio',
  displayName: 'Trio',
  comboItems: ['Sandwich', 'Side', 'Drink'].map(displayName => ({ comboGroupUUID: displayName, displayName })),
};

const open = (...before: AppAction[]) => openIn(startStore(), ...before);

/**
 * The combo has to be loaded before the screen is drawn, because the screen keeps the combo that
 * it finds at its first render. The other actions follow the loading, so a selection is laid on a
 * combo that is already there.
 */
function openIn(store: ReturnType<typeof startStore>, ...before: AppAction[]) {
  for (const action of [loadComboDetailsSuccessAction({ response: trio }), ...before]) store.dispatch(action);
  const { navigation } = createTestNavigation();
  drawScreen(store, <ComboDetailsScreen navigation={navigation} />);
  return store;
}

/**
 * The count is also the item's name, so a test can tell by "of 210" which choice fills a place.
 */
const choice = (totalCaloriesCount: number): ComboChoice => ({
  menuItem: { displayName: `of ${totalCaloriesCount}`, productGroupId: '' },
  productGroupId: '',
  totalCaloriesCount,
  selectedCondiments: [],
});
const fill = (counts: Record<string, number>) =>
  setDefaultComboSelectionAction(new Map(Object.entries(counts).map(([place, count]) => [place, choice(count)])));

const add = () => press('Add to Bag');
const typesOf = ({ dispatched }: ReturnType<typeof startStore>) => dispatched.map(({ type }) => type);

// In the second case three choices meet three places, so a mere comparison of sizes would call the
// combo full. `Soup` is no place of this one, and `Drink` is still missing.
it.each([
  ['one place is open', { Sandwich: 450, Side: 210 }, 'Still to choose: Drink'],
  // What was chosen for another combo fills no place here.
  [
    'as many are filled, one of them of another combo',
    { Sandwich: 450, Side: 210, Soup: 90 },
    'Still to choose: Drink',
  ],
])('stays out of the bag while %s', (_, counts, reason) => {
  const store = open(fill(counts));
  expect(screen.queryByText(reason)).not.toBeNull();
  add();
  expect(typesOf(store)).not.toContain('ADD_COMBO_TO_ORDER');
});

// The -1 stands for a count that isn't known. It adds nothing, so 450 + 210 + 0 gives 660 and not
// 659, and the place still counts as filled.
it('goes into the bag when it is full of what is known and not known', () => {
  const store = open(confirmOrderSetupAction(DeliveryMethods.CURBSIDE), fill({ Sandwich: 450, Side: 210, Drink: -1 }));
  expect(screen.queryByText('660 cal')).not.toBeNull();
  add();
  const added = { type: 'ADD_COMBO_TO_ORDER', orderFulfillmentMethod: 'curbside pickup' };
  expect(store.dispatched).toContainEqual(expect.objectContaining(added));
});

it('isn’t taken for added by the end of the one before it', () => {
  // Each request gets its own subject, so the test decides when it is answered, and the length of
  // the list tells how many were sent.
  const answers: Subject<{ httpStatus: number }>[] = [];
  const send = () => {
    const answer = new Subject<{ httpStatus: number }>();
    answers.push(answer);
    return answer;
  };
  const store = startStore(createAddComboToOrderEpic(send));
  // The last of these actions starts the first request before the screen is drawn. The press below
  // asks for a second one while the first is still unanswered.
  openIn(
    store,
    fill({ Sandwich: 1, Side: 1, Drink: 1 }),
    addComboToOrderAction({ comboMenuItem: {}, comboSelection: new Map() }),
  );
  add();
  const end = (answer?: Subject<{ httpStatus: number }>) =>
    act(() => {
      answer?.next({ httpStatus: 200 });
      answer?.complete();
    });
  const isAdding = () => store.getState().currentOrder.isAddingItemToOrder;
  // The second request isn't sent yet: it waits for the end of the first.
  expect(answers).toHaveLength(1);
  end(answers[0]);
  // The end of the first sends the second, and the state must still say that something is being
  // added. Only the end of the second may clear it.
  expect([answers.length, isAdding()]).toEqual([2, true]);
  end(answers[1]);
  expect(isAdding()).toBe(false);
});

it('tells the places apart also when they are full', () => {
  open(fill({ Sandwich: 450, Side: 210 }));
  // The pattern wants the place and its item in the name of one button, so finding both texts in
  // different rows isn't enough.
  expect(screen.queryByRole('button', { name: /Side.*of 210/ })).not.toBeNull();
});

it.each([
  ['lacks something', { menuItemDetails: [{ condimentUUID: 'wheat', requiresUserAction: true }] }],
  ['has run out', { isAvailable: false }],
])('asks for the place whose item %s, and for no other', (_, trouble) => {
  // Only the sandwich gets the trouble; the other two parts stay as they are and have to fill
  // their places from the line.
  const comboMenuItems = trio.comboItems.map(({ comboGroupUUID, displayName }) => ({
    comboGroupUUID,
    displayName,
    ...(displayName === 'Sandwich' && trouble),
  }));
  const line = parseOrderItem({ isCombo: true, comboMenuItems });
  open(...(line ? [setMenuItemForEditAction(line)] : []));
  // A string has to match the whole text, so "Still to choose: Sandwich, Side" would fail here.
  // That is how the test sees that no other place is asked for.
  expect(screen.queryByText('Still to choose: Sandwich')).not.toBeNull();
});

it.each([
  ['says so when the bag has no room', false, 'OPEN_MODAL'],
  ['replaces its line, which needs no room', true, 'EDIT_COMBO_IN_ORDER'],
])('%s', (_, isEdited, type) => {
  const comboMenuItems = trio.comboItems.map(({ comboGroupUUID, displayName }) => ({ comboGroupUUID, displayName }));
  const line = parseOrderItem({ isCombo: true, comboMenuItems });
  // The edited line fills the places through the screen itself when it opens; the new combo has to
  // be filled by hand. Both are full, so only the room in the bag makes the difference.
  const edit = isEdited && line ? [setMenuItemForEditAction(line)] : [fill({ Sandwich: 1, Side: 1, Drink: 1 })];
  const store = open(loadCustomerHomeSuccessAction({ itemsInCart: 10 }), ...edit);
  act(add);
  expect(typesOf(store).at(-1)).toBe(type);
});
