import {
  displayValidatedDay,
  isStoreTimeInLocalTimeZone,
  isTimeBetweenHours,
  showPaidInAppImage,
} from '#/foundation/commonUtils';
import { DeliveryMethods, PaymentType } from '#/foundation/constants';
import { estimatePickupTime, formatTime } from '#/foundation/formatters';
import { formattedName } from '#/foundation/homeOrderHelpers';
import { getStoreDeliveryType } from '#/foundation/orderingHelpers';
import { trueNow } from '#/foundation/phoneClock';
import type { CompletedOrder, PendingOrder } from '#/state/actions/home/customerHomeRecord';

export type HomeOrderSummary = CompletedOrder | PendingOrder;

const { UNDEFINED, IN_STORE_PICKUP, CURBSIDE } = DeliveryMethods;

/** Why nobody can be met now, by the hours of the order's own way of collecting and the store's clock; nothing while somebody can. */
export function getArrivalTrouble({ deliveryMethod, deliveryOptions, timeZone }: HomeOrderSummary) {
  const { openHours, closeHours } = getStoreDeliveryType(deliveryMethod ?? UNDEFINED, deliveryOptions) ?? {};
  if (!openHours && !closeHours) return undefined;
  const clock = timeZone?.timeZoneId ?? undefined;
  if (isTimeBetweenHours(openHours, closeHours, trueNow(clock).format('h:mm a'))) return undefined;
  if (!openHours || !closeHours) return 'This store can’t hand out orders now.';
  return `Orders are handed out from ${formatTime(openHours)} to ${formatTime(closeHours)}.`;
}

/** As the store has it, or else when it is likely; from now on where nobody knows when it began. */
export const getPickupTime = ({ pickupDateTime, receiptDateTime }: HomeOrderSummary) =>
  pickupDateTime || estimatePickupTime(receiptDateTime ?? undefined);

export const getPickupText = (order: HomeOrderSummary) => displayValidatedDay(getPickupTime(order));

/** Beside a time of the store's, where its clock isn't the phone's. */
export const getZoneText = ({ timeZone }: HomeOrderSummary) =>
  isStoreTimeInLocalTimeZone(timeZone?.timeZoneMobileAbbreviation) ? '' : (timeZone?.timeZoneAbbreviation ?? '');

const paymentTypeOf = ({ paymentType }: HomeOrderSummary) =>
  paymentType === null || paymentType === undefined || paymentType === '' ? PaymentType.INVALID : Number(paymentType);

export const isPaidInApp = (order: HomeOrderSummary) =>
  order.isOrderCompleted && showPaidInAppImage(order.isPaid, paymentTypeOf(order));

/** Until the order is paid, unless the app is known to have taken the money. */
const isToBePaid = (order: HomeOrderSummary) =>
  !(order.isOrderCompleted && order.isPaid) && !showPaidInAppImage(true, paymentTypeOf(order));

/** What the register scans; nothing where it has nothing to take. */
export const getRegisterCode = (order: HomeOrderSummary) =>
  isToBePaid(order) && order.deliveryMethod === IN_STORE_PICKUP ? String(order.transactionId ?? '') : '';

/** How to collect an order depends on it. */
export const getPaymentToCome = (order: HomeOrderSummary) =>
  isToBePaid(order) ? PaymentType.IN_STORE : order.paymentType;

/** The store has an order for the curb and nobody has said where the car stands. */
export const needsSpot = (order: HomeOrderSummary) =>
  order.isOrderCompleted && order.isPaid && order.deliveryMethod === CURBSIDE && !order.parkedLocation;

/** "Ann B.", by whom the store calls the order. */
export const getTileName = (order: HomeOrderSummary, firstName?: string | null, lastName?: string | null) =>
  firstName && order.storeNumber ? formattedName(firstName, lastName).trim() : '';

/** "#412". A pending order has none yet. */
export const getTileNumber = (order: HomeOrderSummary) =>
  order.isOrderCompleted && order.orderNumber ? `#${order.orderNumber}` : '';
