/*
 * Runs the permission rules against a pretend phone whose system, version and answers are set case
 * by case. `./permissions` settles whether it is on iOS as it loads, so the loaded modules are
 * forgotten before a test, and `start` changes the phone first and imports afterwards.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { PermissionResult } from '#/platform/permissions';

const phone = vi.hoisted(() => ({ os: 'android', systemVersion: '14', answers: {} as Record<string, string> }));
vi.mock('#/platform/phone', () => ({ phone }));
vi.mock('#/platform/permissions', () => ({ checkPermission: async (name: string) => phone.answers[name] }));

beforeEach(() => void vi.resetModules());

const start = (os: string, systemVersion = '14') => {
  Object.assign(phone, { os, systemVersion });
  return import('./permissions');
};

// A refusal that only the settings can change outweighs one that can still be asked for: on iOS
// "denied" in use and "blocked" at any time make "blocked".
it.each<[string, PermissionResult, PermissionResult, string]>([
  ['android', 'granted', 'granted', 'always'],
  ['android', 'granted', 'denied', 'foreground'],
  ['android', 'unavailable', 'denied', 'unknown'],
  ['ios', 'denied', 'blocked', 'blocked'],
  ['ios', 'denied', 'denied', 'denied'],
])('calls %s with location %s, and %s at any time, "%s"', async (os, location, backgroundLocation, status) => {
  phone.answers = { location, backgroundLocation };
  expect(await (await start(os)).checkLocationPermissionStatus()).toBe(status);
});

// 14.10 has to pass for 14.4 because 10 is more than 4; read as a decimal it would be 14.1 and
// fail.
it.each([
  ['ios', '14.3', false, false],
  ['ios', '14.4.1', true, false],
  ['ios', '14.10', true, false],
  ['android', '12.1', false, false],
  ['android', '13', false, true],
])('knows what %s %s asks its owner', async (os, version, asksForTracking, asksForMessages) => {
  const { shouldPromptIDFA, isAndroid13 } = await start(os, version);
  expect([shouldPromptIDFA(), isAndroid13()]).toEqual([asksForTracking, asksForMessages]);
});
