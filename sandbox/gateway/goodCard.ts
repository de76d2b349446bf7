/*
 * Finds a credit card by its id and lets it through only if it can pay, with a separate refusal
 * for missing, expired and declined.
 */
import { refuse } from '../serviceError';
import type { InAppCard, SavedCard } from '../world/purses';

export const refusePayment = (code: string, description: string) => refuse(code, description, 'Payment Not Accepted');

/**
 * Date.UTC counts months from 0, so this is the start of the month after the expiry: for 12 and
 * 2027 it is 1 January 2028, and the card is good until then.
 */
const hasRunOut = ({ expiryMonth, expiryYear }: SavedCard | InAppCard) =>
  Date.now() >= Date.UTC(expiryYear, expiryMonth, 1);

/** One that its bank will pay with. */
export function requireGoodCard<Card extends SavedCard | InAppCard>(cards: readonly Card[], id?: number | null): Card {
  const card = cards.find(one => one.id === id);
  if (!card) throw refusePayment('PG404', 'We can’t find this card. Please choose another way to pay.');
  if (hasRunOut(card)) throw refusePayment('PG410', 'This card has expired. Please choose another way to pay.');
  if (card.isDeclined) throw refusePayment('PG403', 'Your bank declined this card. Please choose another way to pay.');
  return card;
}
