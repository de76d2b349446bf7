/*
 * Builds the navigation actions that lead to the review of an order, the pickup schedule and the
 * payment options. They do nothing until they are dispatched, and each route has its own name as
 * its key. For the review, what the configuration or the order leaves out gets a default, so that
 * of its params only the gift card can be undefined.
 */
import { DeliveryMethods, PaymentType, ReviewType } from '../../foundation/constants';
import { navigateAction } from '../../router/actions';
import type { ReviewOrderConfig } from '../actions/checkoutChoice';
import type { OrderRecord } from '../actions/orderRecord';

/**
 * Taken when config.pickup is null or undefined, so that date and time can be read without a
 * check. One object serves all calls and mustn't be changed.
 */
const NOT_CHOSEN = { date: '', time: '' };

type ReviewedOrder = Pick<OrderRecord, 'orderId' | 'storeNumber' | 'transactionIdToDisplay'>;

/** The order with all that was chosen for it. The bag outlives the visit. */
export const navigateToReviewOrderScreen = (order: ReviewedOrder, config: Partial<ReviewOrderConfig>) =>
  navigateAction({
    routeName: 'ReviewOrder',
    key: 'ReviewOrder',
    params: {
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
    },
  });

export type PickupScheduleParams = {
  deliveryMethod?: DeliveryMethods | null;
  isOnlyInAppPaymentOptionAvailable?: boolean;
  isPayNow?: boolean;
  resetInAppCard?: boolean;
  /** For an order that is paid in the store. */
  paymentType?: PaymentType;
};

export const navigateToPickupScheduleScreen = (params: PickupScheduleParams) =>
  navigateAction({ routeName: 'PickupSchedule', key: 'PickupSchedule', params });

export const navigateToPaymentOptions = () =>
  navigateAction({ routeName: 'CheckoutPaymentOptions', key: 'CheckoutPaymentOptions' });
