/*
 * Turns a Checkout, which bundles the order, its bill and the customer's choices, into the payload
 * that submits the order. buildSubmission lays out the common fields and spreads in the parts that
 * depend on the case: delivery, donation and card. A helper whose part doesn't apply returns an
 * empty object, so the field is left out instead of being sent as null.
 */
import type { Bill } from '#/common/order/bill';
import { completeWishes } from '#/common/order/deliveryWishes';
import { getStoreClock } from '#/foundation/commonUtils';
import { DeliveryMethods, PaymentType } from '#/foundation/constants';
import type { Position } from '#/foundation/distance';
import { isDelivery } from '#/foundation/isDelivery';
import { getPickupDateTime } from '#/foundation/orderingHelpers';
import type { CurbsideOptions, OrderErrorCallback, SubmitOrderPayload } from '#/state/actions/bag/order';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import type { DeliveryWishes, PickupSelection } from '#/state/actions/checkout/checkoutChoice';
import type { StoreTimeZone } from '#/state/actions/stores/storeRecord';

export type Checkout = {
  order: OrderRecord;
  /**
   * Both the tip and the answer on the donation are taken from here, so it has to be the bill that
   * the customer was shown.
   */
  bill: Bill;
  paymentType: PaymentType;
  /**
   * This id and the next may both be set; the payment type decides which one is sent.
   */
  giftCardId?: number;
  userPaymentSourceId?: number;
  /**
   * Sent twice: as it is in orderPickupTime, and worked out on the store's clock by
   * getPickupDateTime.
   */
  pickup?: PickupSelection | null;
  timeZone?: StoreTimeZone | null;
  wishes: DeliveryWishes;
  curbsideOptions: CurbsideOptions | null;
  markAsDefaultPaymentMethod: boolean;
  currentLocation?: Position | null;
  altCustomerId?: string | null;
  callback: OrderErrorCallback;
};

function getCard({ paymentType, giftCardId, userPaymentSourceId }: Checkout) {
  switch (paymentType) {
    case PaymentType.INAPP_CREDIT_CARD:
      return { userPaymentSourceId };
    case PaymentType.APPLE_PAY:
    // A wallet payment names no stored card. What the wallet returns is spread over the finished
    // payload by the caller.
    case PaymentType.GOOGLE_PAY:
      return {};
    // Types not named above, in-store payment among them, go with the gift card id.
    default:
      return { giftCardId };
  }
}

const getDelivery = ({ order, bill, wishes }: Checkout) =>
  isDelivery(order)
    ? { deliveryOptions: { ...completeWishes(wishes), tip: bill.tip, deliveryMethod: DeliveryMethods.IN_APP_DELIVERY } }
    : {};

/** Says nothing of a donation that nobody was asked for. */
const getDonation = ({ bill }: Checkout) => (bill.isDonationOffered ? { roundUpAccepted: bill.donation > 0 } : {});

/** The order as it is sent: the very one that the customer sees. What a phone's wallet gives out comes on top. */
export function buildSubmission(checkout: Checkout): SubmitOrderPayload {
  const { order, paymentType, pickup, timeZone, curbsideOptions, currentLocation } = checkout;
  // An order without a method is sent as UNDEFINED. This value also decides on the curbside
  // options below, whereas the delivery part asks isDelivery about the order itself.
  const deliveryMethod = order.deliveryMethod ?? DeliveryMethods.UNDEFINED;
  return {
    orderId: order.orderId,
    customerId: order.customerId ?? null,
    altCustomerId: checkout.altCustomerId,
    store: order.store ?? null,
    callback: checkout.callback,
    ...getPickupDateTime(pickup, getStoreClock(timeZone)),
    orderPickupTime: pickup,
    deliveryMethod,
    ...getDelivery(checkout),
    ...(deliveryMethod === DeliveryMethods.CURBSIDE && { curbsideOptions }),
    paymentType,
    paymentMethodId: paymentType,
    markAsDefaultPaymentMethod: checkout.markAsDefaultPaymentMethod,
    ...getDonation(checkout),
    ...getCard(checkout),
    lat: currentLocation?.latitude ?? null,
    lng: currentLocation?.longitude ?? null,
  };
}
