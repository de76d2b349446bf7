/*
 * Checks how the token helpers judge what is left of a token's life. Without a noted arrival they
 * compare exp with a mocked Date.now; once an arrival is noted, they go by the token's age, which
 * these tests steer through two clocks. Arrivals are kept between calls, so the order of setting
 * clocks, noting and asking matters.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { createToken } from '#/state/store.testing';
import { keepArrival, noteArrival } from './arrivals';
import { decodeClaims, isValidCredentials, willExpireInNext5Min } from './tokens';

const NOW = Date.parse('2030-01-01T12:00:00Z');
/**
 * The exp claim counts seconds while NOW is in milliseconds, hence the division.
 */
const endsIn = (seconds: number) => createToken({ exp: NOW / 1000 + seconds });

beforeEach(() => {
  vi.spyOn(Date, 'now').mockReturnValue(NOW);
});

// The bound itself is not enough: 180 seconds are exactly 3 × 60,000 ms and fail, 181 pass.
it.each([
  [90, 1, true],
  [90, 3, false],
  [180, 3, false],
  [181, 3, true],
] as const)('a token with %i seconds left is good for %i minutes: %s', (seconds, minutes, isValid) =>
  expect(isValidCredentials({ accessToken: endsIn(seconds) }, minutes)).toBe(isValid),
);

// Here the bound counts as ending: 300 seconds equal the window, 301 don't. Without a readable exp
// there is no time left to compare, which counts as ending too.
it.each([
  [endsIn(300), true],
  [endsIn(301), false],
  [createToken({}), true],
  ['no token', true],
  ['', true],
  [5, true],
])('%s runs out within five minutes: %s', (token, isEnding) => expect(willExpireInNext5Min(token)).toBe(isEnding));

describe('a token that lives for an hour', () => {
  const HOUR = 3_600_000;
  const accessToken = createToken({ iat: NOW / 1000, exp: NOW / 1000 + 3600 });
  const isGood = () => isValidCredentials({ accessToken });

  /** The phone's clock, and the one that nobody can set. */
  function setClocks(date: number, tick: number) {
    vi.spyOn(Date, 'now').mockReturnValue(NOW + date);
    vi.spyOn(performance, 'now').mockReturnValue(tick);
  }

  it.each([-HOUR, 48 * HOUR, 0])('does so on a phone whose clock is %i ms ahead', ahead => {
    setClocks(ahead, 0);
    noteArrival(accessToken);
    expect(isGood()).toBe(true);
    // 50 seconds are left by either clock, too few for the default period.
    setClocks(ahead + HOUR - 50_000, HOUR - 50_000);
    expect(isGood()).toBe(false);
  });

  // The larger age wins. Set back, the date gives a negative age and the ticks 1 second, so 3,599
  // seconds remain; set ahead by an hour or more, the date alone uses up the whole life.
  it.each([
    ['outlives that the clock is set back', -48 * HOUR, true],
    ['is renewed early where the clock is set ahead', 48 * HOUR, false],
    ['is over once the phone has slept for as long', HOUR, false],
  ])('%s', (_, change, isStillGood) => {
    setClocks(0, 0);
    noteArrival(accessToken);
    expect([isGood(), willExpireInNext5Min(accessToken)]).toEqual([true, false]);
    setClocks(change, 1000);
    expect([isGood(), willExpireInNext5Min(accessToken)]).toEqual([isStillGood, !isStillGood]);
  });

  it('keeps its age through a restart', async () => {
    setClocks(48 * HOUR, 0);
    await keepArrival(accessToken);
    setClocks(48 * HOUR + 1000, 0);
    // Drops what the modules hold in memory. Both are imported only afterwards, so that they share
    // one fresh set of arrivals.
    vi.resetModules();
    const [restarted, { recallArrival }] = await Promise.all([import('./tokens'), import('./arrivals')]);
    // Nothing is recalled yet, so exp is held against a clock that is 48 hours ahead.
    expect(restarted.isValidCredentials({ accessToken })).toBe(false);
    await recallArrival(accessToken);
    expect(restarted.isValidCredentials({ accessToken })).toBe(true);
  });
});

it('reads names as they are written', () => {
  // btoa takes no character above 255, so the text becomes UTF-8 bytes first.
  const bytes = new TextEncoder().encode(JSON.stringify({ name: 'Zoë Łuk 🥐' }));
  expect(decodeClaims(`e30.${btoa(String.fromCharCode(...bytes))}.x`)).toEqual({ name: 'Zoë Łuk 🥐' });
});
