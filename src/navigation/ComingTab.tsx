import { ComingScreen } from '#/common/faces/ComingScreen';
import { stackConfig } from '#/common/headers/navigatorConfig';
import { StackNavigator } from '#/router/StackNavigator';
import { stackRouter } from '#/router/stackRouter';
import type { NavigationOptions, ScreenProps } from '#/router/types';
import { fuelHeader, rewardsHeader } from './headers/tabHeaders';

const comingStack = (routeName: string, options: NavigationOptions) =>
  stackRouter({ [routeName]: { screen: () => ComingScreen, options } });

/** The first screens of the tabs that have no stack of their own yet, by the names of the tabs. */
export const comingTabs = {
  Fuel: comingStack('FuelLanding', fuelHeader),
  Rewards: comingStack('RewardsLanding', rewardsHeader),
};

const isComing = (name: string): name is keyof typeof comingTabs => Object.hasOwn(comingTabs, name);

export function ComingTab({ navigation }: ScreenProps) {
  const { routeName } = navigation.state;
  return (
    isComing(routeName) && <StackNavigator {...stackConfig} navigation={navigation} router={comingTabs[routeName]} />
  );
}
