// Which offers of the age-restricted programme a customer can have, and which wait for a proof of age.

import { TobaccoOfferOwner } from '#/foundation/constants';
import type { BonusOffer } from '#/state/actions/rewards/rewardOffer';

type Offers = readonly BonusOffer[] | undefined;

const isOfMaker = ({ offerOwner }: BonusOffer) => offerOwner === TobaccoOfferOwner.MFG_ALTRIA;

/**
 * Only a customer who is self-verified and nothing more has offers waiting here. The maker’s are
 * never among them, since they are available whatever the flags say.
 */
export const getLockedTobaccoOffer = (
  offers: Offers,
  isUserAgeSelfVerified: boolean,
  isAgeVerified = false,
): BonusOffer[] =>
  isUserAgeSelfVerified && !isAgeVerified
    ? (offers ?? []).filter(offer => offer.eaivRequired && offer.offerOwner === TobaccoOfferOwner.RUVO)
    : [];

export function getAvailableTobaccoOffer(
  offers: Offers,
  isUserAgeSelfVerified: boolean,
  isAgeVerified = false,
): BonusOffer[] {
  // The two checks open separate sets: isAgeVerified those with eaivRequired, self-verification
  // those without. If both flags are set, isAgeVerified decides alone.
  const isUnlocked = ({ eaivRequired }: BonusOffer) =>
    isAgeVerified ? eaivRequired === true : isUserAgeSelfVerified && !eaivRequired;
  return (offers ?? []).filter(offer => isOfMaker(offer) || isUnlocked(offer));
}
