/*
 * Records the life of an order: changes in the bag, the checkout steps, the outcome of the
 * submission and the curbside check-in. The bag view and the outcome share orderFields for the
 * amounts and getProducts for the lines, while the steps and the check-in have smaller builders of
 * their own. Every event leaves through record, so a failed send doesn't reach the caller.
 */
import { checkPaymentMethod } from '#/foundation/commonUtils';
import type { ApiError } from '#/foundation/errors';
import {
  BAG_VIEWED,
  CURBSIDE_CHECK_IN_SPOT_NUMBER_FAILED,
  CURBSIDE_CHECK_IN_SPOT_NUMBER_SUCCESS,
  CURBSIDE_CHECK_IN_VIEWED,
  DeliverySegmentOptions,
  getDeliveryMethod,
  ORDER,
  ORDER_COMPLETED,
  ORDER_FAILED,
  type PRODUCT_EDIT_TAPPED,
  type PRODUCT_REMOVED,
  SEND_PARKING_SPOT_NUMBER_BUTTON,
} from './customerData';
import { filled, record, toDetail } from './customerDataEvents';
import type { Id } from './event';
import { isPurchase, type Line, type Order, type Submission, type SubmitReply } from './submission';
import { CURRENCY, ORDER_BAG_SCREEN, REVIEW_ORDER_SCREEN } from './vocabulary';

/**
 * The caller chooses the id, because the bag view and the order outcome tell a line by different
 * ones. A line without a price counts as 0, but one without a quantity gets an empty text. An
 * order without menuItems gives an empty text, and an empty list stays a list.
 */
const getProducts = (order: Order, getId: (line: Line) => Id | null | undefined) =>
  order.menuItems?.map(line => ({
    product_id: getId(line)?.toString() ?? '',
    name: line.displayName?.toLowerCase() ?? '',
    quantity: line.menuItemQuantity ?? '',
    price: line.menuItemPrice ?? 0,
  })) ?? '';

/**
 * Absent amounts count as 0, and revenue repeats the subtotal. The fee is the sum of the charges:
 * 0.5, one without a value and 1.25 make 1.75. The tip is parsed as a whole number, so "4.99"
 * becomes 4, and a missing or empty tip becomes 0 before parsing, which keeps NaN out for those.
 */
const orderFields = (order: Order) => ({
  function: ORDER,
  order_fulfillment_method: getDeliveryMethod(order.deliveryMethod),
  order_id: order.orderId?.toString() ?? '',
  currency: CURRENCY,
  total: order.totalPrice ?? 0,
  subtotal: order.subTotal ?? 0,
  revenue: order.subTotal ?? 0,
  tax: order.tax ?? 0,
  delivery_fee: order.deliveryFee ?? 0,
  fee: order.orderCharge?.reduce((sum, { orderChargeValue }) => sum + (orderChargeValue ?? 0), 0) ?? 0,
  tip: Number.parseInt(String(order.tip || 0), 10),
});

// The bag

type BagLine = {
  screen: string;
  fulfillmentMethod?: string;
  storeNumber?: Id;
  productId?: Id;
  name?: string;
  quantity?: number;
  price?: number;
};

/**
 * The last four fields stay outside filled because they are to be left out, not sent as empty
 * texts. A price or quantity of 0 counts as absent here.
 */
export const segmentItemActionInBag = (
  event: typeof PRODUCT_REMOVED | typeof PRODUCT_EDIT_TAPPED,
  { screen, fulfillmentMethod, storeNumber, productId, name, quantity, price }: BagLine,
) =>
  record('segmentItemActionInBag', event, screen, {
    ...filled({
      function: ORDER,
      order_fulfillment_method: fulfillmentMethod,
      product_id: productId?.toString(),
    }),
    price: price || undefined,
    quantity: quantity || undefined,
    name: name || undefined,
    store_number: storeNumber || undefined,
  });

/**
 * The line is told by its menuItemUUID here, whereas the order outcome uses menuItemId, so the two
 * product_id values can't be matched directly.
 */
export const segmentBagScreenViewed = (order: Order) =>
  record('segmentBagScreenViewed', BAG_VIEWED, ORDER_BAG_SCREEN, {
    ...orderFields(order),
    store_number: order.storeNumber,
    product: getProducts(order, ({ menuItemUUID }) => menuItemUUID),
  });

// Checkout, and what became of the order

type CheckoutStep = { screen: string; step: string; fulfillmentMethod: string; storeNumber?: Id; orderId?: Id };

