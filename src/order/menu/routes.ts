/*
 * Lays out the Order tab as three nested routers: a stack holds the row of tabs, and the first tab
 * holds the stack of menu pages. Screens are named by string and loaded through one deferred
 * import, so the routes can be known before the pages' code is there.
 */
import { later } from '#/foundation/later';
import { to } from '#/router/actions';
import { noHeader } from '#/router/options';
import { stackRouter } from '#/router/stackRouter';
import { tabRouter } from '#/router/tabRouter';
import type { AppRoutes, ScreenProps, TabOptions } from '#/router/types';
import { SearchTabLabel } from './SearchTabLabel';

/**
 * The names passed to it must match exports of `screens.ts`.
 */
const menuScreen = later(() => import('./screens'));

/** A category's items, also where one of them is chosen for a combo. */
export const familyScreen = menuScreen('MenuFamilyScreen');

/**
 * `satisfies` checks the shape but keeps the exact route names in the type.
 */
const menuRouter = stackRouter({
  MenuLanding: { screen: menuScreen('MenuLandingScreen'), path: 'base/tabs/order/menu/landing', options: noHeader },
  MenuSubcategory: {
    screen: menuScreen('MenuSubcategoryScreen'),
    path: 'base/tabs/order/menu/subcategory',
    options: noHeader,
  },
  MenuFamily: { screen: familyScreen, path: 'base/tabs/order/menu/family', options: noHeader },
} satisfies AppRoutes);

/** From wherever the customer is, also from within the menu. */
const toFirstPage = ({ navigation }: ScreenProps): TabOptions => ({
  tabBarLabel: 'Menu',
  // Names the landing page itself, so a press on the tab leads there and not to the menu page last
  // open.
  tabBarOnPress: () => navigation.navigate(to('MenuLanding')),
});

/**
 * `OrderMenu` alone has a function for its options, because its press handler needs `navigation`.
 */
const orderTabsRouter = tabRouter({
  OrderMenu: {
    screen: menuScreen('OrderMenuScreen'),
    router: menuRouter,
    path: 'base/tabs/order/menu',
    options: toFirstPage,
  },
  OrderFavorites: {
    screen: menuScreen('OrderFavoritesScreen'),
    path: 'base/tabs/order/favorites',
    options: { tabBarLabel: 'Favorites' },
  },
  RecentItems: {
    screen: menuScreen('RecentItemsScreen'),
    path: 'base/tabs/order/recent-items',
    options: { tabBarLabel: 'Recents' },
  },
  OrderSearch: {
    screen: menuScreen('MenuItemSearchScreen'),
    path: 'base/tabs/order/search',
    options: { tabBarLabel: SearchTabLabel },
  },
} satisfies AppRoutes);

/** The Order tab. */
export const orderRouter = stackRouter({
  OrderRoot: { screen: menuScreen('OrderScreen'), router: orderTabsRouter },
} satisfies AppRoutes);
