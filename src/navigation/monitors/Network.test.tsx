/*
 * Checks that an app without a network recovers by itself only away from the offline screen. Both
 * cases differ in nothing but the current route.
 */
import { act } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { OfflineModeTrigger, RuvoAppState } from '#/foundation/constants';
import { setOnlineAction } from '#/state/actions/app/network';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { serve, startStoreAt } from '#/state/store.testing';
import { drawScreen } from '../drawScreen.testing';
import { Network } from './Network';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it.each([
  ['finds back by itself where there is no “Try Again”', 'UnauthorizedFlow', true],
  ['waits for the customer where there is one', 'Offline', false],
])('%s', async (_, routeName, isBack) => {
  const store = startStoreAt({ index: 0, routes: [{ key: routeName, routeName }] });
  store.dispatch(appStateUpdateAction(RuvoAppState.ACTIVE));
  store.dispatch(setOnlineAction(false, OfflineModeTrigger.NETWORK));
  // The network answers in both cases, so staying offline in the second can only mean that nobody
  // asked.
  serve(() => ({ status: 204 }));
  drawScreen(store, <Network>{null}</Network>);
  // Has to span at least one period of the monitor's timer and the answer to its check.
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(store.getState().network.isOnline).toBe(isBack);
});
