/*
 * Handles a customer who has come for an order: starting it, telling where and when to pick it up,
 * and noting where the car is. Both routes that change something find the order and make sure it
 * is still under way before they touch it, then change it in place. The parking route sets the
 * deliveryMethod by which a later request to start decides whether the kitchen accepts at once or
 * the customer waits to be called.
 */
import type { FastifyInstance } from 'fastify';
import { DeliveryMethods } from '../../../src/foundation/constants/order';
import type { PickupDetailsReply } from '../../../src/foundation/curbsideHoursHelpers';
import { now } from '../../../src/foundation/dates';
import { getReadyTime } from '../../../src/foundation/readyTime';
import type { ProcessOrderResult } from '../../../src/state/actions/tracking/curbsideCheckIn';
import { bodyWith } from '../../schema';
import { refuse, ServiceError } from '../../serviceError';
import type { World } from '../../world';
import type { Order } from '../../world/orderRecord';
import type { OrderTrouble } from '../../world/orders';
import type { Store } from '../../world/stores';
import { describePickups, describeStore, isWithin, phoneOf } from '../storeRecords';
import { findOrder } from './book';
import { accept, isUnderWay } from './life';
import { findOrderStore } from './prices';

const NO_SPOT = '0';

type Refusal = { status: 'timeout' | 'failure' | 'unavailable'; title: string; body: string };

/**
 * A trouble without an entry here doesn't stop an order from starting; slowStore is such a one,
 * and meet deals with it separately.
 */
const refusals: Partial<Record<OrderTrouble, Refusal>> = {
  noAnswer: {
    status: 'timeout',
    title: 'The Store Is Busy',
    body: 'We couldn’t reach the kitchen. Your order is safe: please call the store, or try again in a minute.',
  },
  registerDown: {
    status: 'failure',
    title: 'We Can’t Start Your Order',
    body: 'Something went wrong at the store. Please call, and somebody will take care of it.',
  },
  soldOut: {
    status: 'unavailable',
    title: 'Something Is Sold Out',
    body: 'Part of your order has just run out. Change it, and we’ll make it right away.',
  },
};

const closed: Refusal = {
  status: 'failure',
  title: 'Not Open Yet',
  body: 'Orders are handed over during the store’s hours. Please come back then.',
};

function isOpen(store: Store, { deliveryMethod }: Order) {
  const hours = describePickups(store).find(({ deliveryMethodCode }) => deliveryMethodCode === deliveryMethod);
  // A way of pickup without listed hours counts as open. The time is the server's local one, cut
  // to the form 09:05:30.
  return !hours || isWithin([hours.openHours, hours.closeHours], new Date().toTimeString().slice(0, 8));
}

/** Whoever comes before the time doesn't have to wait for it. */
function bringForward({ placing }: Order) {
  const ready = getReadyTime(now());
  // The time only ever moves forward to an earlier one: if the order can be ready at 12:10, a
  // pickup at 12:30 becomes 12:10, while one at 12:05 stays.
  if (placing && Date.parse(placing.pickupDateTime) > ready.ms) placing.pickupDateTime = ready.format();
}

/** A customer at the curb tells where; the others are called when the kitchen is ready. */
function meet(world: World, order: Order, store: Store): ProcessOrderResult {
  const { trouble } = world.orderBook;
  // Being closed comes before any trouble in the kitchen.
  const refusal = isOpen(store, order) ? refusals[trouble] : closed;
  // Only an order that is still submitted can be refused. One that has got further goes on, even
  // if the store has closed since.
  if (refusal && order.state === 'SUBMITTED') {
    const { status, title, body } = refusal;
    return { status, details: { errorTitle: title, errorBody: body, storePhoneNumber: phoneOf(store) } };
  }
  bringForward(order);
  // In a slow store a customer at the curb isn't accepted at once but waits like the others and
  // gets the same processed reply.
  if (order.deliveryMethod === DeliveryMethods.CURBSIDE && trouble !== 'slowStore') {
    // Asking again after the order was accepted succeeds without accepting it twice.
    if (order.state === 'SUBMITTED') accept(order);
    return { status: 'success' };
  }
  // Only the first request sets movedAt, so asking again doesn't start the wait anew.
  if (!order.isAwaited) Object.assign(order, { isAwaited: true, movedAt: Date.now() });
  return { status: 'processed' };
}

