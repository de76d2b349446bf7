import { afterEach, beforeEach, expect, it, vi } from 'vitest';

const HOUR = 3_600_000;
const openApp = async () => {
  vi.resetModules();
  return import('./phoneClock');
};

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('knows after a restart without a network how far the phone’s clock is off, and believes the next answer', async () => {
  const time = new Date();
  vi.setSystemTime(time.getTime() + 26 * HOUR);
  (await openApp()).comparePhoneClock(time.toUTCString());

  const { comparePhoneClock, recallPhoneClock, trueNow } = await openApp();
  await recallPhoneClock();
  expect(Math.abs(trueNow().ms - time.getTime())).toBeLessThan(HOUR);
  vi.setSystemTime(time);
  comparePhoneClock(time.toUTCString());
  expect(Math.abs(trueNow().ms - time.getTime())).toBeLessThan(HOUR);
});