/**
 * An unknown method arrives as the word "undefined", one of the platform labels. It is turned into
 * a real undefined, so that the word isn't sent as a method.
 */
const stepFields = ({ step, fulfillmentMethod, storeNumber, orderId }: CheckoutStep) => ({
  function: ORDER,
  order_fulfillment_method: fulfillmentMethod === DeliverySegmentOptions.UNDEFINED ? undefined : fulfillmentMethod,
  store_number: storeNumber?.toString() ?? '',
  order_id: orderId?.toString() ?? '',
  step_name: step,
});

export const segmentCheckoutStepViewed = (step: CheckoutStep) =>
  record('segmentCheckoutStepViewed', 'Checkout Step Viewed', step.screen, stepFields(step));

/**
 * The time of day is put in lower case, so "ASAP" is told as "asap", the same word that
 * segmentOrderStatus uses.
 */
export const segmentCheckoutStepCompleted = (
  step: CheckoutStep,
  { paymentMethod, timeOfDay }: { paymentMethod?: string; timeOfDay?: string },
) =>
  record('segmentCheckoutStepCompleted', 'Checkout Step Completed', step.screen, {
    ...stepFields(step),
    payment_method: paymentMethod ?? '',
    time_of_day_selection: timeOfDay?.toLowerCase() ?? '',
  });

export async function segmentOrderStatus(reply: SubmitReply | null | undefined, submission: Submission) {
  // Without a reply the outcome isn't known, so neither event is recorded.
  if (!reply) return;
  const { order, isASAPOrder, pickupDateTime, paymentType } = submission;
  // isPurchase alone decides between the two names, and both carry the same fields. An order for
  // as soon as possible is told as "asap" even if it also has a pickup time.
  await record('segmentOrderStatus', isPurchase(reply) ? ORDER_COMPLETED : ORDER_FAILED, REVIEW_ORDER_SCREEN, {
    ...orderFields(order),
    store_number: order.storeNumber?.toString() ?? '',
    payment_method: checkPaymentMethod(order.deliveryMethod, paymentType),
    time_of_day_selection: isASAPOrder ? 'asap' : (pickupDateTime ?? ''),
    product: getProducts(order, ({ menuItemId }) => menuItemId),
  });
}

// Curbside check-in

type CurbsideOrder = { orderId?: Id; storeNumber?: Id };
type PickupDetails = CurbsideOrder & { parkedLocation?: string };

/**
 * The method is fixed as curbside and isn't read from the order, so these fields suit only the
 * check-in events. A missing order id becomes an empty text, while a missing store number stays
 * undefined.
 */
const curbsideFields = ({ orderId, storeNumber }: CurbsideOrder) => ({
  function: ORDER,
  order_fulfillment_method: DeliverySegmentOptions.CURBSIDE,
  order_id: orderId?.toString() ?? '',
  store_number: storeNumber?.toString(),
  step_name: SEND_PARKING_SPOT_NUMBER_BUTTON,
});

/**
 * Takes the store number from a nested store, which may be absent, and flattens it into the shape
 * that curbsideFields expects.
 */
export const segmentChekinScreenViewed = (
  screen: string,
  { orderId, store }: { orderId?: Id; store?: { storeNumber?: Id } },
) =>
  record(
    'segmentChekinScreenViewed',
    CURBSIDE_CHECK_IN_VIEWED,
    screen,
    curbsideFields({ orderId, storeNumber: store?.storeNumber }),
  );

/**
 * The spot number is what the customer's details hold as parkedLocation, or an empty text. The
 * failure event below tells it the same way.
 */
export const segmentSendSpotNumberClickedSuccess = (screen: string, details: PickupDetails) =>
  record('segmentSendSpotNumberClickedSuccess', CURBSIDE_CHECK_IN_SPOT_NUMBER_SUCCESS, screen, {
    ...curbsideFields(details),
    spot_number: details.parkedLocation ?? '',
  });

/**
 * The failure is cut down by toDetail before it is told, and without one response_detail is an
 * empty text.
 */
export const segmentSendSpotNumberClickedFailure = (screen: string, details: PickupDetails, failure?: ApiError) =>
  record('segmentSendSpotNumberClickedFailure', CURBSIDE_CHECK_IN_SPOT_NUMBER_FAILED, screen, {
    ...curbsideFields(details),
    spot_number: details.parkedLocation ?? '',
    response_detail: toDetail(failure),
  });
