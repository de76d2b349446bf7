// The rewards store, price by price, in the gateway's order.

import type { RewardStoreOffer, RewardStoreOffers } from '#/state/actions/rewards/rewardOffer';
import { filterOfflineRewardOffers, readPointsCategory } from './offerRules';

type Tier = readonly RewardStoreOffer[] | undefined;

const isRead = (category: string) => !Number.isNaN(readPointsCategory(category));

/** One price on a tile of its own. */
export type RewardStoreCategorySummary = {
  /** The customer has the points. */
  rewardAvailability: boolean;
  numberOfOffers: number;
  categoryImageUrl?: string;
  categoryName: string;
};

export function getRewardStoreOffersCatagories(
  offers: RewardStoreOffers,
  images: ReadonlyMap<string, string | undefined> | undefined,
  spendablePoints: number,
  isOnline: boolean,
): RewardStoreCategorySummary[] {
  const summaries = [...offers]
    .filter(([category]) => isRead(category))
    .map(([category, tier]) => ({
      rewardAvailability: readPointsCategory(category) <= spendablePoints,
      numberOfOffers: (isOnline ? (tier ?? []) : filterOfflineRewardOffers(tier)).length,
      categoryImageUrl: images?.get(category),
      categoryName: category,
    }));
  return isOnline ? summaries : summaries.filter(({ numberOfOffers }) => numberOfOffers > 0);
}

/** One price in the list of them all. */
export type RewardStoreSection = {
  rewardAvailability: boolean;
  title: string;
  data: Tier;
  /** Its place in the store, counting also the prices that are left out. */
  sectionIndex: number;
};

export function getRewardStoreOffersCustomData(
  offers: RewardStoreOffers,
  spendablePoints: number,
  isOnline: boolean,
): RewardStoreSection[] {
  const sections = [...offers]
    .map(([title, tier], sectionIndex) => ({
      rewardAvailability: readPointsCategory(title) <= spendablePoints,
      title,
      data: isOnline ? tier : filterOfflineRewardOffers(tier),
      sectionIndex,
    }))
    .filter(({ title }) => isRead(title));
  return isOnline ? sections : sections.filter(({ data }) => data?.length);
}
