import { later } from '../foundation/later';
import type { AppRoutes } from '../router/types';

export const orderScreen = later(() => import('./screens'));

export const orderRoutes = {
  DeliveryOption: { screen: orderScreen('StartOrderScreen'), path: 'base/delivery-option' },
} satisfies AppRoutes;
