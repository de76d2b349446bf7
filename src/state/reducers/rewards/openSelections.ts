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

/** The gateway has added the offer since the customer asked for it. */
export const isChosen = (rewards: Rewards, { offer, chosenBefore }: OpenSelection) =>
  countChosen(rewards, offer) > chosenBefore;

export const withoutSelection = (selections: readonly OpenSelection[], gone: Offer) =>
  selections.filter(({ offer }) => !isSameOffer(offer, gone));

/**
 * Whether the gateway may still add the offer: it isn't in the order yet, and the time for that isn't over. Without a list of
 * offers nobody can tell, so it stays open.
 */
export const isSelectionOpen = (rewards: Rewards, selection: OpenSelection) => {
  const isListed = rewards.bonusOffers.length + rewards.rewardStoreOffers.size > 0;
  return !isChosen(rewards, selection) && (trueNow().ms < selection.openUntil || !isListed);
};
