import { beforeEach, expect, it, vi } from 'vitest';
import { NotificationPermissionsScreen } from '#/app-permissions/NotificationPermissions';
import { NotificationPermission } from '#/foundation/constants';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import {
  appStartPushRegistrationAction,
  registerForPushNotificationsFailureAction,
} from '#/state/actions/messages/notifications';
import { startStore } from '#/state/store.testing';
import { usePushRegistration } from './usePushRegistration';

const phone = vi.hoisted(() => ({ isAllowed: true, hasAsked: true }));
vi.mock('#/platform/push', async original => ({
  ...(await original<object>()),
  checkPushPermission: async () => phone.isAllowed,
  hasAskedForPush: async () => phone.hasAsked,
  requestPushPermission: async () => phone.isAllowed,
  // It never comes.
  getPushToken: () => new Promise(() => {}),
}));

function Registration() {
  usePushRegistration();
  return null;
}

const { UNKNOWN, DENIED, ERROR, ITERABLE_FAILED, ITERABLE_REGISTERED } = NotificationPermission;

beforeEach(() => localStorage.clear());

it.each([
  ['explains it first to whom nobody has asked', UNKNOWN, true, ['NAVIGATE']],
  ['leaves who has refused in peace', DENIED, false, []],
  ['registers who has allowed it in the settings since', DENIED, true, ['APP_START_PUSH_REGISTRATION']],
  ['tries again what failed', ITERABLE_FAILED, true, ['APP_START_PUSH_REGISTRATION']],
])('%s', async (_, known, isAllowed, types) => {
  phone.isAllowed = isAllowed;
  const store = startStore();
  store.dispatch(registerForPushNotificationsFailureAction(known));
  drawScreen(store, <Registration />);
  await vi.waitFor(() => expect(store.dispatched.slice(1).map(({ type }) => type)).toEqual(types));
});

it.each([DENIED, ITERABLE_REGISTERED])(
  'asks on a new phone, though the old one’s answer %s came along',
  async known => {
    Object.assign(phone, { isAllowed: false, hasAsked: false });
    const store = startStore();
    store.dispatch(registerForPushNotificationsFailureAction(known));
    drawScreen(store, <Registration />);
    await vi.waitFor(() => expect(store.dispatched.at(-1)).toMatchObject({ routeName: 'NotificationPermissions' }));
    phone.hasAsked = true;
  },
);

it.each([ITERABLE_FAILED, ERROR])('tries again at the next sight of Home what ended with %s', async known => {
  phone.isAllowed = false;
  const store = startStore();
  store.dispatch(appStartPushRegistrationAction());
  store.dispatch(registerForPushNotificationsFailureAction(known));
  drawScreen(store, <Registration />);
  await vi.waitFor(() => expect(store.dispatched.at(-1)).toMatchObject({ permission: DENIED }));
});

it('closes the explanation once the customer has answered, though the phone has no token yet', async () => {
  const store = startStore();
  drawScreen(store, <NotificationPermissionsScreen navigation={createTestNavigation().navigation} />);
  press('Next');
  await vi.waitFor(() => expect(store.dispatched).toMatchObject([{ type: 'POP' }]));
});
