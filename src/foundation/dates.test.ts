/*
 * Checks reading, showing and reckoning of times against a fixed phone clock. Most cases read a
 * text and compare the formatted result, whose offset shows both the instant and the clock it is
 * on. The later groups cover patterns, changes of the clock and the day in words. A test that
 * needs another phone zone or moment sets it itself before it reads anything.
 */
import fc from 'fast-check';
import { describe, expect, it } from 'vitest';
import { now, phoneZoneAbbreviation, readDate, readDateOnItsClock, readPattern, readStrictly } from './dates';
import { setPhoneClock, withPhoneClock } from './phoneClock.testing';

// This is 10:00 on Friday 2 May 2025 in New York, at UTC-4. Expected values below rest on it: the
// date given to a bare time of day, the year given to "March 06" and the weekday names.
withPhoneClock('America/New_York', '2025-05-02T14:00:00Z');

describe('reading a time', () => {
  // Each expected text is the same instant on New York's clock: 10:00 at -05:00 is 15:00 UTC,
  // hence 11:00 at -04:00. Rows in December and early March end in -05:00 because summer time
  // isn't in force then. 30 February has the ISO form but fails the calendar check, and no other
  // written form fits it.
  it.each([
    ['an offset in the text', '2025-05-02T10:00:00-05:00', '2025-05-02T11:00:00-04:00'],
    ['an offset without a colon', '2025-05-02T10:00:00.123-0500', '2025-05-02T11:00:00-04:00'],
    ['an offset of half an hour', '2025-05-02T10:00+05:30', '2025-05-02T00:30:00-04:00'],
    ['an offset of hours alone', '2025-05-02T10:00:00+02', '2025-05-02T04:00:00-04:00'],
    ['UTC', '2025-05-02T10:00:00Z', '2025-05-02T06:00:00-04:00'],
    ['no offset: the phone’s', '2025-05-02 10:00', '2025-05-02T10:00:00-04:00'],
    ['a date alone: midnight at the phone', '2025-05-02', '2025-05-02T00:00:00-04:00'],
    ['what people write', '5/2/2025 2:07 PM', '2025-05-02T14:07:00-04:00'],
    ['what servers write', '05/02/2025 2:07:30 PM', '2025-05-02T14:07:30-04:00'],
    ['a year of two digits', '12/31/25', '2025-12-31T00:00:00-05:00'],
    ['24 hours with seconds', '12/31/2025 23:59:59', '2025-12-31T23:59:59-05:00'],
    ['the year first, and a time', '2025/12/31 23:59', '2025-12-31T23:59:00-05:00'],
    ['a month by its name, without a comma', 'Dec 31 2025', '2025-12-31T00:00:00-05:00'],
    ['a day of this year', 'March 06', '2025-03-06T00:00:00-05:00'],
    ['the text of a web server', 'Fri, 02 May 2025 10:00:00 GMT', '2025-05-02T06:00:00-04:00'],
    ['milliseconds', Date.UTC(2025, 4, 2, 10), '2025-05-02T06:00:00-04:00'],
    ['nothing: now', undefined, '2025-05-02T10:00:00-04:00'],
    ['null', null, 'Invalid Date'],
    ['a day that no month has', '2025-02-30', 'Invalid Date'],
    ['no time at all', 'soon', 'Invalid Date'],
  ])('takes %s', (_, value, text) => expect(readDate(value).format()).toBe(text));

  it('keeps the clock that the text names, whatever the phone’s', () => {
    // On Tokyo's clock the first time would show as 00:15 on 3 May, so a slip to the phone's zone
    // can't go unnoticed. The second text names no offset; it is both read and shown in UTC, which
    // returns its digits unchanged.
    setPhoneClock('Asia/Tokyo', '2025-05-02T14:00:00Z');
    expect(readDateOnItsClock('2025-05-02T10:15:00-05:00').format('MMMM D, YYYY h:mm a')).toBe('May 2, 2025 10:15 am');
    expect(readDateOnItsClock('2025-05-02T10:15:00').format('h:mm a')).toBe('10:15 am');
  });
});

