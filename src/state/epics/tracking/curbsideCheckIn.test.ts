/*
 * Drives the check-in epics with services that answer at once, later or never, and looks at the
 * actions sent and the state left behind. A `Subject` holds an answer back, so that a test can let
 * the customer move on, tap again or log out before it comes. Most cases turn on who may still be
 * led somewhere or shown a dialog by then.
 */
import { NEVER, of, Subject, throwError } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { backAction, jumpToAction, navigateAction } from '#/router/actions';
import { hideLoadingAction } from '#/state/actions/app/common';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import {
  getOrdersAndCheckInAction,
  getPickupDetailsAction,
  type ProcessOrderResult,
  processOrderAction,
  setPickupDetailsAction,
} from '#/state/actions/tracking/curbsideCheckIn';
import { startStore, startStoreAt } from '#/state/store.testing';
import {
  createGetPickupDetailsEpic,
  createProcessOrderEpic,
  createSetPickupDetailsEpic,
  getOrdersAndCheckInEpic,
} from './curbsideCheckIn';

const order = { orderId: 7, storeNumber: '01204' };
const lost = throwError(() => ({ error: 'Error-0', description: 'Gone', displayType: 'Ignore' }));
const details = { errorTitle: 'Busy', errorBody: 'Please call.', storePhoneNumber: '555' };

/**
 * Answers at once, which gives order 7 an entry in the state before the check-in begins.
 */
const knowOrder = createGetPickupDetailsEpic(() => of({ httpStatus: 200 }));

/**
 * With `of` or `throwError` everything has happened when this returns; with a `Subject` or `NEVER`
 * the store still owes its answer.
 */
function arrive(answer: ReturnType<Parameters<typeof createProcessOrderEpic>[0]>) {
  const store = startStore(
    knowOrder,
    createProcessOrderEpic(() => answer),
  );
  store.dispatch(getPickupDetailsAction(7, '01204'));
  store.dispatch(processOrderAction(order));
  return store;
}

it.each<[ProcessOrderResult['status'], object]>([
  ['processed', { type: 'NAVIGATE', routeName: 'HomeProcessOrder', params: order }],
  ['success', { routeName: 'CurbsideCheckIn', params: order, action: { routeName: 'CurbsideCheckInArrive' } }],
  ['timeout', { modalProps: { title: 'Busy', content: 'Please call.', closeText: 'Call Store' } }],
  ['failure', { modalProps: { title: 'Busy', closeText: 'Call Store', dismissAction: { type: 'RESET' } } }],
  ['unavailable', { modalProps: { closeText: 'Edit Order', action: { routeName: 'HomeReviewOrder' } } }],
  // An answer that nobody can read isn't passed over in silence.
  [undefined, { modalName: 'ERROR_MODAL' }],
])('takes its own road when the store answers %s', (status, step) => {
  const { dispatched, getState } = arrive(of({ status, details, httpStatus: 200 }));
  // The first navigation or dialog is the answer to the arrival. For the unknown status it comes
  // from the error that `answerArrival` throws.
  expect(dispatched.find(({ type }) => type === 'NAVIGATE' || type === 'OPEN_MODAL')).toMatchObject(step);
  expect(getState().curbsideCheckIn[7]?.isSettingDetails).toBe(false);
  // Home is loaded again after each answer, readable or not, and as the last step.
  expect(dispatched.at(-1)).toMatchObject({ type: 'LOAD_CUSTOMER_HOME' });
});

it('tells the store once that a customer is there, however often they tap while it answers', () => {
  // `NEVER` keeps the first request open, so a second tap for the same order always falls into the
  // wait.
  const tell = vi.fn(() => NEVER);
  const { dispatch } = startStore(createProcessOrderEpic(tell));
  // Three taps, two calls: the second 7 is ignored, while 8 has a queue of its own.
  for (const orderId of [7, 7, 8]) dispatch(processOrderAction({ ...order, orderId }));
  expect(tell.mock.calls).toMatchObject([[{ orderId: 7 }], [{ orderId: 8 }]]);
});

