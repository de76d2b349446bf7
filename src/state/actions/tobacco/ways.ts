import { navigateAction, to } from '#/router/actions';

/** The offers for adults are those of a store: without one it is chosen first. */
export const toTobaccoRewards = (storeNumber: string | undefined) => {
  const routeName = storeNumber ? 'TobaccoRewardsStore' : 'TobaccoRewardStoresList';
  return navigateAction(to(routeName));
};
