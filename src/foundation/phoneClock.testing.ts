import { afterEach, beforeEach, vi } from 'vitest';

const ownZone = process.env.TZ;

/** Puts the phone into a zone, at an instant. */
export function setPhoneClock(zone: string, time: string) {
  process.env.TZ = zone;
  vi.setSystemTime(new Date(time));
}

/** Gives each test of the file or block a phone whose clock stands still there, whatever this machine's zone. */
export function withPhoneClock(zone: string, time: string) {
  beforeEach(() => {
    vi.useFakeTimers({ toFake: ['Date'] });
    setPhoneClock(zone, time);
  });

  afterEach(() => {
    vi.useRealTimers();
    if (ownZone === undefined) delete process.env.TZ;
    else process.env.TZ = ownZone;
  });
}
