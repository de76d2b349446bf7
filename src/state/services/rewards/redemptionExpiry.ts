import { getRewardInStoreOfferExpiryTime } from '#/foundation/commonUtils';
import {
  OfferCouponRedemptionType,
  REDEEMED_OFFER_ACTIVE_MINUTES,
  REDEEMED_REWARD_SUC_OFFER_ACTIVE_MINUTES,
} from '#/foundation/constants';
import { readDate } from '#/foundation/dates';
import { trueNow } from '#/foundation/phoneClock';
import { rewardModalRedeemExpiryTime } from '#/foundation/timeLeft';
import type { Offer } from '#/state/actions/rewards/redeemedOffer';
import { isBonusOffer } from '#/state/actions/rewards/rewardOffer';
import { getStoreState } from '#/state/storeRef';

const isEvergreen = ({ couponRedemptionType }: Offer) => couponRedemptionType === OfferCouponRedemptionType.EVERGREEN;

function getActiveMinutes() {
  const minutes = Number.parseInt(getRewardInStoreOfferExpiryTime(getStoreState()?.session.preferences), 10);
  return minutes > 0 ? minutes : REDEEMED_REWARD_SUC_OFFER_ACTIVE_MINUTES;
}

/** Until when an offer can be used that is activated now. */
export function calculateRedeemedOfferExpiryTime(offer: Offer): string {
  if (isEvergreen(offer)) return trueNow().plus(REDEEMED_OFFER_ACTIVE_MINUTES, 'minute').format();
  if (isBonusOffer(offer) && offer.offerEndDate) return offer.offerEndDate;
  return trueNow().plus(getActiveMinutes(), 'minute').format();
}

const pointsNote = (time: string) =>
  `Points will be deducted. You will have ${time} to scan this reward at checkout before it expires. Do you want to continue?`;

/** What the customer should know before an offer is activated for a store. */
export function getRedeemInStoreOfferNote(offer: Offer): string {
  if (isBonusOffer(offer)) return 'Once activated, this\nmust be used in store.';
  if (isEvergreen(offer)) return pointsNote(`${REDEEMED_OFFER_ACTIVE_MINUTES} minutes`);
  // A second more, so that the time that has just begun reads as whole.
  return pointsNote(rewardModalRedeemExpiryTime(readDate(calculateRedeemedOfferExpiryTime(offer)).ms + 1000));
}
