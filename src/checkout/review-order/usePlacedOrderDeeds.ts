/*
 * Gives the page the actions for a placed order: cancelling, editing, asking for help and
 * tracking. Each one reports the tap and then hands over to a dialog or another page, so nothing
 * is cancelled or changed here directly. Cancelling and editing share toRequest, which packs the
 * order id, store, delivery method and error callback for the dialog.
 */
import { openTrackingPage } from '#/common/web/trackingPage';
import { to } from '#/router/actions';
import type { Navigation } from '#/router/types';
import type { OrderErrorCallback, PlacedOrderRequest } from '#/state/actions/bag/order';
import { cancelOrderModalOpenAction, editOrderWarningModalAction } from '#/state/actions/bag/orderDialogs';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import { trackEditOrder } from '#/state/analytics/checkout';
import { trackDeliveryDeliveredTrackOrderBtn } from '#/state/analytics/delivery';
import { trackButtonTap } from '#/state/analytics/interactions';
import { trackTrackMyOrderTap } from '#/state/analytics/pickup';
import { EventHeaderTags, REVIEW_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

const onScreen = { app_screen_view: REVIEW_ORDER_SCREEN };

/** What can still be done with an order that was placed. */
export function usePlacedOrderDeeds(order: OrderRecord, navigation: Navigation, callback: OrderErrorCallback) {
  const dispatch = useAppDispatch();
  // Goes into the request only when it is known; otherwise lat and lng are left out altogether.
  const position = useAppSelector(state => state.stores.currentLocation);
  // A cart count that isn't known yet is taken as zero, so there is no bag.
  const hasBag = useAppSelector(state => (state.home.itemsInCart ?? 0) > 0);

  /** Always with its way to the customer: the drive-through lane has to hear that nobody comes. */
  const toRequest = (orderId: NonNullable<OrderRecord['orderId']>): PlacedOrderRequest => ({
    orderId,
    storeNumber: order.store?.storeNumber ?? order.storeNumber,
    callback,
    deliveryMethod: order.deliveryMethod,
    ...(position && { lat: position.latitude, lng: position.longitude }),
  });

  return {
    cancel() {
      trackEditOrder({ ...onScreen, component_label: 'cancel' });
      // The tap is tracked in any case, but without an order id there is nothing to cancel and no
      // dialog opens.
      if (order.orderId) dispatch(cancelOrderModalOpenAction(toRequest(order.orderId)));
    },
    edit() {
      // The bag decides only whether the tap is tracked; the warning opens with or without one.
      if (hasBag) trackEditOrder({ ...onScreen, component_label: 'edit order' });
      if (order.orderId) dispatch(editOrderWarningModalAction(toRequest(order.orderId)));
    },
    askForHelp() {
      trackButtonTap({
        custom_screen_name: 'order details - help',
        component_type: EventHeaderTags.BUTTON,
        component_label: 'order help',
        component_value: '',
      });
      const { orderId, transactionIdToDisplay } = order;
      // The date is taken from the navigation parameters, not from the order, so the page that
      // leads here has to pass it on for the help page to get it.
      const params = { orderId, orderDate: navigation.getParam('orderDate'), transactionIdToDisplay };
      navigation.navigate(to('OrderHelp', params));
    },
    track() {
      // One tap sends two events, one from the pickup analytics and one from the delivery
      // analytics.
      trackTrackMyOrderTap('OrderDetails');
      trackDeliveryDeliveredTrackOrderBtn();
      openTrackingPage(navigation, order.delivery?.deliveryTrackingUrl);
    },
  };
}

export type PlacedOrderDeeds = ReturnType<typeof usePlacedOrderDeeds>;
