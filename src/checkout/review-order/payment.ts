import { getInAppCardExpiry, getInAppCardName } from '#/common/cards/cardTexts';
import { getWalletName } from '#/foundation/commonUtils';
import { PaymentType, ReviewType } from '#/foundation/constants';
import { readPattern, UTC } from '#/foundation/dates';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import type { GiftCardMethod, InAppCardMethod, PaymentMethods } from '#/state/actions/pay/paymentMethod';

type Cards = { giftCard?: GiftCardMethod; creditCard?: InAppCardMethod };
type CardIds = { giftCardId?: unknown; userPaymentSourceId?: unknown };

const isSame = (one: unknown, other: unknown) => Boolean(one) && String(one) === String(other);

/** The customer's own card behind an order, or behind the choice that was made for it. */
export function findCards(methods: PaymentMethods | undefined, ids: CardIds, tenderId?: unknown): Cards {
  const findGiftCard = (id: unknown) => methods?.giftCard?.find(({ giftCardID }) => isSame(giftCardID, id));
  return {
    // An order that was taken back may still name the card that paid for it before.
    giftCard: findGiftCard(ids.giftCardId) ?? findGiftCard(tenderId),
    creditCard: methods?.creditCards?.find(({ userPaymentSourceId }) =>
      isSame(userPaymentSourceId, ids.userPaymentSourceId),
    ),
  };
}

/** A placed order says it as a number or as a text. */
export function readPaymentType(sent: unknown): PaymentType {
  const number = Number(sent ?? PaymentType.IN_STORE);
  return Object.values(PaymentType).find(type => type === number) ?? PaymentType.IN_STORE;
}

function getCardText(reviewType: ReviewType, { paymentDetails }: Pick<OrderRecord, 'paymentDetails'>, cards: Cards) {
  const isRecent = reviewType === ReviewType.RECENT;
  if (!isRecent && cards.creditCard) return getInAppCardName(cards.creditCard);
  return `Ends in xx${(isRecent && paymentDetails?.ccLastFourDigits) || ''}`;
}

function getGiftCardText({ giftCard }: Cards) {
  const digits = giftCard?.giftCardNumber.slice(-4);
  if (giftCard?.alias) return `${giftCard.alias} xx${digits}`;
  return digits ? `Ends in xx${digits}` : '';
}

/** What the order is paid with, in words. */
export function getPaymentText(
  paymentType: PaymentType,
  reviewType: ReviewType,
  order: Pick<OrderRecord, 'paymentDetails'>,
  cards: Cards,
): string {
  const isCard = paymentType === PaymentType.INAPP_CREDIT_CARD;
  return getWalletName(paymentType) ?? (isCard ? getCardText(reviewType, order, cards) : getGiftCardText(cards));
}

/** What else is known of the card, a line each. */
export function getPaymentNotes({ paymentDetails }: Pick<OrderRecord, 'paymentDetails'>, { creditCard }: Cards) {
  if (creditCard) {
    const expiry = getInAppCardExpiry(creditCard.expiryDate, false);
    return expiry ? [expiry] : [];
  }
  const { ccExpiry, authRefNumber } = paymentDetails ?? {};
  return [
    ...(ccExpiry ? [`Exp: ${readPattern(ccExpiry, 'YY/MM', UTC).format('MM/YYYY')}`] : []),
    ...(authRefNumber ? [`Reference Number: ${authRefNumber}`] : []),
  ];
}

type Default = Pick<OrderRecord, 'defaultPaymentMethod'>;

/** Whether the customer always pays like this. */
export function isDefaultPayment(paymentType: PaymentType, { defaultPaymentMethod: known }: Default, cards: Cards) {
  switch (paymentType) {
    case PaymentType.GIFT_CARD:
      return isSame(cards.giftCard?.giftCardID, known?.giftCardId);
    case PaymentType.INAPP_CREDIT_CARD:
      return isSame(cards.creditCard?.userPaymentSourceId, known?.userPaymentSourceId);
    default:
      return known?.paymentMethodId === paymentType;
  }
}
