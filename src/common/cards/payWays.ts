// The customer's ways to pay, as every page lists them.

import { PaymentType, PaymentTypeText } from '#/foundation/constants';
import { formatCurrency } from '#/foundation/formatters';
import { phone } from '#/platform/phone';
import { cardIsExpired, type SavedCreditCard } from '#/state/actions/pay/creditCard';
import type {
  GiftCardMethod,
  InAppCardMethod,
  PaymentMethodEntry,
  PaymentMethods,
} from '#/state/actions/pay/paymentMethod';
import {
  getGiftCardName,
  getInAppCardExpiry,
  getInAppCardName,
  getSavedCardExpiry,
  getSavedCardName,
} from './cardTexts';

const { GIFT_CARD, INAPP_CREDIT_CARD, APPLE_PAY, GOOGLE_PAY } = PaymentType;

/** Names a way to pay. Each kind numbers its cards on its own, so an id counts only together with its kind. */
export type PayWayId = { readonly paymentType: number; readonly cardId?: string | number | null };

export const isSameWay = (one: PayWayId | undefined, other: PayWayId | undefined) =>
  one?.paymentType === other?.paymentType && String(one?.cardId) === String(other?.cardId);

type Picture = string | null | undefined;

/** What a row shows. */
export type PayWay = PayWayId & {
  readonly name: string;
  readonly detail?: string;
  readonly picture: { readonly giftCard: Picture } | { readonly brand: Picture } | 'wallet';
  /** The card has expired and pays for nothing any more. */
  readonly isExpired?: boolean;
  /** A gift card that pays for nothing until the support line unlocks it. */
  readonly isLocked?: boolean;
};

export const getWayKey = ({ paymentType, cardId }: PayWayId) => `${paymentType}-${cardId}`;

export const getBalanceText = (balance: number | undefined, label = 'Bal') =>
  balance === undefined ? 'Balance unknown' : `${label}: ${formatCurrency(balance)}`;

type GiftCard = Partial<Pick<GiftCardMethod, 'alias' | 'giftCardNumber' | 'balance' | 'imageUrl' | 'isLocked'>>;
type CreditCard = Partial<Pick<InAppCardMethod, 'description' | 'cardType' | 'expiryDate'>>;

const giftCardWay = (cardId: number, card: GiftCard, label?: string): PayWay => ({
  paymentType: GIFT_CARD,
  cardId,
  name: getGiftCardName(card),
  detail: card.isLocked ? 'Locked' : getBalanceText(card.balance, label),
  picture: { giftCard: card.imageUrl },
  isLocked: card.isLocked === true,
});

function creditCardWay(cardId: number, { description = '', cardType, expiryDate }: CreditCard): PayWay {
  const isExpired = cardIsExpired(expiryDate);
  return {
    paymentType: INAPP_CREDIT_CARD,
    cardId,
    name: getInAppCardName({ description }),
    detail: getInAppCardExpiry(expiryDate, isExpired),
    picture: { brand: cardType },
    isExpired,
  };
}

/** Each phone pays with the wallet of its own maker. */
const getWalletKind = () => (phone.os === 'ios' ? 'applePay' : 'googlePay');
const walletWay = (): PayWay => ({
  paymentType: phone.os === 'ios' ? APPLE_PAY : GOOGLE_PAY,
  name: phone.os === 'ios' ? PaymentTypeText.APPLE_PAY : PaymentTypeText.GOOGLE_PAY,
  picture: 'wallet',
});

/** A saved credit card: it fills up gift cards, and pays for no order. */
export const savedCardWay = (card: SavedCreditCard): PayWay => ({
  paymentType: INAPP_CREDIT_CARD,
  cardId: card.id,
  name: getSavedCardName(card.description, card.lastFour),
  detail: getSavedCardExpiry(card),
  picture: { brand: card.type },
  isExpired: card.isExpired,
});

/** At the pump. */
export function entryWay(entry: PaymentMethodEntry): PayWay {
  const { paymentMethodId, paymentMethodServerId } = entry;
  if (paymentMethodId === GIFT_CARD) return giftCardWay(paymentMethodServerId, entry, 'Balance');
  return paymentMethodId === INAPP_CREDIT_CARD ? creditCardWay(paymentMethodServerId, entry) : walletWay();
}

/** A way together with what the gateway says of it. */
export type OwnPayWay = PayWay & { readonly isDefault: boolean; readonly giftCard?: GiftCardMethod };

/** The ways of one kind. */
export type PayWayGroup = { readonly kind: keyof PaymentMethods; readonly ways: readonly OwnPayWay[] };

type Means = {
  /** The phone's own wallet can pay. */
  hasWallet: boolean;
  hasInAppCards: boolean;
};

function listKind(kind: keyof PaymentMethods, methods: PaymentMethods, means: Means): OwnPayWay[] {
  switch (kind) {
    case 'giftCard':
      return (methods.giftCard ?? []).map(card => ({
        ...giftCardWay(card.giftCardID, card),
        isDefault: card.defaultFlag,
        giftCard: card,
      }));
    case 'creditCards':
      return (means.hasInAppCards ? (methods.creditCards ?? []) : []).map(card => ({
        ...creditCardWay(card.userPaymentSourceId, card),
        isDefault: card.defaultFlag,
      }));
    default: {
      const wallet = means.hasWallet && kind === getWalletKind() ? methods[kind] : undefined;
      return wallet ? [{ ...walletWay(), isDefault: wallet.defaultFlag }] : [];
    }
  }
}

const KINDS = ['giftCard', 'creditCards', 'applePay', 'googlePay'] as const;

/** In the gateway's order of the kinds. */
export const listPayWays = (methods: PaymentMethods, means: Means): PayWayGroup[] =>
  Object.keys(methods)
    .flatMap(name => KINDS.find(kind => kind === name) ?? [])
    .map(kind => ({ kind, ways: listKind(kind, methods, means) }));
