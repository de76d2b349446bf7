/*
 * The phone's clock is held at 10:58 PM in the store's zone, and the functions that name days,
 * list times, take up an earlier choice and tell what has passed are run against it. Most calls
 * name the store's zone, so that the zone of the machine can't decide a result. Some tests hand
 * over days that are named already; others start from what the server sends and let `nameDays`
 * read it. Where another moment counts, a test sets the clock itself, after the common setup has
 * run.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { comparePhoneClock } from '#/foundation/phoneClock';
import { loadScheduleSuccessAction } from '#/state/actions/checkout/pickupSchedule';
import {
  adoptPickup,
  findDaypartMiss,
  getPickupTime,
  isAsapOffered,
  isPast,
  listLaterTimes,
  listQuickPickups,
  nameDays,
} from './pickupTimes';

// The tests' phone is in the zone that vitest is given; the store's clock is named wherever it counts.
const STORE = 'America/Chicago';
/** 10:58 PM on the store's clock, two minutes before midnight an hour further east. */
const LATE = '2026-07-01T22:58:00-05:00';

// Every test starts at the same instant, whatever time the one before it has set.
beforeEach(() => void vi.useFakeTimers({ now: new Date(LATE) }));
afterEach(() => void vi.useRealTimers());

/**
 * The store's dates at that instant. They are written out, not worked out, so a slip in the zone
 * would show.
 */
const [TODAY, TOMORROW] = ['2026-07-01', '2026-07-02'];
const today = (...times: string[]) => ({ date: 'Today', day: TODAY, times });
const tomorrow = { date: 'Tomorrow', day: TOMORROW, times: ['9:00 AM', '9:15 AM'] };
const timesOf = (pickups: { time: string }[]) => pickups.map(({ time }) => time);

describe('the buttons for a single tap', () => {
  // "ASAP" takes one of the five places, so the first case loses 11:35 PM. Without it, both times
  // stay as they are.
  it.each([
    ['five of them, "as soon as possible" first', ['11:15 PM', '11:20 PM', '11:25 PM', '11:30 PM', '11:35 PM'], true],
    ['no "as soon as possible" where nobody is there', ['11:15 PM', '11:20 PM'], false],
  ])('are %s', (_, times, hasAsap) =>
    expect(timesOf(listQuickPickups([today(...times)], hasAsap, STORE))).toEqual(
      [...(hasAsap ? ['ASAP'] : []), ...times].slice(0, 5),
    ),
  );

  // "As soon as possible" means 11:10 PM here, so that entry gives way to the ASAP button. In the
  // first case above no time is the same, and 11:15 PM stays.
  it('don’t offer the time of "as soon as possible" twice, however it is written', () =>
    expect(timesOf(listQuickPickups([today('11:10 PM', '11:15 PM')], true, STORE))).toEqual(['ASAP', '11:15 PM']));

  // Next to "ASAP" four of today's times have buttons, so the list goes on with the fifth.
  // Tomorrow has no buttons and keeps all its times, and without a day there is nothing to list.
  it('leave all other times to the list', () => {
    const days = [today('1', '2', '3', '4', '5', '6'), tomorrow];
    expect(listLaterTimes(days, TODAY)).toEqual(['5', '6']);
    expect(listLaterTimes(days, TOMORROW)).toEqual(tomorrow.times);
    expect(listLaterTimes(days)).toEqual([]);
  });
});

// The curbside hours are null throughout, so lane and window depend on the scheduled ones. 10:58
// PM lies between 6:00 pm and 2:00 am although that window ends on the next day; a lane that
// closed at 10:00 pm is over.
it.each([
  ['in the store, at any hour', 0, {}, true],
  ['at a lane that is open past midnight', 3, { open: '6:00 pm', close: '2:00 am' }, true],
  ['at a lane that has closed', 3, { open: '6:00 am', close: '10:00 pm' }, false],
  ['at a window whose hours nobody knows', 4, {}, false],
] as const)('offers "as soon as possible" %s: by the store’s clock', (_, method, hours, isOffered) =>
  expect(isAsapOffered(method, { curbsideOpen: null, curbsideClose: null }, hours, STORE)).toBe(isOffered),
);

