// How long something is still good, in words. Every end is an instant in milliseconds since 1970.

import { trueNow } from './phoneClock';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const NO_TIME = '0:00';

function splitTimeLeft(expiry: number) {
  const left = expiry - trueNow().ms;
  return {
    days: Math.floor(left / DAY),
    hours: Math.floor((left % DAY) / HOUR),
    minutes: Math.floor((left % HOUR) / MINUTE),
    seconds: Math.floor((left % MINUTE) / SECOND),
  };
}

const isTime = (expiry?: number): expiry is number => expiry !== undefined && expiry > 0;

const count = (amount: number, unit: string) => `${amount} ${unit}${amount === 1 ? '' : 's'}`;

/** The running countdown: "3 days", "1hrs 2min 3sec", and nothing once the last second has begun. */
export function getDisplayTime(expiry?: number): string {
  if (!isTime(expiry)) return NO_TIME;
  const { days, hours, minutes, seconds } = splitTimeLeft(expiry);
  if (days > 0) return count(days, 'day');
  // A unit that is used up leaves its place: an hour and five seconds have two blanks between them.
  const slots = [hours > 0 && `${hours}hrs`, minutes > 0 && `${minutes}min`, seconds > 0 && `${seconds}sec`];
  return slots
    .map(slot => slot || '')
    .join(' ')
    .trim();
}

/** The same before it begins, in one unit: "24 hours", "45 minutes". Nothing for less than a minute. */
export function rewardModalRedeemExpiryTime(expiry?: number): string {
  if (!isTime(expiry)) return NO_TIME;
  const { days, hours, minutes } = splitTimeLeft(expiry);
  if (days === 1) return '24 hours';
  if (days > 1) return count(days, 'day');
  if (hours > 0) return count(hours, 'hour');
  return minutes > 0 ? count(minutes, 'minute') : '';
}

/** As analytics tell it. */
export const rewardRedeemptionTrackTime = (expiry: number): string =>
  expiry - trueNow().ms >= DAY ? 'More than a day' : 'Less than a day';
