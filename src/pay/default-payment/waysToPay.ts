/*
 * Turns the gateway's payment methods into groups of uniform rows, so that a list can draw gift
 * cards, credit cards and wallets alike. listWaysToPay first settles which wallet fits the phone,
 * then walks the kinds and lets one converter per kind build the rows. Kinds that can't be used
 * here yield no group at all.
 */
import { getInAppCardExpiry, getInAppCardName, getMaskedCardName } from '#/common/cards/cardTexts';
import { canAddGiftCard, isInAppPaymentCreditCardEnabled } from '#/foundation/commonUtils';
import { PaymentTypeText } from '#/foundation/constants';
import { formatCurrency } from '#/foundation/formatters';
import { phone } from '#/platform/phone';
import { cardIsExpired, type InAppCreditCard } from '#/state/actions/pay/creditCard';
import type { GiftCardMethod, InAppCardMethod, PaymentMethods, WalletMethod } from '#/state/actions/pay/paymentMethod';
import type { SessionState } from '#/state/reducers/session/sessionState';

/** One row of the list. Of the two ids at most one is there: a wallet has none. */
export type WayToPay = {
  /**
   * Unique across all kinds, which the bare ids are not: gift card 5 becomes gift-5 and credit
   * card 5 becomes card-5.
   */
  key: string;
  paymentMethodId: number;
  giftCardID: number | null;
  userPaymentSourceId: number | null;
  isDefault: boolean;
  name: string;
  detail?: string;
  look: { giftCard: string } | { brand: string } | 'wallet';
};

/** The ways of one kind. Gift cards may end in a row that adds one. */
export type WayGroup = { kind: string; ways: WayToPay[]; canAddGiftCard?: boolean };

/**
 * Spread first in each converter, so that the converter's own id overrides its null and the other
 * id stays null.
 */
const none = { giftCardID: null, userPaymentSourceId: null };

const toGiftWay = (card: GiftCardMethod): WayToPay => ({
  ...none,
  key: `gift-${card.giftCardID}`,
  paymentMethodId: card.paymentMethodId,
  giftCardID: card.giftCardID,
  isDefault: card.defaultFlag,
  name: getMaskedCardName(card.alias ?? '', card.giftCardNumber.slice(-4)),
  // A balance that couldn't be read is kept as -1.
  detail: (card.balance ?? -1) < 0 ? undefined : `Bal: ${formatCurrency(card.balance ?? 0)}`,
  look: { giftCard: card.imageUrl },
});

const toCardWay = (card: InAppCardMethod): WayToPay => ({
  ...none,
  key: `card-${card.userPaymentSourceId}`,
  paymentMethodId: card.paymentMethodId,
  userPaymentSourceId: card.userPaymentSourceId,
  isDefault: card.defaultFlag,
  name: getInAppCardName(card),
  detail: getInAppCardExpiry(card.expiryDate, false),
  look: { brand: card.cardType },
});

/**
 * The fixed key is enough because a phone gets one wallet at most. The name follows the phone and
 * not the method, so it must be given the wallet that findWallet picked.
 */
const toWalletWay = (wallet: WalletMethod): WayToPay => ({
  ...none,
  key: 'wallet',
  paymentMethodId: wallet.paymentMethodId,
  isDefault: wallet.defaultFlag,
  name: phone.os === 'ios' ? PaymentTypeText.APPLE_PAY : PaymentTypeText.GOOGLE_PAY,
  look: 'wallet',
});

const isGood = ({ expiryDate }: InAppCreditCard) => !cardIsExpired(expiryDate);

type Circumstances = { preferences: SessionState['preferences']; hasGooglePay: boolean };

/** Each phone pays with the wallet of its own maker. */
const findWallet = ({ applePay, googlePay }: PaymentMethods, hasGooglePay: boolean) =>
  phone.os === 'ios' ? applePay : hasGooglePay ? googlePay : undefined;

/** In the gateway's order of the kinds. */
export function listWaysToPay(methods: PaymentMethods, { preferences, hasGooglePay }: Circumstances): WayGroup[] {
  // Undefined if the gateway sent no such wallet, or on Android if Google Pay isn't available.
  const wallet = findWallet(methods, hasGooglePay);
  // The order of the groups is the order of the keys in methods. Returning an empty array from
  // flatMap leaves a kind out.
  return Object.keys(methods).flatMap((kind): WayGroup[] => {
    switch (kind) {
      case 'giftCard': {
        // A missing list counts as no cards. The group is returned even then, so that its row for
        // adding a card can still appear.
        const cards = methods.giftCard ?? [];
        return [{ kind, ways: cards.map(toGiftWay), canAddGiftCard: canAddGiftCard(preferences, cards.length) }];
      }
      case 'creditCards':
        return isInAppPaymentCreditCardEnabled(preferences)
          ? [{ kind, ways: (methods.creditCards ?? []).filter(isGood).map(toCardWay) }]
          : [];
      default:
        // Compares by identity, so on iOS the googlePay kind finds another object than the wallet
        // and is dropped. The check of wallet comes first because two missing methods would be
        // equal as well, both undefined.
        return wallet && methods[kind === 'applePay' ? 'applePay' : 'googlePay'] === wallet
          ? [{ kind, ways: [toWalletWay(wallet)] }]
          : [];
    }
  });
}
