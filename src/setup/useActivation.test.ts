import { act, renderHook, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createListeners } from '../platform/listeners';

const system = vi.hoisted(() => ({ state: 'active', phone: {}, startCrashReporter: vi.fn() }));
const changes = createListeners();

vi.mock('../platform/phone', () => ({ phone: system.phone }));
vi.mock('../platform/appState', () => ({
  getAppState: () => system.state,
  onAppStateChange: (listener: () => void) => changes.add(listener),
}));
vi.mock('../platform/crashReporter', () => ({ startCrashReporter: system.startCrashReporter }));

/** The app as it starts on this phone, in this state. */
async function start(phone: object, state: string) {
  Object.assign(system.phone, phone);
  system.state = state;
  vi.resetModules();
  const { useActivation } = await import('./useActivation');
  return renderHook(useActivation).result;
}

function become(state: string) {
  system.state = state;
  act(() => changes.call());
}

beforeEach(() => void system.startCrashReporter.mockClear());
afterEach(() => void vi.useRealTimers());

it.each([
  [34, false],
  [35, true],
])('starts at once on Android %i, above the navigation bar: %s', async (apiLevel, needsSafeScreen) => {
  const activation = await start({ os: 'android', apiLevel }, 'unknown');
  await waitFor(() => expect(activation.current).toEqual({ isActive: true, needsSafeScreen }));
  expect(system.startCrashReporter).toHaveBeenCalledOnce();
});

it('shows nothing on iOS while the app runs in the background, and starts once when it is opened', async () => {
  const activation = await start({ os: 'ios' }, 'background');
  become('inactive');
  expect(activation.current.isActive).toBe(false);
  expect(system.startCrashReporter).not.toHaveBeenCalled();

  become('active');
  const { current } = activation;
  expect(current.isActive).toBe(true);
  become('background');
  become('active');
  expect(activation.current).toBe(current);
  expect(system.startCrashReporter).toHaveBeenCalledOnce();
});

it('looks once more after three seconds, should iOS have kept quiet', async () => {
  vi.useFakeTimers();
  const activation = await start({ os: 'ios' }, 'unknown');
  system.state = 'active';
  act(() => void vi.advanceTimersByTime(3000));
  expect(activation.current.isActive).toBe(true);
});
