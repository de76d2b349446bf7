/*
 * Checks the rules in homeOrder for meeting a customer, for the register's code and for asking
 * where the car stands. Orders pass through the same parsers as loaded ones, so the rules see
 * parsed fields and not raw input. The phone's clock is fixed, because the opening hours are
 * compared with the present time.
 */
import { expect, it } from 'vitest';
import { withPhoneClock } from '#/foundation/phoneClock.testing';
import { type HomeOrder, parseCompletedOrders, parsePendingOrders } from '#/state/actions/home/customerHomeRecord';
import { getArrivalTrouble, getRegisterCode, needsSpot } from './homeOrder';

// Noon in Chicago, ten in the morning in Los Angeles.
withPhoneClock('America/Chicago', '2026-03-10T17:00:00Z');

/**
 * Fails the test at once if the parser gives back no order, and so never returns undefined.
 */
const pending = (order: HomeOrder) => {
  const [parsed] = parsePendingOrders([{ orderStatus: 'SUBMITTED', ...order }]) ?? [];
  return parsed ?? expect.unreachable();
};
const completed = (order: HomeOrder) => {
  const [parsed] = parseCompletedOrders([{ orderStatus: 'COMPLETED', ...order }]) ?? [];
  return parsed ?? expect.unreachable();
};

/**
 * Belongs to method 0, while the orders tested have method 1. A rule that looked at the wrong
 * option would find the store open and fail the second case.
 */
const always = { deliveryMethodCode: 0, openHours: '00:00:00', closeHours: '23:59:00' };
const curb = (openHours?: string, closeHours?: string) => ({ deliveryMethodCode: 1, openHours, closeHours });

// At noon in Chicago, 07:00 to 21:00 is open and 13:00 to 21:00 isn't yet. In Los Angeles it is
// ten, too early for 11:00.
it.each([
  ['open', [always, curb('07:00:00', '21:00:00')], 'America/Chicago', true],
  ['closed, though the store is open', [always, curb('13:00:00', '21:00:00')], 'America/Chicago', false],
  ['open past midnight', [curb('11:00:00', '02:00:00')], 'America/Chicago', true],
  ['not open yet on the store’s clock', [curb('11:00:00', '21:00:00')], 'America/Los_Angeles', false],
  ['open for nobody knows how long', [curb('07:00:00')], 'America/Chicago', false],
  ['open at hours that nobody has told', [curb()], 'America/Chicago', true],
])('meets a customer at a curb that is %s', (_, deliveryOptions, timeZoneId, isMet) => {
  const order = pending({ deliveryMethod: 1, store: { deliveryOptions, timeZone: { timeZoneId } } });
  expect(getArrivalTrouble(order) === undefined).toBe(isMet);
});

// A missing payment type counts as still to be paid, so the last case gets the code just like type
// 0.
it.each([
  ['paid at the register', { deliveryMethod: 0, paymentType: 0 }, '90211'],
  ['paid in the app', { deliveryMethod: 0, paymentType: 1 }, ''],
  ['brought to the car', { deliveryMethod: 1, paymentType: 0 }, ''],
  ['of which nobody knows how it is paid', { deliveryMethod: 0 }, '90211'],
] as const)('has a code for the register for an order that is %s', (_, order, code) => {
  expect(getRegisterCode(pending({ transactionId: 90211, ...order }))).toBe(code);
  expect(getRegisterCode(completed({ transactionId: 90211, ...order }))).toBe(code);
  // Once the order is marked as paid, the code goes in every case, whatever the payment type.
  expect(getRegisterCode(completed({ transactionId: 90211, ...order, paymentStatus: 'PAID' }))).toBe('');
});

// Only the first order qualifies: the second already has spot 5, and the third isn't marked as
// paid.
it('asks for the spot of a paid order at the curb, once', () => {
  const order = { deliveryMethod: 1, paymentStatus: 'PAID' } as const;
  expect(
    [order, { ...order, parkedLocation: '5' }, { deliveryMethod: 1 } as const].map(completed).map(needsSpot),
  ).toEqual([true, false, false]);
});
