import { ComingScreen } from '../../common/ComingScreen';
import type { IconName } from '../../common/Icon';
import { stackOf } from '../../common/stackOf';
import type { RouteEntry, RouteTable, ScreenOptions } from '../engine/types';
import { fuelHeader, homeHeader, orderHeader, payHeader, rewardsHeader } from '../headers/tabHeaders';
import { ConnectedRewardBadge } from '../tab-bar/RewardBadge';
import { TabIcon } from '../tab-bar/TabIcon';

export const HomeNavigator = stackOf({ HomeRoot: { screen: () => ComingScreen, options: homeHeader } });

/** A tab whose screens come later. */
const comingTab = (routeName: string, options: RouteEntry['options']) =>
  stackOf({ [routeName]: { screen: () => ComingScreen, options } });

const tab = (tabBarLabel: string, icon: IconName, badge?: ScreenOptions['tabBarIcon']): ScreenOptions => ({
  tabBarLabel,
  tabBarIcon: tabProps => <TabIcon name={icon} {...tabProps} badge={badge?.(tabProps)} />,
});

/** In the order of `TABS_INDEX`. */
export const tabRoutes = {
  Home: { ...HomeNavigator, path: 'base/tabs/home', options: tab('Home', 'home') },
  Fuel: { ...comingTab('FuelLanding', fuelHeader), path: 'base/tabs/fuel', options: tab('Fuel', 'fuel') },
  Order: { ...comingTab('OrderRoot', orderHeader), path: 'base/tabs/order', options: tab('Order', 'food') },
  Rewards: {
    ...comingTab('RewardsLanding', rewardsHeader),
    path: 'base/tabs/rewards',
    options: tab('Rewards', 'rewards', () => <ConnectedRewardBadge />),
  },
  Scan: { ...comingTab('PayRoot', payHeader), path: 'base/tabs/pay', options: tab('Scan', 'scan') },
} satisfies RouteTable;
