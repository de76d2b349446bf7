import { TabNavigator } from '#/router/TabNavigator';
import { tabRouter } from '#/router/tabRouter';
import type { ScreenProps } from '#/router/types';
import { tabRoutes } from './routes/tabRoutes';
import { TabBar } from './tab-bar/TabBar';

export const tabsRouter = tabRouter(tabRoutes, { home: 'Home' });

export const TabsNavigator = ({ navigation }: ScreenProps) => (
  <TabNavigator navigation={navigation} router={tabsRouter} tabBarPosition="bottom" tabBarComponent={TabBar} />
);