/** The phone has seen the car come. In the lane nobody parks: the kitchen begins. */
function comeToLane(order: Order) {
  if (order.deliveryMethod !== DeliveryMethods.GORVANE) {
    throw new ServiceError(400, 'VE400', { description: 'Tell us where you’ve parked.' });
  }
  // A browser sends once more by itself what the connection broke off over.
  if (!order.isAwaited) Object.assign(order, { isAwaited: true, movedAt: Date.now() });
  return { orderId: order.orderId };
}

const requireUnderWay = (order: Order) => {
  if (isUnderWay(order)) return order;
  throw refuse('VE409', 'This order isn’t waiting for you any more.');
};

const requireStore = (order: Order) => {
  const store = findOrderStore(order);
  if (!store) throw new ServiceError(400, 'VE400', { description: 'We can’t find the store of this order.' });
  return store;
};

/** A customer has come for an order. */
export function arrivalRoutes(app: FastifyInstance) {
  app.put<{ Body: { orderId: string | number } }>(
    '/v6/orders/submit/asap',
    { schema: bodyWith({ storeNumber: 'string' }) },
    async request => {
      // findOrder takes the id from the params, but this route gets it in the body, as text or a
      // number, so a request of the right shape is put together here.
      const params = { orderId: String(request.body.orderId) };
      const order = requireUnderWay(await findOrder({ headers: request.headers, world: request.world, params }));
      return meet(request.world, order, requireStore(order));
    },
  );

  app.get<{ Params: { orderId: string } }>('/v6/orders/:orderId/pickup', async request => {
    const order = await findOrder(request);
    const store = requireStore(order);
    // Relies on the order of the addresses: the street first, then the entry with the coordinates.
    // They are sent in reverse, as a copy, which leaves the store's own list as it was.
    const [street, { loc }] = describeStore(store).addresses;
    // An order for as soon as possible has no fixed time to tell, so pickUpDateTime stays
    // undefined.
    return {
      orderId: order.orderId,
      pickUpDateTime: order.placing?.isAsap ? undefined : order.placing?.pickupDateTime,
      storeLocation: {
        storeNumber: store.storeNumber,
        telephone: phoneOf(store),
        addresses: [street, { loc: loc.toReversed() }],
      },
    } satisfies PickupDetailsReply;
  });

  app.post<{ Params: { orderId: string }; Body: { parkedLocation?: string } }>(
    '/v6/orders/:orderId/pickup',
    { schema: bodyWith({ deliveryMethod: 'integer' }, { parkedLocation: 'string' }) },
    async request => {
      const order = requireUnderWay(await findOrder(request));
      const { parkedLocation } = request.body;
      // A missing location and a 0 mean different things: without one the car is in the lane,
      // while 0 says that the customer comes inside.
      if (parkedLocation === undefined) return comeToLane(order);
      // Any other text is a spot at the curb: 07 is kept as 7 and 12 stays 12, while the reply
      // repeats what was sent. Coming inside also clears a spot told earlier.
      const isInside = parkedLocation === NO_SPOT;
      // A short one is sent with a 0 before it.
      order.parkedLocation = isInside ? undefined : parkedLocation.replace(/^0(?=.)/, '');
      order.deliveryMethod = isInside ? DeliveryMethods.IN_STORE_PICKUP : DeliveryMethods.CURBSIDE;
      order.movedAt = Date.now();
      return { orderId: order.orderId, parkedLocation };
    },
  );
}
