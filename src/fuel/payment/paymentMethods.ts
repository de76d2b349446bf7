import { goToReloadGiftCard } from '#/common/cards/reloadGiftCard';
import { PaymentMethodsType, ScreenName } from '#/foundation/constants';
import type { CurrentFuelOrder } from '#/state/actions/fuel/fuel';
import { deleteCreditCardModalAction, removeFuelInAppCreditCardAction } from '#/state/actions/pay/creditCard';
import type { PaymentMethodEntry } from '#/state/actions/pay/paymentMethod';

const isGiftCard = ({ paymentMethodId }: PaymentMethodEntry) => paymentMethodId === PaymentMethodsType.GIFT_CARD;

/** One whose balance wasn't told may be full. */
const isEmpty = (method: PaymentMethodEntry) =>
  isGiftCard(method) && typeof method.balance === 'number' && method.balance <= 0;

/** An empty gift card that can be reloaded. */
export const needsReload = (method: PaymentMethodEntry) => isEmpty(method) && Boolean(method.reloadRuleID);

/** Why this way can't pay now; undefined where it can. */
export function findPaymentTrouble(method: PaymentMethodEntry | undefined): string | undefined {
  if (!method) return 'Choose how to pay first.';
  if (method.isExpired) return 'This card has expired. Please choose another way to pay.';
  if (method.isLocked) return 'This gift card is locked. Please choose another way to pay.';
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

/** Asks to reload the card, which is the chosen one afterwards. */
export const askToReload = (method: PaymentMethodEntry) =>
  goToReloadGiftCard(ScreenName.FUEL, { ...method, giftCardID: method.paymentMethodServerId });

export const askToDelete = ({ paymentMethodServerId }: PaymentMethodEntry) =>
  deleteCreditCardModalAction(removeFuelInAppCreditCardAction(paymentMethodServerId));
