// Which pickup times a customer can choose, and whether the one that was chosen still holds.

import { getAsapButtonTime, isTimeBetweenHours } from '#/foundation/commonUtils';
import { ASAP, DeliveryMethods } from '#/foundation/constants';
import { isCurbsideOrGorvaneOrdersOpenForDelivery } from '#/foundation/curbsideHoursHelpers';
import { type DateTime, now, readDateOnItsClock, readPattern } from '#/foundation/dates';
import { getFormatedAsapOrderTime } from '#/foundation/formatters';
import { getPickupDateTime } from '#/foundation/orderingHelpers';
import type { OrderStore } from '#/state/actions/bag/orderStore';
import type { PickupSelection } from '#/state/actions/checkout/checkoutChoice';
import type { PickupDay } from '#/state/actions/checkout/pickupSchedule';

const TODAY = 'Today';

export type Pickup = { readonly date: string; readonly time: string };

const findTimes = (days: readonly PickupDay[], date: string) =>
  days.flatMap(day => (day.date === date ? day.times : []));

export const getTodaysTimes = (days: readonly PickupDay[]) => findTimes(days, TODAY);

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
export function listQuickPickups(days: readonly PickupDay[], hasAsap: boolean, clock?: string): Pickup[] {
  const times = getTodaysTimes(days);
  if (times.length === 0) return [];
  const isAsapAmong = times.some(time => isSameTime(time, getAsapButtonTime(clock)));
  const offered = hasAsap ? [ASAP, ...times.slice(isAsapAmong ? 1 : 0)] : times;
  return offered.slice(0, QUICK_COUNT).map(time => ({ date: TODAY, time }));
}

/** Today's first times have buttons of their own. */
export const listLaterTimes = (days: readonly PickupDay[], date?: string) =>
  date ? findTimes(days, date).slice(date === TODAY ? QUICK_COUNT - 1 : 0) : [];

// What was chosen

const readPickup = (choice?: PickupSelection | null): Pickup | undefined =>
  choice?.date && choice.time ? { date: choice.date, time: choice.time } : undefined;

/** What was chosen, as far as the store still offers it. */
export function adoptPickup(choice: PickupSelection | null | undefined, days: readonly PickupDay[], hasAsap: boolean) {
  const pickup = readPickup(choice);
  if (!pickup) return undefined;
  const times = findTimes(days, pickup.date);
  // After the last time of today there is no "as soon as possible" either.
  const isOffered =
    pickup.time === ASAP ? hasAsap && times.length > 0 : times.some(time => isSameTime(time, pickup.time));
  return isOffered ? pickup : undefined;
}

/** Nothing for "as soon as possible", which has no time of its own. */
export function getPickupTime(pickup: Pickup | undefined, clock?: string): DateTime | undefined {
  const { pickupDateTime } = getPickupDateTime(pickup, clock);
  return pickupDateTime ? readDateOnItsClock(pickupDateTime) : undefined;
}

export const isPast = (pickup: Pickup | undefined, clock?: string) => {
  const time = getPickupTime(pickup, clock);
  return time !== undefined && time <= now();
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
  const time = pickup.time === ASAP ? getFormatedAsapOrderTime(now(storeZone ?? undefined)) : pickup.time;
  const missed = lines
    .flatMap(line => [line, ...line.comboMenuItems])
    .flatMap(getWindow)
    .find(({ start, end }) => !isTimeBetweenHours(start, end, time));
  return missed && { start: toClockText(missed.start), end: toClockText(missed.end) };
}
