import { stackConfig } from '#/common/headers/navigatorConfig';
import { StackNavigator } from '#/router/StackNavigator';
import { stackRouter } from '#/router/stackRouter';
import type { ScreenProps } from '#/router/types';
import { rootRoutes } from './routes/rootRoutes';

export const rootRouter = stackRouter(rootRoutes, 'Tabs');

/** The signed-in app: the tabs, and whatever is opened above them. */
export const RootNavigator = ({ navigation }: ScreenProps) => (
  <StackNavigator {...stackConfig} navigation={navigation} router={rootRouter} />
);
