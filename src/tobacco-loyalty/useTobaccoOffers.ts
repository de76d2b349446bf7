import { useMemo } from 'react';
import { getAgeVerifiedTobaccoOfferEnableText, isTobaccoLoyaltyAgeVerifyOfferEnable } from '#/foundation/commonUtils';
import { useAppSelector } from '#/state/hooks';
import { isAgeVerified as findIsAgeVerified } from '#/state/reducers/account/customer';
import { getAvailableTobaccoOffer, getLockedTobaccoOffer } from '#/state/reducers/rewards/ageRestrictedOffers';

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
  const split = useMemo(
    () => ({
      available: getAvailableTobaccoOffer(tobaccoOffers, isUserAgeSelfVerified, isAgeVerified),
      locked: getLockedTobaccoOffer(tobaccoOffers, isUserAgeSelfVerified, isAgeVerified),
    }),
    [tobaccoOffers, isUserAgeSelfVerified, isAgeVerified],
  );
  // Whose word alone the chain has taken can prove the age, also while the account can't be read.
  const canProveAge = isUserAgeSelfVerified && !isAgeVerified;
  return { ...split, tobaccoOffers, canProveAge, isUnproved: canProveAge || (isAccountRead && !isAgeVerified) };
}

export type TobaccoOfferSplit = ReturnType<typeof useTobaccoOffers>;
