import { comingRoute } from '#/common/faces/ComingScreen';
import { rewardsHeader } from '#/common/headers/tabHeaders';
import { stackRouter } from '#/router/stackRouter';
import type { AppRoutes } from '#/router/types';

/** The Rewards tab. */
export const rewardsRouter = stackRouter({
  RewardsLanding: { ...comingRoute(), options: rewardsHeader },
} satisfies AppRoutes);

export const rewardsRoutes = {
  RewardStore: comingRoute(),
  RewardsTransactions: comingRoute('base/fuel-receipt/order'),
  RewardsTransactionsDetails: comingRoute('base/tabs/transaction-detail'),
  SweepstakesTransactions: comingRoute('base/src/profile/transaction-history/SweepstakesTransactionsScreen'),
  PointExpirationDetails: comingRoute('base/src/rewards/RewardsTransactionsScreen'),
} satisfies AppRoutes;
