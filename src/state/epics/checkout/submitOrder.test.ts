/*
 * Presses the order button in a test store, with fake timers and with stubs for the submit call,
 * the gateway and the Apple Pay sheet. Many cases share one helper, which loads a bag, presses
 * twice, lets the clock run and hands back what came of it. The others start a store of their own,
 * because they press again later, sign out or change the network on the way. The outcome is read
 * from the last dispatched action, the open dialog or the calls that the stubs have counted.
 */
import { defer, NEVER, type Observable, of, switchMap, throwError, timer } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import type { ActionedOrderReply, SubmitOrderPayload } from '#/state/actions/bag/order';
import { submitOrderAction } from '#/state/actions/bag/order';
import { loadBagDetailsSuccessAction } from '#/state/actions/bag/orderBag';
import { loadRecentAndFavoriteMenuItemsSuccessAction } from '#/state/actions/home/customerHome';
import { parseRecentsAndFavorites, type SentSavedItem } from '#/state/actions/home/customerHomeItems';
import { addInAppCreditCardSuccessAction } from '#/state/actions/pay/creditCard';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { segmentOrderStatus } from '#/state/analytics/customerDataOrder';
import type { Reply } from '#/state/services/apiClient';
import { startStore } from '#/state/store.testing';
import { createFindOpenOrderEpic } from './openOrder';
import { createSubmitOrderEpic } from './submitOrder';

// The functions of this module become mocks, so that nothing is reported and a case can check what
// segmentOrderStatus was given.
vi.mock('#/state/analytics/customerDataOrder');

