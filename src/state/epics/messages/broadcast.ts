import { concatMap, filter, map, merge, mergeMap, share, startWith, switchMap, take, takeUntil, tap } from 'rxjs';
import { FuelingScreen, NotificationsType } from '#/foundation/constants';
import { notificationsReceivedEvents } from '#/foundation/pushEvents';
import { getCurrentRoute, isAnyScreenOpen } from '#/foundation/routeHelpers';
import { liveActivities } from '#/platform/liveActivities';
import { BACK, NAVIGATE, POP, RESET } from '#/router/actions';
import { CLOSE_MODAL, DISMISS_MODAL, OPEN_MODAL } from '#/state/actions/app/modal';
import type { NormalizedNotification } from '#/state/actions/messages/notificationRecord';
import { BROADCAST_NOTIFICATION } from '#/state/actions/messages/notifications';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import type { Epic, On } from '#/state/epics/runner';
import { PULL_IN } from '#/state/services/messages/geofenceManager';
import { endOrderNews } from '#/state/services/messages/orderNews';
import type { getRecentOrders } from '#/state/services/support/recentOrders';
import type { RootState } from '#/state/storeRef';
import { follow } from './notices';
import { isForCustomer } from './recipient';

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
const { FUEL_PAYMENT, FUEL_PUMP_ACTIVATED } = FuelingScreen;
const FUELING: readonly unknown[] = Object.values(FuelingScreen);

const getScreen = ({ nav }: RootState) => getCurrentRoute(nav)?.routeName;

/** A card that is added for the pump belongs to it. Once the pump is on, whoever looks at something else has done with it. */
const isFueling = (state: RootState) =>
  FUELING.includes(getScreen(state)) ||
  (isAnyScreenOpen(state.nav, [FUEL_PAYMENT]) && !isAnyScreenOpen(state.nav, [FUEL_PUMP_ACTIVATED]));

/**
 * A message waits while another dialog is open, while the customer is fueling, and over a forced upgrade, where its button would
 * lead nowhere. Only the end of the fill-up is shown at the pump: the customer waits for it there.
 */
const hasToWait = (state: RootState, contentIDType?: string) => {
  const isAwaited = contentIDType === FUEL_ACTIVATION_SUCCESS && getScreen(state) === FUEL_PUMP_ACTIVATED;
  return state.modal.isActive || isAnyScreenOpen(state.nav, ['ForcedUpgrade']) || (isFueling(state) && !isAwaited);
};

/** Where there is nothing to read, nobody is disturbed. */
const hasDialog = (notification: NormalizedNotification, state: RootState) =>
  follow(notification, state).some(({ type }) => type === OPEN_MODAL);

/** The customer has left the pumps, and reads nothing else. */
const onceFree = (on: On, getState: () => RootState) =>
  merge(on(NAVIGATE), on(RESET), on(BACK), on(POP), on(CLOSE_MODAL), on(DISMISS_MODAL)).pipe(
    filter(() => !hasToWait(getState())),
    take(1),
  );

export const createBroadcastNotificationEpic =
  (getOrders: typeof getRecentOrders): Epic =>
  (on, getState) => {
    const messages = on(BROADCAST_NOTIFICATION).pipe(
      filter(({ notification }) => !!notification.contentIDType && getState().network.isOnline === true),
      map(({ notification }) => notification),
      tap(notification => {
        const awaited = AWAITED.find(type => type === notification.contentIDType);
        if (awaited) notificationsReceivedEvents.call({ contentIDType: awaited });
        followOnPhone(notification);
      }),
      mergeMap(notification =>
        isForCustomer(notification, getState().home, getOrders).pipe(
          takeUntil(on(LOGOUT_SUCCESS)),
          filter(isMeant => isMeant),
          map(() => ({
            notification,
            isWaiting: hasDialog(notification, getState()) && hasToWait(getState(), notification.contentIDType),
          })),
        ),
      ),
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
            concatMap(({ notification }) => onceFree(on, getState).pipe(mergeMap(() => tell(notification)))),
          ),
        ),
      ),
    );
  };
