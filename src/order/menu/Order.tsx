/*
 * Shows the tab navigator, with the page for choosing a store added while there is none. The
 * navigator is rendered in both cases, and the FadingView around it is told whether it should be
 * visible. On focus the screen ends the app's loading sign unless something asked for is still
 * loading.
 */
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { PopButton } from '#/common/buttons/PopButton';
import { BagButton } from '#/common/headers/BagButton';
import { topTabConfig } from '#/common/headers/navigatorConfig';
import { OrderTitle } from '#/common/order/OrderTitle';
import { FadingView } from '#/common/pictures/FadingView';
import { colors } from '#/foundation/colors';
import { COMMON_UPPER_HEADER_HEIGHT } from '#/foundation/constants';
import { TabNavigator } from '#/router/TabNavigator';
import type { NavigatorProps, ScreenOptions, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { hideLoadingAction } from '#/state/actions/app/common';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { MenuStoreNotSelectedScreen } from './MenuStoreNotSelected';

/** What the chosen store makes; without a store a taste of it. */
export function OrderScreen({ navigation, router }: NavigatorProps) {
  const dispatch = useAppDispatch();
  const hasStore = useAppSelector(state => Boolean(state.orderSetup.orderSelectedStore));
  // Gives the focus handler the state of that very moment. Values selected during the last render
  // could miss a load that began just before the focus.
  const { getState } = useStore<RootState>();
  useNavigationEvent(navigation, 'didFocus', () => {
    // An ad, a link or a saved item can have asked for one of its items just now, which is waited for here.
    const { menu, item, comboDetails, productGroupMenuItem } = getState();
    // One busy slice is enough to keep the sign: with only comboDetails loading, nothing is
    // hidden.
    const isLoading = [menu, item, comboDetails, productGroupMenuItem].some(slice => slice.isLoading);
    if (!isLoading) dispatch(hideLoadingAction());
  });
  return (
    <>
      {!hasStore && <MenuStoreNotSelectedScreen navigation={navigation} />}
      <FadingView isVisible={hasStore} style={StyleSheet.absoluteFill}>
        <TabNavigator {...topTabConfig} navigation={navigation} router={router} />
      </FadingView>
    </>
  );
}

/** Whether the menu shows a page above its first one. */
function isInsideMenu({ state }: ScreenProps['navigation']) {
  const tab = state.routes?.[state.index ?? 0];
  // OrderMenu at index 1 gives true, at index 0 false, and another tab gives false whatever its
  // index. Missing routes give false as well, and a missing index counts as 0.
  return tab?.routeName === 'OrderMenu' && (tab.index ?? 0) > 0;
}

// The pop button is present on each tab and page, and only its isVisible flag follows the
// navigation state.
OrderScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  headerStyle: {
    height: COMMON_UPPER_HEADER_HEIGHT,
    borderBottomWidth: 0,
    backgroundColor: colors.white,
  },
  headerTitle: <OrderTitle />,
  headerLeft: <PopButton isVisible={isInsideMenu(navigation)} testID="order_tab_pop_button" />,
  headerRight: <BagButton />,
});
