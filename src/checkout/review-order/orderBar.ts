import {
  InAppDeliveryOrderStatus as DeliveryStatus,
  DIGITAL,
  OrderStatus,
  ReviewType,
} from '../../foundation/constants';
import type { OrderRecord } from '../../state/actions/orderRecord';
import { isDelivery } from './bill';

type Deed = 'place' | 'cancel' | 'edit' | 'help' | 'track';

const isOneOf = (status: string | null | undefined, ...known: readonly string[]) => known.includes(status ?? '');

const { CREATED, ASSIGNED, PICKED_UP, DELIVERED, DELIVERY_FAILED } = DeliveryStatus;

/** Nobody can be asked for help with the order any more. */
function isHelpClosed({ orderHelp, delivery }: OrderRecord) {
  if (orderHelp) return orderHelp.helpStatus === 'refunded';
  return isOneOf(delivery?.deliveryStatus, DELIVERED, DELIVERY_FAILED);
}

function isTracked(reviewType: ReviewType, order: OrderRecord) {
  const status = order.delivery?.deliveryStatus;
  const isHelped = order.orderHelp?.helpStatus === 'availableForHelp';
  const isRecent = reviewType === ReviewType.RECENT;
  if (!isHelpClosed(order)) {
    const isOnItsWay = isOneOf(status, CREATED, ASSIGNED, DELIVERED, PICKED_UP);
    if (isOnItsWay || (isRecent && isDelivery(order) && isHelped)) return true;
  }
  const isSent = isRecent && order.orderStatus !== OrderStatus.SUBMITTED;
  return isSent && (isHelped || isDelivery(order)) && isOneOf(status, CREATED, ASSIGNED, PICKED_UP);
}

/** What can be done with the order, from left to right. */
export function listOrderDeeds(reviewType: ReviewType, order: OrderRecord): Deed[] {
  if (isTracked(reviewType, order)) return ['track'];
  const canEdit = order.sourceType === DIGITAL;
  if (reviewType === ReviewType.CHECKOUT) return canEdit ? ['edit', 'place'] : ['place'];
  if (order.orderStatus !== OrderStatus.SUBMITTED) return [];
  const isHelped = order.orderHelp?.helpStatus === 'availableForHelp';
  return ['cancel', ...(canEdit ? ['edit' as const] : []), ...(isHelped ? ['help' as const] : [])];
}
