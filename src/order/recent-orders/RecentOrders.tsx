/*
 * Shows all orders of the customer and keeps them fresh. It loads on mounting and again whenever
 * the app becomes active, and the result arrives through `state.recentOrders`. Until orders are
 * known, the page shows loading or a face with a retry; afterwards a later failure leaves the list
 * in place. The handlers for the tiles are kept stable, because the tiles are memoised.
 */
import { useCallback, useEffect } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { PageArea } from '#/common/faces/PageArea';
import { PageFace } from '#/common/faces/PageFace';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useChange } from '#/common/hooks/useChange';
import { openTrackingPage } from '#/common/web/trackingPage';
import { ReviewType, RuvoAppState } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb, USER_ACTION_SELECTION } from '#/foundation/crashReport';
import type { DateInput } from '#/foundation/dates';
import { gap, sideMargin } from '#/foundation/scale';
import { to } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { unseen } from '#/state/actions/app/common';
import { orderStart } from '#/state/actions/bag/ways';
import { loadRecentOrdersAction, type RecentOrder } from '#/state/actions/support/recentOrders';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { OrdersNotLoaded } from './OrdersNotLoaded';
import { RecentOrderTile } from './RecentOrderTile';

/** All orders of the customer, past and current. */
export function RecentOrdersScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { orders, error } = useAppSelector(state => state.recentOrders);
  // Kept stable by `useCallback`, for the effect below runs whenever `load` changes: a new
  // function on each render would load each time. `void` makes it return nothing, as an effect may
  // return only a cleanup function.
  const load = useCallback(() => void dispatch(loadRecentOrdersAction()), [dispatch]);
  useEffect(load, [load]);
  // Reacts to the change to active and ignores the others. The load is marked unseen, as the
  // customer did not ask for it.
  useChange(
    useAppSelector(state => state.session.ruvoAppState),
    now => {
      if (now === RuvoAppState.ACTIVE) dispatch(unseen(loadRecentOrdersAction()));
    },
  );
  useEffect(() => captureSentryBreadcrumb('Recent Orders', APPLICATION_ACTION));

  // Taken out so that the callbacks below depend on this function alone and not on the whole
  // navigation object.
  const { navigate } = navigation;
  // The tile supplies the date it found for the order, and calls this only when there is one.
  const open = useCallback(
    ({ orderId, storeNumber, transactionIdToDisplay, deliveryMethod }: RecentOrder, orderDate: DateInput) => {
      captureSentryBreadcrumb('Recent Orders: Order selected', USER_ACTION_SELECTION);
      navigate(
        to('RecentReviewOrder', {
          orderId,
          orderDate,
          storeNumber,
          displayOrderId: transactionIdToDisplay,
          deliveryMethod,
          reviewType: ReviewType.RECENT,
        }),
      );
    },
    [navigate],
  );
  const track = useCallback(
    ({ delivery }: RecentOrder) => openTrackingPage({ navigate }, delivery?.deliveryTrackingUrl),
    [navigate],
  );

  // The error face needs an error and no orders at all. With one order known and a failed reload,
  // `face` is false and the list stays. While nothing is loaded, `orders?.length` is undefined
  // rather than 0, so the empty face does not appear too early.
  const face =
    error && !orders ? (
      <OrdersNotLoaded onRetry={load} />
    ) : (
      orders?.length === 0 && (
        <PageFace
          picture="order"
          title="You have no Recent Orders."
          button={{
            text: 'Start Order',
            onPress: () => navigate(orderStart),
            testID: 'start_order_bttn',
          }}
        />
      )
    );
  // Loading is shown just for the first load; a reload over known orders goes on beneath the list.
  return (
    <PageArea isLoading={!orders && !error} face={face}>
      <FlatList
        data={orders}
        keyExtractor={({ orderId }, place) => String(orderId ?? place)}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => <RecentOrderTile order={item} onViewOrderPressed={open} onTrackOrderPress={track} />}
      />
    </PageArea>
  );
}

RecentOrdersScreen.navigationOptions = {
  headerLeft: <BackButton />,
  headerTitle: <ToolbarTitle>Mobile Orders</ToolbarTitle>,
} satisfies ScreenOptions;

const styles = StyleSheet.create({ list: { gap, padding: sideMargin } });
