import { stackConfig } from '../common/navigatorConfig';
import { HomeScreen } from '../home/HomeScreen';
import { StackNavigator } from '../router/StackNavigator';
import { stackRouter } from '../router/stackRouter';
import type { ScreenProps } from '../router/types';
import { homeHeader } from './headers/tabHeaders';

export const homeRouter = stackRouter({ HomeRoot: { screen: () => HomeScreen, options: homeHeader } });

export const HomeNavigator = ({ navigation }: ScreenProps) => (
  <StackNavigator {...stackConfig} navigation={navigation} router={homeRouter} />
);
