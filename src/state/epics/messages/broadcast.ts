import { concatMap, filter, map, merge, mergeMap, share, startWith, switchMap, take, tap } from 'rxjs';
import { FuelingScreen, NotificationsType } from '#/foundation/constants';
import { notificationsReceivedEvents } from '#/foundation/pushEvents';
import { getCurrentRoute } from '#/foundation/routeHelpers';
import { liveActivities } from '#/platform/liveActivities';
import { BACK, type Destination, NAVIGATE, navigateAction, POP, RESET, resetAction } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { Route } from '#/router/types';
import type { AppAction } from '#/state/actions';
import { CLOSE_MODAL, type Deed, DISMISS_MODAL, openModalAction } from '#/state/actions/app/modal';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import type { NormalizedNotification } from '#/state/actions/messages/notificationRecord';
import { BROADCAST_NOTIFICATION } from '#/state/actions/messages/notifications';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import type { Epic, On } from '#/state/epics/runner';
import { PULL_IN } from '#/state/services/messages/geofenceManager';
import { endOrderNews } from '#/state/services/messages/orderNews';
import type { RootState } from '#/state/storeRef';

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

/**
 * No dialog takes the place of another one, nor comes between the customer and a pump that is being switched on. The end of
 * the fill-up is what they wait for.
 */
const hasToWait = (state: RootState, contentIDType?: string) => {
  const screen = getScreen(state);
  const isAwaited = contentIDType === FUEL_ACTIVATION_SUCCESS && screen === FuelingScreen.FUEL_PUMP_ACTIVATED;
  return state.modal.isActive || (FUELING.includes(screen) && !isAwaited);
};

/** The customer has left the pumps, and reads nothing else. */
const watchLeaving = (on: On, getState: () => RootState) =>
  merge(on(NAVIGATE), on(RESET), on(BACK), on(POP), on(CLOSE_MODAL), on(DISMISS_MODAL)).pipe(
    filter(() => !hasToWait(getState())),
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
    // One after the other, and none for who has signed out meanwhile.
    on(LOGOUT_SUCCESS).pipe(
      startWith(undefined),
      switchMap(() =>
        messages.pipe(
          filter(({ isWaiting }) => isWaiting),
          concatMap(({ notification }) => watchLeaving(on, getState).pipe(mergeMap(() => tell(notification)))),
        ),
      ),
    ),
  );
};
