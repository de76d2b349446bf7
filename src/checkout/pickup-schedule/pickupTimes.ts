// Which pickup times a customer can choose, and whether the one that was chosen still holds.

import { getAsapButtonTime, isTimeBetweenHours, namePickupDay, readPickupDay } from '#/foundation/commonUtils';
import { ASAP, DeliveryMethods } from '#/foundation/constants';
import { isCurbsideOrGorvaneOrdersOpenForDelivery } from '#/foundation/curbsideHoursHelpers';
import { type DateTime, readDate, readDateOnItsClock, readPattern } from '#/foundation/dates';
import { getFormatedAsapOrderTime } from '#/foundation/formatters';
import { getPickupDateTime } from '#/foundation/orderingHelpers';
import { trueNow } from '#/foundation/phoneClock';
import type { OrderStore } from '#/state/actions/bag/orderStore';
import type { PickupSelection } from '#/state/actions/checkout/checkoutChoice';
import type { PickupDay } from '#/state/actions/checkout/pickupSchedule';

const TODAY = 'Today';

export type Pickup = {
  /** What the day is called now. */
  readonly date: string;
  readonly time: string;
  /** The day itself, "2026-07-01"; none for "as soon as possible". */
  readonly day?: string;
};

export type OfferedDay = PickupDay & { readonly day: string };

type Schedule = { intervals?: readonly PickupDay[]; loadedAt?: number };

/** The store's days as they are called now: midnight may have passed since it named them. */
export function nameDays({ intervals = [], loadedAt }: Schedule, clock?: string): OfferedDay[] {
  const today = trueNow(clock).startOf('day');
  return intervals.flatMap(({ date, times }) => {
    const sent = readPickupDay(date, clock, readDate(loadedAt, clock));
    // An order for a day that nobody can read would be sent without its time.
    if (!sent.isValid || sent < today || times.length === 0) return [];
    const day = sent.format('YYYY-MM-DD');
    const name = namePickupDay({ day }, clock);
    return [{ date: name === day ? date : name, day, times }];
  });
}

const findToday = (days: readonly OfferedDay[]) => days.find(({ date }) => date === TODAY);

export const getTodaysTimes = (days: readonly OfferedDay[]) => findToday(days)?.times ?? [];

/** The same time may be written "2:15 PM" and "2:15 pm". */
const isSameTime = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

// As soon as possible

type Hours = { open?: string | null; close?: string | null };

/** A customer who comes in finds somebody at the counter. The others need their window or lane to be open. */
export function isAsapOffered(
  method: DeliveryMethods,
  { curbsideOpen, curbsideClose }: Pick<OrderStore, 'curbsideOpen' | 'curbsideClose'>,
  scheduled: Hours,
  clock?: string,
) {
  switch (method) {
    case DeliveryMethods.CURBSIDE:
      return isCurbsideOrGorvaneOrdersOpenForDelivery(curbsideOpen, curbsideClose, clock);
    case DeliveryMethods.GORVANE:
    case DeliveryMethods.WALK_UP_WINDOW:
      return isCurbsideOrGorvaneOrdersOpenForDelivery(scheduled.open, scheduled.close, clock);
    default:
      return true;
  }
}

export const getAsapText = (clock?: string) => `${ASAP} - Ready by ${getAsapButtonTime(clock)}`;

const QUICK_COUNT = 5;

/** The next times of today, for a single tap. The soonest makes room for "as soon as possible" where both are the same. */
export function listQuickPickups(days: readonly OfferedDay[], hasAsap: boolean, clock?: string): Pickup[] {
  const { day, times = [] } = findToday(days) ?? {};
  if (times.length === 0) return [];
  const isAsapAmong = times.some(time => isSameTime(time, getAsapButtonTime(clock)));
  const timed = times.slice(hasAsap && isAsapAmong ? 1 : 0).map(time => ({ date: TODAY, day, time }));
  return [...(hasAsap ? [{ date: TODAY, time: ASAP }] : []), ...timed].slice(0, QUICK_COUNT);
}

/** Today's first times have buttons of their own. */
export const listLaterTimes = (days: readonly OfferedDay[], day?: string) =>
  days.find(one => one.day === day)?.times.slice(day === findToday(days)?.day ? QUICK_COUNT - 1 : 0) ?? [];

// What was chosen

/** What was chosen, as far as the store still offers it. */
export function adoptPickup(
  choice: PickupSelection | null | undefined,
  days: readonly OfferedDay[],
  hasAsap: boolean,
): Pickup | undefined {
  const { time, day } = choice ?? {};
  if (!time) return undefined;
  // After the last time of today there is no "as soon as possible" either.
  if (time === ASAP) return hasAsap && getTodaysTimes(days).length > 0 ? { date: TODAY, time } : undefined;
  const offered = days.find(one => one.day === day);
  return offered?.times.some(one => isSameTime(one, time)) ? { date: offered.date, day, time } : undefined;
}

/** Nothing for "as soon as possible", which has no time of its own. */
export function getPickupTime(pickup: Pickup | undefined, clock?: string): DateTime | undefined {
  const { pickupDateTime } = getPickupDateTime(pickup, clock);
  return pickupDateTime ? readDateOnItsClock(pickupDateTime) : undefined;
}

export const isPast = (pickup: Pickup | undefined, clock?: string) => {
  const time = getPickupTime(pickup, clock);
  return time !== undefined && time <= trueNow();
};

// Items that are made at certain hours

type Window = { start: string; end: string };
type Badge = { daypartBadgeStartTime?: string | null; daypartBadgeEndTime?: string | null };
type Component = { badgesList?: readonly Badge[] | null };
type Line = Component & { comboMenuItems: readonly Component[] };

const getWindow = ({ badgesList }: Component): Window[] => {
  const { daypartBadgeStartTime: start, daypartBadgeEndTime: end } = badgesList?.[0] ?? {};
  return start && end ? [{ start, end }] : [];
};

const toClockText = (time: string) => readPattern(time, 'hh:mm a').format('h:mm a');

/** The hours of the first item that isn't made at that time. */
export function findDaypartMiss(lines: readonly Line[], pickup: Pickup, storeZone?: string | null): Window | undefined {
  const time = pickup.time === ASAP ? getFormatedAsapOrderTime(trueNow(storeZone ?? undefined)) : pickup.time;
  const missed = lines
    .flatMap(line => [line, ...line.comboMenuItems])
    .flatMap(getWindow)
    .find(({ start, end }) => !isTimeBetweenHours(start, end, time));
  return missed && { start: toClockText(missed.start), end: toClockText(missed.end) };
}
