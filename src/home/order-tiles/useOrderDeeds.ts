/*
 * Gathers what the buttons on the order tiles do: open a screen, dispatch an action to the store,
 * or open the tracking page. Most of them also report the press to analytics. OrderTiles calls the
 * hook once and passes the result to its tiles, which hand back their order with each press.
 */
import { openTrackingPage } from '#/common/web/trackingPage';
import { HOME_ORDERING_FLOW, ReviewType } from '#/foundation/constants';
import { to } from '#/router/actions';
import type { Navigation } from '#/router/types';
import { goToCheckInAction, processOrderAction } from '#/state/actions/tracking/curbsideCheckIn';
import { trackDeliveryDeliveredLink, trackDeliveryDeliveredTrackOrderBtn } from '#/state/analytics/delivery';
import {
  curbsideCompletedOrderLabels,
  trackCurbsideCompletedTileButtonPress,
  trackCurbsidePendingTilePress,
  trackTrackMyOrderTap,
  trackViewOrderTap,
} from '#/state/analytics/pickup';
import { HOME_ROOT } from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import { getPaymentToCome, getPickupTime, type HomeOrderSummary } from './homeOrder';

/** What can be done with an order from Home. */
export function useOrderDeeds(navigation: Navigation) {
  const dispatch = useAppDispatch();

  // Stands outside the returned object because viewDelivery calls it too. The order's id is part
  // of the key, so the review screens of two orders don't share one.
  const view = ({ orderId, storeNumber, receiptDateTime: orderDate }: HomeOrderSummary) =>
    navigation.navigate({
      routeName: 'HomeReviewOrder',
      key: `HomeReviewOrder-${orderId}`,
      params: { orderId, storeNumber, orderDate, reviewType: ReviewType.RECENT },
    });

  // A new object at each drawing, so it doesn't suit a dependency list.
  return {
    view,
    // The press is reported even if the id or the store number is missing, but only with both is
    // anything dispatched.
    arrive({ orderId, storeNumber, deliveryMethod }: HomeOrderSummary) {
      trackCurbsidePendingTilePress("i'm here", deliveryMethod ?? undefined, 'you have a scheduled order');
      if (orderId && storeNumber) dispatch(processOrderAction({ orderId, storeNumber }));
    },
    checkIn({ orderId, storeNumber, deliveryMethod }: HomeOrderSummary) {
      const label = curbsideCompletedOrderLabels.WHERE_YOU_PARKED;
      trackCurbsideCompletedTileButtonPress(label, false, deliveryMethod ?? undefined);
      if (orderId && storeNumber) dispatch(goToCheckInAction(orderId, storeNumber));
    },
    explain(order: HomeOrderSummary) {
      const { deliveryMethod: orderType, timeZone } = order;
      // Completed orders go by their order number, the one on the tile. A pending order has none
      // there, so the number told at checkout is used.
      const transactionIdToDisplay = order.isOrderCompleted ? order.orderNumber : order.transactionIdToDisplay;
      const orderData = {
        orderPickupTime: getPickupTime(order),
        orderType,
        timeZone,
        paymentType: getPaymentToCome(order),
        transactionIdToDisplay,
      };
      navigation.navigate(to('OrderNextStep', { from: HOME_ORDERING_FLOW, orderData }));
    },
    // The address of the page may be undefined here; the delivery tile offers the button only when
    // there is one.
    track({ delivery }: HomeOrderSummary) {
      trackTrackMyOrderTap(HOME_ROOT);
      trackDeliveryDeliveredTrackOrderBtn();
      openTrackingPage(navigation, delivery?.deliveryTrackingUrl);
    },
    viewDelivery(order: HomeOrderSummary) {
      view(order);
      trackViewOrderTap(HOME_ROOT);
      trackDeliveryDeliveredLink('view order', order.deliveryMethod ?? undefined);
    },
  };
}

/**
 * Derived from the hook, so the props of the tiles follow whatever it returns.
 */
export type OrderDeeds = ReturnType<typeof useOrderDeeds>;
