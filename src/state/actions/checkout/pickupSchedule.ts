/*
 * Defines the actions that load and clear a store's pickup times, and shapes the reply into a
 * schedule. The request names the store and the delivery method. The reply is parsed while the
 * success action is being created, so the action carries the finished schedule and not what was
 * sent.
 */
import type { DeliveryMethods } from '#/foundation/constants';
import { now, readPattern } from '#/foundation/dates';
import type { ApiError } from '#/foundation/errors';
import { trueNow } from '#/foundation/phoneClock';
import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';

export const LOAD_SCHEDULE = 'LOAD_SCHEDULE';
export const LOAD_SCHEDULE_SUCCESS = 'LOAD_SCHEDULE_SUCCESS';
export const LOAD_SCHEDULE_FAILURE = 'LOAD_SCHEDULE_FAILURE';
export const CLEAR_LOAD_SCHEDULE_SERVER_ERROR = 'CLEAR_LOAD_SCHEDULE_SERVER_ERROR';
export const CLEAR_LOAD_SCHEDULE = 'CLEAR_LOAD_SCHEDULE';

type SentDay = Sent<{ date: string; times: readonly (Sent<{ time: string }> | null)[] }>;

export type PickupScheduleReply = Sent<{
  intervals: readonly (SentDay | null)[];
  /** When the store hands out orders that way: "06:00:00". */
  deliveryMethod: Sent<{ openHours: string; closeHours: string }>;
}>;

/** "Today", "Tomorrow" or a date, with its times like "10:30 AM". */
export type PickupDay = { readonly date: string; readonly times: readonly string[] };

/**
 * Gives a list so that flatMap can drop a day without a date. A missing or empty time turns into
 * [] and vanishes the same way; a day that loses all its times stays, with an empty list.
 */
const parseDay = ({ date, times }: SentDay): Parsed<PickupDay>[] =>
  date ? [{ date, times: entriesOf(times).flatMap(({ time }) => time || []) }] : [];

/** Reads a time of today, on the phone's clock. */
function readHour(text: string | null | undefined, missing: string) {
  // With ||, an empty string is replaced just like a missing one. Text that is there but doesn't
  // fit the pattern becomes the start of today, so the result isn't NaN.
  const time = readPattern(text || missing, 'HH:mm:ss');
  return time.isValid ? time.ms : now().startOf('day').ms;
}

/**
 * Reads the clock, so it should run once, when the reply arrives. Without hours the day runs from
 * 00:00 to 23:59.
 */
const parsePickupSchedule = ({ intervals, deliveryMethod }: PickupScheduleReply) => ({
  intervals: entriesOf(intervals).flatMap(parseDay),
  /** What "Today" and "Tomorrow" are reckoned from. */
  loadedAt: trueNow().ms,
  openHours: readHour(deliveryMethod?.openHours, '00:00:00'),
  closeHours: readHour(deliveryMethod?.closeHours, '23:59:00'),
});

export type PickupSchedule = Readonly<ReturnType<typeof parsePickupSchedule>>;

export const loadScheduleAction = (storeNumber: string, deliveryMethod: DeliveryMethods) =>
  ({ type: LOAD_SCHEDULE, storeNumber, deliveryMethod }) as const;
export const loadScheduleSuccessAction = (response: PickupScheduleReply) =>
  ({ type: LOAD_SCHEDULE_SUCCESS, schedule: parsePickupSchedule(response) }) as const;
export const loadScheduleFailureAction = (error: ApiError) => ({ type: LOAD_SCHEDULE_FAILURE, error }) as const;
export const clearLoadScheduleServerErrorAction = () => ({ type: CLEAR_LOAD_SCHEDULE_SERVER_ERROR }) as const;
export const clearLoadScheduleAction = () => ({ type: CLEAR_LOAD_SCHEDULE }) as const;