// The cases use the same order id, so nothing that one leaves in storage may reach the next. Fake
// timers let waits of a minute and more pass at once.
beforeEach(() => {
  localStorage.clear();
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

/**
 * Cases override single fields of this. The payment data holds a phrase that is easy to search
 * for, so that a leak into the last action shows.
 */
const order: SubmitOrderPayload = {
  orderId: 7,
  store: null,
  deliveryMethod: 0,
  paymentType: 1,
  paymentMethodId: 1,
  markAsDefaultPaymentMethod: false,
  paymentData: 'a secret of the wallet',
};
/**
 * The two numbers are what the case about the sheet expects: 0 for success, 1 for a failure.
 */
const applePay = { SUCCESS: 0, FAILURE: 1, setPaymentStatus: () => {} };
const submitted = of({ status: 'submitted', httpStatus: 200 });
/**
 * No answer came back at all. This proves nothing about the order, so the gateway is watched until
 * it has decided or the time is up.
 */
const lost = throwError((): ApiError => ({ error: 'Error-0', displayType: 'Ignore', description: 'Gone' }));
const refusal: ApiError = {
  error: 'OE021',
  title: 'Store Closed',
  description: 'Closed',
  displayType: 'Custom Dialog',
};
const refused = throwError(() => refusal);
/**
 * Differs from the refusal only in its code, which marks a session that is over: the customer
 * reads that the order wasn’t placed, not the text of the refusal.
 */
const turnedAway = throwError((): ApiError => ({ ...refusal, error: 'SE401' }));
const brokenDown = throwError((): ApiError => ({ ...refusal, error: 'SE500' }));
const gatewaySays = (orderStatus: string) => of({ orderId: 7, orderStatus, httpStatus: 200 });

/** The bank takes its time: the order stands when the gateway is asked for the twentieth time. */
function saysLate() {
  // The count is shared by both watchers: the one that starts when the answer is lost, every 2
  // seconds, and the one for a silent gateway, from 15 seconds on every 5. Together they reach the
  // twentieth question after about 30 seconds.
  let asked = 0;
  return defer(() => gatewaySays(++asked < 20 ? 'INCART' : 'SUBMITTED'));
}

type Answer = Observable<Reply<ActionedOrderReply>>;
type State = Observable<Reply<{ orderStatus?: string }>>;

/** Places the order, and lets more than a minute pass. */
async function place(
  answer: Answer,
  state: State,
  payload: Partial<SubmitOrderPayload> = {},
  favoriteMenuItems: SentSavedItem[] = [],
) {
  const submit = vi.fn(() => timer(100).pipe(switchMap(() => answer)));
  const setPaymentStatus = vi.fn();
  const sheet = { ...applePay, setPaymentStatus };
  // A question about any other id gets no answer, runs into its timeout and counts as unknown, so
  // a wrong id can’t pass for a placed order.
  const getOrder = ({ orderId }: { orderId: unknown }) => (orderId === 7 ? state : NEVER);
  const store = startStore(createSubmitOrderEpic(submit, getOrder, sheet));
  store.dispatch(loadRecentAndFavoriteMenuItemsSuccessAction(parseRecentsAndFavorites({ favoriteMenuItems })));
  // The line's UUID is what a favourite is matched by, and 70 is the id that the renewed favourite
  // must carry.
  const orderData = { orderId: 7, menuItems: [{ menuItemUUID: 'club', orderMenuItemId: 70 }] };
  store.dispatch(loadBagDetailsSuccessAction({ orderData, includeRecommendations: false }));
  store.dispatch(submitOrderAction({ ...order, ...payload }));
  // The second tap comes while the first order is still on its way, and must not lead to a second
  // submission.
  store.dispatch(submitOrderAction({ ...order, ...payload }));
  // With a lost answer and an order that stays in the cart, the question to the customer comes
  // only when the submit timeout is over, so the clock has to run past it.
  await vi.advanceTimersByTimeAsync(70_000);
  const { actionedOrder, modal } = store.getState();
  const shown = JSON.stringify(store.dispatched.at(-1));
  const types = store.dispatched.map(({ type }) => type);
  return { ...store, submit, setPaymentStatus, actionedOrder, modal, shown, types };
}

// Each row holds the answer to the submission, what the gateway says when asked, and a text that
// the last action must contain. A refusal is shown as it came unless the order stands: PROCESSED
// counts as placed and leads on, while DELIVERY_ORDER_DENIED leaves "Store Closed". The same
// denial after a lost answer reads as a cancellation, since there is no refusal to show.
it.each<[string, Answer, State, string]>([
  ['is taken', submitted, NEVER, 'OrderNextStep'],
  ['is refused', refused, gatewaySays('INCART'), 'Store Closed'],
  ['is refused without a word', throwError(() => ({ error: 'Error-400' })), gatewaySays('INCART'), 'Payment Error'],
  ['is taken, and the answer lost', lost, gatewaySays('SUBMITTED'), 'OrderNextStep'],
  ['is taken, and the answer empty', of({ httpStatus: 200 }), gatewaySays('SUBMITTED'), 'OrderNextStep'],
  ['is taken, and nobody ever answers', NEVER, gatewaySays('SUBMITTED'), 'OrderNextStep'],
  ['is refused, though it stands', refused, gatewaySays('PROCESSED'), 'OrderNextStep'],
  ['is still at the bank when the connection breaks', lost, saysLate(), 'OrderNextStep'],
  ['never arrives', lost, gatewaySays('INCART'), 'Did Your Order Go Through?'],
  ['was cancelled, and the answer lost', lost, gatewaySays('CANCELLED'), 'Your Order Was Canceled'],
  ['was cancelled, and nobody ever answers', NEVER, gatewaySays('CANCELLED'), 'Your Order Was Canceled'],
  ['the store has denied, and the answer lost', lost, gatewaySays('DELIVERY_ORDER_DENIED'), 'Your Order Was Canceled'],
  ['is refused, and then denied', refused, gatewaySays('DELIVERY_ORDER_DENIED'), 'Store Closed'],
  ['is turned away with a session that is over', turnedAway, turnedAway, 'Your Order Wasn’t Placed'],
  ['is lost with the connection', lost, lost, 'Did Your Order Go Through?'],
  ['meets a gateway that breaks down', brokenDown, gatewaySays('INCART'), 'Payment Error'],
  ['meets a gateway that breaks down and can’t be asked', brokenDown, brokenDown, 'Did Your Order Go Through?'],
  ['fails in the store', of({ status: 'failed', httpStatus: 200 }), NEVER, 'Payment Error'],
])('tells the truth of an order that %s, and sends it once', async (_, answer, state, truth) => {
  const { submit, shown, actionedOrder } = await place(answer, state);
  expect(shown).toContain(truth);
  expect(shown).not.toContain('a secret');
  expect(actionedOrder.isLoading).toBe(false);
  expect(submit).toHaveBeenCalledOnce();
});

// Without a network at the press the order counts as cut off: the gateway is watched for 5 seconds
// only, and the question is there by 6000 ms. Checking again finds INCART, which is enough for "No
// Order Yet" after a cut-off try. With a network the watch takes the whole submit timeout, and a
// check at about 61 seconds is still short of twice that time, so the same question returns.
it.each([
  ['had no network when it was sent', false, 6000, 'No Order Yet'],
  ['lost it on the way', true, 61_000, 'Did Your Order Go Through?'],
])('asks a customer whose phone %s once nobody can be at work on the order', async (_, isOnline, ms, found) => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
  const { dispatch, getState } = startStore(
    createSubmitOrderEpic(
      () => lost,
      () => gatewaySays('INCART'),
      applePay,
    ),
    createFindOpenOrderEpic(() => gatewaySays('INCART')),
  );
  const readDialog = () => getState().modal.modalProps;
  const question = { title: 'Did Your Order Go Through?' };
  dispatch(submitOrderAction(order));
  await vi.advanceTimersByTimeAsync(ms - 2000);
  expect(readDialog()).toBeNull();
  await vi.advanceTimersByTimeAsync(2000);
  expect(readDialog()).toMatchObject(question);
  const { confirmAction }: { confirmAction?: AppAction } = { ...readDialog() };
  if (confirmAction) dispatch(confirmAction);
  // The old question has to be gone first. In the second row the same title is expected again, and
  // a dialog left standing would pass for the new one.
  expect(readDialog()).not.toMatchObject(question);
  await vi.advanceTimersByTimeAsync(6000);
  expect(readDialog()).toMatchObject({ title: found });
});

// The first answer is lost, and the second press follows 62 seconds plus the wait later. SUBMITTED
// confirms the old try without sending. INCART allows a new submission only from twice the submit
// timeout on: 62 seconds are too few, 122 are enough. A first press without a network needs no
// such wait. If the gateway can’t be asked, even 182 seconds allow nothing.
it.each<[string, boolean, number, State, number, string]>([
  ['stands since', true, 0, gatewaySays('SUBMITTED'), 1, 'OrderNextStep'],
  ['may still be at the bank', true, 0, gatewaySays('INCART'), 1, 'Did Your Order Go Through?'],
  ['can’t be asked about', true, 120_000, lost, 1, 'Did Your Order Go Through?'],
  ['is in the bag long after', true, 60_000, gatewaySays('INCART'), 2, 'OrderNextStep'],
  ['had no network to go by', false, 0, gatewaySays('INCART'), 2, 'OrderNextStep'],
])('asks about an order that %s before it is sent once more', async (_, isOnline, wait, state, times, truth) => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
  const answers: Answer[] = [lost];
  const states: State[] = [];
  // The only entry is used up by the first call, so a second submission is accepted.
  const submit = vi.fn(() => answers.pop() ?? submitted);
  const { dispatch, dispatched } = startStore(createSubmitOrderEpic(submit, () => states[0] ?? lost, applePay));
  dispatch(submitOrderAction(order));
  await vi.advanceTimersByTimeAsync(62_000 + wait);
  // Until now the gateway could not be asked, so the first try has ended in the open question.
  states.push(state);
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(true);
  // The bag may have been loaded anew, and another answer may write the id another way.
  dispatch(submitOrderAction({ ...order, orderId: '7' }));
  await vi.advanceTimersByTimeAsync(6000);
  expect(submit).toHaveBeenCalledTimes(times);
  expect(JSON.stringify(dispatched.at(-1))).toContain(truth);
});

