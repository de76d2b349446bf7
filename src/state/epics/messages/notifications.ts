import {
  catchError,
  concatMap,
  EMPTY,
  filter,
  ignoreElements,
  map,
  merge,
  mergeMap,
  of,
  share,
  switchMap,
  take,
  tap,
} from 'rxjs';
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
import { liveActivities } from '#/platform/liveActivities';
import { BACK, type Destination, NAVIGATE, navigateAction, POP, RESET, resetAction } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { Route } from '#/router/types';
import type { AppAction } from '#/state/actions';
import { noAction } from '#/state/actions/app/common';
import { updateDeviceInformationAction } from '#/state/actions/app/deviceSettings';
import { CLOSE_MODAL, type Deed, DISMISS_MODAL, openModalAction } from '#/state/actions/app/modal';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import type { NormalizedNotification } from '#/state/actions/messages/notificationRecord';
import {
  BROADCAST_NOTIFICATION,
  REGISTER__FOR_PUSH_NOTIFICATIONS,
  REGISTER_LIVE_ACTIVITY_PUSH_TOKEN,
  registerForPushNotificationsFailureAction,
  registerForPushNotificationsSuccessAction,
  TRACK_ITERABLE_PUSH_NOTIFICATION_OPEN,
  trackIterablePushNotificationOpenSuccessAction,
} from '#/state/actions/messages/notifications';
import { segmentIdentify } from '#/state/analytics/customerData';
import type { Epic, On } from '#/state/epics/runner';
import { PULL_IN } from '#/state/services/messages/geofenceManager';
import type {
  registerForPushNotifications,
  registerLiveActivityPushToken,
  trackPushOpen,
} from '#/state/services/messages/notifications';
import { endOrderNews } from '#/state/services/messages/orderNews';
import type { RootState } from '#/state/storeRef';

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

/** Where a customer is about to pay, or gives a card for it. */
const PAYING: readonly RouteName[] = [
  'OrderStorePickupCheckout',
  'CheckoutPaymentOptions',
  'PickupSchedule',
  'TripOptions',
  'ReviewOrder',
  'AddCreditCard',
  'AddInAppCreditCard',
  'AddVirtualGiftCard',
  'AutoReload',
  'ReloadGiftCard',
  'SelectPayment',
];

/** Also where another screen lies above it. */
function isPaying({ index = -1, routes = [] }: Pick<Route, 'index' | 'routes'>): boolean {
  const open = routes[index];
  const isHere = routes.slice(0, index + 1).some(({ routeName }) => PAYING.some(name => name === routeName));
  return isHere || (open !== undefined && isPaying(open));
}

type Notice = { title?: string; closeText?: string; dismissText?: string; action?: Deed };

/** What the customer reads of a message, and what the app does with it. */
function follow(
  { title, body: content, contentIDType, pushPayloadDetails }: NormalizedNotification,
  { nav }: RootState,
): AppAction[] {
  // Home would start afresh, and whoever had scrolled there would tap something else than they saw.
  const staysHere = getCurrentRoute(nav)?.routeName === 'HomeRoot' || isPaying(nav);
  const leave = staysHere ? undefined : goToHome;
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

/** The lock screen names the order as the counter calls it, and nobody waits for the car of one that won't be made. */
function followOnPhone({ contentIDType, pushPayloadDetails: details }: NormalizedNotification) {
  const orderId = String(details?.orderId ?? '');
  if (!orderId) return;
  if (contentIDType === NotificationsType.ORDER_FAILURE) endOrderNews(orderId);
  if (contentIDType !== ORDER_PROCESSED) return;
  const orderNumber = String(details?.orderNumber ?? '');
  liveActivities?.updateGorvane(orderId, PULL_IN, orderNumber).catch(() => {});
  liveActivities?.updatePickup(orderId, '', orderNumber).catch(() => {});
}

const { FUEL_ACTIVATION_SUCCESS } = NotificationsType;
const FUELING: readonly unknown[] = Object.values(FuelingScreen);

const getScreen = ({ nav }: RootState) => getCurrentRoute(nav)?.routeName;

/** No dialog comes between the customer and a pump that is being switched on. The end of the fill-up is what they wait for. */
const hasToWait = (state: RootState, contentIDType?: string) => {
  const screen = getScreen(state);
  const isAwaited = contentIDType === FUEL_ACTIVATION_SUCCESS && screen === FuelingScreen.FUEL_PUMP_ACTIVATED;
  return FUELING.includes(screen) && !isAwaited;
};

/** The customer has left the pumps, and reads nothing else. */
const watchLeaving = (on: On, getState: () => RootState) =>
  merge(on(NAVIGATE), on(RESET), on(BACK), on(POP), on(CLOSE_MODAL), on(DISMISS_MODAL)).pipe(
    filter(() => !hasToWait(getState()) && !getState().modal.isActive),
    take(1),
  );

export const createBroadcastNotificationEpic = (): Epic => (on, getState) => {
  const messages = on(BROADCAST_NOTIFICATION).pipe(
    filter(({ notification }) => !!notification.contentIDType && getState().network.isOnline === true),
    map(({ notification }) => ({ notification, isWaiting: hasToWait(getState(), notification.contentIDType) })),
    tap(({ notification }) => {
      const awaited = AWAITED.find(type => type === notification.contentIDType);
      if (awaited) notificationsReceivedEvents.call({ contentIDType: awaited });
      followOnPhone(notification);
    }),
    share(),
  );
  const tell = (notification: NormalizedNotification) => follow(notification, getState());
  return merge(
    messages.pipe(
      filter(({ isWaiting }) => !isWaiting),
      mergeMap(({ notification }) => tell(notification)),
    ),
    // One after the other: a dialog takes the place of the one before.
    messages.pipe(
      filter(({ isWaiting }) => isWaiting),
      concatMap(({ notification }) => watchLeaving(on, getState).pipe(mergeMap(() => tell(notification)))),
    ),
  );
};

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
