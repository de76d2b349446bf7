/*
 * Renders the activation hook on a pretended phone whose system and app state the tests set by
 * hand. Changes reach the hook through a listener set, as they would from the platform, and the
 * mocked outside services show when activation happened.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { createListeners } from '#/platform/listeners';
import { startOutsideServices } from './outsideServices';
import { useActivation } from './useActivation';

/**
 * Hoisted because the mock factories run before ordinary constants exist; the tests later change
 * this same object.
 */
const system = vi.hoisted(() => ({ state: 'active', phone: {} }));
const changes = createListeners();

vi.mock('#/platform/phone', () => ({ phone: system.phone }));
vi.mock('#/platform/appState', () => ({
  getAppState: () => system.state,
  onAppStateChange: (listener: () => void) => changes.add(listener),
}));
vi.mock('./outsideServices', () => ({ startOutsideServices: vi.fn() }));

/** The app as it starts on this phone, in this state. */
function start(phone: object, state: string) {
  Object.assign(system.phone, phone);
  system.state = state;
  return renderHook(useActivation).result;
}

function become(state: string) {
  // The state comes first, because the hook's listener gets no argument and asks for it again.
  system.state = state;
  act(() => changes.call());
}

// The void matters: Vitest would take a returned function, such as the mock, for a cleanup and
// call it.
beforeEach(() => void vi.mocked(startOutsideServices).mockClear());

it.each([
  [34, false],
  [35, true],
])('starts at once on Android %i, above the navigation bar: %s', async (apiLevel, needsSafeScreen) => {
  const activation = start({ os: 'android', apiLevel }, 'unknown');
  await waitFor(() => expect(activation.current).toEqual({ isActive: true, needsSafeScreen }));
  expect(startOutsideServices).toHaveBeenCalledOnce();
});

it('shows and reports nothing on iOS while the app runs in the background, and starts when it is opened', () => {
  const activation = start({ os: 'ios' }, 'background');
  become('inactive');
  expect(activation.current.isActive).toBe(false);
  expect(startOutsideServices).not.toHaveBeenCalled();

  become('active');
  const { current } = activation;
  expect(current.isActive).toBe(true);
  become('background');
  become('active');
  // Identity, not equality: a repeated activation keeps the known object and so causes no new
  // state.
  expect(activation.current).toBe(current);
});

it('looks once more after three seconds, should iOS have kept quiet', () => {
  vi.useFakeTimers();
  const activation = start({ os: 'ios' }, 'unknown');
  // Changed without telling the listeners, so only the timer can notice it.
  system.state = 'active';
  act(() => void vi.advanceTimersByTime(3000));
  expect(activation.current.isActive).toBe(true);
  vi.useRealTimers();
});
