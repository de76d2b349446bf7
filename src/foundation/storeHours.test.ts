/*
 * Checks the texts for store hours on the day New York's clocks jump from 2 to 3 AM, when times
 * read as local moments would come out wrong.
 */
import { expect, it } from 'vitest';
import { withPhoneClock } from './phoneClock.testing';
import { getStoreHours } from './storeHours';

// There is no 2:30 AM on this day.
withPhoneClock('America/New_York', '2025-03-09T16:00:00Z');

// "hA" drops the minutes, so 06:30 reads 6AM. One unknown time empties the whole text.
it.each([
  ['a day store', '06:30:00', '22:00:00', '6AM - 10PM'],
  ['one that opens in the night', '02:30:00', '14:00:00', '2AM - 2PM'],
  ['one that closes after midnight', '06:00:00', '02:00:00', '6AM - 2AM'],
  ['an all-day store', '00:00:00', '23:59:59', 'OPEN 24/7'],
  ['one that closes at midnight to open again', '00:00:00', '00:00:00', 'OPEN 24/7'],
  ['one of which the end is unknown', '06:00:00', null, ''],
  ['one of which the beginning is unknown', null, '22:00:00', ''],
  ['one without hours', undefined, undefined, ''],
])('tells the hours of %s', (_, openingTime, closingTime, text) =>
  expect(getStoreHours({ openingTime, closingTime }, 'hA', 'OPEN 24/7')).toBe(text),
);
