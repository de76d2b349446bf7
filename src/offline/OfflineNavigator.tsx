import { comingRoute } from '#/common/faces/ComingScreen';
import { stackConfig } from '#/common/headers/navigatorConfig';
import { noHeader } from '#/router/options';
import { StackNavigator } from '#/router/StackNavigator';
import { stackRouter } from '#/router/stackRouter';
import type { ScreenProps } from '#/router/types';
import { OfflineCardsScreen } from './OfflineCards';
import { OfflineLandingScreen } from './OfflineLanding';

export const offlineRouter = stackRouter({
  OfflineLanding: { screen: () => OfflineLandingScreen, options: noHeader },
  OfflineCards: { screen: () => OfflineCardsScreen, options: noHeader },
  RewardsLanding: comingRoute(),
  RewardStore: comingRoute(),
});

export const OfflineNavigator = ({ navigation }: ScreenProps) => (
  <StackNavigator {...stackConfig} navigation={navigation} router={offlineRouter} />
);
