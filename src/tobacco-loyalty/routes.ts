import { comingRoute } from '#/common/faces/ComingScreen';
import type { AppRoutes } from '#/router/types';

export const tobaccoRoutes = {
  TobaccoRewardsStore: comingRoute(),
  TobaccoRewardStoresList: comingRoute('base/tobacco-loyalty'),
  AuthorizedAgeVerificationScreen: comingRoute('base/src/profile/AuthorizedAgeVerificationScreen'),
} satisfies AppRoutes;
