/*
 * Turns an order into the reply that the app reads. describeOrder reckons the price afresh each
 * time and puts the reply together from smaller pieces for standing, fees, lines and payment. Once
 * an order is placed, the amount paid and the donation come from its placing record instead of
 * from the current price. The pieces are spread one after another, so a later one replaces fields
 * of an earlier one.
 */
import { isDelivery } from '../../../src/foundation/isDelivery';
import type { OrderReply } from '../../../src/state/actions/bag/orderRecord';
import type { World } from '../../world';
import type { Order, Placing } from '../../world/orderRecord';
import { findPurse, paymentKinds } from '../../world/purses';
import { describeReward } from '../rewards/records';
import { describeHelp, supportMethodOf } from './helpRecords';
import type { Caller } from './lineRecords';
import { describeLine } from './lineRecords';
import { describeOrderStore } from './orderStore';
import { FREE_DELIVERY_FROM, type OrderPrice, priceOrder } from './prices';
import { describeStanding } from './standing';

function describeDefaultPayment({ customerId }: Order, world: World) {
  const { defaultPayment } = findPurse(world, customerId);
  if (!defaultPayment) return undefined;
  const { kind, cardId } = defaultPayment;
  // Just one of the two ids names the card. A default gift card has the source id '-1', and a
  // credit card leaves giftCardId undefined.
  return {
    defaultFlag: true,
    paymentMethodId: paymentKinds[kind],
    giftCardId: kind === 'giftCard' ? cardId : undefined,
    userPaymentSourceId: kind === 'creditCard' ? String(cardId) : '-1',
  };
}

/**
 * An order for pickup gets none of these fields, rather than fees of zero, so readers need their
 * own default.
 */
const describeFees = (order: Order, price: OrderPrice) =>
  isDelivery(order)
    ? ({
        deliveryFee: price.deliveryFee,
        deliveryFeeTitle: 'Delivery Partner Fee',
        deliveryFeeDescription: 'Goes to whoever brings it.',
        ruvoDeliveryFee: price.ownFee,
        ruvoDeliveryFeeWaived: price.isOwnFeeWaived,
        ruvoDeliveryFeeTitle: 'Ruvo Delivery',
        ruvoDeliveryFeeDescription: `Free from $${FREE_DELIVERY_FROM} on.`,
        ruvoDeliveryFeeThresholdMessage: price.isOwnFeeWaived
          ? 'You’ve got free Ruvo delivery'
          : `Free Ruvo delivery from $${FREE_DELIVERY_FROM} on`,
        suggestedTipsPercentage: [15, 18, 20],
        subTotalForTips: price.subTotal,
      } satisfies OrderReply)
    : {};

function describeCard({ cardId, creditCard }: Placing): OrderReply {
  // Without a stored credit card only the id is told, which may be undefined too.
  if (!creditCard) return { tenderId: cardId };
  const { brand, lastFour, expiryMonth, expiryYear } = creditCard;
  // The year comes first, in two digits, and the month is padded: March 2031 becomes '31/03'.
  const ccExpiry = `${expiryYear % 100}/${String(expiryMonth).padStart(2, '0')}`;
  return { paymentDetails: { ccType: brand, ccLastFourDigits: lastFour, ccExpiry } };
}

function describePlacing(order: Order): OrderReply {
  const { placing, collectedAt } = order;
  // A bag adds nothing here, so the fields set before stay as they are.
  if (!placing) return {};
  return {
    ...describeCard(placing),
    dateCreated: placing.placedAt,
    submittedTime: placing.placedAt,
    completionTime: collectedAt,
    tripOptions: placing.tripOptions,
    tip: placing.tip,
    // Nothing can be added any more.
    ruvoDeliveryFeeThresholdMessage: undefined,
    orderHelp: describeHelp(order),
    deliverySupportMethod: supportMethodOf(order),
  };
}

/** Rewards can wait in it for something that they are for. */
export const describeEmptyBag = (request: Caller, customerId: string): OrderReply => ({
  menuItems: [],
  offers: request.world.rewards.get(customerId)?.inBag.map(reward => describeReward(reward, false, request)),
});

/** The order as every screen of the app hears of it. */
export function describeOrder(request: Caller, order: Order): OrderReply {
  const { world } = request;
  const price = priceOrder(order, world);
  const { placing } = order;
  // Before placing this is the amount that could be given, afterwards the one that was. A customer
  // who declined has a donation of 0, and then no such charge is listed.
  const roundUp = {
    orderChargeType: 'ROUNDUP',
    orderChargeTitle: 'Donation',
    orderChargeValue: placing ? placing.donation : price.roundUp,
  };
  // describePlacing must stay last: it takes back the message about free delivery that
  // describeFees sets. For a placed order totalPrice is what was paid, tip and donation included,
  // and a paid amount of 0 is kept as 0.
  return {
    orderId: order.orderId,
    transactionId: order.orderId,
    transactionIdToDisplay: order.number,
    customerId: order.customerId,
    altCustomerId: '0',
    storeNumber: order.storeNumber,
    sourceType: 1,
    ...describeStanding(request, order),
    isTimeOfDayOrderingEnable: true,
    allowInAppTransaction: true,
    subTotal: price.subTotal,
    tax: price.tax,
    totalDiscount: price.discount,
    totalOrderLevelDiscount: price.discount,
    orderDiscounts: price.promotion ? [{ promoCode: price.promotion.code, description: price.promotion.title }] : [],
    orderCharge: roundUp.orderChargeValue > 0 ? [...price.charges, roundUp] : price.charges,
    totalPrice: placing?.paid ?? price.total,
    store: describeOrderStore(order, world),
    defaultPaymentMethod: describeDefaultPayment(order, world),
    offers: price.rewards.map(({ reward, off }) => describeReward(reward, off !== undefined, request)),
    menuItems: order.lines.flatMap(line => describeLine(request, line, order)),
    ...describeFees(order, price),
    ...describePlacing(order),
  };
}