// Day and time must both match, but "9:15 am" finds "9:15 AM". "ASAP" needs no day, only a time
// left today, and an empty time is turned down before any day is looked at.
it.each([
  ['a time that is still free', { day: TOMORROW, time: '9:15 am' }, true],
  ['a time that is gone', { day: TOMORROW, time: '8:45 am' }, false],
  ['the same time of another day', { day: TODAY, time: '9:15 am' }, false],
  ['"as soon as possible" while it can be had', { time: 'ASAP' }, true],
  ['half a choice', { day: TODAY, time: '' }, false],
])('takes up %s from an earlier visit: %s', (_, choice, isKept) =>
  expect(adoptPickup(choice, [today('11:30 PM'), tomorrow], true) !== undefined).toBe(isKept),
);

it.each([
  ['an hour ahead', 1],
  ['a day ahead', 24],
  ['a day behind', -24],
])('sends a time of today for today from a phone whose clock is %s', (_, hours) => {
  // The phone is wrong by some hours, and is then told the true time in the form of an HTTP date
  // header. This has to come before the schedule is loaded: "Today" is read from the moment of
  // loading, and a day's error would make it July 2 or June 30.
  vi.setSystemTime(Date.parse(LATE) + hours * 3_600_000);
  comparePhoneClock(new Date(LATE).toUTCString());
  const { schedule } = loadScheduleSuccessAction({ intervals: [{ date: 'Today', times: [{ time: '11:15 PM' }] }] });
  const pickup = adoptPickup({ day: TODAY, time: '11:15 PM' }, nameDays(schedule, STORE), true);
  expect(pickup?.date).toBe('Today');
  expect(getPickupTime(pickup, STORE)?.format()).toBe('2026-07-01T23:15:00-05:00');
  expect(isPast(pickup, STORE)).toBe(false);
  // What the comparison has found isn't undone by real timers, so phone and server are made to
  // agree again for the tests that follow.
  vi.setSystemTime(new Date(LATE));
  comparePhoneClock(new Date(LATE).toUTCString());
});

// The names were given on July 1. Five minutes after midnight that day is dropped and "Tomorrow"
// has become "Today", while July 4 has no such name and keeps the one that was sent.
it('calls the store’s days as they are called now, and leaves out what is over', () => {
  const sent = ['Today', 'Tomorrow', 'July 4, 2026'].map(date => ({ date, times: ['9:00 AM'] }));
  const namesAt = (time: string) => {
    vi.setSystemTime(new Date(time));
    return nameDays({ intervals: sent, loadedAt: Date.parse(LATE) }, STORE).map(({ date, day }) => [date, day]);
  };
  const last = ['July 4, 2026', '2026-07-04'];
  expect(namesAt(LATE)).toEqual([['Today', TODAY], ['Tomorrow', TOMORROW], last]);
  expect(namesAt('2026-07-02T00:05:00-05:00')).toEqual([['Today', TOMORROW], last]);
});

it.each([
  ['Sunday, Dec 27', '2026-12-27'],
  ['Sun Dec 27, 2026', '2026-12-27'],
  ['Sunday 12/27', '2026-12-27'],
  ['Sun., Dec. 27th', '2026-12-27'],
  ['December 27', '2026-12-27'],
  ['January 2', '2027-01-02'],
  ['Friday, 1/1', '2027-01-01'],
  ['Saturday', '2026-12-26'],
  // Today has a name of its own.
  ['Wednesday', '2026-12-30'],
  ['2026-12-27', '2026-12-27'],
  ['December 22, 2026', undefined],
  ['February 30', undefined],
  ['the day after', undefined],
])('reads a schedule’s "%s" as %s', (date, day) => {
  // A Wednesday at noon, so close to New Year that a date without a year may belong to the next
  // one: "January 2" is in 2027. A weekday means the next one to come, and "Wednesday" is a week
  // away. December 22 is over, and February 30 is no date.
  vi.setSystemTime(new Date('2026-12-23T12:00:00-06:00'));
  const loadedAt = Date.now();
  const days = nameDays({ intervals: [{ date, times: ['10:15 am'] }], loadedAt }, STORE);
  expect(days.map(one => one.day)).toEqual(day ? [day] : []);
});

