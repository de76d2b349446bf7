// The one way to dates and times. The library behind it writes patterns and reckons with calendars, always on wall times
// taken as UTC: its own zones read a time off the phone's clock, and are an hour out while that clock changes.
import dayjs from 'dayjs';
import calendar from 'dayjs/plugin/calendar';
import utc from 'dayjs/plugin/utc';
import { type Clock, instantAt, offsetAt, UTC, wallTimeAt } from './clocks';
import { type DateParts, matchIso, matchPattern, toWallTime } from './datePatterns';

export { type Clock, phoneZoneAbbreviation, UTC } from './clocks';

dayjs.extend(utc);
dayjs.extend(calendar);

const LENGTHS = { second: 1000, minute: 60_000, hour: 3_600_000 } as const;

type CalendarUnit = 'day' | 'week' | 'month' | 'year';
type Unit = keyof typeof LENGTHS | CalendarUnit;

const isCalendarUnit = (unit: Unit): unit is CalendarUnit => !(unit in LENGTHS);

/** Pattern by nearness to today; text that is no pattern stands in brackets. */
type CalendarPatterns = Partial<
  Record<'lastWeek' | 'lastDay' | 'sameDay' | 'nextDay' | 'nextWeek' | 'sameElse', string>
>;

/** An instant as a certain clock shows it. It never changes; two of them compare by their instants. */
export class DateTime {
  constructor(
    /** Milliseconds since 1970; NaN when what it was read from is no time. */
    readonly ms: number,
    readonly clock?: Clock,
  ) {}

  valueOf() {
    return this.ms;
  }

  get isValid() {
    return !Number.isNaN(this.ms);
  }

  get hour() {
    return this.onWall().hour();
  }

  get minute() {
    return this.onWall().minute();
  }

  /** The same instant on another clock. */
  on(clock: Clock) {
    return new DateTime(this.ms, clock);
  }

  /** Days and longer units keep the time of day, also across a change of the clock. */
  plus(amount: number, unit: Unit) {
    if (!isCalendarUnit(unit)) return new DateTime(this.ms + amount * LENGTHS[unit], this.clock);
    return this.atWall(this.onWall().add(amount, unit));
  }

  startOf(unit: Unit) {
    return this.atWall(this.onWall().startOf(unit));
  }

  /** That time of day on the same date. */
  at(hour: number, minute = 0) {
    return this.atWall(this.onWall().startOf('day').hour(hour).minute(minute));
  }

  /** Without a pattern the ISO 8601 text with its offset. */
  format(pattern?: string) {
    if (!this.isValid) return 'Invalid Date';
    return this.onWall().utcOffset(offsetAt(this.ms, this.clock), true).format(pattern);
  }

  /** The ISO 8601 text in UTC, as servers want it. */
  toISOString() {
    return this.on(UTC).format('YYYY-MM-DDTHH:mm:ss.SSS[Z]');
  }

  /** "Today at 2:30 PM", "Friday at 2:30 PM", "05/02/2025": the day in words where it is near, on this time's clock. */
  toCalendarText(patterns?: CalendarPatterns, today = now(this.clock)) {
    if (!this.isValid) return 'Invalid Date';
    return this.onWall().calendar(today.onWall(), patterns);
  }

  private onWall() {
    return dayjs.utc(wallTimeAt(this.ms, this.clock));
  }

  private atWall(wall: dayjs.Dayjs) {
    return new DateTime(instantAt(wall.valueOf(), this.clock), this.clock);
  }
}

export const now = (clock?: Clock) => new DateTime(Date.now(), clock);

/** What can be read as a time: milliseconds since 1970, a text, a date. Nothing given is now; null is no time. */
export type DateInput = string | number | Date | DateTime | null | undefined;

const notATime = (clock: Clock) => new DateTime(Number.NaN, clock);

const fromParts = (parts: DateParts, clock: Clock) =>
  new DateTime(instantAt(toWallTime(parts, wallTimeAt(Date.now(), clock)), clock), clock);

/** Forms beside ISO 8601 that people and servers write. */
const WRITTEN_DATES = ['YYYY/M/D', 'M/D/YYYY', 'M/D/YY', 'MMMM D, YYYY', 'MMMM D YYYY'];
const WRITTEN_TIMES = ['', ' h:mm A', ' h:mm:ss A', ' H:mm', ' H:mm:ss'];
const WRITTEN_FORMS = [...WRITTEN_DATES.flatMap(date => WRITTEN_TIMES.map(time => date + time)), 'MMMM D'];

/** "Fri, 02 May 2025 10:00:00 GMT". Other texts are not left to the engine, which finds a date in nearly anything. */
const WEB_FORM = /\d\d:\d\d:\d\d (?:GMT|[+-]\d{4})/;

/** Reads ISO 8601 alone. */
export function readIso(text: string | null | undefined, clock?: Clock): DateTime {
  const iso = matchIso(text ?? '');
  return iso ? fromParts(iso.parts, iso.offset ?? clock).on(clock) : notATime(clock);
}

function readText(text: string, clock: Clock) {
  const iso = readIso(text, clock);
  if (iso.isValid) return iso;
  return WEB_FORM.test(text) ? new DateTime(Date.parse(text), clock) : readStrictly(text, WRITTEN_FORMS, clock);
}

/** Reads a time and shows it on the clock; a text that names no offset is taken as that clock's. */
export function readDate(value: DateInput, clock?: Clock): DateTime {
  if (value === undefined) return now(clock);
  if (value === null) return notATime(clock);
  return typeof value === 'string' ? readText(value, clock) : new DateTime(value.valueOf(), clock);
}

/** Reads a time and keeps it on the clock that the text itself names, which is the store's: "…-05:00". */
export const readDateOnItsClock = (text: string | null | undefined): DateTime =>
  text ? readDate(text, matchIso(text)?.offset ?? UTC) : readDate(text);

type Patterns = string | readonly string[];

function readWith(text: string | null | undefined, patterns: Patterns, clock: Clock, isStrict: boolean) {
  for (const pattern of [patterns].flat()) {
    const parts = matchPattern(text ?? '', pattern, isStrict);
    const time = parts && fromParts(parts, clock);
    if (time?.isValid) return time;
  }
  return notATime(clock);
}

/**
 * Reads a text by the first pattern that fits. "hh:mm a" also reads "18:00:00" and "6 PM"; a time without a date is one
 * of today.
 */
export const readPattern = (text: string | null | undefined, patterns: Patterns, clock?: Clock) =>
  readWith(text, patterns, clock, false);

/** Reads a text that has exactly the form of one of the patterns. */
export const readStrictly = (text: string | null | undefined, patterns: Patterns, clock?: Clock) =>
  readWith(text, patterns, clock, true);
