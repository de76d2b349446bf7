import { BackButton } from '../../common/BackButton';
import { useButtonPress } from '../../common/debounce';
import { stackConfig, topTabConfig } from '../../common/navigatorConfig';
import { ToolbarTitle } from '../../common/ToolbarTitle';
import { colors } from '../../foundation/colors';
import { COMMON_UPPER_HEADER_HEIGHT } from '../../foundation/constants';
import { getDeviceWidth } from '../../foundation/layout';
import { backAction } from '../../router/actions';
import { StackNavigator } from '../../router/StackNavigator';
import { stackRouter } from '../../router/stackRouter';
import { TabNavigator } from '../../router/TabNavigator';
import { tabRouter } from '../../router/tabRouter';
import type { ScreenOptions, ScreenProps } from '../../router/types';
import { clearSearchResultsAction } from '../../state/actions/placeSearch';
import { clearStoresAction } from '../../state/actions/stores';
import { SELECT_STORE_SCREEN } from '../../state/analytics/vocabulary';
import { useAppDispatch } from '../../state/hooks';
import { getStoreState } from '../../state/storeRef';
import { SelectStoreFavoritesScreen } from './SelectStoreFavorites';
import { SelectStoreRecentScreen } from './SelectStoreRecent';
import { StoreMapSwitcher, storeMapRouter } from './StoreMapSwitcher';

const isSignedIn = () => getStoreState()?.session.authorized === true;

const tabsRouter = tabRouter({
  StoreMapSwitcher: {
    screen: () => StoreMapSwitcher,
    router: storeMapRouter,
    path: 'base/select-store/list',
    options: { tabBarLabel: 'Nearest Stores' },
  },
  SelectStoreFavorites: {
    screen: () => SelectStoreFavoritesScreen,
    path: 'base/select-store/favorites',
    options: { tabBarLabel: 'Favorites' },
  },
  SelectStoreRecent: {
    screen: () => SelectStoreRecentScreen,
    path: 'base/select-store/recents',
    options: { tabBarLabel: 'Recents' },
  },
});

const { tabBarOptions } = topTabConfig;
const width = (getDeviceWidth() - 2 * tabBarOptions.style.paddingHorizontal) / 3;
const threeTabs = {
  ...topTabConfig,
  tabBarOptions: {
    ...tabBarOptions,
    tabStyle: { ...tabBarOptions.tabStyle, width },
    indicatorStyle: { ...tabBarOptions.indicatorStyle, width },
  },
  // Favourites and recent stores are a customer's.
  defaultNavigationOptions: () => ({ tabBarVisible: isSignedIn() }),
};

const SelectStoreTabs = ({ navigation }: ScreenProps) => (
  <TabNavigator {...threeTabs} navigation={navigation} router={tabsRouter} />
);

/** Leaves nothing behind of what was searched for. */
function LeaveButton() {
  const dispatch = useAppDispatch();
  const leave = useButtonPress(() => {
    dispatch(clearStoresAction());
    dispatch(clearSearchResultsAction());
    dispatch(backAction());
  });
  return <BackButton appScreenName={SELECT_STORE_SCREEN} onPress={leave} />;
}

const header = (): ScreenOptions => ({
  headerStyle: { height: COMMON_UPPER_HEADER_HEIGHT, backgroundColor: colors.white },
  headerTitle: (
    <ToolbarTitle>
      {isSignedIn() && getStoreState()?.stores.fromOrderFlow ? 'Select a Store' : 'Find a Store'}
    </ToolbarTitle>
  ),
  headerLeft: <LeaveButton />,
});

export const selectStoreRouter = stackRouter({
  SelectStoreRoot: { screen: () => SelectStoreTabs, router: tabsRouter, options: header },
});

/** Where a store is found, be it to look at or to order from. */
export const SelectStoreNavigator = ({ navigation }: ScreenProps) => (
  <StackNavigator {...stackConfig} navigation={navigation} router={selectStoreRouter} />
);
