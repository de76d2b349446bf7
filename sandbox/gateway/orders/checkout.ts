import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { DeliveryMethods } from '../../../src/foundation/constants';
import { now } from '../../../src/foundation/dates';
import { bodyWith } from '../../schema';
import { ServiceError } from '../../serviceError';
import type { World } from '../../world';
import { findDestinations } from '../../world/deliveries';
import type { Order, Placing } from '../../world/orders';
import { findPurse } from '../../world/purses';
import { chargePayment, kindOf, type Payment, refundPayment } from '../charges';
import { describeNextDelivery, isDelivering } from '../delivery';
import { requireCustomer } from '../guards';
import { countItems, findBag, findOrder } from './book';
import { describeOrder, describeOrderStore } from './describe';
import { isUnderWay } from './life';
import { DELIVERY, findOrderStore, priceOrder, promotions, toCents, toNextDollar } from './prices';

const IN_STORE = 0;

type Submission = Payment & {
  storeNumber: string;
  deliveryMethod: DeliveryMethods;
  pickupDateTime?: string;
  isASAPOrder?: boolean;
  tip?: number | string;
  roundUpAccepted?: boolean;
  deliveryInstructions?: string;
  isContactless?: boolean;
  tripOptions?: readonly string[];
  markAsDefaultPaymentMethod?: boolean;
};

/** What the store has begun to make is the customer's. */
async function findOpenOrder(request: FastifyRequest<{ Params: { orderId: string } }>) {
  const order = await findOrder(request);
  if (['INCART', 'SUBMITTED', 'CANCELLED'].includes(order.state)) return order;
  const description = isUnderWay(order)
    ? 'The store is making this order already, so it can’t be changed any more.'
    : 'This order can’t be changed any more.';
  throw new ServiceError(409, 'VE409', { title: 'Too Late to Change', description });
}

const EXPIRED_CODES = ['SUMMER25'];

function checkPromoCodes(order: Order, { orderBook }: World, [code, ...others]: readonly string[]) {
  if (!code) return;
  const refuse = (error: string, description: string) =>
    new ServiceError(409, error, { title: 'Promo Code', description });
  if (others.length > 0) throw refuse('DIS5004', 'Only one promo code can be used at a time.');
  if (EXPIRED_CODES.includes(code)) throw refuse('DIS5001', 'This promo code has expired.');
  if (orderBook.usedCodes.has(`${order.customerId} ${code}`))
    throw refuse('DIS5002', 'You have used this promo code already.');
  if (!promotions.some(known => known.code === code)) throw refuse('DIS4040', 'We don’t know this promo code.');
}

const dollars = (value: number | string | undefined) => toCents(Number(value) || 0) / 100;

function checkOrder(
  request: FastifyRequest,
  order: Order,
  { pickupDateTime, isASAPOrder, deliveryMethod }: Submission,
) {
  const { world } = request;
  const described = describeOrder(request, order);
  if (!described.store?.isStoreOpen && isASAPOrder !== false) {
    throw new ServiceError(409, 'OE021', {
      title: 'Store Closed',
      description: 'This store is closed right now. Please choose another time.',
    });
  }
  const store = findOrderStore(order);
  if (deliveryMethod === DELIVERY && !(store && isDelivering(store, world))) {
    throw new ServiceError(409, 'IAD4002', {
      title: 'Delivery Has Closed',
      description: 'Our drivers have gone home in the meantime. Nothing was charged. You can order for pickup instead.',
    });
  }
  if (pickupDateTime && !(Date.parse(pickupDateTime) > Date.now())) {
    throw new ServiceError(409, 'OE021', { title: 'Time Passed', description: 'Please choose a later pickup time.' });
  }
  if (described.menuItems?.some(line => line?.isAvailable === false)) {
    throw new ServiceError(409, 'VE317', {
      title: 'Item(s) Unavailable',
      description: 'Something in your bag has just sold out. Please take it out, and the rest is yours.',
    });
  }
  const { total } = priceOrder(order, world);
  if (toCents(total) !== toCents(order.reviewed ?? total)) {
    throw new ServiceError(409, 'VE317', {
      title: 'Your Total Has Changed',
      description: 'The price of your order has changed since you saw it. Nothing was charged: please look again.',
    });
  }
}

function place(world: World, order: Order, sent: Submission): Placing {
  const { total } = priceOrder(order, world);
  const tip = dollars(sent.tip);
  const donation = sent.roundUpAccepted ? toNextDollar(total + tip) : 0;
  const paid = toCents(total + tip + donation) / 100;
  if (sent.paymentMethodId !== IN_STORE) {
    chargePayment(world, order.customerId, { reference: String(order.orderId), amount: paid, payment: sent });
  }
  const placedAt = now().format();
  return {
    paymentMethodId: sent.paymentMethodId,
    cardId: sent.giftCardId || sent.userPaymentSourceId || undefined,
    paid,
    tip,
    donation,
    placedAt,
    pickupDateTime: sent.pickupDateTime ?? placedAt,
    isAsap: !sent.pickupDateTime,
    tripOptions: sent.tripOptions ?? [],
    instructions: sent.deliveryInstructions ?? '',
    isContactless: sent.isContactless ?? false,
  };
}

