// What the phone waits for and shows of orders, when they are over.
import { ignoreElements, tap } from 'rxjs';
import { liveActivities } from '#/platform/liveActivities';
import { LOAD_CUSTOMER_HOME_SUCCESS } from '#/state/actions/home/customerHome';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import type { Epic } from '#/state/epics/runner';
import { GeofenceManager } from '#/state/services/messages/geofenceManager';
import { forgetMissedMessages } from '#/state/services/messages/pushNotifications';

/** Nobody waits for these, and the next home tries again. */
const start = (...works: (Promise<unknown> | undefined)[]) => {
  for (const work of works) work?.catch(() => {});
};

export const createTidyOrderNewsEpic = (): Epic => on =>
  on(LOAD_CUSTOMER_HOME_SUCCESS).pipe(
    tap(({ response }) => {
      // A home that says nothing of orders has ended none.
      const orderIds = response?.orders?.map(({ orderId }) => String(orderId));
      start(GeofenceManager.cleanupExpiredFences(), orderIds && liveActivities?.endAllExceptOrders(orderIds));
    }),
    ignoreElements(),
  );

/** However somebody has left: the next one on this phone hears nothing of their orders, nor does the store. */
export const createForgetOrderNewsEpic = (): Epic => on =>
  on(LOGOUT_SUCCESS).pipe(
    tap(() => {
      forgetMissedMessages();
      start(GeofenceManager.removeAllGeofences());
    }),
    ignoreElements(),
  );
