import { ComingScreen } from '../common/ComingScreen';
import { stackConfig } from '../common/navigatorConfig';
import { StackNavigator } from '../navigation/engine/StackNavigator';
import { stackRouter } from '../navigation/engine/stackRouter';
import type { ScreenProps } from '../navigation/engine/types';
import { OfflineCardsScreen } from './OfflineCards';
import { OfflineLandingScreen } from './OfflineLanding';

const noHeader = { header: null } as const;

export const offlineRouter = stackRouter({
  OfflineLanding: { screen: () => OfflineLandingScreen, options: noHeader },
  OfflineCards: { screen: () => OfflineCardsScreen, options: noHeader },
  RewardsLanding: { screen: () => ComingScreen },
  RewardStore: { screen: () => ComingScreen },
});

export const OfflineNavigator = ({ navigation }: ScreenProps) => (
  <StackNavigator {...stackConfig} navigation={navigation} router={offlineRouter} />
);
