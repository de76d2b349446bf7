import { trueNow } from '#/foundation/phoneClock';
import type { Offer, OpenSelection } from '#/state/actions/rewards/redeemedOffer';
import type { RootState } from '#/state/storeRef';
import { isSameOffer } from './redeemedOffers';

type Rewards = Pick<RootState['rewards'], 'bonusOffers' | 'rewardStoreOffers'>;

/** How often an offer is in the order, or aside for fuel. */
export function countChosen({ bonusOffers, rewardStoreOffers }: Rewards, offer: Offer): number {
  const all: Offer[] = [...bonusOffers, ...[...rewardStoreOffers.values()].flatMap(tier => tier ?? [])];
  const { isOfferInBag, isFuelOfferClaimed, countOfferInBag } = all.find(one => isSameOffer(one, offer)) ?? {};
  return isOfferInBag || isFuelOfferClaimed ? 1 : (countOfferInBag ?? 0);
}

export const withoutSelection = (selections: readonly OpenSelection[], gone: Offer) =>
  selections.filter(({ offer }) => !isSameOffer(offer, gone));

/**
 * Whether the gateway may still add the offer: it isn't in the order yet, and the time for that isn't over. Without a list of
 * offers nobody can tell, so it stays open.
 */
export const isSelectionOpen = (rewards: Rewards, { offer, openUntil, chosenBefore }: OpenSelection) => {
  const isListed = rewards.bonusOffers.length + rewards.rewardStoreOffers.size > 0;
  return countChosen(rewards, offer) <= chosenBefore && (trueNow().ms < openUntil || !isListed);
};
