/*
 * Gives recent orders a stack of their own, in which an order and the help for it open on top of
 * the list. The screen that shows an order is passed in by the caller, so this module does not
 * import it.
 */
import { StackScreen } from '#/common/faces/StackScreen';
import { later } from '#/foundation/later';
import { stackRouter } from '#/router/stackRouter';
import type { AppRoutes, Screen } from '#/router/types';
import { orderHelpRoutes } from '../order-help/routes';

const screen = later(() => import('./screens'));

/** Help with an order that was opened here opens here too. `reviewOrderScreen` shows the order. */
const recentOrdersRouter = (reviewOrderScreen: () => Screen) =>
  stackRouter({
    RecentOrders: { screen: screen('RecentOrdersScreen'), path: 'base/recent-orders' },
    RecentReviewOrder: { screen: reviewOrderScreen, path: 'base/recent-orders/review-order' },
    OrderHelp: orderHelpRoutes.OrderHelp,
    OrderHelpConfirmation: orderHelpRoutes.OrderHelpConfirmation,
  } satisfies AppRoutes);

export const recentOrdersRoutes = (reviewOrderScreen: () => Screen) =>
  ({
    RecentOrders: {
      // The outer route draws the stack and has no header, leaving the header to the screens
      // within.
      screen: () => StackScreen,
      router: recentOrdersRouter(reviewOrderScreen),
      path: 'base/recent-orders',
      options: { header: null },
    },
  }) satisfies AppRoutes;
