import { goToReloadGiftCard } from '#/common/cards/reloadGiftCard';
import { PaymentMethodsType, ScreenName } from '#/foundation/constants';
import type { CurrentFuelOrder } from '#/state/actions/fuel/fuel';
import { deleteCreditCardModalAction, removeFuelInAppCreditCardAction } from '#/state/actions/pay/creditCard';
import type { PaymentMethodEntry } from '#/state/actions/pay/paymentMethod';

const isGiftCard = ({ paymentMethodId }: PaymentMethodEntry) => paymentMethodId === PaymentMethodsType.GIFT_CARD;

/** One whose balance wasn't told may be full. */
const isEmpty = (method: PaymentMethodEntry) =>
  isGiftCard(method) && typeof method.balance === 'number' && method.balance <= 0;

/** Empty, and of those that can be reloaded. */
export const needsReload = (method: PaymentMethodEntry) => isEmpty(method) && Boolean(method.reloadRuleID);

/** Why nothing can be paid like this; nothing where it can. */
export function findPaymentTrouble(method: PaymentMethodEntry | undefined): string | undefined {
  if (!method) return 'Choose how to pay first.';
  if (method.isExpired) return 'This card has expired. Please choose another way to pay.';
  if (!isEmpty(method)) return undefined;
  return needsReload(method)
    ? 'This gift card is empty. Reload it, or choose another way to pay.'
    : 'This gift card is empty. Please choose another way to pay.';
}

/** In dollars. The pump stops where a gift card ends. */
export function findMostToPump({ fuelingDollarAmount, selectedPaymentMethod: method }: CurrentFuelOrder) {
  const balance = method && isGiftCard(method) ? (method.balance ?? 0) : 0;
  return fuelingDollarAmount !== undefined && balance > 0
    ? Math.min(fuelingDollarAmount, balance)
    : fuelingDollarAmount;
}

/** Fills it up; it is the chosen one then. */
export const askToReload = (method: PaymentMethodEntry) =>
  goToReloadGiftCard(ScreenName.FUEL, { ...method, giftCardID: method.paymentMethodServerId });

export const askToDelete = ({ paymentMethodServerId }: PaymentMethodEntry) =>
  deleteCreditCardModalAction(removeFuelInAppCreditCardAction(paymentMethodServerId));
