import { toCents } from '../money';
import type { World } from '../world';
import { type Charge, findPurse, type PaymentKind, type Purse, paymentKinds } from '../world/purses';
import { book, findGiftCard, spend } from './giftCards/accounts';
import { refusePayment, requireGoodCard } from './goodCard';

/** A payment as the app sends it with whatever is bought. */
export type Payment = {
  /** The kind, by its number. */
  paymentMethodId: number;
  giftCardId?: number | null;
  userPaymentSourceId?: number | null;
  /** What a phone's wallet gave out: a text, or on an iPhone a record with one. */
  paymentData?: unknown;
};

type Purchase = {
  /** What is bought, such as the id of an order. */
  reference: string;
  /** In dollars. */
  amount: number;
  payment: Payment;
};

const tokenIn = (paymentData: unknown): unknown =>
  typeof paymentData === 'object' && paymentData !== null && 'data' in paymentData ? paymentData.data : paymentData;

function takeFromWallet({ spentTokens }: Purse, paymentData: unknown) {
  const token = tokenIn(paymentData);
  if (typeof token !== 'string' || !token.startsWith('sandbox-wallet-') || spentTokens.includes(token)) {
    throw refusePayment('PG401', 'Your phone’s wallet didn’t authorize this payment. Please try again.');
  }
  spentTokens.push(token);
}

function take(world: World, customerId: string, kind: PaymentKind, cents: number, payment: Payment) {
  const purse = findPurse(world, customerId);
  if (kind === 'giftCard') return spend(world, customerId, cents, payment.giftCardId);
  if (kind === 'creditCard') return requireGoodCard(purse.inAppCards, payment.userPaymentSourceId).id;
  takeFromWallet(purse, payment.paymentData);
  return undefined;
}

export const kindOf = (id: number) =>
  (Object.keys(paymentKinds) as PaymentKind[]).find(kind => paymentKinds[kind] === id);

const findCharge = (world: World, customerId: string, reference: string) =>
  findPurse(world, customerId).charges.find(charge => charge.reference === reference && !charge.isRefunded);

/**
 * Takes the money once, however often the same purchase is sent: whoever asks again hears of the first charge. Throws what the
 * app tells the customer when the payment is refused, and then has taken nothing.
 */
export function chargePayment(world: World, customerId: string, { reference, amount, payment }: Purchase): Charge {
  const known = findCharge(world, customerId, reference);
  if (known) return known;

  const kind = kindOf(payment.paymentMethodId);
  if (!kind) throw refusePayment('PG400', 'Please choose how to pay.');
  const cents = toCents(amount);
  const cardId = take(world, customerId, kind, cents, payment);
  const charge: Charge = { reference, kind, cardId, cents, isRefunded: false };
  findPurse(world, customerId).charges.push(charge);
  return charge;
}

/** Gives back what was taken for a purchase; nothing when there is nothing to give back. */
export function refundPayment(world: World, customerId: string, reference: string): Charge | undefined {
  const charge = findCharge(world, customerId, reference);
  if (!charge) return undefined;
  const card = charge.kind === 'giftCard' && findGiftCard(world, customerId, charge.cardId);
  if (card) book(card, { kind: 'Refund', cents: charge.cents });
  charge.isRefunded = true;
  return charge;
}

/** Takes only this amount, in dollars, of what was held for a purchase, and gives back the rest. */
export function settlePayment(world: World, customerId: string, { reference, amount }: Omit<Purchase, 'payment'>) {
  const charge = findCharge(world, customerId, reference);
  if (!charge) return;
  const rest = charge.cents - toCents(amount);
  const card = charge.kind === 'giftCard' && findGiftCard(world, customerId, charge.cardId);
  if (card && rest > 0) book(card, { kind: 'Refund', cents: rest });
  charge.cents = toCents(amount);
}
