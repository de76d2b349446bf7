import { catchError, EMPTY, ignoreElements, map, mergeMap, of, switchMap } from 'rxjs';
import { NotificationPermission, PlainLocalStorage, SecureLocalStorage } from '#/foundation/constants';
import { getSensitiveItem, setPlainItem } from '#/foundation/localStorage';
import { noAction } from '#/state/actions/app/common';
import { updateDeviceInformationAction } from '#/state/actions/app/deviceSettings';
import {
  REGISTER__FOR_PUSH_NOTIFICATIONS,
  REGISTER_LIVE_ACTIVITY_PUSH_TOKEN,
  registerForPushNotificationsFailureAction,
  registerForPushNotificationsSuccessAction,
  TRACK_ITERABLE_PUSH_NOTIFICATION_OPEN,
  trackIterablePushNotificationOpenSuccessAction,
} from '#/state/actions/messages/notifications';
import { segmentIdentify } from '#/state/analytics/customerData';
import type { Epic } from '#/state/epics/runner';
import type {
  registerForPushNotifications,
  registerLiveActivityPushToken,
  trackPushOpen,
} from '#/state/services/messages/notifications';

const { ITERABLE_REGISTERED, ITERABLE_FAILED } = NotificationPermission;

/** The chain's own record of the phone takes the token too, whatever the marketing service made of it. */
async function finishRegistration(hasWorked: boolean, pushToken: string, altCustomerId?: string | null) {
  const permission = hasWorked ? ITERABLE_REGISTERED : ITERABLE_FAILED;
  await setPlainItem(PlainLocalStorage.NOTIFICATIONS_PERMISSION, permission).catch(() => {});
  const outcome = hasWorked
    ? registerForPushNotificationsSuccessAction(permission)
    : registerForPushNotificationsFailureAction(permission);
  const { customerId, deviceId } = (await getSensitiveItem(SecureLocalStorage.CREDENTIALS)) ?? {};
  if (!customerId || !deviceId) return [outcome];
  segmentIdentify(String(customerId), altCustomerId).catch(() => {});
  return [outcome, updateDeviceInformationAction(deviceId, customerId, pushToken)];
}

export const createRegisterForPushNotificationEpic =
  (register: typeof registerForPushNotifications): Epic =>
  (on, getState) =>
    on(REGISTER__FOR_PUSH_NOTIFICATIONS).pipe(
      switchMap(({ pushToken }) =>
        register(pushToken).pipe(
          map(() => true),
          catchError(() => of(false)),
          switchMap(hasWorked => finishRegistration(hasWorked, pushToken, getState().home.altCustomerId)),
          mergeMap(actions => actions),
        ),
      ),
    );

export const createTrackPushOpenEpic =
  (track: typeof trackPushOpen): Epic =>
  on =>
    on(TRACK_ITERABLE_PUSH_NOTIFICATION_OPEN).pipe(
      switchMap(opened =>
        track(opened).pipe(
          map(trackIterablePushNotificationOpenSuccessAction),
          catchError(() => of(noAction())),
        ),
      ),
    );

/** Without it the lock screen moves only while the app runs. */
export const createRegisterLiveActivityPushTokenEpic =
  (register: typeof registerLiveActivityPushToken): Epic =>
  on =>
    on(REGISTER_LIVE_ACTIVITY_PUSH_TOKEN).pipe(
      switchMap(token => register(token).pipe(catchError(() => EMPTY))),
      ignoreElements(),
    );
