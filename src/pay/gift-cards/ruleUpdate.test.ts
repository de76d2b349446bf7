/*
 * Covers the rules for reload amounts and the two kinds of update sent for a rule. The first cases
 * fix which limit is named for a bad entry; the others build a suspended update from a parsed rule
 * and an active one from nothing but a card and amounts.
 */
import { expect, it } from 'vitest';
import { parseReloadRule } from '#/state/actions/giftCards/reloadRule';
import { findRuleTrouble, toActive, toSuspended } from './ruleUpdate';

/**
 * Both ranges are equal, so a message that starts at $30 can only come from the threshold raising
 * the least amount.
 */
const limits = { threshold: { min: 10, max: 99 }, amount: { min: 10, max: 99 } };

it.each([
  ['a threshold that is too low', 5, 25, { threshold: 'Please enter a value between $10 and $99' }],
  ['an amount that is too low', 10, 5, { amount: 'Please enter a value between $10 and $99' }],
  ['an amount that doesn’t reach the threshold', 30, 20, { amount: 'Please enter a value between $30 and $99' }],
  ['an amount that just does', 20, 20, undefined],
  ['an empty field', 0, 25, { threshold: 'Please enter a value between $10 and $99' }],
])('names the limit that applies to %s', (_, threshold, amount, trouble) =>
  expect(findRuleTrouble({ threshold, amount }, limits)).toEqual(trouble),
);

const ids = { giftCardID: 1, fdcGiftCardID: 401, fdcReloadRuleID: 57 };
/**
 * Numbers and texts are mixed on purpose of the case: '77' must come out as 77, and '10.5' as
 * '10.50'. The amount of 500 lies far above the limit of 99, and the rule's id is absent, so 57
 * has to come from `ids`.
 */
const sent = { creditCardID: '77', reloadAmount: 500, reloadThreshold: '10.5', reloadStatus: 'ACTIVE', planID: 'x' };

it('switches off a rule as the gateway has it, though its amounts are no longer allowed and it doesn’t name itself', () => {
  const rule = parseReloadRule({ reloadRule: sent }, ids);
  expect(rule).toMatchObject({ autoReload: true, creditCardID: 77, reloadAmount: 500, fdcReloadRuleID: 57 });
  expect(toSuspended(ids, rule)).toMatchObject({
    fdcReloadRuleID: 57,
    reloadRule: {
      creditCardID: 77,
      reloadAmount: '500.00',
      reloadThreshold: '10.50',
      reloadStatus: 'SUSPENDED',
      planID: 'x',
    },
  });
});

it('makes a new rule of the card and the amounts alone', () => {
  const card = { creditCardID: 7, creditCardDesc: 'Gas', creditCardNumber: '1234' };
  const update = toActive({ ...ids, fdcReloadRuleID: 0 }, null, card, { threshold: 10, amount: 25 });
  // `toEqual` passes over keys that are undefined, so the `reloadStatus` of a new rule, which is
  // undefined, needs no mention.
  expect(update.reloadRule).toEqual({
    ...card,
    fdcReloadRuleID: 0,
    autoReload: true,
    reloadAmount: '25.00',
    reloadThreshold: '10.00',
  });
});
