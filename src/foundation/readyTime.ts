import type { DateTime } from './dates';

/** When what is ordered at that time is ready: the first five-minute mark more than ten minutes later. */
export function getReadyTime(ordered: DateTime): DateTime {
  const soon = ordered.plus(10, 'minute');
  return soon.plus(5 - (soon.minute % 5), 'minute');
}
