/*
 * Turns the gateway's reply about the ways to pay into records whose ids, flags and lists can be
 * read without null checks. `parsePaymentMethodReply` is the way in; it hands the methods to
 * `parsePaymentMethods`, which goes through the sent keys and lets `parseKind` parse them one by
 * one. The partial results are merged in that same order, and `parsePaymentMethodsResponse` later
 * lists the entries by it, so the order of the keys is part of the data.
 */
import { entriesOf, type Parsed, type Sent, type SentNumber } from '#/foundation/sent';
import { readBalance } from '#/state/actions/giftCards/giftCard';
import { readCardId, type SentCardId } from './cardId';
import { type InAppCreditCard, parseInAppCreditCards, type SentInAppCreditCard } from './creditCardHelpers';

type SentMethod = Sent<{
  /** A `PaymentType`. */
  paymentMethodId: number;
  /** What the customer pays with unless told otherwise. */
  defaultFlag: boolean;
}>;

/** What the app holds of a gift card just as it was sent. */
type GiftCardFacts = Sent<{
  alias: string;
  asOfDateTime: string;
  /**
   * Kept as sent, so a reader has to expect text as well as a boolean.
   */
  autoReload: boolean | string;
  isVirtual: boolean;
  isLocked: boolean;
  sortOrder: number;
  /** Missing, or empty, where the card can't be reloaded. */
  reloadRuleID: SentCardId;
  /**
   * May be an empty text; `parseGiftCardAttribute` makes that undefined, whereas a reload rule id
   * of 0 is kept.
   */
  fdcGiftCardId: SentCardId;
  fdcReloadRuleId: SentCardId;
}>;

type SentGiftCardMethod = SentMethod &
  GiftCardFacts &
  Sent<{ giftCardID: SentCardId; giftCardNumber: string; balance: SentNumber; imageUrl: string }>;
type SentCardMethod = SentMethod & SentInAppCreditCard;

type SentPaymentMethods = Sent<{
  giftCard: readonly (SentGiftCardMethod | null)[];
  creditCards: readonly (SentCardMethod | null)[];
  applePay: SentMethod;
  googlePay: SentMethod;
}>;

type Grants = Sent<{ payByCreditCard: boolean }>;

export type PaymentMethodReply = Sent<{
  paymentMethods: SentPaymentMethods;
  paymentMethodGrants: Grants;
  fuelProperties: object;
}>;

export type WalletMethod = { readonly paymentMethodId: number; readonly defaultFlag: boolean };
export type GiftCardMethod = WalletMethod &
  GiftCardFacts & {
    readonly giftCardID: number;
    readonly giftCardNumber: string;
    /** In dollars; missing while it isn't known. */
    readonly balance?: number;
    /** Empty for a card without a picture. */
    readonly imageUrl: string;
  };
export type InAppCardMethod = WalletMethod & InAppCreditCard;

/** The customer's ways to pay, by kind; the gateway's order of the kinds is the one in which they are listed. */
export type PaymentMethods = {
  readonly giftCard?: readonly GiftCardMethod[];
  readonly creditCards?: readonly InAppCardMethod[];
  readonly applePay?: WalletMethod;
  readonly googlePay?: WalletMethod;
};

export type PaymentMethodResponse = {
  readonly paymentMethods: PaymentMethods;
  readonly paymentMethodGrants: { readonly payByCreditCard: boolean };
  readonly fuelProperties: object | null;
};

/**
 * Only a literal true makes a default; null or a missing flag counts as false. A missing kind
 * becomes 0.
 */
const parseMethod = ({ paymentMethodId, defaultFlag }: SentMethod): Parsed<WalletMethod> => ({
  paymentMethodId: paymentMethodId ?? 0,
  defaultFlag: defaultFlag === true,
});

/**
 * Gives a list of one or none, so that `flatMap` drops a card whose id can't be read. `sent` is
 * spread first because the parsed fields must replace the raw ones of the same name.
 */
function parseGiftCard(sent: SentGiftCardMethod): Parsed<GiftCardMethod, SentGiftCardMethod>[] {
  const giftCardID = readCardId(sent.giftCardID);
  if (giftCardID === undefined) return [];
  return [
    {
      ...sent,
      ...parseMethod(sent),
      giftCardID,
      giftCardNumber: sent.giftCardNumber ?? '',
      balance: readBalance(sent),
      imageUrl: sent.imageUrl ?? '',
    },
  ];
}

/**
 * Cards are parsed one at a time to keep each paired with its own `sent`: a card that the parser
 * drops can't shift the kind and default flag onto its neighbour.
 */
const parseInAppCard = (sent: SentCardMethod): Parsed<InAppCardMethod>[] =>
  parseInAppCreditCards([sent]).map(card => ({ ...card, ...parseMethod(sent) }));

const parseKind = (kind: string, sent: SentPaymentMethods): PaymentMethods => {
  switch (kind) {
    case 'giftCard':
      return { giftCard: entriesOf(sent.giftCard).flatMap(parseGiftCard) };
    case 'creditCards':
      return { creditCards: entriesOf(sent.creditCards).flatMap(parseInAppCard) };
    // A wallet sent as null adds no key, so it reads as undefined later on.
    case 'applePay':
      return sent.applePay ? { applePay: parseMethod(sent.applePay) } : {};
    case 'googlePay':
      return sent.googlePay ? { googlePay: parseMethod(sent.googlePay) } : {};
    // A kind unknown here, such as `bankAccount` in the tests, adds nothing and so never reaches
    // the list.
    default:
      return {};
  }
};

/** Keeps the order in which the kinds were sent. */
export const parsePaymentMethods = (sent?: SentPaymentMethods | null): PaymentMethods =>
  Object.assign({}, ...Object.keys(sent ?? {}).map(kind => parseKind(kind, sent ?? {})));

/**
 * Without grants `payByCreditCard` is false, and the saved credit cards are then left out of the
 * customer's list.
 */
export const parsePaymentMethodReply = (reply: PaymentMethodReply): Parsed<PaymentMethodResponse> => ({
  paymentMethods: parsePaymentMethods(reply.paymentMethods),
  paymentMethodGrants: { payByCreditCard: reply.paymentMethodGrants?.payByCreditCard === true },
  fuelProperties: reply.fuelProperties ?? null,
});
