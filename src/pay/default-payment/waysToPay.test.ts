/*
 * Checks which ways to pay are listed on which phone, in what order and under what names. One
 * answer of the gateway serves all cases; only the phone, the credit card preference and Google
 * Pay vary.
 */
import { expect, it, vi } from 'vitest';
import { phone } from '#/platform/phone';
import { readPaymentMethods } from '#/state/actions/pay/paymentMethod';
import { listWaysToPay } from './waysToPay';

/**
 * The second credit card expired in 2020, so no case expects it. A gift card and a credit card
 * share the id 5 to put the keys to the test.
 */
const methods = readPaymentMethods({
  creditCards: [
    { userPaymentSourceId: 5, paymentMethodId: 4, description: 'Visa...1111', expiryDate: '2039-07-31T23:59:59Z' },
    { userPaymentSourceId: 6, paymentMethodId: 4, description: 'Visa...2222', expiryDate: '2020-07-31T23:59:59Z' },
  ],
  googlePay: { paymentMethodId: 3, defaultFlag: true },
  applePay: { paymentMethodId: 2 },
  giftCard: [
    { giftCardID: 5, paymentMethodId: 1, giftCardNumber: '60600017', alias: 'Road trips', balance: 42.5 },
    { giftCardID: 7, paymentMethodId: 1, giftCardNumber: '60600025', balance: -1 },
  ],
});
const preferences = (isOn: boolean) => [
  { preferenceCategory: 'in.app.payment.creditcard.enabled', description: isOn ? 'on' : 'off' },
];

it.each([
  ['android', true, true, ['Ends in xx1111', 'Google Pay', 'Road trips xx0017', 'Ends in xx0025']],
  ['android', false, false, ['Road trips xx0017', 'Ends in xx0025']],
  ['ios', true, false, ['Ends in xx1111', 'Apple Pay', 'Road trips xx0017', 'Ends in xx0025']],
] as const)('are the customer’s own on %s, in the gateway’s order', (os, isOn, hasGooglePay, names) => {
  // The list reads phone.os while it is being built, so the getter must be replaced before the
  // call.
  vi.spyOn(phone, 'os', 'get').mockReturnValue(os);
  const ways = listWaysToPay(methods, { preferences: preferences(isOn), hasGooglePay }).flatMap(group => group.ways);
  expect(ways.map(({ name }) => name)).toEqual(names);
  // The same id in two kinds is two cards.
  expect(new Set(ways.map(({ key }) => key)).size).toBe(ways.length);
  // This card's balance is -1, which must give no detail rather than a negative amount.
  expect(ways.find(({ name }) => name === 'Ends in xx0025')?.detail).toBeUndefined();
});
