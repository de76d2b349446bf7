/*
 * Checks the device epics against a test store: the sync with the gateway, and how location
 * requests that fail or overlap are settled. The sync test runs the real services against stubbed
 * replies, while the location tests use stubs that fail or never answer.
 */
import { Subject, throwError } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { deviceLocationPermissionAction, syncDeviceDataAction } from '#/state/actions/session/session';
import { shouldSyncDeviceData, updateDeviceInformation } from '#/state/services/app/device';
import { serve, signIn, startStore } from '#/state/store.testing';
import {
  createDeviceLocationPermissionSettingsEpic,
  createSyncDeviceDataEpic,
  createUpdateDeviceInformationEpic,
} from './deviceData';

beforeEach(() => localStorage.clear());
afterEach(() => vi.unstubAllGlobals());

it('tells the gateway of this phone until it has heard, and then no more', async () => {
  const epics = [
    createSyncDeviceDataEpic(shouldSyncDeviceData),
    createUpdateDeviceInformationEpic(updateDeviceInformation),
  ];
  const { dispatch, dispatched } = signIn({}, ...epics);
  // The first run gets 500 and leaves the sync open, the second gets 200, and the third sends
  // nothing. Three runs therefore make two requests.
  const statuses = [500, 200];
  const sent = serve(() => ({ status: statuses.shift() }));
  for (const run of [1, 2, 3]) {
    dispatch(syncDeviceDataAction());
    // Each run ends in one NO_ACTION, whether it failed, succeeded or had nothing to send, so
    // their number tells when a run is over.
    await vi.waitFor(() => expect(dispatched.filter(({ type }) => type === 'NO_ACTION')).toHaveLength(run));
  }
  expect(sent).toMatchObject([
    { method: 'PUT' },
    { method: 'PUT', body: { deviceID: '700001', customerID: '100021' } },
  ]);
  expect(sent[1]?.body).not.toHaveProperty('pushToken');
});

it.each([
  ['check', false],
  ['request_permission', true],
] as const)('takes a failed %s for no permission', (permissionType, didRequestLocationPermission) => {
  const { dispatch, getState } = startStore(
    createDeviceLocationPermissionSettingsEpic(() => throwError(() => new Error('?'))),
  );
  dispatch(deviceLocationPermissionAction(permissionType));
  expect(getState().deviceSettings).toMatchObject({
    didRequestLocationPermission,
    isLocationServicesEnabled: false,
    locationPermissionResult: 'unavailable',
  });
});

it.each([
  ['check', 'check', false],
  ['check', 'request_permission', false],
  ['request_permission', 'request_permission', false],
  // The customer who has left the app and come back still sees the question.
  ['request_permission', 'check', true],
] as const)('waits on for the answer to a %s after a %s: %s', (first, second, isAwaited) => {
  // Neither subject ever emits, so the first request ends only if the epic unsubscribes from it,
  // and observed shows just that.
  const answer = new Subject<never>();
  const answers = [answer, new Subject<never>()];
  const { dispatch } = startStore(
    createDeviceLocationPermissionSettingsEpic(() => answers.shift() ?? new Subject<never>()),
  );
  dispatch(deviceLocationPermissionAction(first));
  dispatch(deviceLocationPermissionAction(second));
  expect(answer.observed).toBe(isAwaited);
});
