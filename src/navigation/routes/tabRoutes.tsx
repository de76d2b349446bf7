import type { ComponentType } from 'react';
import { StackScreen } from '#/common/faces/StackScreen';
import { homeHeader, payHeader } from '#/common/headers/tabHeaders';
import type { IconName } from '#/common/pictures/Icon';
import { fuelRouter } from '#/fuel/routes';
import { HomeScreen } from '#/home/HomeScreen';
import { orderRouter } from '#/order/menu/routes';
import { payScreen } from '#/pay/routes';
import { rewardsRouter } from '#/rewards/routes';
import { stackRouter } from '#/router/stackRouter';
import type { AppRoutes, TabOptions } from '#/router/types';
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
  Fuel: { screen: () => StackScreen, router: fuelRouter, path: 'base/tabs/fuel', options: withIcon('fuel') },
  Order: { screen: () => StackScreen, router: orderRouter, path: 'base/tabs/order', options: withIcon('food') },
  Rewards: {
    screen: () => StackScreen,
    router: rewardsRouter,
    path: 'base/tabs/rewards',
    options: withIcon('rewards', ConnectedRewardBadge),
  },
  Scan: { screen: () => StackScreen, router: payRouter, path: 'base/tabs/pay', options: withIcon('scan') },
} satisfies AppRoutes;
