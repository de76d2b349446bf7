import { map, startWith } from 'rxjs';
import { DeliveryMethods, PaymentType, ReviewType } from '#/foundation/constants';
import { BACK, navigateAction, to } from '#/router/actions';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import { NOT_CHOSEN, type ReviewOrderConfig } from '#/state/actions/checkout/checkoutChoice';
import type { On } from '#/state/epics/runner';

/** Whether the customer has stepped back from the page where they asked. Then the answer leads them nowhere. */
export const watchLeaving = (on: On) =>
  on(BACK).pipe(
    map(() => true),
    startWith(false),
  );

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
