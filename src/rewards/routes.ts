import { comingRoute } from '#/common/faces/ComingScreen';
import { rewardsHeader, rewardsPageHeader } from '#/common/headers/tabHeaders';
import { later } from '#/foundation/later';
import { stackRouter } from '#/router/stackRouter';
import type { AppRoutes } from '#/router/types';

const screen = later(() => import('./screens'));

const landing = { screen: screen('RewardsLandingScreen') };
const store = { screen: screen('RewardStoreScreen'), options: rewardsPageHeader };

/** The Rewards tab. */
export const rewardsRouter = stackRouter({
  RewardsLanding: { ...landing, options: rewardsHeader },
} satisfies AppRoutes);

export const rewardsRoutes = {
  RewardStore: store,
  RewardsTransactions: comingRoute('base/fuel-receipt/order'),
  RewardsTransactionsDetails: comingRoute('base/tabs/transaction-detail'),
  SweepstakesTransactions: comingRoute('base/src/profile/transaction-history/SweepstakesTransactionsScreen'),
  PointExpirationDetails: comingRoute('base/src/rewards/RewardsTransactionsScreen'),
} satisfies AppRoutes;

/** What of them works without a network. */
export const offlineRewardsRoutes = {
  RewardsLanding: { ...landing, options: rewardsPageHeader },
  RewardStore: store,
} satisfies AppRoutes;
