import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { DeliveryMethods } from '../../../src/foundation/constants';
import { bodyWith } from '../../schema';
import { ServiceError } from '../../serviceError';
import type { World } from '../../world';
import type { Order, Placing } from '../../world/orders';
import { findPurse } from '../../world/purses';
import { chargePayment, kindOf, type Payment, refundPayment } from '../charges';
import { requireCustomer } from '../guards';
import { countItems, findBag } from './book';
import { describeOrder, describeOrderStore } from './describe';
import { DELIVERY, priceOrder, promotions, toCents, toNextDollar } from './prices';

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

/** How long a store takes to hear of an order that somebody else will bring. */
const PROCESSING_MS = 4000;

function hearOfDelivery(order: Order) {
  const isDue = order.placing && Date.now() - Date.parse(order.placing.placedAt) > PROCESSING_MS;
  if (isDue && order.deliveryMethod === DELIVERY && order.state === 'SUBMITTED') order.state = 'COMPLETED_AND_PAID';
}

async function findOrder(request: FastifyRequest<{ Params: { orderId: string } }>) {
  const { customer } = await requireCustomer(request);
  const order = request.world.orderBook.orders.find(
    one => one.customerId === customer.customerId && String(one.orderId) === request.params.orderId,
  );
  if (!order) throw new ServiceError(400, 'VE400', { description: 'We can’t find this order.' });
  hearOfDelivery(order);
  return order;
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

function checkOrder(request: FastifyRequest, order: Order, { pickupDateTime, isASAPOrder }: Submission) {
  const { world } = request;
  const described = describeOrder(request, order);
  if (!described.store?.isStoreOpen && isASAPOrder !== false) {
    throw new ServiceError(409, 'OE021', {
      title: 'Store Closed',
      description: 'This store is closed right now. Please choose another time.',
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
  const placedAt = new Date().toISOString();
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
      if (['SUBMITTED', 'COMPLETED_AND_PAID'].includes(order.state)) return describeSubmitted(request, order);
      if (order.state !== 'INCART') throw new ServiceError(409, 'VE409', { description: 'This order was withdrawn.' });
      if (world.orderBook.trouble === 'failed') return { ...describeOrder(request, order), status: 'failed' };

      checkOrder(request, order, body);
      order.deliveryMethod = body.deliveryMethod;
      order.placing = place(world, order, body);
      order.state = 'SUBMITTED';
      rememberPlaced(world, order);
      if (body.markAsDefaultPaymentMethod) keepPayment(world, order, body);
      return describeSubmitted(request, order);
    },
  );

  app.delete<{ Params: { orderId: string } }>('/v6/orders/:orderId', async request => {
    const order = await findOrder(request);
    refundPayment(request.world, order.customerId, String(order.orderId));
    if (order.state !== 'INCART') order.state = 'CANCELLED';
    return describeOrder(request, order);
  });

  app.put<{ Params: { orderId: string } }>('/v6/orders/:orderId/switchtoincart', async request => {
    const order = await findOrder(request);
    const bag = findBag(request.world, order.customerId);
    if (bag && bag !== order) bag.state = 'ARCHIVED';
    refundPayment(request.world, order.customerId, String(order.orderId));
    Object.assign(order, { state: 'INCART', placing: undefined, reviewed: undefined });
    return describeOrder(request, order);
  });

  app.get<{ Params: { orderId: string } }>('/v6/orders/:orderId', async request =>
    describeOrder(request, await findOrder(request)),
  );

  app.get('/v6/orders', async request => {
    const { customer } = await requireCustomer(request);
    const placed = request.world.orderBook.orders.filter(
      ({ customerId, placing }) => customerId === customer.customerId && placing,
    );
    return {
      orders: placed.toReversed().map(order => describeOrder(request, order)),
      customerId: customer.customerId,
      pageNumber: 1,
      totalNumOfPages: 1,
    };
  });

  app.get('/v6/orders/summary', async request => {
    const { customer } = await requireCustomer(request);
    const { world } = request;
    const bag = findBag(world, customer.customerId);
    const storeNumber = bag?.storeNumber ?? world.customerStores.get(customer.customerId)?.chosen ?? '';
    return {
      cartOrderId: bag?.orderId,
      itemsInCart: bag ? countItems(bag) : 0,
      selectedStore: describeOrderStore({ storeNumber }, world),
      delivery: bag && describeOrder(request, bag).delivery,
      allowedTimeOfDayOrdering: true,
      allowedToPayInApp: true,
      allowedToPayInAppByApplePay: true,
      allowedToPayInAppByGooglePay: true,
    };
  });
}
