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
    /** The customer has the points for the offer. A bonus offer needs none. */
    isUnlocked,
    /** The offer can be used now. A purchase of fuel takes only one offer. */
    isOpen: isUnlocked && !(offer.isFuelOffer && isFuelOfferSelected),
  };
}

export type OfferStanding = ReturnType<typeof useOfferStanding>;
