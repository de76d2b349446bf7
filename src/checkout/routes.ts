import { later } from '#/foundation/later';
import type { AppRoutes } from '#/router/types';

const checkoutScreen = later(() => import('./screens'));

export const checkoutRoutes = {
  AgeRestrictionWarning: { screen: checkoutScreen('AgeRestrictionWarningScreen') },
  ChangeDeliveryLocation: {
    screen: checkoutScreen('ChangeDeliveryLocationScreen'),
    path: 'base/in-app-delivery/change-delivery-location',
  },
  CheckoutPaymentOptions: { screen: checkoutScreen('CheckoutPaymentOptionsScreen') },
  OrderStorePickupCheckout: {
    screen: checkoutScreen('OrderStorePickupCheckoutScreen'),
    path: 'base/order-store-pickup-checkout',
  },
  PickupSchedule: { screen: checkoutScreen('PickupScheduleScreen') },
  TripOptions: { screen: checkoutScreen('TripOptionsScreen') },
} satisfies AppRoutes;
