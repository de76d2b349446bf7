/*
 * Checks the sums of `makeBill` and the messages of `getTipLimit`. The tests share one delivery
 * and one pickup, and vary them by spreading into new objects, so the shared ones stay as parsed.
 */
import { expect, it } from 'vitest';
import { parseOrder } from '#/state/actions/bag/orderRecord';
import type { TipChoice } from '#/state/actions/checkout/checkoutChoice';
import { getTipLimit, makeBill } from './bill';

const delivery = parseOrder({
  deliveryMethod: 2,
  totalPrice: 12.34,
  subTotalForTips: 12.34,
  suggestedTipsPercentage: [15, 20, 25],
  orderCharge: [{ orderChargeType: 'ROUNDUP', orderChargeValue: 0.66 }],
});
const pickup = parseOrder({
  deliveryMethod: 1,
  totalPrice: 19.4,
  suggestedTipsPercentage: [15, 20],
  orderCharge: [{ orderChargeType: 'ROUNDUP', orderChargeValue: 0.6 }],
});

// 20% of 12.34 is 2.468, so 2.47. 25% is 3.085, which binary numbers hold slightly too low, hence
// 3.08. The tip of 12.5 exceeds the subtotal of 12.34 and falls back to the second suggestion.
it.each<[string, TipChoice | undefined, number]>([
  ['the second suggestion before a word was said', undefined, 2.47],
  ['a suggestion, to the cent of its button', { percentage: 25 }, 3.08],
  ['an amount of the customer’s own', { amount: 5 }, 5],
  ['no suggestion that is no longer made', { percentage: 18 }, 2.47],
  ['no amount that has become too much for the bag', { amount: 12.5 }, 2.47],
])('tips %s', (_, tip, expected) => {
  const bill = makeBill(delivery, { paymentType: 1, tip });
  expect([bill.tip, bill.total]).toEqual([expected, Math.round((12.34 + expected) * 100) / 100]);
});

it('rounds a delivery up with its tip, and a pickup by what the server says', () => {
  // 12.34 and 2 make 14.34, which lacks 0.66 to 15.
  const brought = makeBill(delivery, { paymentType: 1, tip: { amount: 2 }, isDonating: true });
  expect(brought).toMatchObject({ donation: 0.66, total: 15 });
  expect(makeBill(pickup, { paymentType: 4, isDonating: true })).toMatchObject({ tip: 0, donation: 0.6, total: 20 });
});

it('asks for no donation where there is none to give, or where it is paid at the register', () => {
  // No `isDonating` is passed below, so `roundupAutoSelected` decides.
  const chosen = { ...pickup, donationRoundup: { orderChargeValue: 0.6, roundupAutoSelected: true } };
  expect(makeBill(chosen, { paymentType: 1 })).toMatchObject({ donation: 0.6, total: 20 });
  expect(makeBill(chosen, { paymentType: 0 })).toMatchObject({ isDonationOffered: false, donation: 0, total: 19.4 });
  // The tip of 0 is spelled out, since the suggested 20% would break the whole dollar.
  const whole = makeBill({ ...delivery, totalPrice: 12 }, { paymentType: 1, tip: { amount: 0 } });
  expect(whole).toMatchObject({ isDonationOffered: false, total: 12 });
});

// Both limits are inclusive. 120.01 is about 80% of 150, so only the fixed cap can refuse it.
it.each([
  [150, 120, undefined],
  [150, 120.01, 'Tip amount cannot exceed $120.00'],
  [10, 10, undefined],
  [10, 10.01, 'Tip cannot exceed 100% of subtotal ($10)\nprior to any discounts.'],
  [0, 0, undefined],
])('has for an order of $%d and a tip of $%d the limit "%s"', (subTotal, tip, limit) => {
  expect(getTipLimit(subTotal, tip)).toBe(limit);
});
