import type { ApiError } from '#/foundation/errors';
import { entriesOf, type Parsed, readNumber, type Sent, type SentNumber } from '#/foundation/sent';
import { readCardId, type SentCardId } from '#/state/actions/pay/cardId';

/** What the app holds of a gift card just as it was sent. */
type GiftCardFacts = Sent<{
  giftCardNumber: string;
  alias: string;
  /** When the balance was read. */
  asOfDateTime: string;
  /** "true" for a card that reloads itself. */
  autoReload: string;
  imageUrl: string;
  isLocked: boolean;
  /** Bought in the app. */
  isVirtual: boolean;
  /** The card and its rule for the payment gateway's reloads. Missing, or empty, where there is none. */
  fdcGiftCardID: SentCardId;
  reloadRuleID: SentCardId;
  sortOrder: number;
}>;

export type SentGiftCard = GiftCardFacts &
  Sent<{ giftCardID: SentCardId; balance: SentNumber; customThreshold: SentNumber; isPinned: boolean }>;

/** A gift card as the card screens know it. */
export type GiftCardInfo = GiftCardFacts & {
  readonly giftCardID: number;
  /** In dollars; missing while it isn't known. */
  readonly balance?: number;
  /** What the customer calls a low balance. */
  readonly customThreshold: number;
  readonly isPinned: boolean;
};

export type BalanceDetails = Sent<{ balance: SentNumber; asOfDateTime: string }>;

/** Undefined for a balance that couldn't be read, which is sent as less than 0. */
export function readBalance({ balance }: BalanceDetails): number | undefined {
  const dollars = readNumber(balance);
  return dollars !== undefined && dollars >= 0 ? dollars : undefined;
}

function parseGiftCard(sent: SentGiftCard): Parsed<GiftCardInfo, SentGiftCard>[] {
  const giftCardID = readCardId(sent.giftCardID);
  if (giftCardID === undefined) return [];
  return [
    {
      ...sent,
      giftCardID,
      balance: readBalance(sent),
      customThreshold: readNumber(sent.customThreshold) ?? 0,
      isPinned: sent.isPinned === true,
    },
  ];
}

export const parseGiftCards = (sent?: readonly (SentGiftCard | null)[] | null): GiftCardInfo[] =>
  entriesOf(sent).flatMap(parseGiftCard);

/** The cards with a new balance for one of them. A reading without a balance changes nothing. */
export const updateBalance = <Card extends BalanceDetails & { readonly giftCardID: number }>(
  details: BalanceDetails | null | undefined,
  giftCardID: number,
  giftCards: readonly Card[],
): readonly Card[] => {
  const balance = readBalance(details ?? {});
  if (balance === undefined) return giftCards;
  const reading = { balance, asOfDateTime: details?.asOfDateTime };
  return giftCards.map(card => (card.giftCardID === giftCardID ? { ...card, ...reading } : card));
};

export const GET_BALANCE_DETAILS = 'GET_BALANCE_DETAILS';
export const GET_BALANCE_DETAILS_SUCCESS = 'GET_BALANCE_DETAILS_SUCCESS';
export const GET_BALANCE_DETAILS_FAILURE = 'GET_BALANCE_DETAILS_FAILURE';

export const getBalanceDetailsAction = (giftCardID: number) => ({ type: GET_BALANCE_DETAILS, giftCardID }) as const;
export const getBalanceDetailsSuccessAction = (giftCardID: number, details?: BalanceDetails | null) =>
  ({ type: GET_BALANCE_DETAILS_SUCCESS, giftCardID, details }) as const;
export const getBalanceDetailsFailureAction = (error: ApiError) =>
  ({ type: GET_BALANCE_DETAILS_FAILURE, error }) as const;
