/*
 * Sends the app to the background for a while and compares what endLeftPumpEpic dispatches on
 * return.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setSelectedFuelStoreAction } from '#/state/actions/fuel/fuel';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { startStoreAt } from '#/state/store.testing';
import { endLeftPumpEpic } from './leftPump';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

// The epic's limit is 30 minutes: 5 stay below it, 600 exceed it. RESET comes first, and only
// where the pump's page is open.
it.each([
  ['a look at the map', 5, 'FuelPumpNumberEntry', []],
  ['a night at the pump’s page', 600, 'FuelPumpNumberEntry', ['RESET', 'RESET_FUEL_FLOW']],
  ['a night elsewhere in the app', 600, 'Home', ['RESET_FUEL_FLOW']],
])('asks for store and pump anew only after a night: %s', (_, minutes, routeName, types) => {
  const place = { index: 0, routes: [{ routeName, key: routeName }] };
  const { dispatch, dispatched } = startStoreAt(place, endLeftPumpEpic);
  dispatch(setSelectedFuelStoreAction({ storeNumber: '1', isNewJersey: false }));
  dispatch(appStateUpdateAction('background'));
  vi.advanceTimersByTime(minutes * 60_000);
  // Drops what was recorded before the return. The slice below then leaves out the first entry,
  // the return itself.
  dispatched.length = 0;
  dispatch(appStateUpdateAction('active'));
  expect(dispatched.slice(1).map(({ type }) => type)).toEqual(types);
});
