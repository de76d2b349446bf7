import { readDate, UTC } from '#/foundation/dates';
import type { InAppCreditCard, SavedCreditCard } from '#/state/actions/pay/creditCard';

/** "Travel xx4242", or "Ends in xx4242" for a card without a name. */
export const getMaskedCardName = (nickname: string, lastFour: string) => `${nickname || 'Ends in'} xx${lastFour}`;

type GiftCard = { alias?: string | null; giftCardNumber?: string | null };

/** By its own name or, without one, by its number alone. */
export const getGiftCardName = ({ alias, giftCardNumber }: GiftCard) =>
  giftCardNumber ? getMaskedCardName(alias ?? '', giftCardNumber.slice(-4)) : alias || 'Gift Card';

/** Their description hides all but the last digits behind three dots. */
export const getInAppCardName = ({ description }: Pick<InAppCreditCard, 'description'>) =>
  `Ends in xx${description.split('...')[1] ?? description.slice(-4)}`;

const withMark = (month: string, isExpired: boolean) => `Exp: ${month}${isExpired ? ' - EXPIRED' : ''}`;

/** Nothing for a card whose date isn't known. */
export function getSavedCardExpiry({ expirationDate, isExpired }: SavedCreditCard) {
  const month = readDate(expirationDate);
  return month.isValid ? withMark(month.format('MM/YYYY'), isExpired) : undefined;
}

export function getInAppCardExpiry(expiryDate: string | null | undefined, isExpired: boolean) {
  const month = readDate(expiryDate ?? null, UTC);
  return month.isValid ? withMark(month.format('MM/YYYY'), isExpired) : undefined;
}
