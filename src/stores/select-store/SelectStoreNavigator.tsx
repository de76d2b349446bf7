import { BackButton } from '#/common/buttons/BackButton';
import { topTabConfig } from '#/common/headers/navigatorConfig';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useButtonPress } from '#/common/hooks/debounce';
import { colors } from '#/foundation/colors';
import { COMMON_UPPER_HEADER_HEIGHT } from '#/foundation/constants';
import { getDeviceWidth } from '#/foundation/layout';
import { backAction } from '#/router/actions';
import { TabNavigator } from '#/router/TabNavigator';
import type { NavigatorProps, ScreenOptions } from '#/router/types';
import { clearSearchResultsAction } from '#/state/actions/stores/placeSearch';
import { clearStoresAction } from '#/state/actions/stores/stores';
import { SELECT_STORE_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import { isSignedIn } from '#/state/reducers/session/session';
import { getStoreState } from '#/state/storeRef';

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

/** Where a store is found, be it to look at or to order from. */
export const SelectStoreTabs = ({ navigation, router }: NavigatorProps) => (
  <TabNavigator {...threeTabs} navigation={navigation} router={router} />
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

SelectStoreTabs.navigationOptions = (): ScreenOptions => ({
  headerStyle: { height: COMMON_UPPER_HEADER_HEIGHT, backgroundColor: colors.white },
  headerTitle: (
    <ToolbarTitle>
      {isSignedIn() && getStoreState()?.stores.fromOrderFlow ? 'Select a Store' : 'Find a Store'}
    </ToolbarTitle>
  ),
  headerLeft: <LeaveButton />,
});
