// The order that was sent and whose outcome nobody has told yet. It is kept on the phone: who closes the app meanwhile would
// find a full bag, and pay a second time.

import {
  catchError,
  concat,
  filter,
  from,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import { getExpiryTimeFromPickup } from '#/foundation/commonUtils';
import { readDate } from '#/foundation/dates';
import type { ApiError } from '#/foundation/errors';
import { trueNow } from '#/foundation/phoneClock';
import { getReadyTime } from '#/foundation/readyTime';
import type { AppAction } from '#/state/actions';
import { closeModalAction, type Deed } from '#/state/actions/app/modal';
import { SUBMIT_ORDER, type SubmitOrderPayload } from '#/state/actions/bag/order';
import { loadCurrentOrderSuccessAction } from '#/state/actions/bag/orderBag';
import { orderProcessingModalOpenAction } from '#/state/actions/bag/orderDialogs';
import type { OrderReply } from '#/state/actions/bag/orderRecord';
import { CHECK_OPEN_ORDER, checkOpenOrderAction, type OpenOrder } from '#/state/actions/checkout/checkoutFlow';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { reloadRewards } from '#/state/actions/rewards/rewards';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { INITIALIZE_SUCCESS } from '#/state/actions/session/session';
import { errorModalOpenAction } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import { behindDialog, followWhenBack } from '#/state/epics/whileAway';
import type { getOrderDetails } from '#/state/services/bag/orderBag';
import { forgetSent, recallSent, rememberSent } from '#/state/services/unanswered';
import type { RootState } from '#/state/storeRef';
import { confirmOrder } from './confirmedOrder';
import {
  findOrderOutcome,
  orderCanceledError,
  orderNotPlacedError,
  orderStillOpenError,
  orderUncertainError,
} from './submissionOutcome';

const NAME = 'order';

/** Without what pays for it, and without how to get to the customer's door: neither has any business in plain storage. */
export const toOpenOrder = (
  { deliveryOptions, curbsideOptions, ...order }: SubmitOrderPayload,
  wasCutOff: boolean,
): OpenOrder => ({
  orderId: order.orderId,
  store: order.store,
  deliveryMethod: order.deliveryMethod,
  deliveryOptions: deliveryOptions && { ...deliveryOptions, deliveryInstructions: '' },
  curbsideOptions: curbsideOptions && { ...curbsideOptions, phoneNumber: null },
  paymentType: order.paymentType,
  pickupDateTime: order.pickupDateTime,
  isASAPOrder: order.isASAPOrder,
  orderPickupTime: order.orderPickupTime,
  sentAt: trueNow().ms,
  wasCutOff,
});

export const rememberOrder = (order: OpenOrder) => rememberSent(NAME, order);

/** The last try of an order that is to be sent anew: the store may have it. */
export const recallTry = async ({ orderId }: SubmitOrderPayload) => {
  const last = await recallSent<OpenOrder>(NAME);
  return String(last?.orderId) === String(orderId) ? last : null;
};

/** Forgets the order, unless its outcome is still unknown. */
export const forgetOnceKnown = <Outcome>() =>
  tap<Outcome>({
    next: () => void forgetSent(NAME),
    error: failure => void (failure !== orderUncertainError && forgetSent(NAME)),
  });

const PLAIN_TRUTHS: readonly unknown[] = [orderNotPlacedError, orderStillOpenError, orderCanceledError];

/** What is said where the store has refused nothing. `leave` leads from the page of an order that is no more. */
export function explainOpenOrder(error: ApiError, order: OpenOrder, leave?: Deed) {
  if (PLAIN_TRUTHS.includes(error)) {
    const confirmAction = error === orderCanceledError ? leave : undefined;
    return errorModalOpenAction({ error, confirmText: 'OK', confirmAction, shouldShowErrorCode: false });
  }
  if (error !== orderUncertainError) return undefined;
  return errorModalOpenAction({
    error,
    confirmText: 'Check Again',
    confirmAction: checkOpenOrderAction(order),
    hasDismissButton: true,
    shouldShowErrorCode: false,
  });
}

/** Whether the customer may still be on the way to the store. */
const isAwaited = ({ sentAt, pickupDateTime }: OpenOrder) =>
  trueNow().ms < Date.parse(getExpiryTimeFromPickup(pickupDateTime ?? getReadyTime(readDate(sentAt))));

/** After a restart the app knows the order from the gateway alone. */
function confirmFound(reply: OrderReply, order: OpenOrder, state: RootState): Observable<AppAction> {
  const loaded = loadCurrentOrderSuccessAction({ orderData: reply });
  const { order: currentOrder, inBagOffers } = loaded;
  const known = { ...state, currentOrder: { ...state.currentOrder, currentOrder, inBagOffers } };
  return concat(of(loaded), confirmOrder(reply, order, known));
}

/** Whoever has closed the app before the store answered learns at the next start what became of the order. */
export const createFindOpenOrderEpic =
  (getOrder: typeof getOrderDetails): Epic =>
  (on, getState) => {
    const openDialog = (): AppAction => orderProcessingModalOpenAction(true);

    function find(order: OpenOrder, isShown: boolean) {
      // Of an older one Home tells, and has the bag without it.
      const showHome = () => [...(isShown ? [closeModalAction()] : []), loadCustomerHomeAction(), reloadRewards];
      const outcome = findOrderOutcome(getOrder, order).pipe(
        forgetOnceKnown(),
        mergeMap(reply => (isAwaited(order) ? confirmFound(reply, order, getState()) : showHome())),
        catchError(error => of(explainOpenOrder(error, order) ?? closeModalAction())),
      );
      return isShown
        ? concat(of(openDialog()), outcome.pipe(behindDialog(on, getState, openDialog)))
        : outcome.pipe(followWhenBack(on, getState));
    }

    const left = on(INITIALIZE_SUCCESS).pipe(
      // One that is being placed now will answer by itself.
      filter(() => !getState().actionedOrder.isLoading),
      switchMap(() => from(recallSent<OpenOrder>(NAME))),
      filter(order => order !== null),
      map(order => find(order, isAwaited(order))),
    );
    return merge(left, on(CHECK_OPEN_ORDER).pipe(map(({ order }) => find(order, true)))).pipe(
      switchMap(found => found.pipe(takeUntil(merge(on(LOGOUT_SUCCESS), on(SUBMIT_ORDER))))),
    );
  };
