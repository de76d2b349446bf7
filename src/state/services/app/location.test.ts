/*
 * Runs the reading of a position and the handling of its failures against a mocked phone. What was
 * reported is looked up in the web crash reporter, which keeps its reports where a test can read
 * them.
 */
import { lastValueFrom } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { getCrashReports } from '#/platform/crashReporter.web';
import { getPhonePosition } from '#/platform/position';
import { getCurrentPosition, handleLocationError } from './location';

// Vitest lifts this call above the imports, so the code under test gets the mocked module too.
vi.mock('#/platform/position');
// The void matters: Vitest takes a function returned from beforeEach for a clean-up step, and
// mockReset returns the mock itself.
beforeEach(() => void vi.mocked(getPhonePosition).mockReset());

/**
 * Breadcrumbs can only be read off a report, so this sends one and takes the last crumb that it
 * carries.
 */
const lastTrail = () => {
  handleLocationError(new Error('look'), 'test');
  return getCrashReports().at(-1)?.breadcrumbs.at(-1);
};

it('fills up what a fix lacks', async () => {
  const coords = { latitude: 38.84, longitude: -97.61, accuracy: 5, altitude: null };
  vi.mocked(getPhonePosition).mockResolvedValue({ coords, timestamp: '2026-01-02T03:04:05.000Z' });
  expect(await lastValueFrom(getCurrentPosition())).toEqual({
    coords: { latitude: 38.84, longitude: -97.61, accuracy: 5, altitude: 0, heading: 0, speed: 0, altitudeAccuracy: 0 },
    timestamp: Date.UTC(2026, 0, 2, 3, 4, 5),
  });
});

it('leaves the phone alone when it is skipped', async () => {
  expect(await lastValueFrom(getCurrentPosition(true))).toBeUndefined();
  expect(getPhonePosition).not.toHaveBeenCalled();
});

it.each([
  ['a message', { code: 1, message: 'User DENIED Geolocation' }, 'User DENIED Geolocation'],
  ['a bare word', 'denied', 'permission denied'],
])('goes on without a position after a refusal with %s', async (_, failure, reason) => {
  vi.mocked(getPhonePosition).mockRejectedValue(failure);
  expect(await lastValueFrom(getCurrentPosition())).toBeUndefined();
  expect(lastTrail()).toEqual({ message: `getCurrentPosition skipped - ${reason}`, category: 'app_action' });
});

it('passes on any other failure as it came', async () => {
  const failure = new Error('Location request timed out');
  vi.mocked(getPhonePosition).mockRejectedValue(failure);
  // Compares by identity, so wrapping the failure in a new error would break this.
  await expect(lastValueFrom(getCurrentPosition())).rejects.toBe(failure);
});

it('reports an exception, and only notes anything else', () => {
  handleLocationError(new Error('no satellites'), 'StoreMap');
  expect(getCrashReports().at(-1)).toMatchObject({
    exception: { value: 'no satellites' },
    contexts: { message: { extra: { caughtIn: 'StoreMap' } } },
  });
  // Counted before lastTrail is called, as that adds a report of its own.
  const before = getCrashReports().length;
  handleLocationError({ message: 'no satellites' }, 'StoreMap');
  expect(getCrashReports()).toHaveLength(before);
  expect(lastTrail()?.message).toBe('getCurrentPosition() - no satellites');
});
