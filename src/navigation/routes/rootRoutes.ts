import { permissionRoutes } from '#/app-permissions/routes';
import { reviewOrderRoutes, reviewOrderScreen } from '#/checkout/review-order/routes';
import { checkoutRoutes } from '#/checkout/routes';
import { fuelRoutes } from '#/fuel/routes';
import { checkInRoute } from '#/home/curbside-check-in/routes';
import { deliveryRoutes } from '#/in-app-delivery/routes';
import { bagRoutes } from '#/order/bag/routes';
import { confirmationRoutes } from '#/order/confirmation/routes';
import { itemRoutes } from '#/order/item-customization/routes';
import { orderHelpRoutes } from '#/order/order-help/routes';
import { recentOrdersRoutes } from '#/order/recent-orders/routes';
import { giftCardsRoutes } from '#/pay/gift-cards/routes';
import { payRoutes } from '#/pay/routes';
import { profileRoutes } from '#/profile/routes';
import { rewardsRoutes } from '#/rewards/routes';
import { noHeader } from '#/router/options';
import type { AppRoutes } from '#/router/types';
import { storeRoutes } from '#/stores/routes';
import { tobaccoRoutes } from '#/tobacco-loyalty/routes';
import { curbsideHeader } from '../headers/curbsideHeader';
import { TabsNavigator, tabsRouter } from '../TabsNavigator';
import { appScreen } from './appScreen';

/**
 * All that the signed-in app can show above its tabs. Features go by these names, and each enters its own screens
 * by a table beside them.
 */
export const rootRoutes = {
  Tabs: { screen: () => TabsNavigator, router: tabsRouter, path: 'base/tabs', options: noHeader },
  Spotlight: { screen: appScreen('SpotlightScreen'), path: 'base/spotlight' },
  WebView: { screen: appScreen('WebViewScreen'), path: 'base/web-view' },
  WebViewAgeVerify: { screen: appScreen('WebViewAgeVerifyScreen'), path: 'base/web-view', options: noHeader },
  WebViewSweepstakes: { screen: appScreen('WebViewSweepstakesScreen'), path: 'base/web-view' },
  ForcedUpgrade: { screen: appScreen('ForcedUpgradeScreen'), path: 'base/forced-upgrades' },
  CurbsideCheckIn: { ...checkInRoute, options: curbsideHeader },
  ApplicationMenu: {
    screen: appScreen('ApplicationMenuScreen'),
    path: 'base/src/ApplicationMenuScreen',
    options: noHeader,
  },
  ...confirmationRoutes,
  ...checkoutRoutes,
  ...bagRoutes,
  ...deliveryRoutes,
  ...itemRoutes,
  ...orderHelpRoutes,
  ...recentOrdersRoutes(reviewOrderScreen),
  ...payRoutes,
  ...profileRoutes,
  ...reviewOrderRoutes,
  ...rewardsRoutes,
  ...giftCardsRoutes,
  ...fuelRoutes,
  ...tobaccoRoutes,
  ...permissionRoutes,
  ...storeRoutes,
} satisfies AppRoutes;
