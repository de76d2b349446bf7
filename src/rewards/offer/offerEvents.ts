// What analytics hear of an offer.

import { isBonusOffer, type Offer } from '#/state/actions/rewards/rewards';
import { trackUserViewRedeemModal } from '#/state/analytics/redemption';
import { trackWhenUserViewAnyRewardDetails } from '#/state/analytics/rewards';
import { AVAILABLE, BONUS_REWARDS, EARNED_REWARDS, EventHeaderTags, UNAVAILABLE } from '#/state/analytics/vocabulary';

/**
 * A title of null becomes undefined here. The const assertion keeps the kind of reward as a
 * literal type, not a plain string.
 */
export const describeOffer = (offer: Offer) =>
  ({
    rewardName: offer.title ?? undefined,
    typeOfRewards: isBonusOffer(offer) ? BONUS_REWARDS : EARNED_REWARDS,
  }) as const;

const describeAvailability = (isUnlocked: boolean): typeof AVAILABLE | typeof UNAVAILABLE =>
  isUnlocked ? AVAILABLE : UNAVAILABLE;

/**
 * The caller says whether the offer is unlocked, since that hangs on the customer's points and not
 * on the offer alone.
 */
export const describeOfferedReward = (offer: Offer, isUnlocked: boolean) => ({
  ...describeOffer(offer),
  componentValue: describeAvailability(isUnlocked),
  campaignId: offer.campaignId ?? undefined,
});

/**
 * One view sends two events. The first names the kind of dialog by whether it is a bonus offer,
 * the second tells whether the customer can have it.
 */
export function trackOfferView(offer: Offer, isUnlocked: boolean) {
  const { MODAL, REDEMPTION_TIMER_CONFIRMATION_MODAL } = EventHeaderTags;
  trackUserViewRedeemModal(offer, isBonusOffer(offer) ? MODAL : REDEMPTION_TIMER_CONFIRMATION_MODAL);
  trackWhenUserViewAnyRewardDetails({ ...describeOffer(offer), rewardState: describeAvailability(isUnlocked) });
}
