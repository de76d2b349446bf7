import { isBonusOffer, type Offer } from '#/state/actions/rewards/rewards';
import { useAppSelector, useIsOnline } from '#/state/hooks';
import { getSpendablePoints } from '#/state/reducers/rewards/spendablePoints';

/** Whether the customer can have an offer now. */
export function useOfferStanding(offer: Offer) {
  const isOnline = useIsOnline();
  const isFuelOfferSelected = useAppSelector(state => state.rewards.isFuelOfferSelected);
  const points = useAppSelector(getSpendablePoints);
  const isUnlocked = isBonusOffer(offer) || points >= (offer.points ?? Number.POSITIVE_INFINITY);
  return {
    isOnline,
    isFuelOfferSelected,
    /** The points are there; a bonus offer needs none. */
    isUnlocked,
    /** Nothing else is in the way either: a purchase of fuel takes one offer. */
    isOpen: isUnlocked && !(offer.isFuelOffer && isFuelOfferSelected),
  };
}

export type OfferStanding = ReturnType<typeof useOfferStanding>;
