/*
 * Checks how amounts, numbers, lists, dates and times are written. All of it runs on a phone clock
 * set to one moment in New York, so words such as "Today" and the expected hours follow from that
 * moment. One test moves the clock and has to put it back.
 */
import { describe, expect, it, vi } from 'vitest';
import { now, readDate } from './dates';
import {
  formatContactCenterPhoneNumber,
  formatCreditCardNumber,
  formatCurrency,
  formatDateTime,
  formatDisplayList,
  formatExpiryDate,
  formatExpiryMonthAndDate,
  formatPhoneNumber,
  formatPickupDate,
  formatPickupDateExceptCurrentDay,
  formatTime,
  getCurbsideTimeString,
  getFormatedAsapOrderTime,
  getFormattedTimeCurbside,
  getFormattedTimeCurbsideInUppercase,
  getHourFromTime,
  getMonthDayFromDate,
  getReceiptDateTimeAsEstimatedPickupDateTime,
  isExpired,
} from './formatters';
import { comparePhoneClock } from './phoneClock';
import { withPhoneClock } from './phoneClock.testing';

// 15:00 UTC is 10:00 am in New York on this Wednesday, five hours behind; the expected texts below
// count from there.
withPhoneClock('America/New_York', '2025-03-05T15:00:00Z');

// The sum 0.3 - 0.2 - 0.1 is a tiny negative number that would be written "-$0.00" without the
// correction, and null counts as zero.
it.each([
  [1234.5, '$1,234.50'],
  [0.99, '$0.99'],
  [0, '$0.00'],
  [-3, '-$3.00'],
  [1.005, '$1.01'],
  ['12.5', '$12.50'],
  [0.3 - 0.2 - 0.1, '$0.00'],
  [null, '$0.00'],
])('writes the amount %s as %s', (amount, text) => expect(formatCurrency(amount)).toBe(text));

// No text gives undefined, but a text without digits gives an empty one. Eleven digits are refused
// even when the first is the country's 1.
it.each([
  ['', undefined],
  [undefined, undefined],
  ['-', ''],
  ['12', '12'],
  ['1234', '(123) 4'],
  ['1234567', '(123) 456-7'],
  ['(785) 555-0100', '(785) 555-0100'],
  ['17855550100', undefined],
])('writes the phone number %j as %j', (number, text) => expect(formatPhoneNumber(number)).toBe(text));

it('groups other numbers', () => {
  expect(formatContactCenterPhoneNumber('18005550100')).toBe('1-800-555-0100');
  expect(formatContactCenterPhoneNumber(undefined)).toBeUndefined();
  expect(formatCreditCardNumber('1234-56789')).toBe('1234 5678 9');
  // Without any digit there is no group to join, so the result is undefined and not an empty text.
  expect(formatCreditCardNumber('none')).toBeUndefined();
});

it.each([
  [[], ''],
  [['eggs'], 'eggs'],
  [['eggs', 'cheese'], 'eggs and cheese'],
  [['eggs', 'cheese', 'bacon'], 'eggs, cheese, and bacon'],
  [['a', 'b', 'c', 'd'], 'a, b, c, and d'],
])('lists %j', (list, text) => expect(formatDisplayList(list)).toBe(text));

it('lists with other signs and leaves the list as it is', () => {
  const list = ['a', 'b', 'c'];
  // With an empty conjunction its space goes too, so no double space stands before the last item.
  expect(formatDisplayList(list, ';', '')).toBe('a; b; c');
  expect(list).toEqual(['a', 'b', 'c']);
});

