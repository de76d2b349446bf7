import { readPattern, UTC } from './dates';

type Hours = { openingTime?: string | null; closingTime?: string | null };

const MIDNIGHT = '00:00:00';
const ENDS_OF_DAY: readonly unknown[] = [MIDNIGHT, '23:59:00', '23:59:59'];

const isOpenAllDay = ({ openingTime, closingTime }: Hours) =>
  openingTime === MIDNIGHT && ENDS_OF_DAY.includes(closingTime);

/**
 * "6AM - 10PM" with the pattern "hA"; empty when either time is unknown. Times of day stay what they are on every day and on
 * every clock, so they are never made into moments.
 */
export function getStoreHours(hours: Hours, pattern: 'hA' | 'h:mm A', allDay: string): string {
  if (isOpenAllDay(hours)) return allDay;
  const times = [hours.openingTime, hours.closingTime].map(time => readPattern(time, 'HH:mm:ss', UTC));
  return times.every(time => time.isValid) ? times.map(time => time.format(pattern)).join(' - ') : '';
}
