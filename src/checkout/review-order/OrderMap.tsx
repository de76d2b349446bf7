/*
 * Draws a small map of the place an order goes to or is collected from, and a banner with the
 * support number when its delivery has failed or was cancelled. The point is worked out from the
 * order alone, and the map and the banner are decided separately. An order without a usable point
 * can therefore still show the banner, and one with neither draws nothing.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { ErrorBanner } from '#/common/faces/ErrorBanner';
import { MapTileView } from '#/common/stores/MapTileView';
import { getContactCenterPhoneNumber } from '#/foundation/commonUtils';
import { CALL_SUPPORT_MESSAGE_DELIVERY_ISSUE, InAppDeliveryOrderStatus } from '#/foundation/constants';
import type { Position } from '#/foundation/distance';
import { ErrorDisplayType } from '#/foundation/errors';
import { formatContactCenterPhoneNumber } from '#/foundation/formatters';
import { isDelivery } from '#/foundation/isDelivery';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import { trackMapClick } from '#/state/analytics/pickup';
import { REVIEW_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { useAppSelector } from '#/state/hooks';

/** Where the order goes to, or is collected; nothing while nobody has said. */
export function getMapPoint(order: OrderRecord): Position | undefined {
  // The store may be null or absent. The empty object turns that into undefined coordinates, where
  // destructuring it directly would throw.
  const { latitude, longitude } = order.store ?? {};
  const { lat, lng } = order.delivery?.coordinates ?? {};
  // The two sources name their fields differently, so both are brought into one pair, latitude
  // first. Swapping the order in either list would put the pin elsewhere.
  const [north, east] = isDelivery(order) ? [lat, lng] : [latitude, longitude];
  // The type is tested rather than the truth of the value, so that 0 stays a valid coordinate. If
  // only one of the two is known, there is no point at all.
  return typeof north === 'number' && typeof east === 'number' ? { latitude: north, longitude: east } : undefined;
}

/**
 * An order without a delivery compares undefined with both statuses and so has not failed.
 */
export const hasDeliveryFailed = ({ delivery }: Pick<OrderRecord, 'delivery'>) =>
  delivery?.deliveryStatus === InAppDeliveryOrderStatus.DELIVERY_FAILED ||
  delivery?.deliveryStatus === InAppDeliveryOrderStatus.CANCELED;

function DeliveryFailed() {
  const number = useAppSelector(state => getContactCenterPhoneNumber(state.session.preferences));
  return (
    <ErrorBanner
      style={styles.failed}
      error={{
        error: 'ERROR',
        description: 'Delivery Failed Error',
        messageDescription: `${CALL_SUPPORT_MESSAGE_DELIVERY_ISSUE} ${formatContactCenterPhoneNumber(number)}.`,
        displayType: ErrorDisplayType.BANNER,
      }}
    />
  );
}

export function OrderMap({ order }: { order: OrderRecord }) {
  const point = getMapPoint(order);
  // This return comes before the map, so the code below can rely on both coordinates being
  // numbers.
  if (!point) return hasDeliveryFailed(order) ? <DeliveryFailed /> : null;
  return (
    <View>
      <Pressable
        onPress={() => trackMapClick({ app_screen_view: REVIEW_ORDER_SCREEN })}
        accessible={false}
        tabIndex={-1}
      >
        <MapTileView coordinates={point} isAddress={isDelivery(order)} style={styles.map} />
      </Pressable>
      {hasDeliveryFailed(order) && <DeliveryFailed />}
    </View>
  );
}

const styles = StyleSheet.create({
  // Low enough for what has been chosen to be seen with it.
  map: { height: 110 },
  failed: { alignSelf: 'stretch' },
});
