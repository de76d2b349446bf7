/*
 * Checks when the loading overlay blocks touches, when it becomes visible and when it gives way to
 * a dialog. The first tests hand the state straight to the unconnected overlay and step through
 * its delay and fade with fake timers. The last one goes through the store, where an unread dialog
 * can hide the loading state.
 */
import { act, render, screen } from '@testing-library/react';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import type { AppAction } from '#/state/actions';
import { closeModalAction, openModalAction } from '#/state/actions/app/modal';
import { loadBagDetailsAction } from '#/state/actions/bag/orderBag';
import { authorizeFuelPaymentAction } from '#/state/actions/fuel/fuelPayment';
import { startStore } from '#/state/store.testing';
import { LoadingDisplay, UnconnectedLoadingDisplay } from './LoadingDisplay';

// Under test the framework ends every movement at once; here the movement is what counts.
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));
afterAll(() => void vi.unstubAllEnvs());

// Vitest runs the function returned here as the cleanup after each test.
beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

const busy = { isActive: true };
const idle = { isActive: false };
const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms));

/** How much of the sheet is seen, which lies at the back of the overlay. */
const seen = () => {
  const sheet = screen.getByTestId('loading_overlay').firstElementChild;
  return sheet ? Number(getComputedStyle(sheet).opacity) : undefined;
};

it('takes touches at once, and is seen only by who has to wait', () => {
  // Starts idle on purpose: an overlay that is busy when first drawn begins at full opacity,
  // without delay or fade.
  const { rerender } = render(<UnconnectedLoadingDisplay loading={idle} />);
  rerender(<UnconnectedLoadingDisplay loading={busy} />);
  expect(getComputedStyle(screen.getByTestId('loading_overlay')).pointerEvents).not.toBe('none');
  // At 380 ms the delay still holds the opacity at 0; by 880 ms both the delay and the 300 ms fade
  // have to be over.
  wait(380);
  expect(seen()).toBe(0);
  wait(500);
  expect(seen()).toBe(1);
});

it('never shows itself for a quick answer', () => {
  const { rerender } = render(<UnconnectedLoadingDisplay loading={idle} />);
  rerender(<UnconnectedLoadingDisplay loading={busy} />);
  wait(200);
  rerender(<UnconnectedLoadingDisplay loading={idle} />);
  wait(100);
  expect(seen()).toBe(0);
  // The fade-out lasts 300 ms even from an opacity of 0. The overlay leaves the tree only when
  // that has finished, so at 100 ms it is still there and at 500 ms it is gone.
  wait(400);
  expect(screen.queryByTestId('loading_overlay')).toBeNull();
});

const fuelOrder = { selectedFuelStore: null, isStoreKept: false, pumpNumber: '4' };

/**
 * Presence alone proves nothing, since an overlay that is fading out stays in the tree but lets
 * touches through.
 */
const isCovered = () => {
  const overlay = screen.queryByTestId('loading_overlay');
  return overlay !== null && getComputedStyle(overlay).pointerEvents !== 'none';
};

it.each<[string, AppAction, AppAction, boolean]>([
  ['a question', loadBagDetailsAction(true), openModalAction('SAVE_WARNING_MODAL'), false],
  ['a word without a button', loadBagDetailsAction(true), openModalAction('LOADING_MODAL'), true],
  ['a question at the pump', authorizeFuelPaymentAction(fuelOrder), openModalAction('SAVE_WARNING_MODAL'), true],
])('covers %s: %#', (_, load, opening, isExpected) => {
  const store = startStore();
  drawScreen(store, <LoadingDisplay />);
  // The load is dispatched again after the dialog has opened, so that a new request to show the
  // overlay meets an unread dialog too.
  for (const action of [load, opening, load]) act(() => void store.dispatch(action));
  expect(isCovered()).toBe(isExpected);
  act(() => void store.dispatch(closeModalAction()));
  // Nothing has ended the load, so the overlay has to return once the dialog is closed.
  expect(isCovered()).toBe(true);
});