it('lets the customer see that the store still answers, whatever else is loaded meanwhile', () => {
  const answer = new Subject<ProcessOrderResult & { httpStatus: number }>();
  const { dispatch, getState } = arrive(answer);
  // Another load ends and would lift the overlay, but the arrival has to keep it up.
  dispatch(hideLoadingAction());
  expect(getState().loading.isActive).toBe(true);
  // The `Subject` never completes, so the overlay must go with the first answer and not with the
  // end of the stream.
  answer.next({ status: 'success', httpStatus: 200 });
  expect(getState().loading.isActive).toBe(false);
});

it.each<[string, ProcessOrderResult['status']]>([
  ['takes the order', 'success'],
  ['still has to look', 'processed'],
  ['fails', undefined],
])('leads nobody who has gone on since when the store %s, and closes nothing for them', (_, status) => {
  const answer = new Subject<ProcessOrderResult & { httpStatus: number }>();
  const { dispatch, dispatched, getState } = arrive(answer);
  // The customer moves to another place while the store's answer is still open.
  dispatch(jumpToAction(2));
  answer.next({ status, httpStatus: 200 });
  expect(dispatched.some(({ type }) => type === 'NAVIGATE')).toBe(false);
  // An error dialog may still come up, but its button must not take the customer back from the
  // page they have gone to. Without a dialog there are no props, hence the empty object.
  expect(getState().modal.modalProps ?? {}).not.toMatchObject({ confirmAction: { type: 'BACK' } });
  expect(dispatched.at(-1)).toMatchObject({ type: 'LOAD_CUSTOMER_HOME' });
});

it.each([
  ['an arrival', processOrderAction(order)],
  ['where the car stands', setPickupDetailsAction({ ...order, parkedLocation: '4' })],
  ['how an order is fetched', getPickupDetailsAction(7, '01204', { isAwaited: true })],
])('tells the next customer nothing of %s', (_, wish) => {
  // One `Subject` serves all three services, so the same late error reaches whichever request the
  // row has started.
  const answer = new Subject<{ httpStatus: number }>();
  const ask = () => answer;
  const { dispatch, dispatched } = startStore(
    createProcessOrderEpic(ask),
    createSetPickupDetailsEpic(ask),
    createGetPickupDetailsEpic(ask),
  );
  dispatch(wish);
  dispatch(logoutSuccessAction());
  // By now the logout has ended the subscription, so the error finds no listener and the logout
  // stays the last action.
  answer.error({ error: 'Error-0' });
  expect(dispatched.at(-1)).toMatchObject({ type: 'LOGOUT_SUCCESS' });
});

it.each(['failure', 'unavailable'] as const)(
  'never shows an empty dialog when the store gives no reason (%s)',
  status => {
    const { getState } = arrive(of({ status, details: { errorTitle: '' }, httpStatus: 200 }));
    // No body is given, so the content has to be the generic message. The pattern asks for at
    // least one character in each text.
    expect(getState().modal.modalProps).toMatchObject({
      title: expect.stringMatching(/./),
      content: expect.stringMatching(/./),
    });
  },
);

it.each(['Ignore', 'Banner'])(
  'says that the store hasn’t answered (%s), and asks how the order stands',
  displayType => {
    // Both display types must end in a dialog, since the customer waits for this answer.
    const { dispatched, getState } = arrive(throwError(() => ({ error: 'Error-0', description: 'Gone', displayType })));
    expect(getState().modal.modalName).toBe('ERROR_MODAL');
    expect(getState().curbsideCheckIn[7]?.isSettingDetails).toBe(false);
    expect(dispatched.at(-1)).toMatchObject({ type: 'LOAD_CUSTOMER_HOME' });
  },
);

it('waits for the latest order alone', () => {
  const { dispatch, getState } = arrive(NEVER);
  expect(getState().curbsideCheckIn[7]?.isSettingDetails).toBe(true);
  // Order 7 never gets an answer, yet the start of order 8 must clear its waiting flag.
  dispatch(processOrderAction({ ...order, orderId: 8 }));
  expect(getState().curbsideCheckIn[7]?.isSettingDetails).toBe(false);
});

