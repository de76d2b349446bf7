/*
 * Keeps placed orders moving without any timer: before a request is handled, each order of its
 * world takes the steps that have fallen due since its last one. What comes next, and when, is
 * worked out from the order's state, its way of collection and movedAt, and take carries the step
 * out. The same steps can be asked for by name, and both ways pass the same checks. A step that
 * ends an order early returns the payment, rewards and promo codes before the state changes.
 */
import type { FastifyInstance } from 'fastify';
import { DeliveryMethods } from '../../../src/foundation/constants/order';
import { readDate } from '../../../src/foundation/dates';
import { isDelivery } from '../../../src/foundation/isDelivery';
import type { World } from '../../world';
import type { Order } from '../../world/orderRecord';
import { sendPush } from '../../world/pushes';
import { refundPayment } from '../charges';
import { returnRewards } from '../rewards/book';

const SECOND = 1000;
const MINUTE = 60 * SECOND;

/** What can become of a placed order, one step at a time. */
export const steps = ['accept', 'ready', 'deliver', 'deny', 'noDriver', 'cancel'] as const;
export type Step = (typeof steps)[number];

const isCompleted = ({ state }: Order) => state === 'COMPLETED' || state === 'COMPLETED_AND_PAID';

/** The customer waits for it. */
export const isUnderWay = (order: Order) =>
  order.placing !== undefined && order.collectedAt === undefined && (order.state === 'SUBMITTED' || isCompleted(order));

const isPaidInApp = ({ placing }: Order) => placing?.paymentMethodId !== 0;
/**
 * Whoever pays at the store has paid once the order is handed over, which is when deliver sets
 * this state.
 */
export const isPaid = (order: Order) => isPaidInApp(order) || order.state === 'COMPLETED_AND_PAID';

type Message = Parameters<typeof sendPush>[2];

function tell(world: World, { orderId, number, storeNumber, customerId }: Order, type: Message, body: string) {
  const details = { orderId, orderNumber: number, storeNumber };
  sendPush(world, customerId, type, { title: 'Your Ruvo order', body }, details);
}

/** The order comes to nothing: what it was paid with, its rewards and its promo code are the customer's again, once. */
export function giveBack(world: World, order: Order, isForBag = false) {
  if (!isUnderWay(order)) return;
  const { orderId, customerId, promoCodes } = order;
  refundPayment(world, customerId, String(orderId));
  returnRewards(world, order, isForBag);
  for (const code of promoCodes) world.orderBook.usedCodes.delete(`${customerId} ${code}`);
}

function giveUp(world: World, order: Order, state: Order['state']) {
  // Must come before the new state is set: giveBack does nothing for an order that is no longer
  // under way, so the other way round the customer would lose the money. Afterwards the same check
  // keeps a second call from refunding twice.
  giveBack(world, order);
  order.state = state;
}

/** From here on the order can't be changed any more. */
export function accept(order: Order) {
  order.state = isPaidInApp(order) ? 'COMPLETED_AND_PAID' : 'COMPLETED';
  // Counts for callers that accept directly. When the step goes through take, the time it was due
  // replaces this one.
  order.movedAt = Date.now();
}

/** Each tells whether the order could take it. */
const deeds: Record<Step, (world: World, order: Order, at: number) => boolean> = {
  accept(world, order) {
    if (order.state !== 'SUBMITTED') return false;
    accept(order);
    if (!isDelivery(order)) {
      tell(world, order, 'ORDER_PROCESSED', 'Your order will be ready shortly.');
      return true;
    }
    order.deliveryStatus = 'CREATED';
    tell(world, order, 'DELIVERY_ORDER_PROCESSED', 'We’re making your order.');
    return true;
  },

  ready(world, order) {
    if (!isDelivery(order) || !isCompleted(order) || order.deliveryStatus === 'PICKED_UP') return false;
    // Taken twice on the way to the door: first from CREATED to ASSIGNED, then to PICKED_UP. A
    // third time is refused above.
    order.deliveryStatus = order.deliveryStatus === 'CREATED' ? 'ASSIGNED' : 'PICKED_UP';
    tell(world, order, 'DELIVERY_ORDER_PROCESSED', 'Your order is on its way.');
    return true;
  },

  deliver(world, order, at) {
    if (!isCompleted(order)) return false;
    order.state = 'COMPLETED_AND_PAID';
    // Ends the order's life, since isUnderWay is false from now on. It holds the time the step was
    // due, not when a request happened to come by.
    order.collectedAt = readDate(at).format();
    if (isDelivery(order)) {
      order.deliveryStatus = 'DELIVERED';
      tell(world, order, 'DELIVERY_ORDER_PROCESSED', 'Your order is at the door. Enjoy!');
    } else if (order.parkedLocation) {
      tell(world, order, 'ORDER_PROCESSED', 'Here it is, at your car. Enjoy!');
    }
    return true;
  },

  deny(world, order) {
    if (order.state !== 'SUBMITTED') return false;
    giveUp(world, order, isDelivery(order) ? 'DELIVERY_ORDER_DENIED' : 'FAILED');
    const type = isDelivery(order) ? 'DELIVERY_ORDER_DENIED' : 'ORDER_DENIED';
    tell(world, order, type, 'The store couldn’t take your order. You don’t pay for it.');
    return true;
  },

  noDriver(world, order) {
    if (!isDelivery(order) || !isCompleted(order)) return false;
    giveUp(world, order, 'FAILED');
    order.deliveryStatus = 'DELIVERY_FAILED';
    tell(world, order, 'DELIVERY_FAILURE', 'No driver could bring your order. You don’t pay for it.');
    return true;
  },

  // Has no check of its own: take has made sure that the order is under way, so an accepted order
  // can be cancelled too.
  cancel(world, order) {
    giveUp(world, order, 'CANCELLED');
    tell(world, order, 'ORDER_FAILURE', 'The store had to cancel your order. You don’t pay for it.');
    return true;
  },
};

