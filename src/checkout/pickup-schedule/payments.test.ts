/*
 * Checks which payment the checkout opens with, which ones a customer may choose, when a tip could
 * exceed a gift card, and what is sent to reload one. The tests share `means` and spread their
 * changes over copies of it, so none disturbs another.
 */
import { expect, it } from 'vitest';
import type { GiftCardMethod, InAppCardMethod } from '#/state/actions/pay/paymentMethod';
import { askToReload, findOpeningPayment, findPayment, type Means, mayTipExceedBalance } from './payments';

/**
 * An empty `reloadRuleID` makes a card that can't be reloaded; the default makes one that can.
 */
const giftCard = (giftCardID: number, balance: number, reloadRuleID = 'rule'): GiftCardMethod => ({
  giftCardID,
  balance,
  reloadRuleID,
  giftCardNumber: '1234',
  imageUrl: '',
  paymentMethodId: 1,
  defaultFlag: false,
});
const creditCard = (userPaymentSourceId: number, expiryDate = '2199-12-01'): InAppCardMethod => ({
  userPaymentSourceId,
  expiryDate,
  description: '...1111',
  cardType: 'Visa',
  paymentMethodId: 4,
  defaultFlag: false,
});

/**
 * The order costs 18. Card 1 covers it with 20; cards 2 and 3 hold 5 each and differ in that only
 * 2 can be reloaded. Credit card 8 is the expired one.
 */
const means: Means = {
  methods: {
    giftCard: [giftCard(1, 20), giftCard(2, 5), giftCard(3, 5, '')],
    creditCards: [creditCard(7), creditCard(8, '2024-03-01')],
  },
  order: { totalPrice: 18, suggestedTipsPercentage: [15, 18, 20, -1], deliveryMethod: 0 },
  wallet: 3,
  hasInAppCards: true,
};
const gift = (cardId: number) => ({ paymentType: 1, cardId });
const credit = (cardId: number) => ({ paymentType: 4, cardId });
const googlePay = { paymentType: 3 };

// A choice from an earlier visit goes before the default, even when it fails: cached gift card 2
// is too low, and credit card 7 isn't taken in its place.
it.each([
  ['the customer’s own default', { preferred: gift(1) }, 1],
  ['a default that is too low', { preferred: gift(2) }, undefined],
  ['a default that can’t be reloaded, and is too low', { preferred: gift(3) }, undefined],
  ['an expired default', { preferred: credit(8) }, undefined],
  ['the choice of an earlier visit', { cached: credit(7), preferred: gift(1) }, 4],
  ['an earlier choice that no longer covers the order', { cached: gift(2), preferred: credit(7) }, undefined],
  ['an earlier card that has been removed', { cached: credit(9) }, undefined],
  ['the phone’s wallet', { preferred: googlePay }, 3],
  ['the other phone’s wallet', { preferred: { paymentType: 2 } }, undefined],
  ['a default beside a card that was just added', { preferred: gift(1), hasNewCard: true }, undefined],
  ['nothing known', {}, undefined],
])('begins with %s', (_, known, paymentType) =>
  expect(findOpeningPayment({ hasNewCard: false, ...known }, means)?.paymentType).toBe(paymentType),
);

it('lets a customer choose a card whose balance nobody knows', () => {
  // The undefined balance replaces the factory's 0, since an unknown balance must not be read as
  // an empty card.
  const unknown = { ...means, methods: { giftCard: [{ ...giftCard(1, 0), balance: undefined }] } };
  expect(findPayment(gift(1), unknown)).toBeDefined();
});

// Both cards hold 5 for an order of 18. Card 3 can be chosen by hand, though the page wouldn't
// open with it.
it('lets a customer choose a card that can’t be reloaded, and none that wants to be', () => {
  expect(findPayment(gift(3), means)).toBeDefined();
  expect(findPayment(gift(2), means)).toBeUndefined();
});

it('lets nobody choose a locked card, however much is on it', () => {
  // 100 would cover the 18, so only the lock can be the reason for the refusal.
  const locked = { ...means, methods: { giftCard: [{ ...giftCard(1, 100), isLocked: true }] } };
  expect(findPayment(gift(1), locked)).toBeUndefined();
});

// 20 % of 18 is 3.60, and 21.60 is more than the 20 on the card. The pickup has the same order and
// card, but no warning.
it.each([
  ['a pickup', { deliveryMethod: 0 }, false],
  ['a delivery, whose driver may get 20 %', { deliveryMethod: 2 }, true],
  ['a delivery without suggested tips', { deliveryMethod: 2, suggestedTipsPercentage: [15, -1] }, false],
] as const)('warns of the tip on %s', (_, order, isWarned) =>
  expect(mayTipExceedBalance(giftCard(1, 20), { ...means.order, ...order })).toBe(isWarned),
);

// A missing and an empty `fdcGiftCardId` are treated alike: the card's `reloadRuleID` goes in its
// place.
it.each([
  ['has there', 400_001, 400_001],
  ['is told in its place', undefined, 'rule'],
  ['is told in place of an empty one', '', 'rule'],
])('reloads a gift card under the id that it %s', (_, fdcGiftCardId, fdcGiftCardID) => {
  // The reload rule is text here and is expected as the number 3 in the params.
  const card = { ...giftCard(1, 5), fdcGiftCardId, fdcReloadRuleId: '3' };
  expect(askToReload(card).params).toMatchObject({
    giftCardID: 1,
    fdcGiftCardID,
    fdcReloadRuleID: 3,
    from: 'Checkout',
  });
});
