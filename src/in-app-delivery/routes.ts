import { later } from '../foundation/later';
import type { AppRoutes } from '../router/types';

const deliveryScreen = later(() => import('./screens'));

export const deliveryRoutes = {
  DeliveryOption: { screen: deliveryScreen('DeliveryOptionScreen'), path: 'base/delivery-option' },
} satisfies AppRoutes;
