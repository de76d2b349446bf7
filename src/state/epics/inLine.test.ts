/*
 * Checks, on a store with epics attached, that changes to the order leave one at a time and in the
 * order of the taps. The tests dispatch wishes, look at which requests have gone out, and then
 * answer or fail the oldest one to let the next go. Everything runs synchronously, so the
 * expectations can follow straight after a dispatch. Epics started on the same store share one
 * line, because `inLine` finds it by the store's `getState`; a new store in each test therefore
 * begins with an empty one.
 */
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { NEVER, type Observable, of, Subject, throwError } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { PaymentType } from '#/foundation/constants';
import { navigateAction, to } from '#/router/actions';
import { noAction, showLoadingAction } from '#/state/actions/app/common';
import { closeModalAction, OpenActionSheetModalAction, openModalAction } from '#/state/actions/app/modal';
import { loadReviewOrderAction } from '#/state/actions/bag/order';
import * as bag from '#/state/actions/bag/orderBag';
import type { OrderReply } from '#/state/actions/bag/orderRecord';
import { setOrderConfigurationAction } from '#/state/actions/bag/orderSetup';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import type { Reply } from '#/state/services/apiClient';
import { startStore } from '#/state/store.testing';
import { createAddComboToOrderEpic, createAddItemToOrderEpic } from './bag/bagAdding';
import { createAdjustItemQuantityInOrderEpic } from './bag/bagEditing';
import { createBagDetailsEpic } from './bag/orderBag';
import { createSetOrderConfigurationEpic } from './bag/orderSetup';
import { createReviewOrderDetailEpic } from './checkout/reviewOrder';
import { inLine } from './inLine';
import { createEpicRunner } from './runner';

vi.mock('#/state/analytics/customerDataMenu');
vi.mock('#/state/analytics/customerDataOrder');
vi.mock('#/platform/crashReporter');

type Answer = Observable<Reply<OrderReply>>;
const done = { httpStatus: 200 };
const refused = { error: 'OE1', description: 'No', displayType: 'Custom Dialog' };

/** The gateway answers one request after another, when it is told to. */
function start() {
  // Requests still without an answer, oldest first. `answer` and `fail` both take from the front,
  // so a test settles them in the order in which they were sent.
  const open: Subject<Reply<OrderReply>>[] = [];
  const sent: unknown[] = [];
  const send = (request: { quantity?: number; menuItemId?: string | null; orderMenuItemId?: unknown }): Answer => {
    // An adjustment is logged with its quantity, so `take(1, 3)` becomes '1: 3' and `take(1)`
    // becomes '1: 0'; an add is logged by its id alone.
    sent.push(request.orderMenuItemId ? `${request.orderMenuItemId}: ${request.quantity}` : request.menuItemId);
    const answer = new Subject<Reply<OrderReply>>();
    open.push(answer);
    return answer;
  };
  const store = startStore(
    createAddItemToOrderEpic(send),
    createAddComboToOrderEpic(({ comboMenuItem }) => send({ menuItemId: String(comboMenuItem.comboId) })),
    createAdjustItemQuantityInOrderEpic(send),
    createBagDetailsEpic(() => of({ httpStatus: 204 })),
  );
  // Completing matters as much as the reply: `inLine` joins the run and the call for the next wish
  // with `concat`, which moves on only at completion. With no request open, this does nothing.
  const answer = (order: OrderReply = {}) => {
    const next = open.shift();
    next?.next({ ...done, ...order });
    next?.complete();
  };
  return { ...store, sent, answer, fail: () => open.shift()?.error(refused) };
}

const add = (menuItemId: string) => bag.addItemToOrderAction({ menuItemId });
/**
 * Two calls build two separate Maps, so a repeated combo tap can be recognized only by its
 * contents, not by identity.
 */
const addCombo = (comboId: string) =>
  bag.addComboToOrderAction({
    comboMenuItem: { comboId },
    comboSelection: new Map([['1', { menuItem: {}, selectedCondiments: [] }]]),
  });
const take = (orderMenuItemId: number, quantity = 0) =>
  bag.adjustItemQuantityInOrderAction({ orderMenuItemId, quantity });

