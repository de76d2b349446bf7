/*
 * Checks what becomes of an order whose answer never reached the customer. Each test first sends
 * an order with place, which leaves it in plain storage, and then starts a second store with
 * comeBack, as if the app had been opened again. Only the storage and the faked clock connect the
 * two, so the order of these calls and the time between them make up each case.
 */
import { NEVER, type Observable, of, throwError } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { comparePhoneClock } from '#/foundation/phoneClock';
import { plainStorage } from '#/platform/plainStorage';
import { type SubmitOrderPayload, submitOrderAction } from '#/state/actions/bag/order';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { initializeSuccessAction } from '#/state/actions/session/session';
import { signIn } from '#/state/store.testing';
import { createFindOpenOrderEpic } from './openOrder';
import { createSubmitOrderEpic } from './submitOrder';

beforeEach(() => {
  // An order left by one test would otherwise be found by the next. Within a test the storage
  // stays, which is what makes a restart possible.
  localStorage.clear();
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const MINUTE = 60_000;
const lost = throwError(() => ({ error: 'Error-0' }));
const gatewaySays = (orderStatus: string) =>
  of({ orderId: 7, transactionIdToDisplay: '412', orderStatus, httpStatus: 200 });
/** A moment later. */
const gatewaySaysAtLast = (orderStatus: string) => {
  // The count lives as long as the returned function: asks 1 to 3 get INCART, the fourth and later
  // ones the final status.
  let asked = 0;
  return () => gatewaySays(++asked < 4 ? 'INCART' : orderStatus);
};

const lunch: SubmitOrderPayload = {
  orderId: 7,
  store: null,
  deliveryMethod: 3,
  paymentType: 1,
  paymentMethodId: 1,
  markAsDefaultPaymentMethod: false,
  paymentData: 'a secret of the wallet',
};

/** Places an order for the lane, and closes the app. */
async function place(
  answer: Observable<{ status: string; httpStatus: number }> = NEVER,
  pickupDateTime?: string,
  more: Partial<SubmitOrderPayload> = {},
) {
  // With NEVER as the answer the submission stays open, and the lookup given to the submit epic is
  // silent too, so nothing settles the order before the restart.
  const submit = vi.fn(() => answer);
  const applePay = { SUCCESS: 0, FAILURE: 1, setPaymentStatus: () => {} };
  const { dispatch } = signIn(
    {},
    createSubmitOrderEpic(submit, () => NEVER, applePay),
  );
  dispatch(submitOrderAction({ ...lunch, pickupDateTime, ...more }));
  // Gives the asynchronous steps before the request time to finish; without it submit would not
  // have been called yet.
  await vi.advanceTimersByTimeAsync(100);
  expect(submit).toHaveBeenCalledOnce();
}

type State = Observable<{ orderStatus?: string; httpStatus: number }>;

async function comeBack(getState: () => State, customerId?: string) {
  const getOrder = vi.fn(getState);
  const store = signIn(customerId ? { customerId } : {}, createFindOpenOrderEpic(getOrder));
  store.dispatch(initializeSuccessAction({ authorized: true }));
  // Long enough for repeated questions to the gateway to come to an end.
  await vi.advanceTimersByTimeAsync(2 * MINUTE);
  const { isActive, modalProps } = store.getState().modal;
  // An empty text means that no dialog is open; otherwise the texts and the confirm action can be
  // searched in one string.
  const shown = isActive ? JSON.stringify(modalProps) : '';
  const went = store.dispatched.flatMap(action => (action.type === 'NAVIGATE' ? action : []));
  return { ...store, getOrder, shown, nextStep: went.at(-1) };
}

/**
 * The values match what was sent and answered: delivery method 3 from lunch and display id 412
 * from gatewaySays.
 */
const confirmed = {
  routeName: 'OrderNextStep',
  params: { from: 'orderingFlow', orderData: { orderType: 3, transactionIdToDisplay: '412' } },
};

it.each([
  ['answered while the app was closed', () => gatewaySays('SUBMITTED')],
  ['answers a moment later', gatewaySaysAtLast('SUBMITTED')],
])('confirms the order when the store has %s, and asks no more', async (_, getState) => {
  await place();
  const { shown, nextStep, getState: readState } = await comeBack(getState);
  expect(shown).toBe('');
  expect(nextStep).toMatchObject(confirmed);
  // The fence around the store goes by it.
  expect(readState().currentOrder.currentOrder.orderId).toBe(7);
  // A known outcome is forgotten, so a further start finds nothing to ask about.
  expect((await comeBack(getState)).getOrder).not.toHaveBeenCalled();
});

it('keeps no payment, door code or phone number in plain storage', async () => {
  await place(NEVER, undefined, {
    deliveryOptions: { isContactlessDelivery: true, tip: 0, deliveryInstructions: 'a secret code', deliveryMethod: 2 },
    curbsideOptions: { deliveryMethod: 1, tripOptions: null, phoneNumber: 'a secret number' },
  });
  const kept = JSON.stringify({ ...localStorage });
  // Shows that the delivery options were stored at all; without it the next check would also pass
  // on empty storage.
  expect(kept).toContain('isContactlessDelivery');
  // The wallet data, the door code and the phone number all begin with the same words, so one
  // check covers the three.
  expect(kept).not.toContain('a secret');
});

const DAY = 24 * 60 * MINUTE;

it.each([
  ['still to be collected', DAY + 60 * MINUTE, confirmed],
  ['that was to be collected long ago', DAY - 60 * MINUTE, undefined],
])('leads on the next day to an order %s', async (_, pickupIn, expected) => {
  // The pickup time is fixed before a day passes: DAY + 60 minutes leaves it about an hour ahead
  // at the restart, DAY - 60 minutes about an hour back.
  await place(NEVER, new Date(Date.now() + pickupIn).toISOString());
  await vi.advanceTimersByTimeAsync(DAY);
  const { nextStep, dispatched } = await comeBack(() => gatewaySays('SUBMITTED'));
  // Home is second to last because the reload of the rewards is sent right after it.
  if (expected) expect(nextStep).toMatchObject(expected);
  else expect([nextStep, dispatched.at(-2)?.type]).toEqual([undefined, 'LOAD_CUSTOMER_HOME']);
});

// The number is the wait before the restart. INCART is still uncertain after 0 and 1.5 minutes but
// means no order after 2, whereas an unreachable gateway stays uncertain even a day later.
it.each<[string, number, () => State, string]>([
  ['the store has not heard of it yet', 0, () => gatewaySays('INCART'), 'Did Your Order Go Through?'],
  ['a bank may still be at work', 1.5 * MINUTE, () => gatewaySays('INCART'), 'Did Your Order Go Through?'],
  ['nobody can be reached', 0, () => lost, 'Did Your Order Go Through?'],
  ['nobody can be reached the next day', DAY, () => lost, 'Did Your Order Go Through?'],
  ['the store has none', 2 * MINUTE, () => gatewaySays('INCART'), 'No Order Yet'],
  ['the store has none the next day', DAY, () => gatewaySays('INCART'), 'No Order Yet'],
  ['the store has canceled it since', 0, () => gatewaySays('CANCELLED'), 'Your Order Was Canceled'],
])('says so when %s', async (_, wait, getState, truth) => {
  await place();
  await vi.advanceTimersByTimeAsync(wait);
  const { shown } = await comeBack(getState);
  expect(shown).toContain(truth);
  expect(shown).not.toContain('charged');
});

it.each([
  ['ahead', 20 * MINUTE, 2 * MINUTE, 'No Order Yet'],
  ['behind', -20 * MINUTE, 0, 'Did Your Order Go Through?'],
])('knows how long ago it was on a phone whose clock is %s', async (_, difference, wait, truth) => {
  // The true time is noted before the phone clock is shifted by 20 minutes, so comparePhoneClock
  // can learn the difference. The outcomes then match those of a correct clock: no order after 2
  // minutes, uncertain at once.
  const time = new Date().toUTCString();
  vi.setSystemTime(Date.now() + difference);
  comparePhoneClock(time);
  await place();
  await vi.advanceTimersByTimeAsync(wait);
  const { shown } = await comeBack(() => gatewaySays('INCART'));
  expect(shown).toContain(truth);
  // Compares the clock with itself, so that the difference does not carry over into the tests that
  // follow.
  comparePhoneClock(new Date().toUTCString());
});

it('asks again at the next start, and whenever the customer wants to know', async () => {
  await place();
  // An uncertain outcome is not forgotten, which is why the next start asks again.
  await comeBack(() => lost);
  let state: State = lost;
  const { shown, dispatch, dispatched, getState } = await comeBack(() => state);
  expect(shown).toContain('Check Again');
  // The getter reads this variable at each ask, so the new reply counts from the next question on.
  state = gatewaySays('SUBMITTED');
  // The action survives the trip through JSON with the whole order in it, so the check needs
  // nothing from storage.
  dispatch(JSON.parse(shown).confirmAction);
  await vi.advanceTimersByTimeAsync(100);
  expect(getState().modal.isActive).toBe(false);
  expect(dispatched).toContainEqual(expect.objectContaining({ routeName: 'OrderNextStep' }));
});

it.each([
  ['somebody else who signs in', NEVER, '100022'],
  ['whoever was told that the order stands', of({ status: 'submitted', httpStatus: 200 }), undefined],
])('asks nothing for %s', async (_, answer, customerId) => {
  await place(answer);
  const { getOrder, shown } = await comeBack(() => lost, customerId);
  expect(getOrder).not.toHaveBeenCalled();
  expect(shown).toBe('');
});

it.each([
  ['has signed out', logoutSuccessAction()],
  ['is placing another order', submitOrderAction({ ...lunch, orderId: 8 })],
])('looks for the order no longer once the customer %s', async (_, action) => {
  await place();
  const getOrder = vi.fn(() => gatewaySays('INCART'));
  const { dispatch, dispatched } = signIn({}, createFindOpenOrderEpic(getOrder));
  const start = initializeSuccessAction({ authorized: true });
  dispatch(start);
  await vi.advanceTimersByTimeAsync(1000);
  // Proves that the search was under way; otherwise the later check for silence would prove
  // nothing.
  expect(getOrder).toHaveBeenCalled();
  getOrder.mockClear();
  dispatch(action);
  // A further start must not revive the search while the new order is being placed.
  if (action.type === 'SUBMIT_ORDER') dispatch(start);
  await vi.advanceTimersByTimeAsync(2 * MINUTE);
  expect(getOrder).not.toHaveBeenCalled();
  expect(dispatched.at(-1)?.type).not.toBe('OPEN_MODAL');
});

it('sends an order from a phone that can’t keep it', async () => {
  vi.spyOn(plainStorage, 'setItem').mockRejectedValue(new Error('Full'));
  // place itself expects exactly one submission, so no further check is needed.
  await place();
});
