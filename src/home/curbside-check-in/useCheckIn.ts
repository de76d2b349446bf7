import type { Navigation } from '#/router/types';
import type { OrderId } from '#/state/actions/bag/orderRecord';
import { useAppSelector } from '#/state/hooks';

/** The order that a check-in is about, for the check-in itself and for each of its steps. */
export function useCheckIn(navigation: Navigation) {
  const host = navigation.state.routes ? navigation : (navigation.getParent() ?? navigation);
  const orderId = host.getParam('orderId') as OrderId | undefined;
  const storeNumber = host.getParam('storeNumber', '');
  const order = useAppSelector(state => (orderId ? state.curbsideCheckIn[orderId] : undefined));
  return { orderId, storeNumber, order };
}