// Each row holds the wishes and the requests expected of them. A wish equal to an earlier one
// isn't always a repeat: in 3, 2, 3 the last follows a different quantity, so dropping it would
// leave the customer with 2.
it.each([
  ['two removals', [take(1), take(2)], ['1: 0', '2: 0']],
  ['two adds', [add('latte'), add('muffin')], ['latte', 'muffin']],
  ['an add and a removal', [add('latte'), take(1)], ['latte', '1: 0']],
  [
    'a quantity that was chosen, changed and chosen again',
    [take(1, 3), take(1, 2), take(1, 3)],
    ['1: 3', '1: 2', '1: 3'],
  ],
  ['the same add, tapped twice', [add('latte'), add('latte')], ['latte']],
  ['the same combo, tapped twice', [showLoadingAction(), addCombo('meal'), addCombo('meal')], ['meal']],
  ['a second wish, tapped twice', [add('latte'), add('muffin'), add('muffin')], ['latte', 'muffin']],
])('makes of %s, in this order, what was wished for', (_, wishes, expected) => {
  const { dispatch, getState, sent, answer } = start();
  for (const wish of wishes) dispatch(wish);
  // Before answer number `index` exactly `index + 1` requests may be out. For two adds that is
  // ['latte'], then, after one answer, ['latte', 'muffin']. The loading state has to last across
  // the handover.
  for (const [index] of expected.entries()) {
    expect(sent).toEqual(expected.slice(0, index + 1));
    expect(getState().loading.isActive).toBe(true);
    answer();
  }
  // Checked again after the last answer, because a repeated tap that had only been put off would
  // be sent now.
  expect(sent).toEqual(expected);
  expect(getState().loading.isActive).toBe(false);
  expect(getState().currentOrder).toMatchObject({ isLoading: false, isAddingItemToOrder: false });
});

it('goes on with the second once the customer has read why the first failed', () => {
  const { dispatch, getState, sent, fail, answer } = start();
  dispatch(add('latte'));
  dispatch(add('muffin'));
  fail();
  expect(getState()).toMatchObject({ modal: { modalName: 'ERROR_MODAL' }, loading: { isActive: false } });
  expect(sent).toEqual(['latte']);
  dispatch(closeModalAction());
  expect(sent).toEqual(['latte', 'muffin']);
  expect(getState().loading.isActive).toBe(true);
  answer();
  // The failed latte has left the line, so the same add counts as a new wish and goes out at once.
  dispatch(add('latte'));
  expect(sent).toEqual(['latte', 'muffin', 'latte']);
});

it.each([
  ['shows the bag', bag.loadBagDetailsAction(true)],
  ['prices the order', loadReviewOrderAction({ orderId: 7, promoCode: [], paymentType: PaymentType.IN_STORE })],
  ['moves the order to another store', setOrderConfigurationAction('setup')],
])('%s once all that the customer wanted is in it', (_, next) => {
  // Only the moment of the call matters here, so the request may stay unanswered.
  const asked = vi.fn(() => NEVER);
  const answers: Subject<Reply<OrderReply>>[] = [];
  const { dispatch } = startStore(
    createAddItemToOrderEpic(() => {
      const answer = new Subject<Reply<OrderReply>>();
      answers.push(answer);
      return answer;
    }),
    createBagDetailsEpic(asked),
    createReviewOrderDetailEpic(asked),
    createSetOrderConfigurationEpic(asked),
  );
  for (const wish of [add('latte'), add('muffin'), next]) dispatch(wish);
  // The second subject exists only after the first add has been answered. The line shrinks from 2
  // wishes to 1 to 0, and the follow-up may be asked only at 0.
  for (const index of [0, 1]) {
    expect(asked).not.toHaveBeenCalled();
    answers[index]?.next(done);
    answers[index]?.complete();
  }
  expect(asked).toHaveBeenCalledOnce();
});

it.each([
  ['a word that it is being added', openModalAction('REWARDS_LOADING_MODAL'), true],
  ['a refusal, be there a sheet beneath or not', openModalAction('ERROR_MODAL'), false],
])('sends the next wish in spite of %s: %s', (_, opening, isSent) => {
  const { dispatch, sent, answer } = start();
  // The sheet opens first and the dialog after it, so the line has to judge by the dialog that is
  // shown last. With 'ERROR_MODAL' nobody closes it, and the muffin keeps waiting.
  const sheet = OpenActionSheetModalAction('EXAMPLE_ACTION_SHEET_MODAL');
  for (const action of [add('latte'), add('muffin'), sheet, opening]) dispatch(action);
  answer();
  expect(sent.includes('muffin')).toBe(isSent);
});

// Signing out empties the line, which to `onceSettled` looks the same as all changes being done.
// The waiting review and store change must be dropped by then, or they would be asked for the
// customer who has left.
it('asks nothing more of an order whose customer has signed out', () => {
  const asked = vi.fn(() => NEVER);
  const { dispatch } = startStore(
    createReviewOrderDetailEpic(asked),
    createSetOrderConfigurationEpic(asked),
    createAddItemToOrderEpic(() => NEVER),
  );
  const review = loadReviewOrderAction({ orderId: 7, promoCode: [], paymentType: PaymentType.IN_STORE });
  for (const action of [add('latte'), review, setOrderConfigurationAction('setup')]) dispatch(action);
  dispatch(logoutSuccessAction());
  expect(asked).not.toHaveBeenCalled();
});