describe('dates and times', () => {
  // 19:07 UTC is 2:07 pm in New York, while a text without a zone keeps its hour. What cannot be
  // read as a date gives an empty text.
  it.each([
    ['2025-03-05T19:07:00Z', 'March 5, 2025 2:07 pm'],
    ['03/05/2025 2:07 PM', 'March 5, 2025 2:07 pm'],
    ['3/5/2025 02:07 PM', 'March 5, 2025 2:07 pm'],
    ['3/5/2025', 'March 5, 2025 12:00 am'],
    ['unknown', ''],
    ['', ''],
  ])('writes %j in full', (value, text) => expect(formatDateTime(value)).toBe(text));

  // The pickup formats end in "@ " or "at " because the caller adds the time. Tomorrow is March 6
  // on this clock.
  it.each([
    ['an expiry date', formatExpiryDate, '2025-03-05', 'March 05, 2025'],
    ['an expiry day', formatExpiryMonthAndDate, '2025-03-05', '3/5'],
    ['a clock time', formatTime, '13:05', '1:05 pm'],
    ['midnight', formatTime, '00:00:00', '12:00 am'],
    ['as soon as possible', formatTime, 'ASAP', 'ASAP'],
    ['a curbside time', getFormattedTimeCurbside, '16:30:00', '4:30 pm'],
    ['a loud curbside time', getFormattedTimeCurbsideInUppercase, '16:30:00', '4:30 PM'],
    ['no curbside time', getFormattedTimeCurbside, '', ''],
    ['pickup today', formatPickupDate, 'Today', 'Today @ '],
    ['pickup tomorrow', formatPickupDate, 'Tomorrow', 'March 06 @ '],
    ['pickup on a day', formatPickupDate, '2025-03-08', 'March 08 @ '],
    ['pickup tomorrow, in words', formatPickupDateExceptCurrentDay, 'Tomorrow', 'Tomorrow at '],
    ['pickup on a day, in words', formatPickupDateExceptCurrentDay, '2025-03-08', 'March 08 at '],
    ['a month and day', getMonthDayFromDate, '2025-03-05', 'March 5'],
  ])('writes %s', (_, format, value, text) => expect(format(value)).toBe(text));

  it('writes an instant on the phone’s clock, or on its own', () => {
    expect(formatTime(Date.UTC(2025, 2, 5, 15, 5))).toBe('10:05 am');
    // Denver is seven hours behind UTC, so it is 8:00 am there, and fifteen minutes are added.
    expect(getFormatedAsapOrderTime(now('America/Denver'))).toBe('8:15 am');
    expect(getHourFromTime('06:00 PM', 'h:mm a')).toBe('6:00 pm');
  });

  // Three days after Wednesday is named by its weekday; thirty days ahead only the date is left,
  // without a time.
  it.each([
    [0, 'Today at 10:00 am'],
    [1, 'Tomorrow at 10:00 am'],
    [3, 'Saturday at 10:00 am'],
    [30, '04/04/2025'],
  ])('tells a curbside time %i days ahead', (days, text) =>
    expect(getCurbsideTimeString(now().plus(days, 'day').ms)).toBe(text),
  );

  it('names the day of a curbside time alike on a phone whose clock is a day ahead', () => {
    const time = now();
    const pickup = time.plus(1, 'hour').ms;
    const text = getCurbsideTimeString(pickup);
    vi.setSystemTime(time.plus(1, 'day').ms);
    // Tells the app the true time while the phone runs a day ahead. The pickup is an hour after
    // the true time, so its day must still be named "Today".
    comparePhoneClock(time.toISOString());
    expect(getCurbsideTimeString(pickup)).toBe(text);
    // Both steps are needed to undo the shift: the phone's time and the comparison made with it.
    vi.setSystemTime(time.ms);
    comparePhoneClock(time.toISOString());
  });

  it('tells a missing curbside time', () => expect(getCurbsideTimeString(undefined)).toBe('Today, ASAP'));

  // Ten minutes are added, then the time moves up to a mark of five: 10:02 becomes 10:12 and then
  // 10:15, while 10:00 becomes 10:10 and stays. The hour is that of the receipt's own offset; on
  // New York's clock the first row would say 11:10.
  it.each([
    ['2025-03-05T10:00:00-06:00', '10:10 am'],
    ['2025-03-05T10:02:00-06:00', '10:15 am'],
    ['2025-03-05T10:05:00-06:00', '10:15 am'],
    ['2025-03-06T10:05:00-06:00', 'Tomorrow 10:15 am'],
    [undefined, '10:10 am'],
  ])('expects the order received at %s to be ready at %s', (receipt, text) =>
    expect(getReceiptDateTimeAsEstimatedPickupDateTime(receipt)).toBe(text),
  );

  it('knows what has passed, in UTC where no zone is named', () => {
    expect(isExpired(readDate('2025-03-05T14:59:00Z'))).toBe(true);
    // Read on New York's clock this would be 19:59 UTC and still ahead, so the case fails if the
    // default zone is lost.
    expect(isExpired('2025-03-05T14:59:00')).toBe(true);
    expect(isExpired('2025-03-05T15:01:00')).toBe(false);
  });
});
