import {
  catchError,
  concat,
  defer,
  EMPTY,
  map,
  merge,
  mergeMap,
  type Observable,
  type ObservableInput,
  of,
} from 'rxjs';
import { getPaymentType } from '#/foundation/commonUtils';
import { DeliveryMethods, PaymentType } from '#/foundation/constants';
import { type ApiError, validateErrorWrapper } from '#/foundation/errors';
import { findFavoritePartiallyMappedMenuItem, getPromoCode, tipPercentage } from '#/foundation/orderingHelpers';
import type { AppAction } from '#/state/actions';
import { closeModalAction } from '#/state/actions/app/modal';
import {
  type ActionedOrderReply,
  actionedOrderFailureAction,
  actionedOrderSuccessAction,
  SUBMIT_ORDER,
  type SubmitOrderPayload,
  setCurbsideAction,
} from '#/state/actions/bag/order';
import {
  errorSubmitModalOpenAction,
  OrderErrors,
  orderProcessingModalOpenAction,
} from '#/state/actions/bag/orderDialogs';
import { CHECK_SUBMISSION, checkSubmissionAction } from '#/state/actions/checkout/checkoutFlow';
import { favoriteMenuItemAction } from '#/state/actions/menu/menuFavorites';
import { resetInAppCreditCardAction } from '#/state/actions/pay/creditCard';
import { getRewardsAction } from '#/state/actions/rewards/rewards';
import { branchOrderStatus } from '#/state/analytics/attributionEvents';
import { trackReviewOrderIssue } from '#/state/analytics/checkout';
import { segmentOrderStatus } from '#/state/analytics/customerDataOrder';
import { trackDeliveryPartnerProblem, trackDeliveryUnavailableNow } from '#/state/analytics/delivery';
import { getDeliveryMethod, getPickupMethod } from '#/state/analytics/pickup';
import { trackPurchaseDetail } from '#/state/analytics/purchase';
import { CURRENCY, REVIEW_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { errorModalOpenAction } from '#/state/epics/failure';
import { oneAtATime } from '#/state/epics/oneAtATime';
import { type ApplePaySheet, tellSheet } from '#/state/epics/pay/applePaySheet';
import type { Epic, On } from '#/state/epics/runner';
import { behindDialog } from '#/state/epics/whileAway';
import type { getOrderDetails } from '#/state/services/bag/orderBag';
import type { submitOrder } from '#/state/services/checkout/order';
import type { RootState } from '#/state/storeRef';
import { goToNextStep } from './placedOrderStep';
import {
  checkAgain,
  orderFailedError,
  orderNotPlacedError,
  orderStillOpenError,
  orderUncertainError,
  place,
} from './submissionOutcome';

// The purchase is recorded when the order stands, and once.

function recordDelivery(reply: ActionedOrderReply, submission: SubmitOrderPayload, { currentOrder }: RootState) {
  const { currentOrder: order, inBagOffers } = currentOrder;
  trackPurchaseDetail({ status: reply.status ?? undefined }, order.menuItems, inBagOffers, {
    transaction_id: String(submission.orderId ?? ''),
    payment_type: getPaymentType(submission.paymentType) ?? '',
    pickup_option: getPickupMethod(order.deliveryMethod),
    store_number: order.storeNumber ?? '',
    fulfillment_method: getDeliveryMethod(order.deliveryMethod),
    currency: CURRENCY,
    value: order.totalPrice ?? 0,
    coupon: getPromoCode(order),
    delivery_tip: tipPercentage(order.subTotal ?? 0, submission.deliveryOptions?.tip ?? 0),
  });
}

const describeSent = (submission: SubmitOrderPayload, { currentOrder }: RootState) => ({
  order: currentOrder.currentOrder,
  isASAPOrder: submission.isASAPOrder ?? false,
  pickupDateTime: submission.pickupDateTime ?? undefined,
  paymentType: submission.paymentType,
});

function recordPurchase(reply: ActionedOrderReply, submission: SubmitOrderPayload, state: RootState) {
  const told = { status: reply.status ?? undefined };
  const sent = describeSent(submission, state);
  branchOrderStatus(told, sent);
  segmentOrderStatus(told, sent);
  if (submission.deliveryOptions?.deliveryMethod === DeliveryMethods.IN_APP_DELIVERY) {
    recordDelivery(reply, submission, state);
  }
}

/** A favourite that had to be chosen anew for this order is kept as it was ordered. */
const renewFavorites = ({ currentOrder, home }: RootState) =>
  findFavoritePartiallyMappedMenuItem(currentOrder.currentOrder.menuItems, home.favoriteMenuItems).map(favorite =>
    favoriteMenuItemAction({
      alias: favorite.displayName,
      orderMenuItemId: favorite.orderMenuItemId,
      isCombo: favorite.isCombo,
      menuItemId: favorite.menuItemId,
      replacedFavoriteId: favorite.favoriteId,
      ...(favorite.productGroupId && { productGroupId: favorite.productGroupId }),
    }),
  );

/** The customer comes first: a record that fails must not hold them in front of an order that stands. */
const succeed = (reply: ActionedOrderReply, submission: SubmitOrderPayload, state: RootState): Observable<AppAction> =>
  concat(
    of(
      actionedOrderSuccessAction(reply),
      closeModalAction(),
      setCurbsideAction(null),
      // From the next order on a card that was added for this one is like any other.
      resetInAppCreditCardAction(),
      getRewardsAction(false, false, false),
      ...renewFavorites(state),
      goToNextStep(reply, submission, state),
    ),
    defer(() => {
      recordPurchase(reply, submission, state);
      return EMPTY;
    }),
  );

function recordFailure({ error }: ApiError, { paymentType }: SubmitOrderPayload) {
  trackDeliveryPartnerProblem();
  trackReviewOrderIssue({
    app_screen_view: REVIEW_ORDER_SCREEN,
    review_issue: paymentType === PaymentType.IN_STORE ? 'order_submission_error' : 'payment_error',
    review_issue_type: 'Custom Dialog',
  });
  if (error === OrderErrors.DELIVERY_UNAVAILABLE_AREA) trackDeliveryUnavailableNow();
}

function explain(error: ApiError, submission: SubmitOrderPayload) {
  if (error === orderNotPlacedError || error === orderStillOpenError)
    return errorModalOpenAction({ error, confirmText: 'OK', shouldShowErrorCode: false });
  if (error === orderUncertainError) {
    const confirmAction = checkSubmissionAction(submission);
    return errorModalOpenAction({
      error,
      confirmText: 'Check Again',
      confirmAction,
      hasDismissButton: true,
      shouldShowErrorCode: false,
    });
  }
  const { paymentType, callback } = submission;
  return errorSubmitModalOpenAction({ paymentType, error, callback, disableAndroidHardwarePress: true });
}

/** The bag, and all that was chosen for it, stays as it was. */
function fail(failure: unknown, submission: SubmitOrderPayload, state: RootState): AppAction[] {
  const error = validateErrorWrapper(failure);
  recordFailure(error, submission);
  if (error === orderFailedError) segmentOrderStatus({ status: 'failed' }, describeSent(submission, state));
  return [actionedOrderFailureAction(error), explain(error, submission)];
}

/** What goes wrong after the order stands is no failure of the order. */
function finish(
  outcome: Observable<ActionedOrderReply>,
  submission: SubmitOrderPayload,
  on: On,
  getState: () => RootState,
) {
  const state = getState();
  type Tell = () => ObservableInput<AppAction>;
  return outcome.pipe(
    map(
      (reply): Tell =>
        () =>
          succeed(reply, submission, state),
    ),
    catchError(failure => of<Tell>(() => fail(failure, submission, state))),
    behindDialog<Tell>(on, getState, () => () => [orderProcessingModalOpenAction(true)]),
    mergeMap(tell => tell()),
  );
}

/** A second tap while the first order is on its way is not a second order. */
export const createSubmitOrderEpic =
  (submit: typeof submitOrder, getOrder: typeof getOrderDetails, applePay: ApplePaySheet): Epic =>
  (on, getState) =>
    merge(
      oneAtATime(on, SUBMIT_ORDER, order =>
        finish(
          place(submit, getOrder, order).pipe(tellSheet(applePay, order.paymentType === PaymentType.APPLE_PAY)),
          order,
          on,
          getState,
        ),
      ),
      oneAtATime(on, CHECK_SUBMISSION, ({ order }) =>
        concat(of(orderProcessingModalOpenAction(true)), finish(checkAgain(getOrder, order), order, on, getState)),
      ),
    );
