import { readPattern } from '#/foundation/dates';
import { isExpired } from '#/foundation/formatters';
import { trueNow } from '#/foundation/phoneClock';
import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';
import { encryptForKey } from '#/platform/publicKey';
import { getStoreState } from '#/state/storeRef';
import { readCardId, type SentCardId } from './cardId';

// Two kinds of card: a saved one reloads gift cards, an in-app one pays for orders and fuel. Their parsers take over the
// fields that the app shows and no others, so that nothing secret stays in the state, whatever a reply holds.

export type SentCreditCard = Sent<{
  id: SentCardId;
  description: string;
  type: string;
  lastFour: string;
  expiration: Sent<{ month: string | number; year: string | number }>;
  status: string;
}>;

/** In two and four digits, as they stand on the card: a month is no instant, and the same wherever the phone goes. */
export type CardMonth = { readonly month: string; readonly year: string };

export type SavedCreditCard = {
  readonly id: number;
  /** What the customer calls it; empty for a card without a name. */
  readonly description: string;
  /** In capitals. */
  readonly type: string;
  readonly lastFour: string;
  /** The last month in which it is good; missing when the gateway doesn't tell. */
  readonly expirationDate?: CardMonth;
  readonly isExpired: boolean;
};

function parseSavedCard({
  id: sentId,
  description,
  type,
  lastFour,
  expiration,
}: SentCreditCard): Parsed<SavedCreditCard>[] {
  const id = readCardId(sentId);
  if (id === undefined) return [];
  const month = readPattern(`${expiration?.month}/${expiration?.year}`, 'M/YYYY');
  return [
    {
      id,
      description: description ?? '',
      type: (type ?? '').toUpperCase(),
      lastFour: lastFour ?? '',
      expirationDate: month.isValid ? { month: month.format('MM'), year: month.format('YYYY') } : undefined,
      isExpired: month.isValid && trueNow() > month.plus(1, 'month'),
    },
  ];
}

export const parseCreditCardsResponse = (sent?: readonly (SentCreditCard | null)[] | null): SavedCreditCard[] =>
  entriesOf(sent)
    .filter(({ status }) => status === 'ACTIVE')
    .flatMap(parseSavedCard);

export type SentInAppCreditCard = Sent<{
  userPaymentSourceId: SentCardId;
  /** Ends in "..." and the last four digits. */
  description: string;
  cardType: string;
  imageURL: string;
  /** A UTC date-time. */
  expiryDate: string;
}>;

export type InAppCreditCard = {
  readonly userPaymentSourceId: number;
  readonly description: string;
  readonly cardType: string;
  readonly imageURL?: string | null;
  readonly expiryDate?: string | null;
};

export const parseInAppCreditCards = (
  sent?: readonly (SentInAppCreditCard | null)[] | null,
): Parsed<InAppCreditCard>[] =>
  entriesOf(sent).flatMap(({ userPaymentSourceId: id, description, cardType, imageURL, expiryDate }) => {
    const userPaymentSourceId = readCardId(id);
    if (userPaymentSourceId === undefined) return [];
    return { userPaymentSourceId, description: description ?? '', cardType: cardType ?? '', imageURL, expiryDate };
  });

export type SupportedCardTypes = readonly (Sent<{ cardType: string }> | null)[];

export const parseCardType = (cardTypes?: SupportedCardTypes | null): string[] =>
  entriesOf(cardTypes).flatMap(({ cardType }) => cardType ?? []);

/** A date that is missing or can't be read has not passed. */
export const cardIsExpired = (expiryDate?: string | null): boolean => Boolean(expiryDate) && isExpired(expiryDate);

/**
 * What the gateway takes as `ecd`: the text, readable for the holder of the private key alone. Throws when the key is missing
 * or is none.
 */
export const encryptInAppCreditCard = (text: string, publicKey: string): string =>
  encodeURIComponent(encryptForKey(text, publicKey));

/** The customer signs in with two factors, and needs no other proof to add a card. */
export const isMfaEnabled = (): boolean => getStoreState()?.session.isMfaEnabled ?? false;
