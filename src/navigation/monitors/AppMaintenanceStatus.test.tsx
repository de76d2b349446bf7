/*
 * Checks how often the maintenance monitor asks again, with fake timers and an answer that carries
 * no check frequency. The monitor then falls back on its own period, which exists only while
 * maintenance keeps the app offline.
 */
import { act } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { OfflineModeTrigger, RuvoAppState } from '#/foundation/constants';
import { checkAppMaintenanceStatusSuccessAction } from '#/state/actions/app/appMaintenance';
import { setOnlineAction } from '#/state/actions/app/network';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { drawScreen } from '../drawScreen.testing';
import { AppMaintenanceStatus } from './AppMaintenanceStatus';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each([
  ['goes on looking whether the work is done, though the chain names no period', true],
  ['looks no more than it is asked to while the app is open', false],
])('%s', async (_, appMaintenanceActive) => {
  const store = startStore();
  store.dispatch(appStateUpdateAction(RuvoAppState.ACTIVE));
  store.dispatch(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
  drawScreen(store, <AppMaintenanceStatus />);
  act(() => void store.dispatch(checkAppMaintenanceStatusSuccessAction({ appMaintenanceActive })));
  // Gives the monitor time to go offline, which it does one second after it learns of the
  // maintenance.
  await act(() => vi.advanceTimersByTimeAsync(2000));
  // Forgets the check made at mount, which would otherwise count as a repeated one and fail the
  // second case.
  store.dispatched.length = 0;
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  expect(store.dispatched.some(({ type }) => type === 'CHECK_APP_MAINTENANCE_STATUS')).toBe(appMaintenanceActive);
});
