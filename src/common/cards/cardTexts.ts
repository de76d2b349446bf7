import { readDate, UTC } from '#/foundation/dates';
import type { InAppCreditCard, SavedCreditCard } from '#/state/actions/pay/creditCard';

/** "Travel xx4242", or "Ends in xx4242" for a card without a name. Blanks alone are none. */
const maskCard = (name: string, lastFour: string) => `${name.trim() || 'Ends in'} xx${lastFour}`;

/** Of what a credit card is called. */
export const LONGEST_NICKNAME = 24;

const cutNickname = (name: string) =>
  name.length > LONGEST_NICKNAME ? `${name.slice(0, LONGEST_NICKNAME - 1).trim()}…` : name;

/** A name that is longer than any can be now is cut, but never the digits that tell one card from another. */
export const getSavedCardName = (nickname: string, lastFour: string) => maskCard(cutNickname(nickname), lastFour);

type GiftCard = { alias?: string | null; giftCardNumber?: string | null };

/** By its own name or, without one, by its number alone. */
export const getGiftCardName = ({ alias, giftCardNumber }: GiftCard) =>
  giftCardNumber ? maskCard(alias ?? '', giftCardNumber.slice(-4)) : alias || 'Gift Card';

/** Their description hides all but the last digits behind three dots. */
export const getInAppCardName = ({ description }: Pick<InAppCreditCard, 'description'>) =>
  `Ends in xx${description.split('...')[1] ?? description.slice(-4)}`;

/** On a receipt, "Visa: Ends in xx4242". What isn't known is left out. */
export const getPaidCardText = (type?: string | null, lastFour?: string | number | null) =>
  [type, lastFour && `Ends in xx${lastFour}`].filter(Boolean).join(': ');

const withMark = (month: string, isExpired: boolean) => `Exp: ${month}${isExpired ? ' - EXPIRED' : ''}`;

/** Nothing for a card whose date isn't known. */
export function getSavedCardExpiry({ expirationDate, isExpired }: SavedCreditCard) {
  return expirationDate && withMark(`${expirationDate.month}/${expirationDate.year}`, isExpired);
}

export function getInAppCardExpiry(expiryDate: string | null | undefined, isExpired: boolean) {
  const month = readDate(expiryDate ?? null, UTC);
  return month.isValid ? withMark(month.format('MM/YYYY'), isExpired) : undefined;
}
