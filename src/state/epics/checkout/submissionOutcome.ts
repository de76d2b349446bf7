// What became of an order that was sent. Its answer can come late, or be lost on the way back, while the store prepares the
// food: then the gateway is asked, and nothing is sent a second time.

import {
  catchError,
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
import { trueNow } from '#/foundation/phoneClock';
import type { ActionedOrderReply, SubmitOrderPayload } from '#/state/actions/bag/order';
import type { OrderReply } from '#/state/actions/bag/orderRecord';
import type { OpenOrder, SentOrder } from '#/state/actions/checkout/checkoutFlow';
import { isBreakdown, isUndecided } from '#/state/services/api/lostAnswers';
import type { getOrderDetails } from '#/state/services/bag/orderBag';
import { SUBMIT_TIMEOUT, type submitOrder } from '#/state/services/checkout/order';
import { isSessionOver } from '#/state/services/session/renewedSession';

type GetOrder = typeof getOrderDetails;
type State = 'placed' | 'open' | 'canceled' | 'unknown';
type Found = { state: State; order: OrderReply };

export const orderFailedError: ApiError = {
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  title: 'Unsuccessful Order',
  description: 'The store could not take the order.',
};
/** The gateway itself has refused the order. */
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
export const orderCanceledError = dialogError(
  'Your Order Was Canceled',
  'The store isn’t making it. Order anew whenever you like.',
  'ORDER_CANCELED',
);
export const orderUncertainError = dialogError(
  'Did Your Order Go Through?',
  'We haven’t heard from the store. Check again before you order anew.',
  'ORDER_UNCERTAIN',
);

const OPEN_STATES: readonly unknown[] = [OrderStatus.INCART, OrderStatus.FAILED, OrderStatus.ARCHIVED];
const ENDED_STATES: readonly unknown[] = [OrderStatus.CANCELLED, OrderStatus.DELIVERY_ORDER_DENIED];

function readState({ orderStatus }: OrderReply): State {
  if (!orderStatus) return 'unknown';
  if (ENDED_STATES.includes(orderStatus)) return 'canceled';
  return OPEN_STATES.includes(orderStatus) ? 'open' : 'placed';
}

/** The store has taken the order or cancelled it, and neither changes any more. */
const isDecided = ({ state }: Found) => state === 'placed' || state === 'canceled';

const askState = (getOrder: GetOrder, { orderId, store }: SentOrder): Observable<Found> =>
  getOrder({ orderId: orderId ?? 0, storeNumber: store?.storeNumber, orderHelpDetails: false }).pipe(
    timeout(ApiTimeout.FIVE_SECONDS),
    map(order => ({ state: readState(order), order })),
    catchError(() => of<Found>({ state: 'unknown', order: {} })),
  );

/** The answer that was lost, as far as the order tells it. */
function toAnswer({ state, order }: Found) {
  if (state === 'canceled') throw orderCanceledError;
  return { ...order, status: 'submitted' };
}

const PAUSE = 2000;

const A_LOOK = 5000;

/**
 * Asks until the store has decided, for as long as the store and a bank may still be at work (`timeLeft`), and for a moment in
 * any case.
 */
const watch = (getOrder: GetOrder, order: SentOrder, timeLeft: number): Observable<Found> =>
  timer(0, PAUSE).pipe(
    takeUntil(timer(Math.max(timeLeft, A_LOOK))),
    exhaustMap(() => askState(getOrder, order)),
    takeWhile(found => !isDecided(found), true),
    last(null, { state: 'unknown', order: {} }),
  );

/** From this age on nobody can be at work on the order any more: if it isn't placed by then, it never will be. */
const LATE = 2 * SUBMIT_TIMEOUT;

/** Finds out later what became of the order: at the next start, at "Check Again", and before it is sent anew. */
export function findOrderOutcome(getOrder: GetOrder, order: OpenOrder) {
  const age = Math.max(trueNow().ms - order.sentAt, 0);
  return watch(getOrder, order, order.wasCutOff ? 0 : SUBMIT_TIMEOUT - age).pipe(
    map(found => {
      if (isDecided(found)) return toAnswer(found);
      const isOver = order.wasCutOff || age >= LATE;
      throw found.state === 'open' && isOver ? orderStillOpenError : orderUncertainError;
    }),
  );
}

/**
 * A refusal is shown as it came, unless the order stands in spite of it. Without an answer an order that is still open proves
 * nothing: it can be placed, and paid, a moment later. A service that broke down may have placed it before.
 */
const explain = (getOrder: GetOrder, order: SentOrder, workEnds: number) => (failure: unknown) => {
  const record = validateErrorWrapper(failure);
  const isAnswered = !isUndecided(record);
  const reason = isSessionOver(record) ? orderNotPlacedError : record;
  const timeLeft = workEnds - performance.now();
  return (isAnswered ? askState(getOrder, order) : watch(getOrder, order, timeLeft)).pipe(
    map(found => {
      const isKnown = isAnswered && !(isBreakdown(record) && found.state === 'unknown');
      if (isKnown && found.state !== 'placed') throw reason;
      if (isDecided(found)) return toAnswer(found);
      throw orderUncertainError;
    }),
  );
};

/** When a silent gateway is asked for the first time, and how often from then on. */
const SILENCE = 15_000;
const watchOrder = (getOrder: GetOrder, order: SentOrder) =>
  timer(SILENCE, ApiTimeout.FIVE_SECONDS).pipe(
    take(8),
    exhaustMap(() => askState(getOrder, order)),
    filter(isDecided),
    map(toAnswer),
  );

/** Sends the order, once. Answers when it stands, and fails with what the customer is to know when it doesn't. */
export const place = (
  submit: typeof submitOrder,
  getOrder: GetOrder,
  order: SubmitOrderPayload,
  wasCutOff: boolean,
): Observable<ActionedOrderReply> => {
  const workEnds = performance.now() + (wasCutOff ? 0 : SUBMIT_TIMEOUT);
  const answer = submit(order).pipe(
    map(reply => {
      if (!reply.status) throw unreadableReply;
      return reply;
    }),
    catchError(explain(getOrder, order, workEnds)),
  );
  return merge(answer, watchOrder(getOrder, order)).pipe(
    take(1),
    map(reply => {
      if (reply.status === 'failed') throw orderFailedError;
      return reply;
    }),
  );
};
