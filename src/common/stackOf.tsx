/*
 * Builds a nested stack from a table of routes, as the two parts a route entry needs.
 */
import { type StackConfig, StackNavigator } from '../navigation/engine/StackNavigator';
import { stackRouter } from '../navigation/engine/stackRouter';
import type { RouteEntry, RouteTable, ScreenProps } from '../navigation/engine/types';
import { stackConfig } from './navigatorConfig';

/** A route that holds a stack of its own. */
export function stackOf(
  routes: RouteTable,
  config: StackConfig = stackConfig,
): Required<Pick<RouteEntry, 'screen' | 'router'>> {
  // Made once for each call and shared by the drawn stack and the returned entry, so both go by
  // the same routes.
  const router = stackRouter(routes);
  const Stack = ({ navigation }: ScreenProps) => <StackNavigator {...config} navigation={navigation} router={router} />;
  return { screen: () => Stack, router };
}
