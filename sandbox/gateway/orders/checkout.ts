/*
 * Takes an order from review to payment, and back again if the customer thinks better of it.
 * Review stores the promo codes and the total that was shown; submit checks the order against that
 * total, charges for it, and only then marks it SUBMITTED. Orders can then be withdrawn or put
 * back into the bag until the store has begun on them. All routes work on the same order object in
 * the world's book, so the order of steps decides what is left behind when one of them throws.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { DeliveryMethods } from '../../../src/foundation/constants';
import { PaymentType } from '../../../src/foundation/constants/payment';
import { now } from '../../../src/foundation/dates';
import { getReadyTime } from '../../../src/foundation/readyTime';
import { roundToCents } from '../../money';
import { bodyWith } from '../../schema';
import { refuse } from '../../serviceError';
import type { World } from '../../world';
import { findDestinations } from '../../world/deliveries';
import type { Order, Placing } from '../../world/orderRecord';
import { findPurse } from '../../world/purses';
import { chargePayment, kindOf, type Payment } from '../charges';
import { describeNextDelivery } from '../delivery';
import { requireCustomer } from '../guards';
import { emptyBag, findRewards, sendRewards } from '../rewards/book';
import { countItems, findBag, findOrder, requireOwnBag } from './book';
import { checkOrder, checkPromoCodes } from './checks';
import { describeOrder } from './describe';
import { giveBack, isUnderWay } from './life';
import { describeOrderStore } from './orderStore';
import { priceOrder, toNextDollar } from './prices';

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
  // A cancelled order comes through as well, so it can still be switched back into the bag.
  if (['INCART', 'SUBMITTED', 'CANCELLED'].includes(order.state)) return order;
  const description = isUnderWay(order)
    ? 'The store is making this order already, so it can’t be changed any more.'
    : 'This order can’t be changed any more.';
  throw refuse('VE409', description, 'Too Late to Change');
}

/**
 * Takes a number or text: '2.50' gives 2.5, while a missing value or one that is no number gives
 * 0.
 */
const dollars = (value: number | string | undefined) => roundToCents(Number(value) || 0);

/**
 * Charges the customer and returns the record of it, but doesn't write it to the order. The caller
 * does that, so a refused payment leaves the order in the bag.
 */
