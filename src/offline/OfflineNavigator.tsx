import { stackConfig } from '#/common/headers/navigatorConfig';
import { offlineRewardsRoutes } from '#/rewards/routes';
import { noHeader } from '#/router/options';
import { StackNavigator } from '#/router/StackNavigator';
import { stackRouter } from '#/router/stackRouter';
import type { ScreenProps } from '#/router/types';
import { OfflineCardsScreen } from './OfflineCards';
import { OfflineLandingScreen } from './OfflineLanding';

export const offlineRouter = stackRouter({
  OfflineLanding: { screen: () => OfflineLandingScreen, options: noHeader },
  OfflineCards: { screen: () => OfflineCardsScreen, options: noHeader },
  ...offlineRewardsRoutes,
});

export const OfflineNavigator = ({ navigation }: ScreenProps) => (
  <StackNavigator {...stackConfig} navigation={navigation} router={offlineRouter} />
);