it('sends another order, though nobody knows what became of the last one', async () => {
  const submit = vi.fn(({ orderId }: SubmitOrderPayload) => (orderId === 7 ? lost : submitted));
  const { dispatch, dispatched } = startStore(createSubmitOrderEpic(submit, () => gatewaySays('INCART'), applePay));
  dispatch(submitOrderAction(order));
  await vi.advanceTimersByTimeAsync(62_000);
  dispatch(submitOrderAction({ ...order, orderId: 8 }));
  // Too short for the 5 seconds of a look at the gateway: order 8 must have been sent without
  // asking about order 7.
  await vi.advanceTimersByTimeAsync(100);
  expect(submit.mock.calls.map(([{ orderId }]) => orderId)).toEqual([7, 8]);
  expect(JSON.stringify(dispatched.at(-1))).toContain('OrderNextStep');
});

it('sends nothing for a customer who signs out right after the press, or while the last try is asked about', async () => {
  // Without a network the last try can be judged soon.
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const submit = vi.fn(() => lost);
  const getOrder = vi.fn(() => gatewaySays('INCART'));
  const { dispatch, dispatched } = startStore(createSubmitOrderEpic(submit, getOrder, applePay));
  // Clears the earlier questions from the count, then lets more than a minute pass in which no
  // watcher may ask again.
  const signOut = async () => {
    dispatch(logoutSuccessAction());
    getOrder.mockClear();
    await vi.advanceTimersByTimeAsync(70_000);
    expect(getOrder).not.toHaveBeenCalled();
  };
  dispatch(submitOrderAction(order));
  await signOut();
  expect(submit).not.toHaveBeenCalled();
  dispatch(submitOrderAction(order));
  await vi.advanceTimersByTimeAsync(6000);
  dispatch(submitOrderAction(order));
  // The third press is in the middle of its 5-second look at the second one. Left alone, it would
  // find INCART and send again.
  await vi.advanceTimersByTimeAsync(2000);
  await signOut();
  expect(submit).toHaveBeenCalledOnce();
  expect(dispatched.at(-1)).toMatchObject({ type: 'LOGOUT_SUCCESS' });
});

