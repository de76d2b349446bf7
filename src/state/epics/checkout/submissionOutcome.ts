// What became of an order that was sent. Its answer can come late, or be lost on the way back, while the store prepares the
// food: then the gateway is asked, and nothing is sent a second time.

import {
  catchError,
  EMPTY,
  exhaustMap,
  filter,
  last,
  map,
  merge,
  type Observable,
  of,
  take,
  takeUntil,
  takeWhile,
  timeout,
  timer,
} from 'rxjs';
import { ApiTimeout, OrderStatus } from '#/foundation/constants';
import {
  type ApiError,
  dialogError,
  ErrorDisplayType,
  unreadableReply,
  validateErrorWrapper,
} from '#/foundation/errors';
import type { ActionedOrderReply, SubmitOrderPayload } from '#/state/actions/bag/order';
import { isUndecided } from '#/state/services/api/lostAnswers';
import type { getOrderDetails } from '#/state/services/bag/orderBag';
import { SUBMIT_TIMEOUT, type submitOrder } from '#/state/services/checkout/order';
import { isSessionOver } from '#/state/services/session/renewedSession';

type Submitted = Pick<SubmitOrderPayload, 'orderId' | 'store'>;
type GetOrder = typeof getOrderDetails;
type State = 'placed' | 'open' | 'unknown';

export const orderFailedError: ApiError = {
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  title: 'Unsuccessful Order',
  description: 'The store could not take the order.',
};
/** The gateway itself has turned it down. */
export const orderNotPlacedError = dialogError(
  'Your Order Wasn’t Placed',
  'It didn’t reach the store. Nothing was charged, and everything is still in your bag.',
  'ORDER_NOT_PLACED',
);
/** Long after it was sent the gateway still has it in the bag. */
export const orderStillOpenError = dialogError(
  'No Order Yet',
  'The store has no order from you so far. Everything is still in your bag.',
  'ORDER_STILL_OPEN',
);
export const orderUncertainError = dialogError(
  'Did Your Order Go Through?',
  'The connection broke off before the store answered. Check again before you order anew.',
  'ORDER_UNCERTAIN',
);

const placed: ActionedOrderReply = { status: 'submitted' };

const OPEN_STATES: readonly unknown[] = [
  OrderStatus.INCART,
  OrderStatus.FAILED,
  OrderStatus.CANCELLED,
  OrderStatus.ARCHIVED,
];

const askState = (getOrder: GetOrder, { orderId, store }: Submitted): Observable<State> =>
  getOrder({ orderId: orderId ?? 0, storeNumber: store?.storeNumber, orderHelpDetails: false }).pipe(
    timeout(ApiTimeout.FIVE_SECONDS),
    map(({ orderStatus }) => {
      if (!orderStatus) return 'unknown';
      return OPEN_STATES.includes(orderStatus) ? 'open' : 'placed';
    }),
    catchError(() => of<State>('unknown')),
  );

const PAUSE = 2000;

/** Asks until the order stands, as long as there is time. What was sent may still be on its way through a store and a bank. */
const watch = (getOrder: GetOrder, order: Submitted, time: number): Observable<State> =>
  timer(0, PAUSE).pipe(
    takeUntil(timer(time)),
    exhaustMap(() => askState(getOrder, order)),
    takeWhile(state => state !== 'placed', true),
    last(null, 'unknown'),
  );

const A_LOOK = 5000;

/** For whoever wants to know it later, when no bank is at work any more. */
export const checkAgain = (getOrder: GetOrder, order: Submitted): Observable<ActionedOrderReply> =>
  watch(getOrder, order, A_LOOK).pipe(
    map(state => {
      if (state === 'placed') return placed;
      throw state === 'open' ? orderStillOpenError : orderUncertainError;
    }),
  );

/**
 * A refusal is shown as it came, unless the order stands in spite of it. Without an answer an order that is still open proves
 * nothing: it can be placed, and paid, a moment later.
 */
const explain = (getOrder: GetOrder, order: Submitted, sentAt: number) => (failure: unknown) => {
  const record = validateErrorWrapper(failure);
  const isRefused = !isUndecided(record);
  const reason = isSessionOver(record) ? orderNotPlacedError : record;
  const timeLeft = sentAt + SUBMIT_TIMEOUT - Date.now();
  return (isRefused ? askState(getOrder, order) : watch(getOrder, order, Math.max(timeLeft, A_LOOK))).pipe(
    map(state => {
      if (state === 'placed') return placed;
      throw isRefused ? reason : orderUncertainError;
    }),
  );
};

/** When a silent gateway is asked for the first time, and how often from then on. */
const SILENCE = 15_000;
const watchOrder = (getOrder: GetOrder, order: Submitted) =>
  timer(SILENCE, ApiTimeout.FIVE_SECONDS).pipe(
    take(8),
    exhaustMap(() => askState(getOrder, order)),
    filter(state => state === 'placed'),
    map(() => placed),
    catchError(() => EMPTY),
  );

/** Sends the order, once. Answers when it stands, and fails with what the customer is to know when it doesn't. */
export const place = (
  submit: typeof submitOrder,
  getOrder: GetOrder,
  order: SubmitOrderPayload,
): Observable<ActionedOrderReply> => {
  const sentAt = Date.now();
  const answer = submit(order).pipe(
    map(reply => {
      if (!reply.status) throw unreadableReply;
      return reply;
    }),
    catchError(explain(getOrder, order, sentAt)),
  );
  return merge(answer, watchOrder(getOrder, order)).pipe(
    take(1),
    map(reply => {
      if (reply.status === 'failed') throw orderFailedError;
      return reply;
    }),
  );
};
