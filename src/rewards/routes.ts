/*
 * Ties the names of the rewards routes to their screens, for the tab, for the pages beyond it and
 * for offline use. The screens come through a deferred import, so these tables can be built
 * without their code.
 */
import { rewardsHeader, rewardsPageHeader } from '#/common/headers/tabHeaders';
import { later } from '#/foundation/later';
import { stackRouter } from '#/router/stackRouter';
import type { AppRoutes } from '#/router/types';

const screen = later(() => import('./screens'));

/**
 * Holds no options, since the tab and the offline list give this screen different headers. The
 * store below has one header in both lists and carries it along.
 */
const landing = { screen: screen('RewardsLandingScreen') };
const store = { screen: screen('RewardStoreScreen'), options: rewardsPageHeader };

/** The Rewards tab. */
export const rewardsRouter = stackRouter({
  RewardsLanding: { ...landing, options: rewardsHeader },
} satisfies AppRoutes);

/**
 * Checked against AppRoutes with satisfies, which keeps the exact route names in the type, where
 * an annotation would widen them.
 */
export const rewardsRoutes = {
  RewardStore: store,
  RewardsTransactions: { screen: screen('RewardsTransactionsScreen'), path: 'base/fuel-receipt/order' },
  RewardsTransactionsDetails: {
    screen: screen('RewardsTransactionsDetailsScreen'),
    path: 'base/tabs/transaction-detail',
  },
  SweepstakesTransactions: {
    screen: screen('SweepstakesTransactionsScreen'),
    path: 'base/src/profile/transaction-history/SweepstakesTransactionsScreen',
  },
  PointExpirationDetails: {
    screen: screen('PointExpirationDetailsScreen'),
    path: 'base/src/rewards/RewardsTransactionsScreen',
  },
} satisfies AppRoutes;

/** What of them works without a network. */
export const offlineRewardsRoutes = {
  RewardsLanding: { ...landing, options: rewardsPageHeader },
  RewardStore: store,
} satisfies AppRoutes;
