import { catchError, map, mergeMap, of, switchMap } from 'rxjs';
import {
  FuelingScreen,
  NotificationPermission,
  NotificationsType,
  PlainLocalStorage,
  SecureLocalStorage,
} from '#/foundation/constants';
import { getSensitiveItem, setPlainItem } from '#/foundation/localStorage';
import { notificationsReceivedEvents } from '#/foundation/pushEvents';
import { getCurrentRoute } from '#/foundation/routeHelpers';
import { type Destination, navigateAction, resetAction } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { noAction } from '#/state/actions/app/common';
import { updateDeviceInformationAction } from '#/state/actions/app/deviceSettings';
import { type Deed, openModalAction } from '#/state/actions/app/modal';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import type { NormalizedNotification } from '#/state/actions/messages/notificationRecord';
import {
  BROADCAST_NOTIFICATION,
  REGISTER__FOR_PUSH_NOTIFICATIONS,
  registerForPushNotificationsFailureAction,
  registerForPushNotificationsSuccessAction,
  TRACK_ITERABLE_PUSH_NOTIFICATION_OPEN,
  trackIterablePushNotificationOpenSuccessAction,
} from '#/state/actions/messages/notifications';
import { segmentIdentify } from '#/state/analytics/customerData';
import type { Epic } from '#/state/epics/runner';
import type { registerForPushNotifications, trackPushOpen } from '#/state/services/messages/notifications';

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

const tabs = navigateAction({ routeName: 'Tabs', key: 'Tabs' });
const goToHome = resetAction(0, [tabs]);
const open = ({ routeName, params }: Destination) =>
  resetAction(1, [tabs, navigateAction({ routeName, key: routeName, params })]);

type Notice = { title?: string; closeText?: string; dismissText?: string; action?: Deed };

/** What the customer reads of a message, and what the app does with it. */
function follow(
  { title, body: content, contentIDType, pushPayloadDetails }: NormalizedNotification,
  screen?: string,
): AppAction[] {
  // Home would start afresh, and whoever had scrolled there would tap something else than they saw.
  const leave = screen === 'HomeRoot' ? undefined : goToHome;
  const notice = ({ closeText = 'OK', dismissText, ...rest }: Notice) =>
    openModalAction('CONFIRMATION_MODAL', {
      content,
      closeText,
      dismissText,
      isConfirmationModal: dismissText !== undefined,
      ...rest,
    });

  switch (contentIDType) {
    case NotificationsType.ORDER_PROCESSED: {
      const number = pushPayloadDetails?.orderNumber;
      return [notice({ title: number ? `Order: #${number}` : '', action: leave }), loadCustomerHomeAction()];
    }
    case NotificationsType.DELIVERY_ORDER_PROCESSED:
      return [loadCustomerHomeAction()];
    case NotificationsType.DELIVERY_ORDER_DENIED:
    case NotificationsType.ORDERING_NOT_AVAILABLE:
    case NotificationsType.ORDER_DENIED:
    case NotificationsType.DELIVERY_FAILURE:
    case NotificationsType.ORDER_FAILURE:
      return [notice({ title: 'Unsuccessful Order', action: leave }), loadCustomerHomeAction()];
    case NotificationsType.ORDER_LOCKED_ITEMS: {
      const action = open({ routeName: 'RecentOrders', params: { slideUp: true } });
      return [notice({ title: 'Unavailable Items', closeText: 'View Order', action })];
    }
    case NotificationsType.FUEL_ACTIVATION_SUCCESS: {
      if (!pushPayloadDetails) return [loadCustomerHomeAction()];
      const { transactionId } = pushPayloadDetails;
      const params = { transactionId, navigationFrom: 'Notification', isPumpActivation: true };
      const action = open({ routeName: 'ViewFuelTransactionDetail', params });
      return [notice({ title: 'Fueling Complete', closeText: 'View Receipt', dismissText: 'Dismiss', action })];
    }
    case NotificationsType.DELIVERY_ORDER_REFUND:
      return [notice({ title: 'Refund Complete' })];
    case NotificationsType.ABANDONED_CART:
      return [notice({ title, closeText: 'View Order', dismissText: 'OK', action: open({ routeName: 'OrderBag' }) })];
    default:
      return [];
  }
}

const { ORDER_PROCESSED, DELIVERY_ORDER_PROCESSED, DELIVERY_ORDER_DENIED } = NotificationsType;
/** Somebody may be waiting for them. */
const AWAITED = [ORDER_PROCESSED, DELIVERY_ORDER_PROCESSED, DELIVERY_ORDER_DENIED];

/** Nobody is disturbed by them between pump and payment. */
const QUIET_AT_THE_PUMP: readonly unknown[] = [
  ORDER_PROCESSED,
  NotificationsType.ORDERING_NOT_AVAILABLE,
  NotificationsType.ORDER_DENIED,
  NotificationsType.DELIVERY_FAILURE,
  NotificationsType.ORDER_FAILURE,
];
const FUELING: readonly unknown[] = Object.values(FuelingScreen);

export const createBroadcastNotificationEpic = (): Epic => (on, getState) =>
  on(BROADCAST_NOTIFICATION).pipe(
    mergeMap(({ notification }) => {
      const { nav, network } = getState();
      const { contentIDType } = notification;
      if (!contentIDType || !network.isOnline) return [];
      const awaited = AWAITED.find(type => type === contentIDType);
      if (awaited) notificationsReceivedEvents.call({ contentIDType: awaited });
      const screen = getCurrentRoute(nav)?.routeName;
      const isFueling = FUELING.includes(screen);
      return isFueling && QUIET_AT_THE_PUMP.includes(contentIDType) ? [] : follow(notification, screen);
    }),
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
