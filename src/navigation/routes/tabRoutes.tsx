import type { ComponentType } from 'react';
import { StackScreen } from '#/common/faces/StackScreen';
import type { IconName } from '#/common/pictures/Icon';
import { HomeScreen } from '#/home/HomeScreen';
import { orderRouter } from '#/order/menu/routes';
import { payScreen } from '#/pay/routes';
import { stackRouter } from '#/router/stackRouter';
import type { AppRoutes, TabOptions } from '#/router/types';
import { ComingTab, comingTabs } from '../ComingTab';
import { homeHeader, payHeader } from '../headers/tabHeaders';
import { ConnectedRewardBadge } from '../tab-bar/RewardBadge';
import { TabIcon } from '../tab-bar/TabIcon';

const withIcon = (name: IconName, Badge?: ComponentType): TabOptions => ({
  tabBarIcon: ({ focused }) => (
    <TabIcon name={name} focused={focused}>
      {Badge && <Badge />}
    </TabIcon>
  ),
});

const payRouter = stackRouter({ PayRoot: { screen: payScreen('PayScreen'), options: payHeader } });
const homeRouter = stackRouter({ HomeRoot: { screen: () => HomeScreen, options: homeHeader } });

/** In the order of `TABS_INDEX`. */
export const tabRoutes = {
  Home: { screen: () => StackScreen, router: homeRouter, path: 'base/tabs/home', options: withIcon('home') },
  Fuel: { screen: () => ComingTab, router: comingTabs.Fuel, path: 'base/tabs/fuel', options: withIcon('fuel') },
  Order: { screen: () => StackScreen, router: orderRouter, path: 'base/tabs/order', options: withIcon('food') },
  Rewards: {
    screen: () => ComingTab,
    router: comingTabs.Rewards,
    path: 'base/tabs/rewards',
    options: withIcon('rewards', ConnectedRewardBadge),
  },
  Scan: { screen: () => StackScreen, router: payRouter, path: 'base/tabs/pay', options: withIcon('scan') },
} satisfies AppRoutes;