// Read on December 30, the name means December 31, 2026, which is over by now. Read from the
// present moment, it could pass for the end of 2027 and be offered again.
it('still means the same day after New Year', () => {
  const schedule = {
    intervals: [{ date: 'Thu, Dec 31', times: ['10:15 am'] }],
    loadedAt: Date.parse('2026-12-30T12:00Z'),
  };
  vi.setSystemTime(new Date('2027-01-01T08:00:00-06:00'));
  expect(nameDays(schedule, STORE)).toEqual([]);
});

// Whoever gets a day from `nameDays` can count on at least one time in it.
it('offers no day without times', () =>
  expect(nameDays({ intervals: [{ date: 'Tomorrow', times: [] }] }, STORE)).toEqual([]));

// The store would allow it, as `true` says, but only tomorrow has times left.
it('has no "as soon as possible" after the last time of the day', () =>
  expect(adoptPickup({ date: 'Today', time: 'ASAP' }, [tomorrow], true)).toBeUndefined());

// Ten past midnight in Chicago is 05:10 UTC in summer, five hours later.
it('reads a pickup on the store’s clock', () =>
  expect(getPickupTime({ date: 'Tomorrow', time: '12:10 am' }, STORE)?.toISOString()).toBe('2026-07-02T05:10:00.000Z'));

// The present minute counts as passed, since the comparison includes equality. "ASAP" has no time
// to compare, so it can't pass.
it.each([
  ['10:57 PM', true],
  ['10:58 PM', true],
  ['10:59 PM', false],
  ['ASAP', false],
])('%s has passed: %s', (time, hasPassed) => expect(isPast({ date: 'Today', time }, STORE)).toBe(hasPassed));

describe('items that are made at certain hours', () => {
  // Only the fields that the search reads, with the hours zero-padded as its pattern expects.
  const madeFrom = (daypartBadgeStartTime: string, daypartBadgeEndTime: string) => ({
    badgesList: [{ daypartBadgeStartTime, daypartBadgeEndTime }],
    comboMenuItems: [],
  });
  const breakfast = madeFrom('06:00 AM', '10:30 AM');
  const nightShift = madeFrom('10:00 PM', '02:00 AM');

  // The first miss in the order of the lines wins: at noon both items are out, and the night shift
  // is named because it comes first. Parts of a combo are searched too, and the answer drops the
  // leading zero, "06:00 AM" becoming "6:00 am". "ASAP" is judged by the time at which the order
  // would be ready, still before 2:00 AM.
  it.each([
    ['what is made all day', '3:00 pm', [{ comboMenuItems: [] }], undefined],
    ['breakfast at lunch', '12:00 pm', [nightShift, breakfast], '10:00 pm'],
    ['breakfast in a combo', '12:00 pm', [{ comboMenuItems: [breakfast] }], '6:00 am'],
    ['the night shift past midnight', '1:00 am', [nightShift], undefined],
    ['the night shift too early', '9:59 pm', [nightShift], '10:00 pm'],
    ['the night shift, as soon as possible', 'ASAP', [nightShift], undefined],
  ])('finds what stops %s', (_, time, lines, start) =>
    expect(findDaypartMiss(lines, { date: 'Today', time }, STORE)?.start).toBe(start),
  );
});
