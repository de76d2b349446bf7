// Reads written times. The date library's own reader takes "PM" for the morning where a pattern says "a", refuses
// "18:00:00" for "hh:mm a" and lets 30 February pass.

export type DateParts = {
  year?: number;
  month?: number;
  day?: number;
  hour?: number;
  minute?: number;
  second?: number;
  millisecond?: number;
};

type Field = keyof DateParts | 'halfOfDay';
type Token = { field: Field; exact: string; lenient: string; isOptional?: boolean };

const MONTHS = 'january february march april may june july august september october november december'.split(' ');

const digits = (field: Field, exact: string, isOptional = false): Token => ({
  field,
  exact,
  lenient: '\\d\\d?',
  isOptional,
});
const monthName: Token = { field: 'month', exact: '[a-z]{3,}', lenient: '[a-z]{3,}' };
const halfOfDay: Token = { field: 'halfOfDay', exact: '[ap]m', lenient: '[ap]\\.?m', isOptional: true };

const TOKENS: Readonly<Record<string, Token>> = {
  YYYY: { field: 'year', exact: '\\d{4}', lenient: '\\d{4}' },
  YY: digits('year', '\\d\\d'),
  MMMM: monthName,
  MMM: monthName,
  MM: digits('month', '\\d\\d'),
  M: digits('month', '\\d\\d?'),
  DD: digits('day', '\\d\\d'),
  D: digits('day', '\\d\\d?'),
  HH: digits('hour', '\\d\\d'),
  H: digits('hour', '\\d\\d?'),
  hh: digits('hour', '\\d\\d'),
  h: digits('hour', '\\d\\d?'),
  mm: digits('minute', '\\d\\d', true),
  ss: digits('second', '\\d\\d', true),
  a: halfOfDay,
  A: halfOfDay,
};

const TOKEN_OR_CHARACTER = /YYYY|YY|MMMM|MMM|MM|M|DD|D|HH|H|hh|h|mm|ss|a|A|./g;

type Reader = { shape: RegExp; fields: Field[] };

function makeReader(pattern: string, isStrict: boolean): Reader {
  const fields: Field[] = [];
  const source = (pattern.match(TOKEN_OR_CHARACTER) ?? []).map(piece => {
    const token = TOKENS[piece];
    if (!token) return isStrict ? piece.replace(/[^\w\s]/, '\\$&') : '';
    fields.push(token.field);
    if (isStrict) return `(${token.exact})`;
    // The half of the day may come after seconds that the pattern doesn't name.
    const group = `${token.field === 'halfOfDay' ? '[^a-z]*' : '[^a-z\\d]*'}(${token.lenient})`;
    return token.isOptional ? `(?:${group})?` : group;
  });
  return { shape: new RegExp(`^${source.join('')}${isStrict ? '$' : ''}`, 'i'), fields };
}

const readers = new Map<string, Reader>();

function getReader(pattern: string, isStrict: boolean) {
  const key = `${isStrict} ${pattern}`;
  const reader = readers.get(key) ?? makeReader(pattern, isStrict);
  readers.set(key, reader);
  return reader;
}

function readYear(text: string) {
  const year = Number(text);
  if (text.length > 2) return year;
  return year > 68 ? 1900 + year : 2000 + year;
}

function readMonth(text: string) {
  return /\d/.test(text) ? Number(text) : MONTHS.findIndex(month => month.startsWith(text.toLowerCase())) + 1;
}

function readField(field: keyof DateParts, text: string) {
  if (field === 'year') return readYear(text);
  return field === 'month' ? readMonth(text) : Number(text);
}

function toHourOfDay(hour: number, halfOfDay: string) {
  if (halfOfDay === 'p') return hour < 12 ? hour + 12 : hour;
  return hour === 12 ? 0 : hour;
}

/**
 * What the text says where the pattern has a token. Strictly the whole text must have the pattern's form; else
 * separators are free, what follows is ignored, and minutes, seconds and the half of the day may be missing.
 */
export function matchPattern(text: string, pattern: string, isStrict = false): DateParts | undefined {
  const { shape, fields } = getReader(pattern, isStrict);
  const match = shape.exec(text.trim());
  if (!match) return undefined;
  const parts: DateParts = {};
  let half: string | undefined;
  fields.forEach((field, index) => {
    const found = match[index + 1];
    if (!found) return;
    if (field === 'halfOfDay') half = found.charAt(0).toLowerCase();
    else parts[field] = readField(field, found);
  });
  if (half && parts.hour !== undefined) parts.hour = toHourOfDay(parts.hour, half);
  return parts;
}

const ISO =
  /^(\d{4})-(\d\d)(?:-(\d\d)(?:[T ](\d\d)(?::?(\d\d)(?::?(\d\d)(?:[.,](\d+))?)?)?\s?(Z|[+-]\d\d(?::?\d\d)?)?)?)?$/i;

function readOffset(text: string) {
  if (text.toUpperCase() === 'Z') return 0;
  const written = text.replace(':', '').padEnd(5, '0');
  const minutes = Number(written.slice(1, 3)) * 60 + Number(written.slice(3));
  return text.startsWith('-') ? -minutes : minutes;
}

/** An ISO 8601 time, with the minutes that its own clock is ahead of UTC if it says so. */
export function matchIso(text: string): { parts: DateParts; offset?: number } | undefined {
  const match = ISO.exec(text.trim());
  if (!match) return undefined;
  const [, year, month, day = 1, hour = 0, minute = 0, second = 0, fraction = '', offset] = match;
  const parts = {
    year: Number(year),
    month: Number(month),
    day: Number(day),
    hour: Number(hour),
    minute: Number(minute),
    second: Number(second),
    millisecond: Number(fraction.padEnd(3, '0').slice(0, 3)),
  };
  return { parts, offset: offset === undefined ? undefined : readOffset(offset) };
}

/**
 * The parts as a wall time; NaN when no calendar or clock shows them. A time without a date is one of today, and in a
 * date the year may go without saying.
 */
export function toWallTime(parts: DateParts, now: number): number {
  const { hour = 0, minute = 0, second = 0, millisecond = 0 } = parts;
  const today = new Date(now);
  const isTimeOnly = parts.year === undefined && parts.month === undefined && parts.day === undefined;
  const month = parts.month ?? (isTimeOnly ? today.getUTCMonth() + 1 : 1);
  const day = parts.day ?? (isTimeOnly ? today.getUTCDate() : 1);
  const date = new Date(0);
  date.setUTCFullYear(parts.year ?? today.getUTCFullYear(), month - 1, day);
  const isOnCalendar = date.getUTCMonth() === month - 1 && date.getUTCDate() === day;
  // 24:00 is the end of the day.
  const isOnClock = hour * 60 + minute <= 24 * 60 && minute < 60 && second < 60;
  return isOnCalendar && isOnClock ? date.setUTCHours(hour, minute, second, millisecond) : Number.NaN;
}
