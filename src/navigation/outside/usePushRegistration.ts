import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { NotificationPermission, PlainLocalStorage } from '#/foundation/constants';
import { setPlainItem } from '#/foundation/localStorage';
import { notificationsEvents } from '#/foundation/pushEvents';
import { phone } from '#/platform/phone';
import { checkPushPermission } from '#/platform/push';
import { navigateAction, to } from '#/router/actions';
import type { Dispatch } from '#/state/actions';
import {
  appStartPushRegistrationAction,
  registerForPushNotificationsAction,
  registerForPushNotificationsFailureAction,
} from '#/state/actions/messages/notifications';
import { useAppDispatch } from '#/state/hooks';
import { isAndroid13 } from '#/state/services/messages/permissions';
import { registerForNotifications } from '#/state/services/messages/pushNotifications';
import type { RootState } from '#/state/storeRef';
import { isUndecided } from './isUndecided';

const { DENIED, ERROR, ITERABLE_FAILED, AUTHORIZED, ITERABLE_DEREGISTERED } = NotificationPermission;

/** What the customer allowed has not reached the server. */
const UNFINISHED: readonly unknown[] = [DENIED, ERROR, ITERABLE_FAILED, AUTHORIZED, ITERABLE_DEREGISTERED];

/** Older Androids let every app send messages. */
const asksCustomer = phone.os === 'ios' || isAndroid13();

const explain = navigateAction(to('NotificationPermissions', { slideUp: true, instant: true }));

type Session = Pick<RootState['session'], 'notificationsPermission' | 'isPushRegistered'>;

async function follow({ notificationsPermission: known, isPushRegistered }: Session, dispatch: Dispatch) {
  const isNew = await isUndecided(known);
  if (isNew && asksCustomer) return void dispatch(explain);
  // Who has refused isn't asked at every start, but may have thought better of it in the phone's settings.
  if (known === DENIED && !(await checkPushPermission())) return;
  // Android's tokens change more often.
  const isStart = phone.os === 'android' && !isPushRegistered;
  if (isStart) dispatch(appStartPushRegistrationAction());
  if (isStart || isNew || UNFINISHED.includes(known)) registerForNotifications();
}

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
    follow(getState().session, dispatch).catch(() => {});
    return subscription.remove;
  }, [dispatch, getState]);
}
