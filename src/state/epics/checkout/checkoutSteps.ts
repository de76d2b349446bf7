/*
 * Builds the navigation actions for the checkout screens and fills in what the caller leaves open
 * for the review. There a missing payment type becomes GIFT_CARD, a missing delivery method
 * in-store pickup and a missing payment source -1, while a 0 or false that was passed on purpose
 * stays. The gift card id alone gets no fallback.
 */
import { DeliveryMethods, PaymentType, ReviewType } from '#/foundation/constants';
import { navigateAction, to } from '#/router/actions';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import { NOT_CHOSEN, type ReviewOrderConfig } from '#/state/actions/checkout/checkoutChoice';

type ReviewedOrder = Pick<OrderRecord, 'orderId' | 'storeNumber' | 'transactionIdToDisplay'>;

/** The order with all that was chosen for it. The bag outlives the visit. */
export const navigateToReviewOrderScreen = (order: ReviewedOrder, config: Partial<ReviewOrderConfig>) =>
  navigateAction(
    to('ReviewOrder', {
      giftCardId: config.giftCardID,
      paymentType: config.paymentType ?? PaymentType.GIFT_CARD,
      pickup: config.pickup ?? NOT_CHOSEN,
      deliveryMethod: config.deliveryMethod ?? DeliveryMethods.IN_STORE_PICKUP,
      isPayNow: config.isPayNow ?? false,
      userPaymentSourceId: config.userPaymentSourceId ?? -1,
      orderId: order.orderId ?? 0,
      storeNumber: order.storeNumber ?? '',
      displayOrderId: order.transactionIdToDisplay ?? '',
      reviewType: ReviewType.CHECKOUT,
      skipClearOrder: true,
    }),
  );

/**
 * Handed to the route as they are, without fallbacks, so the schedule screen has to cope with a
 * null or missing delivery method.
 */
type PickupScheduleParams = {
  deliveryMethod?: DeliveryMethods | null;
  isOnlyInAppPaymentOptionAvailable?: boolean;
  isPayNow?: boolean;
  resetInAppCard?: boolean;
  /** For an order that is paid in the store. */
  paymentType?: PaymentType;
};

export const navigateToPickupScheduleScreen = (params: PickupScheduleParams) =>
  navigateAction(to('PickupSchedule', params));

export const navigateToPaymentOptions = () => navigateAction(to('CheckoutPaymentOptions'));
