import { DeliveryMethods, PaymentType, PaymentTypeText, PaymentTypeTextForSegmentTag } from '../constants';

const { IN_STORE, GIFT_CARD, APPLE_PAY, GOOGLE_PAY, CREDIT_CARD } = PaymentTypeTextForSegmentTag;

/** By the number of the payment type. */
const LABELS = [IN_STORE, GIFT_CARD, APPLE_PAY, GOOGLE_PAY, CREDIT_CARD] as const;

type MaybeNumber = number | null | undefined;

export const getPaymentType = (paymentType: MaybeNumber): PaymentTypeTextForSegmentTag | undefined =>
  LABELS[paymentType ?? PaymentType.INVALID];

export const getPaymentMethodText = (paymentType: MaybeNumber): PaymentTypeTextForSegmentTag =>
  getPaymentType(paymentType) ?? IN_STORE;

/** What a phone's wallet is called; nothing for other ways to pay. */
export function getWalletName(paymentType: MaybeNumber): string | undefined {
  if (paymentType === PaymentType.APPLE_PAY) return PaymentTypeText.APPLE_PAY;
  return paymentType === PaymentType.GOOGLE_PAY ? PaymentTypeText.GOOGLE_PAY : undefined;
}

/**
 * How analytics name the way to pay. They know a gift card as such for curbside orders alone; for all others it counts as paid in
 * the store.
 */
export const checkPaymentMethod = (
  deliveryMethod: MaybeNumber,
  paymentType: MaybeNumber,
): PaymentTypeTextForSegmentTag =>
  paymentType === PaymentType.GIFT_CARD && deliveryMethod !== DeliveryMethods.CURBSIDE
    ? IN_STORE
    : getPaymentMethodText(paymentType);

export const showPaidInAppImage = (isPaid = false, paymentType?: MaybeNumber): boolean =>
  isPaid && paymentType !== PaymentType.IN_STORE && paymentType !== PaymentType.INVALID;
