import type { submitReloadGiftCardAction, submitReloadRuleAction } from './reloadRule';
import type { virtualGiftCardAction } from './virtualGiftCard';

/** Everything that takes money from a credit card. */
export type ChargeAction = ReturnType<
  typeof virtualGiftCardAction | typeof submitReloadGiftCardAction | typeof submitReloadRuleAction
>;

export const CHECK_GIFT_CARD_CHARGE = 'CHECK_GIFT_CARD_CHARGE';

/** Finds out what has become of a charge that nobody answered. It charges nothing. */
export const checkChargeAction = (charge: ChargeAction) => ({ type: CHECK_GIFT_CARD_CHARGE, charge }) as const;
