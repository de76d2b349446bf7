// What the phone waits for and shows of orders, when they are over. Nobody waits for any of it.
import { liveActivities } from '#/platform/liveActivities';
import { GeofenceManager } from './geofenceManager';
import { forgetMissedMessages } from './pushNotifications';

const start = (...works: (Promise<unknown> | undefined)[]) => {
  for (const work of works) work?.catch(() => {});
};

/** Of an order that won't be collected any more. */
export const endOrderNews = (orderId: string) =>
  start(GeofenceManager.cancelGorvaneFenceForOrder(orderId), liveActivities?.endPickup(orderId));

/** `orderIds` are those of the orders that still stand. */
export const tidyOrderNews = (orderIds: readonly (string | number)[]) =>
  start(GeofenceManager.cleanupExpiredFences(), liveActivities?.endAllExceptOrders(orderIds.map(String)));

/** The next one on this phone hears nothing of these orders, nor does the store of them. */
export function forgetOrderNews() {
  forgetMissedMessages();
  start(GeofenceManager.removeAllGeofences());
}
