/*
 * Lists deliveries by refund status, with ways to follow or view those still open. Loads are
 * dispatched when the screen gains focus, when the app returns and on a retry, and the answer
 * arrives through `state.orderSupport`. The screen picks an error face, an empty face or the list
 * from that state; the list reads the same state again and builds a tile for each order. Taps come
 * back from the tiles with their order and lead to tracking or to the order's review page.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { InlineLink } from '#/common/buttons/InlineLink';
import { WordLink } from '#/common/buttons/WordLink';
import { ErrorBanner } from '#/common/faces/ErrorBanner';
import { PageArea } from '#/common/faces/PageArea';
import { PageFace } from '#/common/faces/PageFace';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useReturn } from '#/common/hooks/useReturn';
import { isHelpOffered, isTracked } from '#/common/order/orderRow';
import { openTrackingPage } from '#/common/web/trackingPage';
import { colors } from '#/foundation/colors';
import { DeliveryMethods, OrderRefundStatusType, ReviewType } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { unseen } from '#/state/actions/app/common';
import { orderStart } from '#/state/actions/bag/ways';
import { loadOrderSupportListAction } from '#/state/actions/support/orderSupport';
import type { RecentOrder } from '#/state/actions/support/recentOrders';
import { trackTrackMyOrderTap, trackViewOrderTap } from '#/state/analytics/pickup';
import { DELIVERY_ORDER_SUPPORT } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { OrdersNotLoaded } from '../recent-orders/OrdersNotLoaded';
import { OrderSupportTile } from './OrderSupportTile';

/**
 * The values of these statuses are also keys of the `orderSupport` state, which lets `draw` find a
 * list by the status it gives to the tiles.
 */
const { AVAILABLE_FOR_REFUND, PROCESSING_REQUEST, REFUNDED } = OrderRefundStatusType;

/** Whether there is any order to show. */
const fetchOrdersForRefund = (...lists: readonly (readonly RecentOrder[] | null)[]) =>
  lists.some(list => list && list.length > 0);

/**
 * The 48 hours are told to the customer but not applied here: the screen draws whatever the lists
 * in the store hold.
 */
const Band = () => (
  <Text style={styles.band}>
    Delivery Order Support is available for delivery orders completed within the last 48 hours. Select an order below to
    view status and/or request support.
  </Text>
);

/**
 * Mounted when there is no error and at least one list has an order. A single list may still be
 * null or empty, so `draw` copes with that.
 */
function Orders({ navigation }: ScreenProps) {
  const lists = useAppSelector(state => state.orderSupport);

  const track = ({ delivery }: RecentOrder) => {
    trackTrackMyOrderTap(DELIVERY_ORDER_SUPPORT);
    openTrackingPage(navigation, delivery?.deliveryTrackingUrl);
  };
  // The review page is opened with the store number and the time of submission, so an order that
  // lacks either one opens nothing.
  const view = ({ orderId, storeNumber, submittedTime }: RecentOrder) => {
    trackViewOrderTap(DELIVERY_ORDER_SUPPORT);
    if (!storeNumber || !submittedTime) return;
    // The delivery method is set here rather than read from the order, and the time of submission
    // serves as the order date.
    const params = {
      orderId,
      storeNumber,
      orderDate: submittedTime,
      reviewType: ReviewType.RECENT,
      deliveryMethod: DeliveryMethods.IN_APP_DELIVERY,
    };
    navigation.navigate(to('HomeReviewOrder', params));
  };

  // A list that is null draws no tiles. An order without an id is keyed by its place in its list.
  // Help that is offered or a delivery that is tracked is enough for `isAvailableForHelp`, but the
  // tile also wants the open status before it shows its buttons.
  const draw = (refundStatus: keyof typeof lists & OrderRefundStatusType) =>
    (lists[refundStatus] ?? []).map((order, place) => (
      <OrderSupportTile
        key={order.orderId ?? place}
        order={order}
        refundStatus={refundStatus}
        isAvailableForHelp={isHelpOffered(order) || isTracked(order)}
        onTrackPress={track}
        onViewPress={view}
      />
    ));
  // Joined before drawing so that one heading serves both lists: no order in process and one
  // refunded still gives the heading and one tile, while two empty lists give neither.
  const submitted = [...draw(PROCESSING_REQUEST), ...draw(REFUNDED)];
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {draw(AVAILABLE_FOR_REFUND)}
      {submitted.length > 0 && (
        <Text style={styles.heading} accessibilityRole="header">
          {'Submitted Order \nSupport Requests'}
        </Text>
      )}
      {submitted}
      <WordLink onPress={() => navigation.navigate(to('RecentOrders'))} testID="view_all_mobile_orders_bttn">
        VIEW ALL MOBILE ORDERS
      </WordLink>
    </ScrollView>
  );
}

/** Deliveries of the last days: where they are, and what can be done about them. */
export function OrderSupportScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { error, availableForRefund, processingRequest, refunded } = useAppSelector(state => state.orderSupport);
  // Shared by the focus event and the Try Again button, so both send the same plain load, without
  // the `unseen` mark.
  const load = () => dispatch(loadOrderSupportListAction());
  useNavigationEvent(navigation, 'didFocus', load);
  // The screen can stay mounted beneath another one, so the return of the app loads anew only if
  // this screen has the focus. The load is marked unseen because the customer did not ask for it.
  useReturn(() => {
    if (navigation.isFocused()) dispatch(unseen(loadOrderSupportListAction()));
  });

  const startOrder = () => navigation.navigate(orderStart);
  // An error comes first and hides even lists that are known. Next comes the check for orders,
  // which requests nothing despite its name: with one refunded order and the other lists null it
  // returns true, so `face` is false and the list is drawn below.
  const face = error ? (
    <OrdersNotLoaded onRetry={load} />
  ) : (
    !fetchOrdersForRefund(availableForRefund, processingRequest, refunded) && (
      <PageFace
        picture="delivery"
        title="You don’t have any recent orders!"
        text={
          <Text>
            <InlineLink onPress={startOrder}>Start your first order</InlineLink>
            {' and your recent items\nwill appear here.'}
          </Text>
        }
      />
    )
  );
  // `availableForRefund` alone tells whether loading is over. An empty list counts as loaded,
  // because an empty array is truthy; an error ends the loading too.
  return (
    <PageArea isLoading={!availableForRefund && !error}>
      {error ? <ErrorBanner error={error} /> : <Band />}
      <View style={flex1}>{face || <Orders navigation={navigation} />}</View>
    </PageArea>
  );
}

OrderSupportScreen.navigationOptions = {
  headerLeft: <BackButton />,
  headerTitle: <ToolbarTitle>Delivery Order Support</ToolbarTitle>,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  band: { ...textStyles.small, paddingHorizontal: sideMargin, paddingVertical: gap, backgroundColor: colors.lightBlue },
  page: { gap, padding: sideMargin },
  heading: { ...textStyles.title, marginTop: gap },
});
