import { isDeliveryOver, isFollowed, isHelpOffered, isTracked } from '#/common/order/orderRow';
import { DIGITAL, OrderStatus, ReviewType } from '#/foundation/constants';
import { isDelivery } from '#/foundation/isDelivery';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';

type Deed = 'place' | 'cancel' | 'edit' | 'help' | 'track';

/** A delivery can be followed even if it was refunded: it is on its way all the same. */
function isToBeTracked(order: OrderRecord) {
  if (isFollowed(order)) return true;
  return order.orderStatus !== OrderStatus.SUBMITTED && isDelivery(order) && isTracked(order) && !isDeliveryOver(order);
}

/** What can be done with the order, from left to right. */
export function listOrderDeeds(reviewType: ReviewType, order: OrderRecord): Deed[] {
  const canEdit = order.sourceType === DIGITAL;
  if (reviewType === ReviewType.CHECKOUT) return canEdit ? ['edit', 'place'] : ['place'];
  const help: Deed[] = isHelpOffered(order) ? ['help'] : [];
  if (isToBeTracked(order)) {
    // The link comes with the driver, and not afterwards.
    const hasNoLink = isDeliveryOver(order) && !order.delivery?.deliveryTrackingUrl;
    return hasNoLink ? help : ['track', ...help];
  }
  if (order.orderStatus !== OrderStatus.SUBMITTED) return help;
  return ['cancel', ...(canEdit ? ['edit' as const] : []), ...help];
}
