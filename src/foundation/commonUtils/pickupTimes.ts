import { ASAP, DateFormat, DeliveryMethods } from '../constants';
import {
  type Clock,
  type DateInput,
  type DateTime,
  phoneZoneAbbreviation,
  readDate,
  readDateOnItsClock,
  readIso,
  readPattern,
  readStrictly,
  UTC,
} from '../dates';
import { getDateTimeWithFormattedTimeZone } from '../dateUtils';
import { trueNow } from '../phoneClock';
import { getReadyTime } from '../readyTime';

const MINUTE = 60_000;

/** What a clock shows now, to hold against hours: those are read as the phone's today, which a wrong phone takes for another day. */
export const readTimeOfDay = (clock?: Clock) => readPattern(trueNow(clock).format('HH:mm:ss'), 'HH:mm:ss');

/**
 * Whether a time of day lies in a store's hours, both ends included. Hours like 10:00 pm to 2:00 am run past midnight.
 * Without a time it is now.
 */
export function isTimeBetweenHours(
  start: string | null | undefined,
  end: string | null | undefined,
  time?: string | null,
): boolean {
  const opening = readPattern(start, 'hh:mm a');
  const closing = readPattern(end, 'hh:mm a');
  if (!opening.isValid || !closing.isValid) return false;
  const asked = time ? readPattern(time, 'hh:mm a') : readTimeOfDay();
  if (closing >= opening) return asked >= opening && asked <= closing;
  return asked >= opening || asked <= closing;
}

const getAsapTime = (clock?: Clock) => getReadyTime(trueNow(clock));

export const getAsapButtonTime = (storeZone?: string | null): string =>
  getAsapTime(storeZone).format(DateFormat.H_MM_A);

const WEEKDAY = /^(?:sun|mon|tue|wed|thu|fri|sat)[a-z]*[\s,]*/i;
/** "Dec. 27th" */
const TRIMMINGS = /([a-z])\.|(\d)(?:st|nd|rd|th)\b/gi;
const WITHOUT_YEAR = ['YYYY MMMM D', 'YYYY M/D'];

/** A weekday alone is one of the coming days: today has a name of its own. */
const findWeekday = (name: string, today: DateTime) =>
  [1, 2, 3, 4, 5, 6, 7]
    .map(days => today.plus(days, 'day'))
    .find(day => day.format('ddd').toLowerCase() === name.slice(0, 3).toLowerCase());

/** "December 27", the next one there is. */
const findDate = (date: string, today: DateTime) =>
  [0, 1]
    .map(years => `${today.plus(years, 'year').format('YYYY')} ${date}`)
    .map(text => readStrictly(text, WITHOUT_YEAR, today.clock))
    .find(day => day >= today.startOf('day'));

/** The day that a pickup schedule calls "Today", "Tomorrow" or by its date. The words may have been said earlier. */
export function readPickupDay(day: DateInput, clock?: Clock, today = trueNow(clock)): DateTime {
  if (day === 'Today') return today;
  if (day === 'Tomorrow') return today.plus(1, 'day');
  if (typeof day !== 'string') return readDate(day, clock);
  const date = day.replace(TRIMMINGS, '$1$2').replace(WEEKDAY, '');
  return (date ? findDate(date, today) : findWeekday(day, today)) ?? readDate(date, clock);
}

type PickupChoice = { readonly date?: string | null; readonly day?: string };

/** The day of a choice as it is called today in the store: "Today", "Tomorrow", or its date. */
export function namePickupDay({ date, day }: PickupChoice, clock?: Clock): string {
  const chosen = readPickupDay(day ?? date, clock).format('YYYY-MM-DD');
  const isIn = (days: number) => chosen === trueNow(clock).plus(days, 'day').format('YYYY-MM-DD');
  if (isIn(0)) return 'Today';
  return isIn(1) ? 'Tomorrow' : chosen;
}

type PlacedOrder = {
  orderPickupTime?: (PickupChoice & { time?: string | null }) | null;
  timeZone?: { timeZoneId?: string | null } | null;
};

/** When a placed order is picked up, on the store's clock; now when the order doesn't say. */
export function getPickupDateFromOrder({ orderPickupTime, timeZone }: PlacedOrder): DateTime {
  const clock = timeZone?.timeZoneId;
  const { date = null, day = date, time } = orderPickupTime ?? {};
  if (time === ASAP) return getAsapTime(clock);
  const written = readPickupDay(day, clock).format('YYYY-MM-DD');
  const pickup = readPattern(time && `${written} ${time}`, 'YYYY-MM-DD h:mm A', clock);
  return pickup.isValid ? pickup : trueNow(clock);
}

export const getExpiryTimeFromPickup = (pickup: DateInput): string => readDate(pickup).plus(30, 'minute').toISOString();

export const getReadyTimeWindowFromPickup = (pickup: DateInput): string =>
  readDate(pickup).plus(-10, 'minute').toISOString();

/** Whether the pickup time is still ahead. */
export const isValidOrderPickupTime = (pickup: DateInput): boolean => !(readDate(pickup) <= trueNow());

/** Store times need no zone beside them then. Only for that: two zones can go by one name and still differ. */
export const isStoreTimeInLocalTimeZone = (abbreviation?: string | null): boolean =>
  !abbreviation || abbreviation === phoneZoneAbbreviation(Date.now());

export type StoreZone = {
  readonly timeZoneId?: string | null;
  readonly timeZoneAbbreviation?: string | null;
  readonly timeZoneMobileAbbreviation?: string | null;
};

/** The clock that the store's times are read on; the phone's own where nobody has told. */
export const getStoreClock = (zone?: StoreZone | null): string | undefined => zone?.timeZoneId ?? undefined;

/** What the store's zone is called; nothing where the phone's goes by the same name. */
export const getZoneName = (zone?: StoreZone | null): string | undefined =>
  isStoreTimeInLocalTimeZone(zone?.timeZoneMobileAbbreviation) ? undefined : (zone?.timeZoneAbbreviation ?? '');

/** A time of the store's, with its zone where the phone has another one. */
export const withStoreZone = (time: string, zone?: StoreZone | null): string =>
  time && `${time} ${getZoneName(zone) ?? ''}`.trimEnd();

/** An order's time: alone when it is today, else with its day. Both are the store's. */
export function displayValidatedDay(time: string | null | undefined): string {
  const clockTime = getDateTimeWithFormattedTimeZone(time, DateFormat.H_MM_A);
  const date = readDateOnItsClock(time);
  const words = { sameDay: `[${clockTime}]`, nextDay: `[Tomorrow ${clockTime}]` };
  return date.toCalendarText(words, trueNow(date.clock));
}

type TimedOrder = PlacedOrder & {
  deliveryMethod?: number | null;
  pickupDateTime?: string | null;
  receiptDateTime?: string | null;
};

function isAboutToBePickedUp({ deliveryMethod, pickupDateTime, receiptDateTime, timeZone }: TimedOrder) {
  if (deliveryMethod === DeliveryMethods.IN_APP_DELIVERY) return false;
  const time = pickupDateTime || receiptDateTime || null;
  const exact = readIso(time, UTC);
  const due = exact.isValid ? exact : readDate(time, timeZone?.timeZoneId);
  const minutes = Math.trunc((due.ms - trueNow().ms) / MINUTE);
  return minutes >= -30 && minutes <= 15;
}

/** The order whose store the customer may be standing at; with two of them there is no telling. */
export function getVerifyOrderStoreDetailsOrder<Order extends TimedOrder>(orders: readonly Order[] = []) {
  const due = orders.filter(isAboutToBePickedUp);
  return due.length === 1 ? due[0] : undefined;
}
