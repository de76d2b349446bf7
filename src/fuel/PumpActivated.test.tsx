/*
 * Checks when the page for an activated pump closes by itself, by counting the RESET actions that
 * reach the store. One test runs the timers out while the page is covered; the other moves the
 * clock without running them.
 */
import { act } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { FuelPumpActivatedSuccessScreen } from './PumpActivated';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('closes after three minutes, but not while the customer is at something else', () => {
  const store = startStore();
  const { navigation, tell } = createTestNavigation();
  // `isFocused` reads this at each call, so the test can uncover the page after it was drawn.
  let isShown = false;
  drawScreen(store, <FuelPumpActivatedSuccessScreen navigation={{ ...navigation, isFocused: () => isShown }} />);
  const countResets = () => store.dispatched.filter(({ type }) => type === 'RESET').length;
  // The timer fires here, but the page isn't in focus. The reset has to wait for 'didFocus'.
  act(() => void vi.advanceTimersByTime(180_000));
  expect(countResets()).toBe(0);
  isShown = true;
  act(() => tell('didFocus'));
  expect(countResets()).toBe(1);
});

it('closes for who comes back later, though an Android phone’s timers stood still while it slept', () => {
  const store = startStore();
  const { navigation } = createTestNavigation();
  drawScreen(store, <FuelPumpActivatedSuccessScreen navigation={{ ...navigation, isFocused: () => true }} />);
  const comeBack = (afterMs: number) => {
    act(() => void store.dispatch(appStateUpdateAction('background')));
    // Moves the time only, and fires no timer.
    vi.setSystemTime(Date.now() + afterMs);
    act(() => void store.dispatch(appStateUpdateAction('active')));
    return store.dispatched.some(({ type }) => type === 'RESET');
  };
  expect(comeBack(60_000)).toBe(false);
  // 60,000 and 120,000 ms make the full three minutes, and the exact end already counts.
  expect(comeBack(120_000)).toBe(true);
});
