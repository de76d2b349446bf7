/*
 * Checks both wordings of the time left against the same end, with the clock held still so that
 * the differences come out exact.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { getDisplayTime, rewardModalRedeemExpiryTime } from './timeLeft';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-05-01T10:00:00Z') });
  // Vitest runs a function returned from `beforeEach` as the cleanup after the test.
  return () => vi.useRealTimers();
});

const [SECOND, MINUTE, HOUR, DAY] = [1000, 60_000, 3_600_000, 86_400_000] as const;

it.each([
  [HOUR + 2 * MINUTE + 3 * SECOND, '1hrs 2min 3sec', '1 hour'],
  [HOUR + 5 * SECOND, '1hrs  5sec', '1 hour'],
  [2 * HOUR, '2hrs', '2 hours'],
  [45 * MINUTE, '45min', '45 minutes'],
  [MINUTE, '1min', '1 minute'],
  [DAY + 5 * HOUR, '1 day', '24 hours'],
  [3 * DAY, '3 days', '3 days'],
  [SECOND / 2, '', ''],
  [-MINUTE, '', ''],
])('%i ms before the end there are "%s" left, in one unit "%s"', (left, countdown, unit) => {
  // Half a second rounds down to zero in each unit, hence the empty texts.
  const end = Date.now() + left;
  expect([getDisplayTime(end), rewardModalRedeemExpiryTime(end)]).toEqual([countdown, unit]);
});

it('says so little of an end that is none', () => expect(getDisplayTime(0)).toBe('0:00'));