it.each([
  ['goes on with the spot as it was typed', of({ httpStatus: 200 }), '5', ['SET_PICKUP_DETAILS_SUCCESS', 'NAVIGATE']],
  ['stays where it was, says so, and asks what the store knows', lost, undefined, ['OPEN_MODAL', 'LOAD_CUSTOMER_HOME']],
])('%s', (_, answer, spot, last) => {
  const { dispatch, dispatched, getState } = startStore(
    knowOrder,
    createSetPickupDetailsEpic(() => answer),
  );
  dispatch(getPickupDetailsAction(7, '01204'));
  // The following action is sent only after success; when the answer is lost, the dialog and a
  // fresh look at Home take its place.
  dispatch(setPickupDetailsAction({ ...order, parkedLocation: '5' }, [navigateAction({ routeName: 'Tabs' })]));
  expect(getState().curbsideCheckIn[7]).toMatchObject({ isSettingDetails: false });
  expect(getState().curbsideCheckIn[7]?.parkedLocation).toBe(spot);
  // The order counts too: the spot is stored before the customer is led on, and the dialog comes
  // before Home is loaded.
  expect(dispatched.slice(-2).map(({ type }) => type)).toEqual(last);
});

it('leads nobody to the register who has left the check-in before the store has heard that they come in', () => {
  const answer = new Subject<{ httpStatus: number }>();
  const { dispatch, dispatched } = startStore(createSetPickupDetailsEpic(() => answer));
  dispatch(setPickupDetailsAction(order, [navigateAction({ routeName: 'Scan' })]));
  // Going back ends the visit to the check-in, so the way to `Scan` is dropped although the
  // request succeeds.
  dispatch(backAction());
  answer.next({ httpStatus: 200 });
  // The first two actions are the test's own. Home is loaded in place of the navigation.
  expect(dispatched.slice(2)).toMatchObject([{ type: 'SET_PICKUP_DETAILS_SUCCESS' }, { type: 'LOAD_CUSTOMER_HOME' }]);
});

it.each([
  ['needs them', true, false, true],
  ['needs none of them', false, false, false],
  ['has left the check-in', true, true, false],
])('tells only who waits for them that the details don’t come: who %s', (_, isAwaited, isLeft, isTold) => {
  const answer = new Subject<never>();
  // Index 1 puts `CurbsideCheckIn` in front. The test keeps this object so that it can move the
  // customer later.
  const place = { index: 1, routes: ['Tabs', 'CurbsideCheckIn'].map(name => ({ routeName: name, key: name })) };
  const { dispatch, getState } = startStoreAt(
    place,
    createGetPickupDetailsEpic(() => answer),
  );
  dispatch(getPickupDetailsAction(7, '01204', { isAwaited }));
  // The customer is back at `Tabs` before the failure arrives, so even details that were waited
  // for fail unseen.
  if (isLeft) place.index = 0;
  answer.error({ error: 'Error-0', displayType: 'Ignore' });
  expect(getState().modal.isActive).toBe(isTold);
});

it('takes the details of each order, also when another is asked about meanwhile', () => {
  const answer = new Subject<{ httpStatus: number }>();
  // Both requests hang on one answer. If the second order cancelled the first, order 7 would go on
  // loading for good.
  const { dispatch, getState } = startStore(createGetPickupDetailsEpic(() => answer));
  dispatch(getPickupDetailsAction(7, '01204'));
  dispatch(getPickupDetailsAction(8, '01204'));
  answer.next({ httpStatus: 200 });
  expect([7, 8].map(orderId => getState().curbsideCheckIn[orderId]?.isLoadingDetails)).toEqual([false, false]);
});

it.each([
  ['leads to the order that waits at the curb', undefined, { routeName: 'CurbsideCheckIn', params: { orderId: 9 } }],
  ['leaves one alone that is on its way to the car', '12', { type: 'NO_ACTION' }],
])('%s', (_, parkedLocation, step) => {
  const { dispatch, dispatched } = startStore(getOrdersAndCheckInEpic);
  dispatch(getOrdersAndCheckInAction());
  const waiting = {
    orderId: 9,
    orderStatus: 'COMPLETED_AND_PAID',
    deliveryMethod: 1,
    store: { storeNumber: '1' },
  } as const;
  // No epic here loads Home, so the test sends the reply itself. In the second row the first order
  // has no spot: only its delivery method keeps it from being chosen.
  dispatch(
    loadCustomerHomeSuccessAction({
      orders: [
        { ...waiting, deliveryMethod: 0 },
        { ...waiting, parkedLocation },
      ],
    }),
  );
  expect(dispatched.at(-1)).toMatchObject(step);
});
