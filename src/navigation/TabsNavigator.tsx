import { TabNavigator } from './engine/TabNavigator';
import { tabRouter } from './engine/tabRouter';
import type { ScreenProps } from './engine/types';
import { tabRoutes } from './routes/tabRoutes';
import { TabBar } from './tab-bar/TabBar';

export const tabsRouter = tabRouter(tabRoutes, { home: 'Home' });

export const TabsNavigator = ({ navigation }: ScreenProps) => (
  <TabNavigator navigation={navigation} router={tabsRouter} tabBarPosition="bottom" tabBarComponent={TabBar} />
);
