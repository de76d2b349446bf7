import { findAmountTrouble, type Limits } from '#/common/fields/AmountField';
import {
  type ReloadCard,
  type ReloadIds,
  type ReloadRule,
  type ReloadRuleUpdate,
  toSentDollars,
} from '#/state/actions/giftCards/reloadRule';
import type { SavedCreditCard } from '#/state/actions/pay/creditCard';

export const toReloadCard = ({ id, description, lastFour }: SavedCreditCard): ReloadCard => ({
  creditCardID: id,
  creditCardDesc: description,
  creditCardNumber: lastFour,
});

/** In whole dollars: refill by `amount` as soon as there is less than `threshold`. */
type RuleAmounts = { threshold: number; amount: number };
export type RuleLimits = { threshold: Limits; amount: Limits };

/** The first thing that is wrong. What is refilled must lift the card over the threshold, or it would never end. */
export function findRuleTrouble({ threshold, amount }: RuleAmounts, limits: RuleLimits) {
  const tooLow = findAmountTrouble(threshold, limits.threshold);
  if (tooLow) return { threshold: tooLow };
  const least = Math.max(limits.amount.min, threshold);
  const trouble = findAmountTrouble(amount, { min: least, max: limits.amount.max });
  return trouble ? { amount: trouble } : undefined;
}

/** What the gateway has, as it is, but for its state: whatever has become of limits and cards, it charges no more. */
export const toSuspended = (ids: ReloadIds, rule: ReloadRule): ReloadRuleUpdate => ({
  ...ids,
  reloadRule: {
    ...rule,
    autoReload: true,
    reloadStatus: 'SUSPENDED',
    reloadAmount: toSentDollars(rule.reloadAmount ?? 0),
    reloadThreshold: toSentDollars(rule.reloadThreshold ?? 0),
  },
});

export const toActive = (
  ids: ReloadIds,
  rule: ReloadRule | null,
  card: ReloadCard,
  { threshold, amount }: RuleAmounts,
): ReloadRuleUpdate => ({
  ...ids,
  reloadRule: {
    ...rule,
    ...card,
    fdcReloadRuleID: ids.fdcReloadRuleID,
    autoReload: true,
    reloadStatus: rule ? 'ACTIVE' : undefined,
    reloadAmount: toSentDollars(amount),
    reloadThreshold: toSentDollars(threshold),
  },
});
