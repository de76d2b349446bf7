// What an order can be paid with, and what it is paid with unless the customer says otherwise.

import type { PayWayId } from '#/common/cards/payWays';
import { goToReloadGiftCard } from '#/common/cards/reloadGiftCard';
import { PaymentType, ScreenName } from '#/foundation/constants';
import { isDelivery } from '#/foundation/isDelivery';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import { cardIsExpired } from '#/state/actions/pay/creditCard';
import type { GiftCardMethod, InAppCardMethod, PaymentMethods } from '#/state/actions/pay/paymentMethod';

const { GIFT_CARD, INAPP_CREDIT_CARD, APPLE_PAY, GOOGLE_PAY } = PaymentType;

export type Payment =
  | { paymentType: typeof GIFT_CARD; card: GiftCardMethod }
  | { paymentType: typeof INAPP_CREDIT_CARD; card: InAppCardMethod }
  | { paymentType: typeof APPLE_PAY | typeof GOOGLE_PAY };

type Order = Pick<OrderRecord, 'totalPrice' | 'deliveryMethod'> & { suggestedTipsPercentage: readonly number[] };

export type Means = {
  methods: PaymentMethods;
  order: Order;
  /** The phone's wallet, once it is set up and the store takes it. */
  wallet?: typeof APPLE_PAY | typeof GOOGLE_PAY;
  hasInAppCards: boolean;
};

// Gift cards

export const isReloadable = ({ reloadRuleID }: GiftCardMethod) => Boolean(reloadRuleID);
/** A card isn't refused for a balance that isn't known. */
export const hasLess = ({ balance }: Pick<GiftCardMethod, 'balance'>, sum: number) =>
  balance !== undefined && balance < sum;
const covers = (card: GiftCardMethod, { totalPrice }: Order) => !hasLess(card, totalPrice ?? 0);
export const needsReload = (card: GiftCardMethod, order: Order) => isReloadable(card) && !covers(card, order);

/** The server's tips, and then the customer's own. */
function getMaxTipValue({ totalPrice, suggestedTipsPercentage: tips }: Order) {
  const highest = tips.length > 2 ? (tips.at(-2) ?? 0) : 0;
  return Math.floor(Number((((totalPrice ?? 0) * highest) / 100).toFixed(2)));
}

/** The driver's tip comes on top, on the next page. */
export const mayTipExceedBalance = (card: GiftCardMethod, order: Order) =>
  isDelivery(order) && hasLess(card, (order.totalPrice ?? 0) + getMaxTipValue(order));

/** On the way to the order. */
export const askToReload = (card: GiftCardMethod) => goToReloadGiftCard(ScreenName.CHECKOUT, card);

// The choice

/** The payment behind a name, as long as it can be chosen. */
export function findPayment(key: PayWayId, { methods, order, wallet, hasInAppCards }: Means): Payment | undefined {
  const cardId = String(key.cardId);
  if (key.paymentType === GIFT_CARD) {
    const card = methods.giftCard?.find(({ giftCardID }) => String(giftCardID) === cardId);
    return card && !card.isLocked && !needsReload(card, order) ? { paymentType: GIFT_CARD, card } : undefined;
  }
  if (key.paymentType === INAPP_CREDIT_CARD) {
    const card = methods.creditCards?.find(({ userPaymentSourceId: id }) => String(id) === cardId);
    return card && hasInAppCards && !cardIsExpired(card.expiryDate)
      ? { paymentType: INAPP_CREDIT_CARD, card }
      : undefined;
  }
  return wallet && key.paymentType === wallet ? { paymentType: wallet } : undefined;
}

type Known = {
  /** What the customer chose at an earlier visit. */
  cached?: PayWayId;
  /** The customer's default for all orders. */
  preferred?: PayWayId;
  /** A card was added, here or elsewhere, and no order has been placed since: the default may be out of date. */
  hasNewCard: boolean;
};

/** What is chosen before the first tap: nothing that wouldn't pay for all of it. */
export function findOpeningPayment({ cached, preferred, hasNewCard }: Known, means: Means): Payment | undefined {
  const key = cached ?? (hasNewCard ? undefined : preferred);
  const payment = key && findPayment(key, means);
  if (payment?.paymentType === GIFT_CARD && !covers(payment.card, means.order)) return undefined;
  return payment;
}

export const toPayWayId = (payment: Payment): PayWayId => {
  switch (payment.paymentType) {
    case GIFT_CARD:
      return { paymentType: GIFT_CARD, cardId: payment.card.giftCardID };
    case INAPP_CREDIT_CARD:
      return { paymentType: INAPP_CREDIT_CARD, cardId: payment.card.userPaymentSourceId };
    default:
      return { paymentType: payment.paymentType };
  }
};
