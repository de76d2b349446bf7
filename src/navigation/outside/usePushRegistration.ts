import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { NotificationPermission, PlainLocalStorage } from '#/foundation/constants';
import { setPlainItem } from '#/foundation/localStorage';
import { notificationsEvents } from '#/foundation/pushEvents';
import { phone } from '#/platform/phone';
import {
  appStartPushRegistrationAction,
  registerForPushNotificationsAction,
  registerForPushNotificationsFailureAction,
} from '#/state/actions/messages/notifications';
import { useAppDispatch } from '#/state/hooks';
import { registerForNotifications } from '#/state/services/messages/pushNotifications';
import type { RootState } from '#/state/storeRef';

const { UNKNOWN, NULL, ITERABLE_FAILED, AUTHORIZED, ITERABLE_DEREGISTERED } = NotificationPermission;
/** Nobody has asked yet, or what the customer allowed has not reached the server. */
const OPEN: readonly unknown[] = [undefined, null, UNKNOWN, NULL, ITERABLE_FAILED, AUTHORIZED, ITERABLE_DEREGISTERED];

/** Registers the phone for push messages where that is still to be done, and again with each new token. */
export function usePushRegistration() {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();

  useEffect(() => {
    const subscription = notificationsEvents.add(({ permission, pushToken }) => {
      setPlainItem(PlainLocalStorage.NOTIFICATIONS_PERMISSION, permission).catch(() => {});
      dispatch(
        pushToken
          ? registerForPushNotificationsAction(pushToken)
          : registerForPushNotificationsFailureAction(permission),
      );
    });
    const { notificationsPermission, isPushRegistered } = getState().session;
    const isOpen = OPEN.includes(notificationsPermission);
    // Android's tokens change more often.
    const isStart = phone.os === 'android' && !isPushRegistered;
    if (isStart) dispatch(appStartPushRegistrationAction());
    if (isOpen || isStart) registerForNotifications();
    return subscription.remove;
  }, [dispatch, getState]);
}
