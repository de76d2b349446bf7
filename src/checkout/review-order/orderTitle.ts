/*
 * Picks the heading of the order page. At checkout the heading is fixed; for any other review type
 * it follows the order's status, first by fragments found anywhere in the text and then by whole
 * values.
 */
import { OrderStatus, ReviewType } from '#/foundation/constants';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';

/**
 * With '42' the text becomes 'Your Order: #42'; a null, undefined or empty number leaves it as it
 * is.
 */
const withNumber = (text: string, number: string | null | undefined) => (number ? `${text}: #${number}` : text);

/** What the page is called: what became of the order comes first. */
export function getOrderTitle(
  reviewType: ReviewType,
  { orderStatus, transactionIdToDisplay: number }: Partial<Pick<OrderRecord, 'orderStatus' | 'transactionIdToDisplay'>>,
): string {
  if (reviewType === ReviewType.CHECKOUT) return 'Review Your Order';
  const status = orderStatus ?? '';
  // Longer statuses that contain one of these words count too, so these checks can't move into the
  // switch, which compares whole values.
  if (status.includes(OrderStatus.CONFIRMED) || status.includes(OrderStatus.COMPLETED)) {
    return withNumber('Your Order', number);
  }
  if (status.includes(OrderStatus.FAILED)) return withNumber('Your Failed Order', number);
  switch (status) {
    // Nobody knows yet.
    case '':
      return 'Your Order';
    case OrderStatus.ARCHIVED:
      return 'Not Ordered';
    case OrderStatus.PROCESSED:
      return 'Your Order: Processed';
    case OrderStatus.CANCELLED:
      return 'Your Order: Canceled';
    case OrderStatus.DELIVERY_ORDER_DENIED:
      return 'Your Order: Denied';
    // A status that is set but not recognised reads as pending.
    default:
      return 'Your Order: Pending';
  }
}
