import { StyleSheet } from 'react-native';
import { permissionRoutes } from '#/app-permissions/routes';
import { BackButton } from '#/common/buttons/BackButton';
import { stackConfig } from '#/common/headers/navigatorConfig';
import { headerTitle } from '#/common/headers/ToolbarTitle';
import { colors } from '#/foundation/colors';
import { Text } from '#/foundation/Text';
import { HomeScreen } from '#/home/HomeScreen';
import { appScreen } from '#/navigation/routes/appScreen';
import { TabsNavigator, tabsRouter } from '#/navigation/TabsNavigator';
import { ForcedPasswordResetScreen } from '#/registration/ForcedPasswordResetScreen';
import { registrationRoutes } from '#/registration/routes';
import { noHeader } from '#/router/options';
import { StackNavigator } from '#/router/StackNavigator';
import { stackRouter } from '#/router/stackRouter';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { storeMapRouter, storeRoutes, storeScreen } from '#/stores/routes';
import { UnauthorizedFlowLandingScreen } from './UnauthorizedFlowLanding';

const findStoreHeader = (): ScreenOptions => ({
  headerLeft: <BackButton />,
  headerTitle: (
    <Text style={headerTitle} accessibilityRole="header" aria-level={1}>
      Find a Store
    </Text>
  ),
});

/** What can be seen without an account. */
export const unauthorizedRouter = stackRouter({
  UnauthorizedFlowLanding: { screen: () => UnauthorizedFlowLandingScreen, options: noHeader },
  Tabs: { screen: () => TabsNavigator, router: tabsRouter, path: 'base/tabs', options: noHeader },
  ...registrationRoutes,
  WebView: { screen: appScreen('WebViewScreen'), path: 'base/web-view' },
  WebViewAgeVerify: { screen: appScreen('WebViewAgeVerifyScreen'), path: 'base/web-view', options: noHeader },
  SelectStore: { ...storeRoutes.SelectStore, path: 'base/selectStore' },
  StoreDetail: storeRoutes.StoreDetail,
  // Within reach without a network, which is one of its reasons.
  ForcedPasswordReset: { screen: () => ForcedPasswordResetScreen, path: 'base/ForcedPasswordReset' },
  HomeScreen: { screen: () => HomeScreen, path: 'base/HomeScreen', options: noHeader },
  ActiveFencesScreen: permissionRoutes.ActiveFencesScreen,
  LiveActivitiesScreen: permissionRoutes.LiveActivitiesScreen,
  SelectStoreLoggedOut: {
    screen: storeScreen('StoreMapSwitcher'),
    router: storeMapRouter,
    path: 'base/selectStore',
    options: findStoreHeader,
  },
});

export const UnauthorizedFlowNavigator = ({ navigation }: ScreenProps) => (
  <StackNavigator {...stackConfig} cardStyle={styles.card} navigation={navigation} router={unauthorizedRouter} />
);

const styles = StyleSheet.create({
  card: { backgroundColor: colors.white },
});
