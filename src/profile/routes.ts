import { later } from '#/foundation/later';
import type { AppRoutes } from '#/router/types';

const profileScreen = later(() => import('./screens'));

export const profileRoutes = {
  TransactionHistoryLanding: {
    screen: profileScreen('TransactionHistoryLandingScreen'),
    path: 'base/src/profile/transaction-history/TransactionHistoryLandingScreen',
  },
} satisfies AppRoutes;
