import { checkIfNumber, displayValidatedDay, readPickupDay } from './commonUtils';
import { ASAP, DateFormat } from './constants';
import { type Clock, type DateInput, type DateTime, readDate, readDateOnItsClock, readPattern, UTC } from './dates';
import { trueNow } from './phoneClock';

type MaybeText = string | null | undefined;

const currency = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' });

export const toCents = (dollars: number | string | null | undefined): number => Math.round(Number(dollars ?? 0) * 100);

/** A sum of prices can miss zero by a hair; nobody owes "-$0.00". */
export const formatCurrency = (amount: number | string | null): string =>
  currency.format(Number(amount)).replace(/^-\$0\.00$/, '$0.00');

/** "Google", however it was written. */
export const capitalize = (word: string) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();

export const getDigits = (text: MaybeText): string => (text ?? '').replace(/\D/g, '');

/** In dollars, from "$1,250.50" or "3,50". A mark with one or two digits behind it parts off the cents, any other the thousands. */
export function readAmount(text: string): number | undefined {
  const [amount] = /[.,]?\d[\d.,]*/.exec(text) ?? [];
  if (amount === undefined) return undefined;
  const [, whole, cents = ''] = /^(.*?)(?:[.,](\d{1,2}))?$/.exec(amount) ?? [];
  return Number(`${getDigits(whole)}.${cents}`);
}

/** Also for what is typed so far: "(785) 5". */
export function formatPhoneNumber(text: MaybeText): string | undefined {
  const digits = getDigits(text);
  if (!text || digits.length > 10) return undefined;
  if (digits.length <= 3) return digits;
  const area = `(${digits.slice(0, 3)}) `;
  return digits.length <= 6 ? area + digits.slice(3) : `${area}${digits.slice(3, 6)}-${digits.slice(6)}`;
}

/** For a phone number's field. Autofill puts the country's 1 before the number; what follows the tenth digit is dropped. */
export function formatPhoneEntry(text: string): string {
  // The first ten digits of a number from abroad would be somebody else's.
  if (/\+\s*[2-9]/.test(text)) return '';
  // In a shorter number a 1 can stand first only while the digit before it is mended.
  const digits = getDigits(text).replace(/^1(?=$|\d{10})/, '');
  return formatPhoneNumber(digits.slice(0, 10)) ?? '';
}

/** "18005550100" is "1-800-555-0100". */
export const formatContactCenterPhoneNumber = <Digits extends MaybeText>(digits: Digits) =>
  digits ? digits.replace(/^(.)(.{3})(.{3})/, '$1-$2-$3-') : digits;

export const formatCreditCardNumber = (text: MaybeText): string | undefined =>
  getDigits(text)
    .match(/\d{1,4}/g)
    ?.join(' ');

export const formatExpiryDate = (date: DateInput): string => readDate(date).format('MMMM DD, YYYY');
export const formatExpiryMonthAndDate = (date: DateInput): string => readDate(date).format('M/D');

export function formatDateTime(value: DateInput): string {
  const time = readDate(value || null);
  return time.isValid ? time.format(DateFormat.M_D_Y_HMMA) : '';
}

export function formatTime(time: number | string): string {
  if (time === ASAP) return ASAP;
  return (typeof time === 'string' ? readPattern(time, 'HH:mm') : readDate(time)).format(DateFormat.H_MM_A);
}

/** "Today @ " or "May 05 @ ": whoever calls adds the time of day. */
export const formatPickupDate = (day: DateInput, clock?: Clock): string =>
  day === 'Today' ? 'Today @ ' : readPickupDay(day, clock).format('MMMM DD [@ ]');

/** "Tomorrow at " or "May 05 at ": whoever calls adds the time of day. */
export const formatPickupDateExceptCurrentDay = (day: DateInput): string =>
  day === 'Tomorrow' ? 'Tomorrow at ' : readPickupDay(day).format('MMMM DD [at ]');

/** "eggs", "eggs and cheese", "eggs, cheese, and bacon". */
export function formatDisplayList(list: readonly string[] | null | undefined, separator = ',', conjunction = 'and') {
  const [first = '', second, ...others] = list ?? [];
  if (second === undefined) return first;
  if (others.length === 0) return `${first} ${conjunction} ${second}`;
  const last = `${conjunction && `${conjunction} `}${others.at(-1)}`;
  return [first, second, ...others.slice(0, -1), last].join(`${separator} `);
}

export const getFormattedTimeCurbside = (time: MaybeText): string =>
  time ? readPattern(time, 'HH:mm:ss').format('h:mm a') : '';

export const getFormattedTimeCurbsideInUppercase = (time: MaybeText): string =>
  time ? readPattern(time, 'HH:mm:ss').format('h:mm A') : '';

export const getCurbsideTimeString = (time: unknown, clock?: Clock): string =>
  checkIfNumber(time)
    ? readDate(time, clock)
        .toCalendarText(undefined, trueNow(clock))
        .replace(/ [AP]M/, half => half.toLowerCase())
    : 'Today, ASAP';

/** The pickup time to expect of an order that begins at the given time. */
export const getFormatedAsapOrderTime = (time: DateTime): string => time.plus(15, 'minute').format('h:mm a');

/** When an order without a pickup time is likely to be ready: ten minutes after its receipt, on a five-minute mark. */
export function estimatePickupTime(receiptTime: MaybeText): string {
  const ready = readDateOnItsClock(receiptTime).plus(10, 'minute');
  return ready.plus((5 - (ready.minute % 5)) % 5, 'minute').format();
}

export const getReceiptDateTimeAsEstimatedPickupDateTime = (receiptTime: MaybeText): string =>
  displayValidatedDay(estimatePickupTime(receiptTime));

export const getHourFromTime = (time: MaybeText, pattern: string): string =>
  readPattern(time, 'h:mm a').format(pattern);

export const getMonthDayFromDate = (date: DateInput, clock?: Clock): string | null =>
  date ? readDate(date, clock).format('MMMM D') : null;

export const isExpired = (time: DateInput): boolean => readDate(time, UTC) < trueNow();
