/*
 * Turns an order into the fields that tell how far it has come: its state, its payment and, for a
 * delivery, where it goes and how that stands. Whatever hangs on placing stays undefined until the
 * order has it.
 */
import { isDelivery } from '../../../src/foundation/isDelivery';
import type { SentOrderDelivery } from '../../../src/state/actions/bag/orderRecord';
import { originOf } from '../../addresses';
import { findDestinations } from '../../world/deliveries';
import type { Order } from '../../world/orderRecord';
import { describeDestination } from '../delivery';
import { isPaid } from './life';
import type { Caller } from './lineRecords';

function describeDelivery(request: Caller, order: Order): SentOrderDelivery | undefined {
  const { orderId, placing, deliveryStatus, collectedAt } = order;
  // Any other order has no delivery part at all.
  if (!isDelivery(order)) return undefined;
  const { world } = request;
  // An order without a destination of its own shows the customer's first one, and there may be
  // none.
  const destination = order.destination ?? findDestinations(world, order.customerId)[0];
  // The fields after the spread win over those of the same name from describeDestination. Without
  // a status of its own, a placed order shows PENDING_ORDER and one not placed yet INITIAL.
  return {
    ...(destination && describeDestination(order, destination)),
    deliveryStatus: deliveryStatus ?? (placing ? 'PENDING_ORDER' : 'INITIAL'),
    deliveryTime: collectedAt,
    deliveryTrackingUrl: deliveryStatus && `${originOf(request)}/deliveries/${orderId}`,
    deliveryInstructions: placing?.instructions ?? destination?.instructions,
    isContactless: placing?.isContactless ?? destination?.isContactless,
  };
}

/** How a placed order stands: Home, the order itself and the list of past orders tell the same. */
export const describeStanding = (request: Caller, order: Order) => {
  const { placing, parkedLocation } = order;
  return {
    orderStatus: order.state,
    deliveryMethod: order.deliveryMethod,
    paymentType: placing?.paymentMethodId,
    paymentStatus: placing && isPaid(order) ? 'PAID' : undefined,
    receiptDateTime: placing?.placedAt,
    pickupDateTime: placing?.pickupDateTime,
    parkedLocation,
    delivery: describeDelivery(request, order),
  };
};