describe('reading by a pattern', () => {
  // Loose reading lets minutes and the half of the day be absent and ignores what follows the
  // match. In "06:30:00 p.m." the search for the half of the day skips the seconds, which the
  // pattern doesn't name. Twelve is the special hour: 12 am becomes 0, while 12 pm stays 12.
  it.each([
    ['6:00 pm', 'hh:mm a', '18:00'],
    ['6:00PM', 'hh:mm a', '18:00'],
    ['12:15 am', 'h:mm A', '00:15'],
    ['12:15 pm', 'h:mm A', '12:15'],
    ['18:00:00', 'hh:mm a', '18:00'],
    ['06:30:00 p.m.', 'hh:mm a', '18:30'],
    ['6 PM', 'hh:mm a', '18:00'],
  ])('reads %s with %s as a time of today', (text, pattern, time) =>
    expect(readPattern(text, pattern).format('YYYY-MM-DD HH:mm')).toBe(`2025-05-02 ${time}`),
  );

  // Two-digit years above 68 belong to the 1900s, so 99 gives 1999 and 27 gives 2027; a day that
  // isn't named becomes the first. With a list, the next pattern is tried when one doesn't fit:
  // "05/02/2025" has no four digits at its start, so the second pattern reads it.
  it.each([
    ['27/03', 'YY/MM', '2027-03-01'],
    ['99/12', 'YY/MM', '1999-12-01'],
    ['1990JANUARY5', 'YYYYMMMMDD', '1990-01-05'],
    ['2025-02-05 9:00 am', 'YYYY-DD-MM h:mm a', '2025-05-02'],
    ['05/02/2025', ['YYYY-MM-DD', 'MM/DD/YYYY'], '2025-05-02'],
    ['02/30/2025', 'MM/DD/YYYY', 'Invalid Date'],
    ['25:00', 'HH:mm', 'Invalid Date'],
    ['', 'HH:mm', 'Invalid Date'],
    [undefined, 'HH:mm', 'Invalid Date'],
  ])('reads %s with %s', (text, pattern, date) => expect(readPattern(text, pattern).format('YYYY-MM-DD')).toBe(date));

  // In strict reading MM and DD need two digits each and nothing may follow the last token. The
  // same text with "3/5" or with "or so" added would pass the loose reader.
  it('is strict only when asked', () => {
    expect(readStrictly('03/05/2025 2:07 pm', 'MM/DD/YYYY h:mm A').isValid).toBe(true);
    expect(readStrictly('3/5/2025 2:07 pm', 'MM/DD/YYYY h:mm A').isValid).toBe(false);
    expect(readStrictly('03/05/2025 2:07 pm or so', 'MM/DD/YYYY h:mm A').isValid).toBe(false);
  });

  it('takes a wall time in the zone asked for', () =>
    expect(readPattern('2025-05-02 2:30 PM', 'YYYY-MM-DD h:mm A', 'America/Los_Angeles').toISOString()).toBe(
      '2025-05-02T21:30:00.000Z',
    ));
});