it('shows the bag anew when something goes into it meanwhile', () => {
  const asked = vi.fn(() => new Subject<Reply<OrderReply>>());
  const added = new Subject<Reply<OrderReply>>();
  const { dispatch, getState } = startStore(
    createAddItemToOrderEpic(() => added),
    createBagDetailsEpic(asked),
  );
  dispatch(bag.loadBagDetailsAction(true));
  dispatch(add('latte'));
  // The first request was out before the add. Its reply comes while the line holds a wish, so it
  // is ignored and the bag goes on loading; the second request follows once the add is done.
  const [before] = asked.mock.results;
  before?.value.next(done);
  expect(getState().currentOrder.isLoading).toBe(true);
  added.next(done);
  added.complete();
  expect(asked).toHaveBeenCalledTimes(2);
});

it('tells of each wish that the network has cost, once the customer is back', () => {
  const { dispatch, getState, sent, fail } = start();
  for (const wish of [add('latte'), add('muffin'), navigateAction(to('Offline'))]) dispatch(wish);
  fail();
  expect(sent).toEqual(['latte']);
  // Coming back isn't enough to send the muffin: the error dialog is still open, and only closing
  // it ends the wait.
  dispatch(navigateAction(to('App')));
  expect(getState().modal.modalName).toBe('ERROR_MODAL');
  dispatch(closeModalAction());
  expect(sent).toEqual(['latte', 'muffin']);
});

it('goes on when a question that nobody has answered went with the network', () => {
  const { dispatch, getState, sent, answer } = start();
  for (const wish of [add('latte'), add('muffin'), openModalAction('SAVE_WARNING_MODAL')]) dispatch(wish);
  answer();
  expect(sent).toEqual(['latte']);
  // The dialog disappears here without a close action, so the navigation back is what has to wake
  // the line.
  for (const page of ['Offline', 'App'] as const) dispatch(navigateAction(to(page)));
  expect(getState().modal.isActive).toBe(false);
  expect(sent).toEqual(['latte', 'muffin']);
});

// At the time of both taps the bag holds 9 items, so neither is refused then. The reply to the
// latte raises that to 10, and the muffin has to be checked against the new number when its turn
// comes.
it('doesn’t overfill a bag that the first of two adds has filled', () => {
  const { dispatch, getState, sent, answer } = start();
  dispatch(loadCustomerHomeSuccessAction({ itemsInCart: 9 }));
  for (const id of ['latte', 'muffin']) dispatch(add(id));
  answer({ orderId: 7, menuItems: [{ menuItemQuantity: 10 }] });
  expect(sent).toEqual(['latte']);
  expect(getState()).toMatchObject({
    modal: { modalProps: { title: 'Item Limit Reached' } },
    loading: { isActive: false },
  });
});

it('forgets what waits when the customer signs out', () => {
  const { dispatch, sent } = start();
  dispatch(add('latte'));
  dispatch(add('muffin'));
  dispatch(logoutSuccessAction());
  // Nobody has answered the latte, so the tea can go out at once only if the sign-out has emptied
  // the line, with the muffin in it.
  dispatch(add('tea'));
  expect(sent).toEqual(['latte', 'tea']);
});

it('isn’t stopped for good by a wish that breaks its epic', () => {
  const { getState } = startStore();
  const carried: unknown[] = [];
  // The throw happens inside `defer`, which turns it into an error of the stream. `finalize` then
  // empties the line, so the muffin finds no broken wish ahead of it.
  const carryOut = ({ menuItemId }: { menuItemId?: string | null }) => {
    if (menuItemId === 'latte') throw new Error('Broken');
    carried.push(menuItemId);
    return of(noAction());
  };
  const runner = createEpicRunner(() => {});
  const { dispatch } = createStore(() => ({}), applyMiddleware(runner.middleware));
  // The line is keyed by, and reads the dialog from, the `getState` of the full store, while the
  // actions run through the small store, whose own state is empty.
  runner.start([on => inLine(on, getState, bag.ADD_ITEM_TO_ORDER, carryOut)], { dispatch, getState });
  for (const id of ['latte', 'muffin']) dispatch(add(id));
  expect(carried).toEqual(['muffin']);
});

it('isn’t stopped by a wish that nobody could carry out', () => {
  const sent = vi.fn<() => Answer>(() => throwError(() => refused));
  const { dispatch, getState } = startStore(createAddItemToOrderEpic(sent));
  dispatch(add('latte'));
  dispatch(closeModalAction());
  // If the failed add were still in the line, this equal one would be dropped as a repeat and the
  // count would stay at 1.
  dispatch(add('latte'));
  expect(sent).toHaveBeenCalledTimes(2);
  expect(getState().modal.isActive).toBe(true);
});
