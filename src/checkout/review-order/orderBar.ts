import { isFollowed, isHelpOffered, isTracked } from '#/common/order/orderRow';
import { DIGITAL, InAppDeliveryOrderStatus, OrderStatus, ReviewType } from '#/foundation/constants';
import { isDelivery } from '#/foundation/isDelivery';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';

type Deed = 'place' | 'cancel' | 'edit' | 'help' | 'track';

/** A delivery can be followed even if it was refunded: it is on its way all the same. */
function isToBeTracked(order: OrderRecord) {
  if (isFollowed(order)) return true;
  const isOver = order.delivery?.deliveryStatus === InAppDeliveryOrderStatus.DELIVERED;
  return order.orderStatus !== OrderStatus.SUBMITTED && isDelivery(order) && isTracked(order) && !isOver;
}

/** What can be done with the order, from left to right. */
export function listOrderDeeds(reviewType: ReviewType, order: OrderRecord): Deed[] {
  const canEdit = order.sourceType === DIGITAL;
  if (reviewType === ReviewType.CHECKOUT) return canEdit ? ['edit', 'place'] : ['place'];
  const help: Deed[] = isHelpOffered(order) ? ['help'] : [];
  if (isToBeTracked(order)) return ['track', ...help];
  if (order.orderStatus !== OrderStatus.SUBMITTED) return help;
  return ['cancel', ...(canEdit ? ['edit' as const] : []), ...help];
}
