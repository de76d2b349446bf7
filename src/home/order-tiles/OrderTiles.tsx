/*
 * Shows the waiting orders on Home, one as a plain tile and several in a carousel, and keeps them
 * up to date. Pending and completed orders come from the store and are combined into one list, and
 * each goes to the tile for delivery or for collecting. While there are orders, a reload is
 * dispatched every minute if Home has the focus; its result returns through the same selectors.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useClock } from '#/common/hooks/useClock';
import { useInterval } from '#/common/hooks/useInterval';
import { CarouselWithDots } from '#/common/pictures/CarouselWithDots';
import { getCombineOrder } from '#/foundation/commonUtils';
import { isDelivery } from '#/foundation/isDelivery';
import { gap, sideMargin } from '#/foundation/scale';
import type { Navigation } from '#/router/types';
import { getDeviceCoordinatesAction } from '#/state/actions/app/deviceSettings';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { PendingOrderDeliveryTile } from './DeliveryTile';
import type { HomeOrderSummary } from './homeOrder';
import { OrderTile } from './OrderTile';
import { useOrderDeeds } from './useOrderDeeds';

const MINUTE = 60_000;

/** The orders that the customer waits for. */
export function OrderTiles({ navigation }: { navigation: Navigation }) {
  const dispatch = useAppDispatch();
  const deeds = useOrderDeeds(navigation);
  const pending = useAppSelector(state => state.home.pendingOrders);
  const completed = useAppSelector(state => state.home.completedOrders);
  const orders = getCombineOrder<HomeOrderSummary>(pending, completed);
  // The effect below depends on this flag and not on the list, so the position is asked for when
  // the first order appears and not again with every reload.
  const hasOrders = orders.length > 0;

  // The tiles say how far it is to the store.
  useEffect(() => {
    if (hasOrders) dispatch(getDeviceCoordinatesAction());
  }, [dispatch, hasOrders]);
  // The tiles tell whether a store is open, and that changes while somebody looks.
  useClock();
  // Customers who allow no messages learn only here how their order stands.
  useInterval(() => navigation.isFocused() && dispatch(loadCustomerHomeAction()), hasOrders ? MINUTE : 0);

  const draw = (order: HomeOrderSummary) =>
    isDelivery(order) ? (
      <PendingOrderDeliveryTile order={order} deeds={deeds} />
    ) : (
      <OrderTile order={order} deeds={deeds} />
    );
  const [first, ...others] = orders;
  // Must stay below the hooks, which React needs to run in the same order at every drawing, with
  // or without orders.
  if (!first) return null;
  // A single tile gets its side margins here, since no carousel lays it out.
  if (others.length === 0) return <View style={styles.single}>{draw(first)}</View>;
  return (
    <View testID="order_tiles_carousel">
      <CarouselWithDots data={orders} inactiveSlideScale={1} slideStyle={styles.slide} renderItem={draw} />
    </View>
  );
}

const styles = StyleSheet.create({
  single: { marginHorizontal: sideMargin },
  slide: { paddingHorizontal: gap / 2 },
});
