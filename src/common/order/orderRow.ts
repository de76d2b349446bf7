import {
  DateFormat,
  InAppDeliveryOrderStatus,
  OrderStatus,
  orderHelpStatus,
  PaymentType,
} from '#/foundation/constants';
import { type DateInput, readDate, readDateOnItsClock } from '#/foundation/dates';
import { isDelivery } from '#/foundation/isDelivery';
import { trueNow } from '#/foundation/phoneClock';
import { entriesOf } from '#/foundation/sent';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import type { RecentOrder } from '#/state/actions/support/recentOrders';

/** By what the order's state contains, the first one that fits. */
const TITLES = [
  [OrderStatus.FAILED, 'FAILED'],
  [OrderStatus.ARCHIVED, 'NOT ORDERED'],
  [OrderStatus.PROCESSED, 'PROCESSED'],
  [OrderStatus.CONFIRMED, 'PROCESSED'],
  ['CANCEL', 'CANCELED'],
  ['DENIED', 'DENIED'],
] as const;

/** "Order #412"; the word alone without a number. */
export const nameOrder = (number: unknown) => (number ? `Order #${number}` : 'Order');

export function getRowTitle({ orderStatus, transactionIdToDisplay }: RecentOrder) {
  const status = orderStatus ?? '';
  if (status.includes(OrderStatus.COMPLETED)) return nameOrder(transactionIdToDisplay).toUpperCase();
  return TITLES.find(([state]) => status.includes(state))?.[1] ?? 'PENDING';
}

/** What matters about an order in that state: when it was had, when it will be, or when it was begun. */
export function getRowDate(order: RecentOrder): DateInput {
  const status = order.orderStatus ?? '';
  if (status.includes(OrderStatus.COMPLETED)) return order.receiptDateTime;
  if (status.includes(OrderStatus.PROCESSED) || status.includes(OrderStatus.SUBMITTED)) {
    return order.pickupDateTime || order.receiptDateTime;
  }
  return order.dateCreated;
}

/** Texts keep the clock of the store. */
const readRowDate = (date: DateInput) => (typeof date === 'string' ? readDateOnItsClock(date) : readDate(date ?? null));

export function writeWhole(date: DateInput) {
  const time = readRowDate(date);
  return time.isValid ? time.format(DateFormat.M_D_Y_HMMA) : '';
}

/** `isToCome`: the customer can look forward to it. */
export function describeRowDate(order: RecentOrder): { text: string; isToCome: boolean } | undefined {
  const date = readRowDate(getRowDate(order));
  if (!date.isValid) return undefined;
  const today = trueNow(date.clock).startOf('day');
  const wholeDate = { text: date.format(DateFormat.M_D_Y_HMMA), isToCome: false };
  if (date < today) return wholeDate;
  if (order.paymentType === PaymentType.IN_STORE) return undefined;
  if (isDelivery(order)) return wholeDate;
  const isToday = date < today.plus(1, 'day');
  return {
    text: isToday ? `Today @ ${date.format(DateFormat.H_MM_A)}` : wholeDate.text,
    isToCome: date > trueNow(),
  };
}

export const listItems = ({ menuItems }: RecentOrder) =>
  entriesOf(menuItems)
    .flatMap(({ displayName }) => displayName || [])
    .join(', ');

type Followed = {
  deliveryMethod?: RecentOrder['deliveryMethod'];
  delivery?: Pick<NonNullable<OrderRecord['delivery']>, 'deliveryStatus'> | null;
  orderHelp?: Pick<NonNullable<OrderRecord['orderHelp']>, 'helpStatus'> | null;
};

export const isHelpOffered = ({ orderHelp }: Followed) => orderHelp?.helpStatus === orderHelpStatus.AVAILABEL_FOR_HELP;

const { ORDER_FAILED, CREATED, ASSIGNED, PICKED_UP, DELIVERED, DELIVERY_FAILED, CANCELED, ABANDONED } =
  InAppDeliveryOrderStatus;
const TRACKED: readonly unknown[] = [CREATED, ASSIGNED, PICKED_UP, DELIVERED];
const TRIED: readonly unknown[] = [DELIVERED, DELIVERY_FAILED];
const OVER: readonly unknown[] = [...TRIED, ORDER_FAILED, CANCELED, ABANDONED];

/** The delivery partner knows of it. */
export const isTracked = ({ delivery }: Followed) => TRACKED.includes(delivery?.deliveryStatus);

/** Whether it came or not: nobody is on the way any more. */
export const isDeliveryOver = ({ delivery }: Followed) => OVER.includes(delivery?.deliveryStatus);

/** Whether it is too late to ask for help with the order. */
const isHelpClosed = ({ orderHelp, delivery }: Followed) =>
  orderHelp ? orderHelp.helpStatus === orderHelpStatus.REFUNDED : TRIED.includes(delivery?.deliveryStatus);

/** A delivery that the customer can look up, or still has a say in. */
export const isFollowed = (order: Followed) =>
  !isHelpClosed(order) && ((isDelivery(order) && isHelpOffered(order)) || isTracked(order));
