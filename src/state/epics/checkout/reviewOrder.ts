import { catchError, mergeMap, switchMap, takeUntil, withLatestFrom } from 'rxjs';
import { getPaymentMethodText, getStoreClock } from '#/foundation/commonUtils';
import { ASAP, DeliveryMethods, PaymentType } from '#/foundation/constants';
import { type ApiError, unreadableReply } from '#/foundation/errors';
import { toCents } from '#/foundation/formatters';
import { isDelivery } from '#/foundation/isDelivery';
import { calculateTotalTax } from '#/foundation/orderItemHelpers';
import { getPickupDateTime } from '#/foundation/orderingHelpers';
import type { ActionOf } from '#/state/actions';
import {
  LOAD_REVIEW_ORDER,
  loadReviewOrderAction,
  loadReviewOrderFailureAction,
  loadReviewOrderSuccessAction,
  type ReviewOrderRequest,
  setOrderCheckoutUserSelectionAction,
} from '#/state/actions/bag/order';
import { isPromoCodeError } from '#/state/actions/bag/orderDialogs';
import type { OrderRecord, OrderReply } from '#/state/actions/bag/orderRecord';
import type { ReviewOrderConfig } from '#/state/actions/checkout/checkoutChoice';
import { REVIEW_ORDER, reviewOrderAction } from '#/state/actions/checkout/checkoutFlow';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { getDeliveryMethod } from '#/state/analytics/customerData';
import { getPickupMethod } from '#/state/analytics/pickup';
import { trackUserDiscountView } from '#/state/analytics/rewardsInBag';
import { REVIEW_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { errorModalOpenAction } from '#/state/epics/failure';
import { onceSettled } from '#/state/epics/inLine';
import { watchFailure } from '#/state/epics/pageFailure';
import { getDefaultPaymentActions } from '#/state/epics/pay/defaultPaymentOffer';
import type { Epic } from '#/state/epics/runner';
import { watchLeaving, watchPlace } from '#/state/epics/visit';
import type { getReviewOrderDetails } from '#/state/services/checkout/order';
import type { RootState } from '#/state/storeRef';
import { navigateToReviewOrderScreen } from './checkoutSteps';

function recordDiscount(order: OrderRecord, { pickup, paymentType }: ReviewOrderConfig) {
  if (!((order.totalDiscount ?? 0) > 0)) return;
  const { timeZone, storeId } = order.store ?? {};
  const { isASAPOrder, pickupDateTime } = getPickupDateTime(pickup, getStoreClock(timeZone));
  trackUserDiscountView({
    ...(storeId && { store_id: storeId }),
    payment_location: paymentType === PaymentType.IN_STORE ? 'in store' : 'in app',
    payment_method: getPaymentMethodText(paymentType),
    time_of_day_selection: isASAPOrder ? ASAP : pickupDateTime,
    app_screen_view: REVIEW_ORDER_SCREEN,
    fulfillment_method: getDeliveryMethod(order.deliveryMethod),
    pickup_method: getPickupMethod(order.deliveryMethod),
    discount_total: order.totalDiscount ?? 0,
    fee_total: calculateTotalTax(order),
  });
}

/** A wallet has no id: it is kept by its kind. */
function getCardId(config?: ReviewOrderConfig) {
  switch (config?.paymentType) {
    case PaymentType.GIFT_CARD:
      return config.giftCardID ?? -1;
    case PaymentType.INAPP_CREDIT_CARD:
      return config.userPaymentSourceId ?? -1;
    case PaymentType.APPLE_PAY:
    case PaymentType.GOOGLE_PAY:
      return config.paymentType;
    default:
      return -1;
  }
}

/** A code that the order carries from before may have run out. There is no field yet to say so, and the order goes on. */
const leaveCode = (refusal: ApiError, { type, ...order }: ActionOf<typeof LOAD_REVIEW_ORDER>) => [
  errorModalOpenAction({ error: refusal, confirmText: 'OK', shouldShowErrorCode: false }),
  loadReviewOrderAction({ ...order, promoCode: [] }),
];

/** Without its lines an order would pass for an empty one, and without its sum for a free one. */
const isWhole = ({ menuItems, totalPrice }: OrderReply) => Array.isArray(menuItems) && typeof totalPrice === 'number';

type Priced = Pick<OrderRecord, 'subTotal' | 'tax' | 'totalOrderLevelDiscount' | 'totalPrice'>;

/** Fees and tax. */
const getExtras = ({ totalPrice, subTotal, totalOrderLevelDiscount }: Priced) =>
  (totalPrice ?? 0) - (subTotal ?? 0) + (totalOrderLevelDiscount ?? 0);

/** An answer may leave out the tax that is in its sum. The bag knew it, and the fees are what they were then. */
const findTax = (order: Priced, bag: Priced) =>
  order.tax ?? (bag.tax && toCents(bag.tax + getExtras(order) - getExtras(bag)) / 100);

/**
 * The order may still name the way from before the customer chose another. Whether it is brought or fetched, though, depends on
 * where it lies.
 */
function findMethod(reply: OrderReply, { orderSetup }: RootState) {
  const { deliveryMethod: chosen } = orderSetup;
  const isChosen = chosen !== DeliveryMethods.UNDEFINED && isDelivery(reply) === isDelivery(orderSetup);
  return isChosen ? chosen : (reply.deliveryMethod ?? chosen);
}

/** An answer may leave out what the app has asked with: which order it is, and where it is made. */
function readReview(reply: OrderReply, { orderId, storeNumber }: ReviewOrderRequest, state: RootState) {
  const bag = state.currentOrder.currentOrder;
  const loaded = loadReviewOrderSuccessAction(
    { ...reply, orderId: reply.orderId ?? orderId, deliveryMethod: findMethod(reply, state) },
    true,
  );
  const store = loaded.order.store ?? (bag.store?.storeNumber === storeNumber ? bag.store : undefined);
  if (!store || !isWhole(reply)) throw unreadableReply;
  return { ...loaded, order: { ...loaded.order, store, tax: findTax(loaded.order, bag) } };
}

export const createReviewOrderDetailEpic =
  (getReview: typeof getReviewOrderDetails): Epic =>
  (on, getState) =>
    on(LOAD_REVIEW_ORDER).pipe(
      switchMap(wish => {
        const { config, paymentType, shouldShowDefaultPayment = false, ...order } = wish;
        const opensReview = config && !shouldShowDefaultPayment;
        const isThere = watchPlace(getState);
        const fail = watchFailure(getState, wish);
        return onceSettled(getState, () => getReview({ ...order, paymentType })).pipe(
          withLatestFrom(watchLeaving(on)),
          mergeMap(([reply, hasLeft]) => {
            const loaded = readReview(reply, wish, getState());
            if (config) recordDiscount(loaded.order, config);
            return [
              setOrderCheckoutUserSelectionAction({
                reviewOrderConfig: config,
                paymentType,
                pickup: config?.pickup,
                paymentCardId: getCardId(config),
              }),
              loaded,
              ...(opensReview && !hasLeft ? [reviewOrderAction(config)] : []),
            ];
          }),
          catchError(failure => {
            if (!isPromoCodeError(failure)) return fail(failure, loadReviewOrderFailureAction, { isAwaited: true });
            const isCarried = opensReview && Boolean(order.promoCode?.length);
            // What is wrong with a code that was just entered stands beside its field.
            return isCarried && isThere() ? leaveCode(failure, wish) : [loadReviewOrderFailureAction(failure)];
          }),
          takeUntil(on(LOGOUT_SUCCESS)),
        );
      }),
    );

export const createReviewOrderEpic = (): Epic => (on, getState) =>
  on(REVIEW_ORDER).pipe(
    mergeMap(({ config }) => {
      const state = getState();
      const isPaidLater = config.paymentType === PaymentType.IN_STORE;
      return [
        navigateToReviewOrderScreen(state.currentOrder.currentOrder, config),
        ...(isPaidLater ? [] : getDefaultPaymentActions(state, config)),
      ];
    }),
  );
