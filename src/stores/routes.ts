import { StackScreen } from '#/common/faces/StackScreen';
import { later } from '#/foundation/later';
import { noHeader } from '#/router/options';
import { stackRouter } from '#/router/stackRouter';
import { switchRouter } from '#/router/switchRouter';
import { tabRouter } from '#/router/tabRouter';
import type { AppRoutes } from '#/router/types';

export const storeScreen = later(() => import('./screens'));

export const storeMapRouter = switchRouter({
  SelectStoreList: { screen: storeScreen('SelectStoreListScreen'), path: 'base/select-store/list' },
  SelectStoreMap: { screen: storeScreen('SelectStoreMapScreen'), path: 'base/select-store/map' },
} satisfies AppRoutes);

const storeTabsRouter = tabRouter({
  StoreMapSwitcher: {
    screen: storeScreen('StoreMapSwitcher'),
    router: storeMapRouter,
    path: 'base/select-store/list',
    options: { tabBarLabel: 'Nearest Stores' },
  },
  SelectStoreFavorites: {
    screen: storeScreen('SelectStoreFavoritesScreen'),
    path: 'base/select-store/favorites',
    options: { tabBarLabel: 'Favorites' },
  },
  SelectStoreRecent: {
    screen: storeScreen('SelectStoreRecentScreen'),
    path: 'base/select-store/recents',
    options: { tabBarLabel: 'Recents' },
  },
} satisfies AppRoutes);

const selectStoreRouter = stackRouter({
  SelectStoreRoot: { screen: storeScreen('SelectStoreTabs'), router: storeTabsRouter },
} satisfies AppRoutes);

/** Above the tabs, and in what can be seen without an account. */
export const storeRoutes = {
  SelectStore: {
    screen: () => StackScreen,
    router: selectStoreRouter,
    path: 'base/select-store',
    options: noHeader,
  },
  GorvaneIntro: { screen: storeScreen('GorvaneIntroScreen'), options: noHeader },
  StoreDetail: { screen: storeScreen('StoreDetailScreen'), path: 'base/store-detail', options: noHeader },
} satisfies AppRoutes;
