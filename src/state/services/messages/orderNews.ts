// What the phone waits for and shows of orders, when they are over. Nobody waits for any of it.
import { liveActivities } from '#/platform/liveActivities';
import type { CustomerHomeReply } from '#/state/actions/home/customerHome';
import { GeofenceManager } from './geofenceManager';
import { forgetMissedMessages } from './pushNotifications';

const start = (...works: (Promise<unknown> | undefined)[]) => {
  for (const work of works) work?.catch(() => {});
};

/** Of an order that won't be collected any more. */
export const endOrderNews = (orderId: string) =>
  start(GeofenceManager.cancelGorvaneFenceForOrder(orderId), liveActivities?.endPickup(orderId));

/** The gateway has told which orders there are. A home that says nothing of orders has ended none. */
export function tidyOrderNews({ orders }: CustomerHomeReply) {
  const orderIds = orders?.map(({ orderId }) => String(orderId));
  start(GeofenceManager.cleanupExpiredFences(), orderIds && liveActivities?.endAllExceptOrders(orderIds));
}

/** The next one on this phone hears nothing of these orders, nor does the store of them. */
export function forgetOrderNews() {
  forgetMissedMessages();
  start(GeofenceManager.removeAllGeofences());
}
