/*
 * Ties the route names of order help to their screens and paths, with all screens coming from one
 * dynamic import.
 */
import { later } from '#/foundation/later';
import type { AppRoutes } from '#/router/types';

const screen = later(() => import('./screens'));

/**
 * `satisfies` checks the entries but keeps their exact keys, so another router can take single
 * ones, as the recent orders router does with `OrderHelp`.
 */
export const orderHelpRoutes = {
  OrderSupport: { screen: screen('OrderSupportScreen'), path: 'base/order-support' },
  OrderHelp: { screen: screen('OrderHelpScreen'), path: 'base/order/order-help' },
  OrderHelpProductList: {
    screen: screen('OrderHelpProductListScreen'),
    path: 'base/order/order-help-product-list',
  },
  OrderHelpStep2: { screen: screen('OrderHelpStep2Screen'), path: 'base/order/order-help' },
  DoorDashSupport: { screen: screen('DoorDashSupportScreen'), path: 'base/order/order-help' },
  OrderHelpConfirmation: {
    screen: screen('OrderHelpConfirmationScreen'),
    path: 'base/order/order-help/order-help-confirmation',
  },
} satisfies AppRoutes;
