/*
 * Renders the hook that answers with a plain boolean, on a phone whose system and app state are
 * set by hand. The tests follow it from a hidden start to activation, and check that going back to
 * the background does not undo it.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { createListeners } from '#/platform/listeners';
import { startOutsideServices } from './outsideServices';
import { useAppActivation } from './useAppActivation';

const system = vi.hoisted(() => ({ state: 'active', phone: {} }));
/**
 * Needs no hoisting, since the mock reads it only when the hook subscribes, long after this line
 * has run.
 */
const changes = createListeners();

vi.mock('#/platform/phone', () => ({ phone: system.phone }));
vi.mock('#/platform/appState', () => ({
  getAppState: () => system.state,
  onAppStateChange: (listener: () => void) => changes.add(listener),
}));
vi.mock('./outsideServices', () => ({ startOutsideServices: vi.fn() }));

/** The app as it starts on this phone, in this state. */
function start(phone: object, state: string) {
  // Writes into the object that the mock has already handed out; a new object would not reach the
  // hook.
  Object.assign(system.phone, phone);
  system.state = state;
  return renderHook(useAppActivation).result;
}

function become(state: string) {
  system.state = state;
  act(() => changes.call());
}

beforeEach(() => void vi.mocked(startOutsideServices).mockClear());

it('starts at once on Android', () => {
  // Needs no waiting: the effect activates synchronously on Android, and renderHook has run it
  // before returning.
  expect(start({ os: 'android' }, 'unknown').current).toBe(true);
  expect(startOutsideServices).toHaveBeenCalledOnce();
});

it('shows and reports nothing on iOS while the app runs in the background, and starts when it is opened', () => {
  const activation = start({ os: 'ios' }, 'background');
  become('inactive');
  expect(activation.current).toBe(false);
  expect(startOutsideServices).not.toHaveBeenCalled();

  become('active');
  expect(activation.current).toBe(true);
  become('background');
  expect(activation.current).toBe(true);
});

it('looks once more after three seconds, should iOS have kept quiet', () => {
  // Must precede the rendering, or the hook would set its three-second check on the real clock.
  vi.useFakeTimers();
  const activation = start({ os: 'ios' }, 'unknown');
  system.state = 'active';
  act(() => void vi.advanceTimersByTime(3000));
  expect(activation.current).toBe(true);
  vi.useRealTimers();
});
