/*
 * Keeps the money on gift cards as a list of movements in cents, whose sum is the balance, so no
 * total is stored that could disagree with it. Spending finds the card in the customer's own
 * wallet, checks it, books a negative movement and then lets the card's rules load it again. Loads
 * and purchases both end in the same booking step.
 */
import type { World } from '../../world';
import type { GiftCard, Movement, ReloadRule } from '../../world/giftCards';
import { findPurse } from '../../world/purses';
import { refusePayment, requireGoodCard } from '../goodCard';

const centsOn = ({ movements }: GiftCard) => movements.reduce((sum, { cents }) => sum + cents, 0);
export const balanceOf = (card: GiftCard) => centsOn(card) / 100;

/** The wallet of one customer. */
export const listGiftCards = ({ giftCards }: World, customerId: string) =>
  giftCards.filter(card => card.customerId === customerId);

/**
 * Compared as text, because the id comes as a number from some request bodies and as text from a
 * header.
 */
export const findGiftCard = (world: World, customerId: string, id: unknown) =>
  listGiftCards(world, customerId).find(({ giftCardID }) => String(giftCardID) === String(id));

export function book(card: GiftCard, movement: Omit<Movement, 'at'>) {
  card.movements.push({ at: new Date().toISOString(), ...movement });
}

/** Money from a credit card, or nothing at all. */
export function loadFrom(world: World, customerId: string, card: GiftCard, load: Omit<Movement, 'at'>) {
  requireGoodCard(findPurse(world, customerId).savedCards, load.creditCardId);
  book(card, load);
}

/** A bank that doesn't pay stops no lunch. */
export function followRule(world: World, customerId: string, card: GiftCard, rule: ReloadRule) {
  // A balance equal to the threshold loads nothing. With a threshold of 1000 cents, 3215 less a
  // purchase of 2500 leaves 715, so the rule loads its 2500 and 3215 are there again.
  if (!rule.isActive || centsOn(card) >= rule.thresholdCents) return;
  const { creditCardId, cents } = rule;
  try {
    loadFrom(world, customerId, card, { kind: 'Auto reload', cents, creditCardId });
  } catch {}
}

export function spend(world: World, customerId: string, cents: number, id: unknown) {
  const card = findGiftCard(world, customerId, id);
  if (!card) throw refusePayment('PG404', 'We can’t find this gift card. Please choose another way to pay.');
  if (card.isLocked) throw refusePayment('PG423', 'This gift card is locked. Please choose another way to pay.');
  if (centsOn(card) < cents) {
    throw refusePayment('PG402', 'This gift card doesn’t have enough on it. Reload it or pay another way.');
  }
  // Booked before the rules run, since they compare what is left after the purchase. Each rule
  // sums the movements anew, so a load by one can keep the next from loading.
  book(card, { kind: 'Purchase', cents: -cents });
  for (const rule of card.rules) followRule(world, customerId, card, rule);
  return card.giftCardID;
}