function place(world: World, order: Order, sent: Submission): Placing {
  const { total } = priceOrder(order, world);
  const tip = dollars(sent.tip);
  // The donation rounds up what is paid with the tip. A total of 18.40 and a tip of 2 are rounded
  // up from 20.40, not from 18.40.
  const donation = sent.roundUpAccepted ? toNextDollar(total + tip) : 0;
  const paid = roundToCents(total + tip + donation);
  // Whoever pays in the store is charged nothing here. The reference is the order id as text, the
  // same that a refund in help.ts names.
  if (sent.paymentMethodId !== PaymentType.IN_STORE) {
    chargePayment(world, order.customerId, { reference: String(order.orderId), amount: paid, payment: sent });
  }
  const ordered = now();
  const { inAppCards } = findPurse(world, order.customerId);
  // Whether it is wanted at once follows from the missing pickup time, not from isASAPOrder. A
  // gift card id goes before a payment source id.
  return {
    paymentMethodId: sent.paymentMethodId,
    creditCard:
      sent.paymentMethodId === PaymentType.INAPP_CREDIT_CARD
        ? inAppCards.find(({ id }) => id === sent.userPaymentSourceId)
        : undefined,
    cardId: sent.giftCardId || sent.userPaymentSourceId || undefined,
    paid,
    tip,
    donation,
    placedAt: ordered.format(),
    pickupDateTime: sent.pickupDateTime ?? getReadyTime(ordered).format(),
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
  // A method without a kind leaves the former default as it is.
  const kind = kindOf(paymentMethodId);
  if (kind)
    findPurse(world, customerId).defaultPayment = { kind, cardId: giftCardId || userPaymentSourceId || undefined };
}

function rememberPlaced({ customerStores, orderBook }: World, { customerId, storeNumber, promoCodes }: Order) {
  // The key must keep this form, customer, space, code, because checkPromoCodes looks for the same
  // text.
  for (const code of promoCodes) orderBook.usedCodes.add(`${customerId} ${code}`);
  const stores = customerStores.get(customerId);
  // The store moves to the front without appearing twice: after an order at B, the list A, B, C
  // becomes B, A, C.
  if (stores) stores.recents = [storeNumber, ...stores.recents.filter(known => known !== storeNumber)];
}

const describeSubmitted = (request: FastifyRequest, order: Order) => ({
  ...describeOrder(request, order),
  status: 'submitted',
});

export function checkoutRoutes(app: FastifyInstance) {
  app.post<{ Body: { orderId: number | string; paymentType?: PaymentType; promoCodes?: string[] } }>(
    '/v6/orders/review',
    { schema: bodyWith({}, { promoCodes: 'array' }) },
    async request => {
      const bag = await requireOwnBag(request);
      const { world, body } = request;
      // Codes are trimmed, put in capitals and dropped when blank, so ' save ' is checked and kept
      // as 'SAVE'.
      const codes = (body.promoCodes ?? []).map(code => code.trim().toUpperCase()).filter(Boolean);
      // The check stands before the assignment, so a refused code leaves the former ones on the
      // bag. An empty list passes and clears them.
      checkPromoCodes(bag, world, codes);
      bag.promoCodes = codes;
      // This must come before the price is taken, so that the reviewed total is reckoned after the
      // rewards have been dealt with.
      if (body.paymentType === PaymentType.IN_STORE) emptyBag(findRewards(world, bag.customerId));
      // checkOrder compares this with the price at submit, and refuses if they differ by a cent.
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
      // This has to stand before the check for INCART and before any charge. Otherwise a repeated
      // submit would be refused, or paid for twice.
      if (isUnderWay(order) || order.collectedAt) {
        if (world.isForgetful) throw refuse('VE409', 'This order has been placed already.');
        // Whoever sends it again, because no answer came, hears what became of the first.
        return describeSubmitted(request, order);
      }
      if (order.state !== 'INCART') throw refuse('VE409', 'This order was withdrawn.');
      // Answers as failed before anything is charged or changed, so the order stays in the bag and
      // can be sent again.
      if (world.orderBook.trouble === 'failed') return { ...describeOrder(request, order), status: 'failed' };

      // Everything that may refuse the order comes before the charge inside place. The method is
      // written only after the check, and before place reckons the price.
      checkOrder(request, order, body);
      order.deliveryMethod = body.deliveryMethod;
      [order.destination] = findDestinations(world, order.customerId);
      const placing = place(world, order, body);
      // From here on the payment has gone through. The rewards, the record and the state follow
      // it, so a failed charge touches none of them.
      order.rewards = sendRewards(world, order);
      order.placing = placing;
      order.state = 'SUBMITTED';
      order.movedAt = Date.now();
      rememberPlaced(world, order);
      if (body.markAsDefaultPaymentMethod) keepPayment(world, order, body);
      return describeSubmitted(request, order);
    },
  );

  app.delete<{ Params: { orderId: string } }>('/v6/orders/:orderId', async request => {
    const order = await findOpenOrder(request);
    giveBack(request.world, order);
    // A bag keeps its state INCART; only an order that was submitted becomes CANCELLED.
    if (order.state !== 'INCART') order.state = 'CANCELLED';
    return describeOrder(request, order);
  });

  app.put<{ Params: { orderId: string } }>('/v6/orders/:orderId/switchtoincart', async request => {
    const order = await findOpenOrder(request);
    const bag = findBag(request.world, order.customerId);
    // The customer can have one bag. The lines of the present one join the returning order and it
    // is archived, so findBag finds a single INCART order. Without the second test, a bag switched
    // to itself would double its lines.
    if (bag && bag !== order) {
      order.lines.push(...bag.lines);
      bag.state = 'ARCHIVED';
    }
    giveBack(request.world, order, true);
    // Without placing, describeOrder shows current prices again instead of what was paid. Without
    // reviewed, the old total can't block the next submit.
    Object.assign(order, { state: 'INCART', placing: undefined, reviewed: undefined, isAwaited: undefined });
    return describeOrder(request, order);
  });

  app.get<{ Params: { orderId: string } }>('/v6/orders/:orderId', async request =>
    describeOrder(request, await findOrder(request)),
  );

  // The router prefers a fixed path to one with a parameter, so 'summary' isn't taken for an
  // orderId.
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
