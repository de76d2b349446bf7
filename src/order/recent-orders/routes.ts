import { reviewOrderScreen } from '#/checkout/review-order/routes';
import { StackScreen } from '#/common/faces/StackScreen';
import { later } from '#/foundation/later';
import { stackRouter } from '#/router/stackRouter';
import type { AppRoutes } from '#/router/types';
import { orderHelpRoutes } from '../order-help/routes';

const screen = later(() => import('./screens'));

/** Help with an order that was opened here opens here too. */
export const recentOrdersRouter = stackRouter({
  RecentOrders: { screen: screen('RecentOrdersScreen'), path: 'base/recent-orders' },
  RecentReviewOrder: { screen: reviewOrderScreen, path: 'base/recent-orders/review-order' },
  OrderHelp: orderHelpRoutes.OrderHelp,
  OrderHelpConfirmation: orderHelpRoutes.OrderHelpConfirmation,
} satisfies AppRoutes);

export const recentOrdersRoutes = {
  RecentOrders: {
    screen: () => StackScreen,
    router: recentOrdersRouter,
    path: 'base/recent-orders',
    options: { header: null },
  },
} satisfies AppRoutes;
