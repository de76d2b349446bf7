/*
 * Checks how a past or coming order is titled, dated and followed. The clock is held still,
 * because the wording of a date depends on whether it falls before, on or after today.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { RecentOrder } from '#/state/actions/support/recentOrders';
import { describeRowDate, getRowTitle, isFollowed, writeWhole } from './orderRow';

beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-10T15:40:00-05:00') }));
afterEach(() => void vi.useRealTimers());

// States are matched by what they contain, and completion is looked for first:
// "COMPLETED_AND_UNPAID" gets the number. What fits nothing, like a missing state, is pending.
it.each([
  ['COMPLETED_AND_UNPAID', 'ORDER #12'],
  ['FAILED', 'FAILED'],
  ['ARCHIVED', 'NOT ORDERED'],
  ['CONFIRMED', 'PROCESSED'],
  ['CANCELLED', 'CANCELED'],
  ['DELIVERY_ORDER_DENIED', 'DENIED'],
  ['SUBMITTED', 'PENDING'],
  [undefined, 'PENDING'],
])('titles an order that is %s "%s"', (orderStatus, title) => {
  expect(getRowTitle({ orderStatus, transactionIdToDisplay: '12' })).toBe(title);
});

it('titles an order without a number with no number’s sign', () => {
  expect(getRowTitle({ orderStatus: 'COMPLETED' })).toBe('ORDER');
});

/**
 * Received ten minutes before the fixed time, so without a pickup time it is today but no longer
 * to come.
 */
const SUBMITTED = { orderStatus: 'SUBMITTED', paymentType: 3, receiptDateTime: '2026-03-10T15:30:00-05:00' };

// A delivery keeps the whole date even today. An order paid at the register gets no date unless
// its day is past.
it.each<[string, RecentOrder, string | undefined, boolean?]>([
  ['was had', { orderStatus: 'COMPLETED', receiptDateTime: '2024-03-05T14:07:00-05:00' }, 'March 5, 2024 2:07 pm'],
  ['comes today', { ...SUBMITTED, pickupDateTime: '2026-03-10T18:15:00-05:00' }, 'Today @ 6:15 pm', true],
  ['comes later', { ...SUBMITTED, pickupDateTime: '2026-03-11T08:00:00-05:00' }, 'March 11, 2026 8:00 am', true],
  ['was had today', { ...SUBMITTED, orderStatus: 'COMPLETED_AND_PAID' }, 'Today @ 3:30 pm'],
  ['is paid at the register', { ...SUBMITTED, paymentType: 0 }, undefined],
  ['is brought', { ...SUBMITTED, deliveryMethod: 2 }, 'March 10, 2026 3:30 pm'],
  [
    'was cancelled',
    { ...SUBMITTED, orderStatus: 'CANCELLED', dateCreated: '2026-03-10T15:20:00-05:00' },
    'Today @ 3:20 pm',
  ],
  ['has no date', { orderStatus: 'CANCELLED' }, undefined],
])('says of an order that %s when that was or will be', (_, order, text, isToCome = false) => {
  // Without a text the expected value is undefined itself, not an object.
  expect(describeRowDate(order)).toEqual(text && { text, isToCome });
});

it('writes a time as the store’s clock showed it, and nothing for none', () => {
  // Two offsets with the same wall clock have to give the same text, so neither is converted to
  // the phone's zone.
  const times = ['2026-03-09T23:30:00-08:00', '2026-03-09T23:30:00+02:00', undefined, 'soon'];
  const text = 'March 9, 2026 11:30 pm';
  expect(times.map(writeWhole)).toEqual([text, text, '', '']);
});

// Without `orderHelp` a delivery that arrived is closed. With it, only a refund closes it, so the
// same "DELIVERED" is followed again.
it.each<[string, RecentOrder, boolean]>([
  ['is on its way', { delivery: { deliveryStatus: 'PICKED_UP' } }, true],
  ['has been brought', { delivery: { deliveryStatus: 'DELIVERED' } }, false],
  [
    'can still be complained about',
    { delivery: { deliveryStatus: 'DELIVERED' }, orderHelp: { helpStatus: 'availableForHelp' } },
    true,
  ],
  ['was refunded', { delivery: { deliveryStatus: 'PICKED_UP' }, orderHelp: { helpStatus: 'refunded' } }, false],
])('follows a delivery or not when it %s', (_, order, isShown) => {
  expect(isFollowed({ ...order, deliveryMethod: 2 })).toBe(isShown);
});
