import { catchError, map, type Observable, of, timeout } from 'rxjs';
import { ApiTimeout } from '#/foundation/constants';
import { entriesOf } from '#/foundation/sent';
import type { NormalizedNotification } from '#/state/actions/messages/notificationRecord';
import type { getRecentOrders } from '#/state/services/support/recentOrders';
import type { RootState } from '#/state/storeRef';

type Placed = { orderId?: unknown } | null;

/** Phones change hands: what the chain tells of an order can be about somebody else's. */
export function isForCustomer(
  { pushPayloadDetails }: NormalizedNotification,
  { pendingOrders, completedOrders }: RootState['home'],
  getOrders: typeof getRecentOrders,
): Observable<boolean> {
  const named = pushPayloadDetails?.orderId;
  const isNamed = (order: Placed) => String(order?.orderId) === String(named);
  const known = [...(pendingOrders ?? []), ...(completedOrders ?? [])];
  if (!named || known.some(isNamed)) return of(true);
  return getOrders().pipe(
    map(({ orders }) => entriesOf(orders).some(isNamed)),
    timeout(ApiTimeout.FIVE_SECONDS),
    // If the list can't be had, the news is shown: it may be the customer's own.
    catchError(() => of(true)),
  );
}
