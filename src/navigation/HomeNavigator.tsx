import { stackConfig } from '../common/navigatorConfig';
import { HomeScreen } from '../home/HomeScreen';
import { StackNavigator } from './engine/StackNavigator';
import { stackRouter } from './engine/stackRouter';
import type { ScreenProps } from './engine/types';
import { homeHeader } from './headers/tabHeaders';

export const homeRouter = stackRouter({ HomeRoot: { screen: () => HomeScreen, options: homeHeader } });

export const HomeNavigator = ({ navigation }: ScreenProps) => (
  <StackNavigator {...stackConfig} navigation={navigation} router={homeRouter} />
);
