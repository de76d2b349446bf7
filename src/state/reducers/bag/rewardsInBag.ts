import { isRewardsFirstCategoryCanAddInBag } from '#/foundation/orderItemHelpers';
import type { RootState } from '#/state/storeRef';

type Rewards = Pick<RootState['rewards'], 'bonusOffers' | 'rewardStoreOffers' | 'availablePoints'>;
type Offer = { readonly redemptionChannels?: readonly string[] | null };

/** Some are for the register alone. */
const isForOrders = ({ redemptionChannels }: Offer) => redemptionChannels?.includes('IN_APP') ?? false;

/** Whether the customer has anything to put into an order. */
export const rewardPointIsAvailable = (rewards: Rewards): boolean =>
  rewards.bonusOffers.some(isForOrders) || isRewardsFirstCategoryCanAddInBag(rewards);

/** Whether there is neither a reward in the bag nor one that could go in. */
export function bonusOffersAndEnoughRewardPointIsNotAvailable(rewards: Rewards, inBagOffers: readonly unknown[]) {
  if (inBagOffers.length > 0) return false;
  const isAffordable = [...rewards.rewardStoreOffers].some(
    ([price, offers]) => Number(price) <= (rewards.availablePoints ?? 0) && offers?.some(isForOrders),
  );
  return !isAffordable && !rewards.bonusOffers.some(isForOrders);
}
