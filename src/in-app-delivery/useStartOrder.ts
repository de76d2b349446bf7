import { DeliveryMethods } from '#/foundation/constants';
import { canOpenLink } from '#/platform/links';
import { openOutsideLink } from '#/platform/outsideLinks';
import { navigateAction, to } from '#/router/actions';
import type { Navigation } from '#/router/types';
import { setTemporaryOrderDeliveryMethodAction } from '#/state/actions/bag/orderSetup';
import { setFromOrderFlowAction } from '#/state/actions/stores/stores';
import { DeliverySegmentOptions, ORDER_FULFILLMENT_METHOD_TAPPED } from '#/state/analytics/customerData';
import { segmentDeliveryOption } from '#/state/analytics/customerDataMenu';
import { trackDeliveryTypePress } from '#/state/analytics/pickup';
import { DELIVERY_OPTION_SCREEN, START_ORDER_SCREEN } from '#/state/analytics/screenNames';
import { useAppDispatch } from '#/state/hooks';

const screen = { app_screen_view: START_ORDER_SCREEN };

/** What each way to get an order leads to. */
export function useStartOrder(navigation: Navigation, close: () => void) {
  const dispatch = useAppDispatch();

  const choose = (method: DeliveryMethods, name: DeliverySegmentOptions) => {
    dispatch(setTemporaryOrderDeliveryMethodAction(method));
    segmentDeliveryOption(ORDER_FULFILLMENT_METHOD_TAPPED, name, DELIVERY_OPTION_SCREEN);
    trackDeliveryTypePress(method, { ...screen, fulfillment_method: name });
  };

  return {
    pickUp: () => {
      choose(DeliveryMethods.IN_STORE_PICKUP, DeliverySegmentOptions.INSTORE);
      dispatch(setFromOrderFlowAction(true));
      navigation.navigate({
        routeName: 'SelectStore',
        key: 'SelectStore',
        params: { routeBack: 'OrderBag', slideUp: true },
        // Whoever comes from the recent stores, because there are none, would find them again.
        action: navigateAction({ routeName: 'StoreMapSwitcher' }),
      });
    },
    deliver: () => {
      choose(DeliveryMethods.IN_APP_DELIVERY, DeliverySegmentOptions.DELIVERY);
      navigation.navigate(to('DeliveryLocation'));
    },
    cater: async (link: string) => {
      trackDeliveryTypePress(DeliveryMethods.CATERING, {
        ...screen,
        fulfillment_method: DeliverySegmentOptions.CATERING,
      });
      if (!(await canOpenLink(link).catch(() => false))) return;
      close();
      await openOutsideLink(link).catch(() => {});
    },
  };
}