describe('zones', () => {
  // In the first row 09:30 UTC is 02:30 in Phoenix, an hour that New York's clock skips that
  // night, so the result must not pass through the phone's local time. In the second, 08:00 UTC is
  // the very moment when Chicago goes from 02:00 to 03:00. The last two rows fall back to the
  // phone's clock.
  it.each([
    ['the phone’s clock skips that hour', '2025-03-09T09:30:00Z', 'America/Phoenix', '2025-03-09T02:30:00-07:00'],
    ['the store’s clock has just changed', '2025-03-09T08:00:00Z', 'America/Chicago', '2025-03-09T03:00:00-05:00'],
    ['it is midnight there', '2025-05-02T05:00:00Z', 'America/Chicago', '2025-05-02T00:00:00-05:00'],
    ['the phone knows no such zone', '2025-05-02T05:00:00Z', 'Ruvo/Nowhere', '2025-05-02T01:00:00-04:00'],
    ['no zone is known', '2025-05-02T05:00:00Z', '', '2025-05-02T01:00:00-04:00'],
  ])('shows the store’s clock when %s', (_, time, zone, text) => expect(readDate(time, zone).format()).toBe(text));

  // 02:30 doesn't exist in Chicago that night. Taken with the offset before the change, -06:00, it
  // is 08:30 UTC, which the new offset of -05:00 shows as 03:30.
  it('counts an hour that the clock skips from before the change', () =>
    expect(readDate('2025-03-09T02:30:00', 'America/Chicago').format()).toBe('2025-03-09T03:30:00-05:00'));

  // A day is added on the wall clock and 24 hours to the instant. The night in between is only 23
  // hours long, so the two results lie an hour apart.
  it('keeps the time of day over a change of the clock', () => {
    const evening = readDate('2025-03-08T20:00:00', 'America/Chicago');
    expect(evening.plus(1, 'day').format()).toBe('2025-03-09T20:00:00-05:00');
    expect(evening.plus(24, 'hour').format()).toBe('2025-03-09T21:00:00-05:00');
  });

  // Setting a time of day starts from midnight, which is why the 30 seconds of 23:45:30 are gone
  // from the result.
  it('puts another time of day on the same date', () => {
    const late = readDate('2025-05-02T23:45:30', 'America/Chicago');
    expect(late.at(9, 30).format()).toBe('2025-05-02T09:30:00-05:00');
    expect(late.startOf('month').format()).toBe('2025-05-01T00:00:00-05:00');
  });

  // The zones include offsets that aren't whole hours, such as Kathmandu's +05:45, and Lord Howe's
  // clock, which changes by half an hour. An hour that occurs twice in autumn is still read back
  // correctly, because the written offset tells the two apart.
  it('reads back what it has written, at any time on any clock', () => {
    const zones = [
      'America/New_York',
      'America/St_Johns',
      'Europe/London',
      'Australia/Lord_Howe',
      'Asia/Kathmandu',
      'UTC',
    ];
    // Whole seconds are drawn because the text written without a pattern has no fraction;
    // milliseconds would be lost on the way back.
    const seconds = fc.integer({ min: Date.UTC(2000, 0) / 1000, max: Date.UTC(2040, 0) / 1000 });
    fc.assert(
      fc.property(seconds, fc.constantFrom(...zones), fc.constantFrom(...zones), (second, phoneZone, storeZone) => {
        // The phone's zone varies apart from the store's, since a text with an offset must give
        // the same instant on whatever phone reads it.
        setPhoneClock(phoneZone, '2025-05-02T14:00:00Z');
        expect(readDate(readDate(second * 1000, storeZone).format()).ms).toBe(second * 1000);
      }),
    );
  });

  // The moment matters as well as the zone: New York is on summer time in July and on standard
  // time in January.
  it('names the phone’s zone as people do', () => {
    expect(phoneZoneAbbreviation(Date.UTC(2025, 6, 1))).toBe('EDT');
    expect(phoneZoneAbbreviation(Date.UTC(2025, 0, 1))).toBe('EST');
  });
});

describe('the day in words', () => {
  // Today is a Friday, so two days back is Wednesday and six ahead is Thursday. Words reach six
  // days either way; at seven the plain date takes over, as the weekday would be today's own.
  it.each([
    [-7, '04/25/2025'],
    [-2, 'Last Wednesday at 10:00 AM'],
    [-1, 'Yesterday at 10:00 AM'],
    [0, 'Today at 10:00 AM'],
    [1, 'Tomorrow at 10:00 AM'],
    [6, 'Thursday at 10:00 AM'],
    [7, '05/09/2025'],
  ])('is told %i days from today', (days, text) => expect(now().plus(days, 'day').toCalendarText()).toBe(text));

  // At 03:30 UTC it is 23:30 on 1 May in New York and 22:30 in Chicago. The time an hour later
  // falls after midnight in New York but before it in Chicago, so "today" must be taken on the
  // same clock as the time itself.
  it('goes by the clock that the time is on', () => {
    setPhoneClock('America/New_York', '2025-05-02T03:30:00Z');
    const time = readDate('2025-05-02T04:30:00Z');
    expect(time.toCalendarText()).toBe('Tomorrow at 12:30 AM');
    expect(time.on('America/Chicago').toCalendarText()).toBe('Today at 11:30 PM');
  });
});