export function take(world: World, order: Order, step: Step, at = Date.now()) {
  const isTaken = isUnderWay(order) && deeds[step](world, order, at);
  // Set to the due time so that a late request doesn't delay the later steps. An order placed at 0
  // and next looked at after 325 seconds is accepted as of 120 and handed over as of 300, both in
  // one go.
  if (isTaken) order.movedAt = at;
  return isTaken;
}

/** In seconds. A driver who has it is at the door soon. */
const DELIVERY_WAITS: Partial<Record<string, number>> = { CREATED: 20, ASSIGNED: 40, PICKED_UP: 60 };

type Next = {
  step: Step;
  /** In seconds after the last one. */
  wait: number;
};

const isCurbside = ({ deliveryMethod }: Order) => deliveryMethod === DeliveryMethods.CURBSIDE;

function findAcceptance(order: Order, { orderBook }: World) {
  const { placing, isAwaited, movedAt = 0 } = order;
  if (isDelivery(order)) return 4;
  // Asked before the curbside check, because a customer who has come by car and said so is awaited
  // as well.
  if (isAwaited) return orderBook.trouble === 'slowStore' ? 60 : 5;
  // Whoever comes by car says so.
  if (isCurbside(order)) return undefined;
  // A planned order is begun ten minutes before its pickup. Placed at 12:00 for 14:00, it waits
  // until 13:50, which is 6600 seconds. Otherwise start is 0, the difference is negative and the
  // minimum of 120 holds.
  const start = placing?.isAsap === false ? Date.parse(placing.pickupDateTime) - 10 * MINUTE : 0;
  return Math.max((start - movedAt) / SECOND, 120);
}

/** What comes next by itself. */
function findNext(order: Order, world: World): Next | undefined {
  if (order.state === 'SUBMITTED') {
    const wait = findAcceptance(order, world);
    return wait === undefined ? undefined : { step: 'accept', wait };
  }
  const { deliveryStatus = '', parkedLocation } = order;
  if (isDelivery(order)) {
    return { step: deliveryStatus === 'PICKED_UP' ? 'deliver' : 'ready', wait: DELIVERY_WAITS[deliveryStatus] ?? 60 };
  }
  if (isCurbside(order)) return parkedLocation ? { step: 'deliver', wait: 60 } : undefined;
  return { step: 'deliver', wait: 180 };
}

/** Catches up with the clock, one step after the other. */
function moveOn(world: World, order: Order) {
  // A held order stands still here, but take doesn't look at isHeld, so a step asked for by name
  // still works.
  while (isUnderWay(order) && !order.isHeld) {
    const next = findNext(order, world);
    const due = (order.movedAt ?? 0) + (next?.wait ?? 0) * SECOND;
    // A refused step must end the loop, as the same step would be found again for ever.
    if (!next || due > Date.now() || !take(world, order, next.step, due)) return;
  }
}

/** Nobody ever sees an order as it was: it moves before each request is answered. */
export function orderLife(app: FastifyInstance) {
  // Reads the world from the request, so whatever puts it there has to run before this hook.
  app.addHook('onRequest', async ({ world }) => {
    for (const order of world.orderBook.orders) moveOn(world, order);
  });
}
