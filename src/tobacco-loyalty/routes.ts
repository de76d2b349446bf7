import { later } from '#/foundation/later';
import type { AppRoutes } from '#/router/types';

const tobaccoScreen = later(() => import('./screens'));

export const tobaccoRoutes = {
  TobaccoRewardsStore: { screen: tobaccoScreen('TobaccoRewardsStoreScreen') },
  TobaccoRewardStoresList: { screen: tobaccoScreen('TobaccoRewardStoresListScreen'), path: 'base/tobacco-loyalty' },
  AuthorizedAgeVerificationScreen: {
    screen: tobaccoScreen('AuthorizedAgeVerificationScreen'),
    path: 'base/src/profile/AuthorizedAgeVerificationScreen',
  },
} satisfies AppRoutes;
