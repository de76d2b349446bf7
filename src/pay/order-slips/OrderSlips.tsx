/*
 * Shows the slips of the first few orders, or a page saying why there are none. The screen cuts
 * the list and chooses: Slips draws one order plainly and several as a carousel, while Pending
 * words the empty case by the number of orders still to come. An error doesn't replace any of this
 * but is added below it.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FailedPart } from '#/common/faces/FailedPart';
import { PageFace } from '#/common/faces/PageFace';
import { CarouselWithDots } from '#/common/pictures/CarouselWithDots';
import { getTestID } from '#/foundation/commonUtils';
import { APPLICATION_ACTION, captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import type { ApiError } from '#/foundation/errors';
import { sideMargin } from '#/foundation/scale';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import type { CheckoutDetails, SlipOrder } from '#/state/actions/pay/checkoutDetails';
import { OrderSlip } from './OrderSlip';

/**
 * A longer list is cut to its first three, in the order in which it came.
 */
const MOST_SLIPS = 3;

/**
 * The empty key can't clash, since the plain branch holds one order at most.
 */
const Slips = ({ orders }: { orders: readonly SlipOrder[] }) =>
  orders.length > 1 ? (
    <CarouselWithDots
      data={orders}
      inactiveSlideScale={1}
      testID={getTestID('completed_orders_carousel')}
      renderItem={order => <OrderSlip order={order} />}
    />
  ) : (
    <View style={styles.single}>
      {orders.map(order => (
        <OrderSlip key={order.orderId ?? ''} order={order} />
      ))}
    </View>
  );

/** Orders whose time has yet to come have no slip. */
function Pending({ count, onEditOrder }: { count: number; onEditOrder: () => void }) {
  // Written as a negation so that NaN is caught too, which count <= 0 would let through.
  if (!(count > 0)) return <PageFace picture="receipt" title="No current order slips" />;
  // Serves both title and text: 1 gives "order" and "order slip", 2 gives "orders" and "order
  // slips".
  const s = count === 1 ? '' : 's';
  return (
    <PageFace
      picture="order"
      title={`We’ve got your order${s}!`}
      text={`You can view your order slip${s} here\nwhen you arrive at the store.`}
      button={{ text: 'Edit Order', onPress: onEditOrder, testID: 'edit_order_bttn' }}
    />
  );
}

type Props = ScreenProps & { details: CheckoutDetails; error: ApiError | null; onRetry: () => void };

/** What the store scans when an order is picked up. */
export function OrderSlipsScreen({ navigation, details, error, onRetry }: Props) {
  // The empty list of dependencies notes the display on mount, not on each redraw.
  useEffect(() => captureSentryBreadcrumb('Order Slip: Display', APPLICATION_ACTION), []);
  const orders = details.orders.slice(0, MOST_SLIPS);

  const editOrder = () => {
    captureSentryBreadcrumb('Order Slip: Edit Order', USER_ACTION_BUTTON_CLICK);
    navigation.navigate(to('RecentOrders', { slideUp: true }));
  };
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.page}>
      {orders.length > 0 ? (
        <Slips orders={orders} />
      ) : (
        <Pending count={details.pendingOrdersCount ?? 0} onEditOrder={editOrder} />
      )}
      {error && <FailedPart style={styles.failed} text="We couldn’t look for new slips." onRetry={onRetry} />}
    </ScrollView>
  );
}

/**
 * Each slip brings a side margin of 6, so a single one ends up exactly sideMargin from the edge.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingVertical: 24 },
  failed: { marginTop: 20 },
  single: { marginHorizontal: sideMargin - 6 },
});
