import { of, throwError } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { getPlainItem } from '#/foundation/localStorage';
import { registerForPushNotificationsAction } from '#/state/actions/messages/notifications';
import { setUserInfo } from '#/state/services/session/credentials';
import { createCredentials, startStore } from '#/state/store.testing';
import { createRegisterForPushNotificationEpic } from './notifications';

beforeEach(() => localStorage.clear());

it.each([
  ['works', of({ httpStatus: 200 }), 'IterableRegistered', 'SUCCESS'],
  ['fails', throwError(() => ({ error: 'SE500' })), 'IterableFailed', 'FAILURE'],
])('hands the token to the chain whether its registration %s or not', async (_, reply, permission, outcome) => {
  const { dispatch, dispatched } = startStore(createRegisterForPushNotificationEpic(() => reply));
  await setUserInfo(createCredentials());
  dispatch(registerForPushNotificationsAction('token'));
  await vi.waitFor(() =>
    expect(dispatched.slice(1)).toMatchObject([
      { type: `REGISTER__FOR_PUSH_NOTIFICATIONS_${outcome}`, permission },
      { type: 'UPDATE_DEVICE_INFORMATION', pushToken: 'token' },
    ]),
  );
  expect(await getPlainItem('ruvoNotificationsPermission')).toBe(permission);
});
