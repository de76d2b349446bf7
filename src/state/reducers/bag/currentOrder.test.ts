/*
 * Plays sequences of actions through currentOrderReducer and looks at the state they leave. The
 * cases cover which flags rise and fall with a change, what survives when an order is forgotten,
 * and how the reply to a change fills the bag. Replies are built by the real action creators, so
 * their parsing is exercised along with the reducer.
 */
import { expect, it } from 'vitest';
import type { AppAction } from '#/state/actions';
import { noAction } from '#/state/actions/app/common';
import * as bag from '#/state/actions/bag/orderBag';
import { type OrderReply, parseOrder } from '#/state/actions/bag/orderRecord';
import { currentOrderReducer } from './currentOrder';

/**
 * The first state comes from the reducer's own default. Handing it to reduce also lets a run
 * without actions return that state, where reduce would otherwise throw.
 */
const run = (...actions: AppAction[]) =>
  actions.reduce(currentOrderReducer, currentOrderReducer(undefined, noAction()));

const failure = { error: 'OE1' };
const combo = { comboMenuItem: {}, comboSelection: new Map() };
/**
 * The check on originalItem satisfies the types. Were no line parsed, the edited combo would have
 * no starting action and its case would fail on isLoading, not pass unnoticed.
 */
const [originalItem] = parseOrder({ menuItems: [{}] }).menuItems;
const edited = originalItem ? [bag.editComboInOrderAction({ ...combo, originalItem })] : [];

it.each<[string, AppAction[], AppAction]>([
  ['an add', [bag.addItemToOrderAction({})], bag.addItemToOrderFailureAction(failure)],
  ['a combo', [bag.addComboToOrderAction(combo)], bag.addComboToOrderSuccessAction({})],
  ['an edit', [bag.editItemInOrderAction({})], bag.editItemInOrderFailureAction(failure)],
  ['an edited combo', edited, bag.editComboInOrderFailureAction(failure)],
  [
    'the end of missing ingredients',
    [bag.removeMissingIngredientsAction(parseOrder({}))],
    bag.removeMissingIngredientsFailureAction(failure),
  ],
])('waits for %s, and for nothing after its end', (_, started, ended) => {
  expect(run(...started)).toMatchObject({ isLoading: true, isAddingItemToOrder: true });
  // The combo comes down by a success, through forgetOrder, and the others by failChange, so both
  // ways of lowering the two flags are tried.
  expect(run(...started, ended)).toMatchObject({ isLoading: false, isAddingItemToOrder: false });
});

it.each([
  ['an item', bag.adjustItemQuantityInOrderFailureAction(failure)],
  ['a combo', bag.adjustComboQuantityInOrderFailureAction(failure)],
])('loads no longer once another quantity of %s was refused', (_, refused) => {
  // The start is the item's in both cases: the reducer doesn't pair a refusal with its request,
  // and either one lowers the flag.
  expect(run(bag.adjustItemQuantityInOrderAction({}), refused).isLoading).toBe(false);
});

it('waits on for an add while the order before it is forgotten', () => {
  // Clearing resets nearly everything to the initial state, so this flag has to be carried over on
  // purpose.
  expect(run(bag.addItemToOrderAction({}), bag.clearCurrentOrderAction()).isAddingItemToOrder).toBe(true);
});

it('isn’t adding anything while an order loads', () => {
  expect(run(bag.loadCurrentOrderAction({ orderId: 1 })).isAddingItemToOrder).toBe(false);
});

const recommendations = [{ menuItemUUID: 'm1', recommendationUUID: 'r1' }];
const recommended = bag.addItemToOrderSuccessAction({ recommendations, shouldRequestRecommendations: true });

it.each([
  ['forgets them when an add asks for others', true, 0],
  ['keeps them for a quick add', false, 1],
])('holds what was recommended with the last item, and %s', (_, shouldRequestRecommendations, size) => {
  const state = run(recommended, bag.addItemToOrderAction({ shouldRequestRecommendations }));
  // With true, startAdd swaps in the empty map, hence 0. With false, the one recommendation of the
  // earlier success is still there, hence 1.
  expect(state.miniBagRecommendedMenuItems.size).toBe(size);
});

it('keeps the order that the last-minute suggestions need', () => {
  const loaded = bag.loadBagDetailsSuccessAction({ orderData: { orderId: 7 }, includeRecommendations: false });
  const orderIdAfter = (shouldResetOrder: boolean) =>
    run(loaded, bag.addItemToOrderSuccessAction({ shouldResetOrder })).currentOrder.orderId;
  // These replies bring no order of their own. Without a reset the loaded 7 stays; with one, the
  // empty order takes its place, and that has no orderId.
  expect([orderIdAfter(false), orderIdAfter(true)]).toEqual([7, undefined]);
});

it('shows the bag at once as the answer to a change has it', () => {
  // One line with a quantity of 2 must count as 2 items, not as 1.
  const reply = { orderId: 7, orderStatus: 'INCART', menuItems: [{ menuItemQuantity: 2 }] };
  for (const success of [
    bag.addItemToOrderSuccessAction,
    bag.addComboToOrderSuccessAction,
    bag.editItemInOrderSuccessAction,
  ])
    expect(run(success(reply)).currentOrder).toMatchObject({ orderId: 7, totalItemCount: 2 });
});

it.each<[string, (reply: OrderReply) => AppAction]>([
  ['an add on the way to checkout', bag.addItemToOrderSuccessAction],
  ['another quantity', bag.adjustItemQuantityInOrderSuccessAction],
])('keeps the rewards in the bag when the answer to %s leaves them out', (_, success) => {
  const loaded = bag.loadBagDetailsSuccessAction({
    orderData: { orderId: 7, offers: [{ offerId: '5201' }] },
    includeRecommendations: false,
  });
  // Offers that are left out fall back to those held before; an empty list is an answer and
  // replaces them.
  expect(run(loaded, success({ orderId: 7, menuItems: [{}] })).inBagOffers).toMatchObject([{ offerId: '5201' }]);
  expect(run(loaded, success({ orderId: 7, menuItems: [{}], offers: [] })).inBagOffers).toEqual([]);
});

const breakfast = { badge: { daypartStarttime: '6:00 AM', daypartEndtime: '10:30 AM' } };

it.each([
  ['one line', [breakfast], 'only available from 6:00 am - 10:30 am. Please'],
  ['more', [breakfast, breakfast], 'Items in bag are unavailable at this time.'],
])('says when %s of a delivery can be had', (_, menuItems, text) => {
  // Two lines get the general text even though their hours are the same.
  const state = run(bag.invalidDaypartItemsInBagAction(parseOrder({ menuItems }).menuItems));
  expect(state.error?.messageDescription).toContain(text);
});
