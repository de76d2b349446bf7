/*
 * Checks how offer, order and card times become text, and when a time counts as expired. The cases
 * depend on the phone clock set right below the imports, since most of the functions read a text
 * without an offset on that clock. Two go by another: the expiry check takes such a text as UTC,
 * and an order's time stays on the offset it carries.
 */
import { expect, it } from 'vitest';
import {
  getActivatedTimer,
  getBonusOfferUpdatedDateWithFormat,
  getCCExpiryDateFormat,
  getDateTimeWithFormattedTimeZone,
  getFirstExpiringOffer,
  isExpiredDate,
} from './dateUtils';
import { withPhoneClock } from './phoneClock.testing';

withPhoneClock('America/Chicago', '2025-05-02T15:00:00Z');

// Hour 4 is the border: 03:59:59 still goes to the day before, 04:00:00 doesn't. The last row ends
// at 08:30 UTC, which is 03:30 in Chicago, so the hour is judged after the change of clock.
it.each([
  ['2025-05-02T03:59:59', '05/01/25'],
  ['2025-05-02T04:00:00', '05/02/25'],
  ['2025-05-02T08:30:00Z', '05/01/25'],
])('shows an offer that ends at %s with %s', (time, date) =>
  expect(getBonusOfferUpdatedDateWithFormat(time, 'MM/DD/YY')).toBe(date),
);

it('tells until when to use an activated offer, also in the small hours', () =>
  expect(getActivatedTimer('2025-05-02T01:30:00')).toBe('05/02/25 at 1:30 AM'));

// With the clock at 15:00:00, 500 ms left is under the limit of 1000 and 1500 ms is over it. An
// unreadable time gives NaN, which fails the comparison and so counts as expired; undefined is
// read as the present, which leaves nothing.
it.each([
  ['half a second ahead', '2025-05-02T15:00:00.500Z', true],
  ['a second and a half ahead', '2025-05-02T15:00:01.500Z', false],
  ['ahead, in UTC without saying so', '2025-05-02T15:01:00', false],
  ['that nobody can read', 'whenever', true],
  ['that is missing', undefined, true],
])('takes a time %s as expired: %s', (_, time, isExpired) => expect(isExpiredDate(time)).toBe(isExpired));

it('shows an order’s time on the store’s clock', () =>
  expect(getDateTimeWithFormattedTimeZone('2025-05-02T09:05:00-07:00', 'h:mm a')).toBe('9:05 am'));

it('rewrites the expiry of a card', () => expect(getCCExpiryDateFormat('27/03')).toBe('03/2027'));

// The null and the "?" have no valid end and are dropped before sorting, as NaN would upset the
// order. Offers 4 and 5 tie on 1 June, and the stable sort keeps 4 in front.
it('finds the offer that ends first, and of equals the first', () => {
  const ending = (offerEndDate: string | null, id: number) => ({ offerEndDate, id });
  const offers = [
    ending(null, 1),
    ending('?', 2),
    ending('2025-06-02', 3),
    ending('2025-06-01', 4),
    ending('2025-06-01', 5),
  ];
  expect(getFirstExpiringOffer(offers)?.id).toBe(4);
  expect(getFirstExpiringOffer([])).toBeUndefined();
  expect(getFirstExpiringOffer(undefined)).toBeUndefined();
});
