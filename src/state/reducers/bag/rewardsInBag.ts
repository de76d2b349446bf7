import { RewardsBagType } from '#/foundation/constants';
import { isRewardsFirstCategoryCanAddInBag } from '#/foundation/orderItemHelpers';
import { getEligibleBagBonusOffers, getEligibleRewardStoreOffers } from '#/state/reducers/rewards/offerRules';
import { getSpendablePoints } from '#/state/reducers/rewards/spendablePoints';
import type { RootState } from '#/state/storeRef';

type Rewards = Pick<RootState, 'rewards' | 'redeemedRewards'>;

/** All that the customer can put into an order. */
export function getRewardsForBag(state: Rewards) {
  const { bonusOffers, rewardStoreOffers } = state.rewards;
  return {
    bonusOffers: getEligibleBagBonusOffers(bonusOffers),
    rewardStoreOffers: getEligibleRewardStoreOffers(rewardStoreOffers, getSpendablePoints(state)),
  };
}

/** Whether a reward takes something off the order. Those that match nothing in the bag wait there. */
export const isRewardApplied = ({ currentOrder }: Pick<RootState, 'currentOrder'>): boolean =>
  currentOrder.inBagOffers.some(({ applicability }) => applicability !== RewardsBagType.INAPPLICABLE);

/** Whether there may be more to put into an order that has a reward already. */
export const rewardPointIsAvailable = (state: Rewards): boolean =>
  getEligibleBagBonusOffers(state.rewards.bonusOffers).length > 0 ||
  isRewardsFirstCategoryCanAddInBag({ ...state.rewards, availablePoints: getSpendablePoints(state) });

/** Whether there is neither a reward in the bag nor one that could go in. */
export function bonusOffersAndEnoughRewardPointIsNotAvailable(state: Rewards, inBagOffers: readonly unknown[]) {
  if (inBagOffers.length > 0) return false;
  const { bonusOffers, rewardStoreOffers } = getRewardsForBag(state);
  return bonusOffers.length === 0 && rewardStoreOffers.size === 0;
}
