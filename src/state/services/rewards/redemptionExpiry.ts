import { getRewardInStoreOfferExpiryTime } from '#/foundation/commonUtils';
import { OfferCouponRedemptionType, REDEEMED_OFFER_ACTIVE_MINUTES } from '#/foundation/constants';
import { now } from '#/foundation/dates';
import { getStoreState } from '#/state/storeRef';

type Offer = { userOfferId?: string | number | null; couponRedemptionType?: string; offerEndDate?: string };

const DAY = 86_400_000;

/** Only bonus offers have the field, whatever it holds. */
export const isBonusOffer = (offer: object): boolean => 'userOfferId' in offer;

/** Until when an offer can be used that is activated now. */
export function calculateRedeemedOfferExpiryTime(offer: Offer): string | undefined {
  if (offer.couponRedemptionType === OfferCouponRedemptionType.EVERGREEN) {
    return now().plus(REDEEMED_OFFER_ACTIVE_MINUTES, 'minute').format();
  }
  if (isBonusOffer(offer)) return offer.offerEndDate;
  const minutes = getRewardInStoreOfferExpiryTime(getStoreState()?.session.preferences);
  return now().plus(Number.parseInt(minutes, 10), 'minute').format();
}

/** How near an end is, as analytics tell it. */
export const rewardRedeemptionTrackTime = (expiry: number): string =>
  expiry - Date.now() >= DAY ? 'More than a day' : 'Less than a day';