it('keeps the bag of an order that failed, and the curbside options with it', async () => {
  // Other cases report a failed order to the same mock, and their calls would spoil the exact
  // count below.
  vi.mocked(segmentOrderStatus).mockClear();
  const { types, getState } = await place(of({ status: 'failed', httpStatus: 200 }), NEVER);
  expect(segmentOrderStatus).toHaveBeenCalledExactlyOnceWith({ status: 'failed' }, expect.anything());
  expect(types).not.toContain('SET_CURBSIDE');
  expect(getState().currentOrder.currentOrder.orderId).toBe(7);
});

it.each([
  ['success', submitted, 0],
  ['a failure', refused, 1],
])('tells Apple Pay’s sheet of %s once it is known', async (_, answer, status) => {
  const { setPaymentStatus } = await place(answer, gatewaySays('INCART'), { paymentType: 2 });
  expect(setPaymentStatus).toHaveBeenCalledExactlyOnceWith(status);
});

/**
 * The order around it still has delivery method 0, so the options alone must lead to the delivery
 * step.
 */
const delivery = { isContactlessDelivery: false, tip: 2, deliveryInstructions: '', deliveryMethod: 2 } as const;
const curbside = { deliveryMethod: 1, tripOptions: [], phoneNumber: null } as const;

it.each<[string, Partial<SubmitOrderPayload>, RegExp]>([
  ['a delivery, whatever else it says', { deliveryOptions: delivery }, /"HomeProcessOrder".*"orderId":7/],
  ['the lane', { deliveryMethod: 3 }, /"OrderNextStep".*"orderId":7/],
  ['curbside', { deliveryMethod: 1, curbsideOptions: curbside }, /"OrderNextStep"/],
  ['curbside without options', { deliveryMethod: 1 }, /"OrderSuccessfulSubmission"/],
])('leads from %s to its next step', async (_, payload, step) =>
  expect((await place(submitted, NEVER, payload)).shown).toMatch(step),
);

it('keeps a favourite as it was chosen anew for this order', async () => {
  // It shares the UUID "club" with the bag line, and so its id 3 is to be replaced by that line
  // under the same name.
  const favorite = { favoriteId: 3, menuItemUUID: 'club', displayName: 'The usual', isReadyForBag: false };
  const { dispatched } = await place(submitted, NEVER, {}, [favorite]);
  const renewed = { type: 'FAVORITE_MENU_ITEM', orderMenuItemId: 70, replacedFavoriteId: 3, alias: 'The usual' };
  expect(dispatched).toContainEqual(expect.objectContaining(renewed));
});

it('opens the next checkout with the customer’s default again after a card was added for this one', async () => {
  const { dispatch, getState } = startStore(
    createSubmitOrderEpic(
      () => submitted,
      () => NEVER,
      applePay,
    ),
  );
  dispatch(addInAppCreditCardSuccessAction({ userPaymentSourceId: 5 }));
  dispatch(submitOrderAction(order));
  await vi.advanceTimersByTimeAsync(100);
  expect(getState().inAppCreditCard.newUserPaymentSourceId).toBeNull();
});
