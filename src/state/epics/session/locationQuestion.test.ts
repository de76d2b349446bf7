import { beforeEach, expect, it, vi } from 'vitest';
import { checkPermission, type PermissionResult, requestPermission } from '#/platform/permissions';
import { deviceLocationPermissionAction } from '#/state/actions/session/session';
import { deviceLocationPermission } from '#/state/services/app/device';
import { startStore } from '#/state/store.testing';
import { createDeviceLocationPermissionSettingsEpic } from './deviceData';

vi.mock('#/platform/permissions');

const settle = () => new Promise(resolve => setTimeout(resolve));

let tell: (result: PermissionResult) => void;
beforeEach(() => {
  vi.mocked(requestPermission).mockReturnValue(
    new Promise(resolve => {
      tell = resolve;
    }),
  );
});

function answer(result: PermissionResult) {
  tell(result);
  return settle();
}

function ask() {
  const { dispatch, getState } = startStore(createDeviceLocationPermissionSettingsEpic(deviceLocationPermission));
  dispatch(deviceLocationPermissionAction('request_permission'));
  return {
    isAsked: () => getState().deviceSettings.didRequestLocationPermission,
    isAllowed: () => getState().deviceSettings.isLocationServicesEnabled,
    /** The phone's own dialog sends the app away and back, which looks for the permission each time. */
    comeBack(found: PermissionResult) {
      vi.mocked(checkPermission).mockResolvedValue(found);
      dispatch(deviceLocationPermissionAction('check'));
      return settle();
    },
  };
}

it.each([
  ['refused', 'denied', true],
  ['told roughly alone', 'blocked', true],
  ['allowed, and taken back since', 'granted', false],
] as const)('has an answer to its question for the location after it was %s: %s', async (_, said, hasAnswer) => {
  const { comeBack, isAsked } = ask();
  await answer(said);
  await comeBack('denied');
  expect(isAsked()).toBe(hasAnswer);
});

it.each(['denied', 'granted'] as const)('hears the answer also where the app is back before it: %s', async said => {
  const { comeBack, isAllowed, isAsked } = ask();
  await comeBack('denied');
  await answer(said);
  expect([isAsked(), isAllowed()]).toEqual([true, said === 'granted']);
});