/** The customer wants to pay like this every time. */
function keepPayment(
  world: World,
  { customerId }: Order,
  { paymentMethodId, giftCardId, userPaymentSourceId }: Payment,
) {
  const kind = kindOf(paymentMethodId);
  if (kind)
    findPurse(world, customerId).defaultPayment = { kind, cardId: giftCardId || userPaymentSourceId || undefined };
}

function rememberPlaced({ customerStores, orderBook }: World, { customerId, storeNumber, promoCodes }: Order) {
  for (const code of promoCodes) orderBook.usedCodes.add(`${customerId} ${code}`);
  const stores = customerStores.get(customerId);
  if (stores) stores.recents = [storeNumber, ...stores.recents.filter(known => known !== storeNumber)];
}

const describeSubmitted = (request: FastifyRequest, order: Order) => ({
  ...describeOrder(request, order),
  status: 'submitted',
});

export function checkoutRoutes(app: FastifyInstance) {
  app.post<{ Body: { orderId: number | string; promoCodes?: string[] } }>(
    '/v6/orders/review',
    { schema: bodyWith({}, { promoCodes: 'array' }) },
    async request => {
      const { customer } = await requireCustomer(request);
      const { world, body } = request;
      const bag = findBag(world, customer.customerId);
      if (!bag || String(bag.orderId) !== String(body.orderId)) {
        throw new ServiceError(409, 'VE409', { description: 'This order is no longer in your bag.' });
      }
      const codes = (body.promoCodes ?? []).map(code => code.trim().toUpperCase()).filter(Boolean);
      checkPromoCodes(bag, world, codes);
      bag.promoCodes = codes;
      bag.reviewed = priceOrder(bag, world).total;
      return describeOrder(request, bag);
    },
  );

  app.post<{ Params: { orderId: string }; Body: Submission }>(
    '/paymentgateway/pg/v6/orders/:orderId/submit',
    { schema: bodyWith({ paymentMethodId: 'integer', storeNumber: 'string', deliveryMethod: 'integer' }) },
    async request => {
      const order = await findOrder(request);
      const { world, body } = request;
      // Whoever sends it again, because no answer came, hears what became of the first.
      if (isUnderWay(order) || order.collectedAt) return describeSubmitted(request, order);
      if (order.state !== 'INCART') throw new ServiceError(409, 'VE409', { description: 'This order was withdrawn.' });
      if (world.orderBook.trouble === 'failed') return { ...describeOrder(request, order), status: 'failed' };

      checkOrder(request, order, body);
      order.deliveryMethod = body.deliveryMethod;
      [order.destination] = findDestinations(world, order.customerId);
      order.placing = place(world, order, body);
      order.state = 'SUBMITTED';
      order.movedAt = Date.now();
      rememberPlaced(world, order);
      if (body.markAsDefaultPaymentMethod) keepPayment(world, order, body);
      return describeSubmitted(request, order);
    },
  );

  app.delete<{ Params: { orderId: string } }>('/v6/orders/:orderId', async request => {
    const order = await findOpenOrder(request);
    refundPayment(request.world, order.customerId, String(order.orderId));
    if (order.state !== 'INCART') order.state = 'CANCELLED';
    return describeOrder(request, order);
  });

  app.put<{ Params: { orderId: string } }>('/v6/orders/:orderId/switchtoincart', async request => {
    const order = await findOpenOrder(request);
    const bag = findBag(request.world, order.customerId);
    if (bag && bag !== order) {
      order.lines.push(...bag.lines);
      bag.state = 'ARCHIVED';
    }
    refundPayment(request.world, order.customerId, String(order.orderId));
    Object.assign(order, { state: 'INCART', placing: undefined, reviewed: undefined, isAwaited: undefined });
    return describeOrder(request, order);
  });

  app.get<{ Params: { orderId: string } }>('/v6/orders/:orderId', async request =>
    describeOrder(request, await findOrder(request)),
  );

  app.get('/v6/orders/summary', async request => {
    const { customer } = await requireCustomer(request);
    const { world } = request;
    const bag = findBag(world, customer.customerId);
    const storeNumber = bag?.storeNumber ?? world.customerStores.get(customer.customerId)?.chosen ?? '';
    return {
      cartOrderId: bag?.orderId,
      itemsInCart: bag ? countItems(bag) : 0,
      selectedStore: describeOrderStore({ storeNumber }, world),
      delivery: bag ? describeOrder(request, bag).delivery : describeNextDelivery(world, customer.customerId),
      allowedTimeOfDayOrdering: true,
      allowedToPayInApp: true,
      allowedToPayInAppByApplePay: true,
      allowedToPayInAppByGooglePay: true,
    };
  });
}
