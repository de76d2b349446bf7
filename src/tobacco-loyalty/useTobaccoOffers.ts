import { useClock } from '#/common/hooks/useClock';
import { getAgeVerifiedTobaccoOfferEnableText, isTobaccoLoyaltyAgeVerifyOfferEnable } from '#/foundation/commonUtils';
import { useAppSelector } from '#/state/hooks';
import { isAgeVerified as findIsAgeVerified } from '#/state/reducers/account/customer';
import { getAvailableTobaccoOffer, getLockedTobaccoOffer } from '#/state/reducers/rewards/ageRestrictedOffers';
import { isOver } from '#/state/reducers/rewards/offerEnds';

/** What the chain gives for a proof of age, if anything. */
export function useProofReward() {
  const preferences = useAppSelector(state => state.session.preferences);
  return isTobaccoLoyaltyAgeVerifyOfferEnable(preferences)
    ? getAgeVerifiedTobaccoOfferEnableText(preferences) || undefined
    : undefined;
}

/** The offers as this customer may see them. */
export function useTobaccoOffers() {
  const { tobaccoOffers, isUserAgeSelfVerified } = useAppSelector(state => state.tobaccoLoyalty);
  const isAgeVerified = useAppSelector(findIsAgeVerified);
  const isAccountRead = useAppSelector(state => state.customer.verificationCategory !== null);
  useClock();
  const offers = tobaccoOffers?.filter(offer => !isOver(offer));
  // Whose word alone the chain has taken can prove the age, also while the account can't be read.
  const canProveAge = isUserAgeSelfVerified && !isAgeVerified;
  return {
    available: getAvailableTobaccoOffer(offers, isUserAgeSelfVerified, isAgeVerified),
    locked: getLockedTobaccoOffer(offers, isUserAgeSelfVerified, isAgeVerified),
    tobaccoOffers,
    canProveAge,
    isUnproved: canProveAge || (isAccountRead && !isAgeVerified),
  };
}

export type TobaccoOfferSplit = ReturnType<typeof useTobaccoOffers>;
