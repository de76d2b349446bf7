import { API_HOST_MG } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type { Offer } from '#/state/actions/rewards/rewards';
import type { TobaccoRewardsResponse } from '#/state/actions/tobacco/tobacco';
import { getWithAuthorization, putWithAuthorization } from '#/state/services/apiClient';

/** What the programme for adults has at one of its stores. */
export const getUserTobaccoRewards = (storeNumber: string) =>
  getWithAuthorization<TobaccoRewardsResponse>({
    url: `${API_HOST_MG}/customer/rewards/tobacco?includeExtras=true`,
    headers: { 'VRK-storeNumber': storeNumber },
  });

/** The customer stands at the register, and it may take a second try. */
const REDEMPTION_TIMEOUT = 10_000;

export const tobaccoRewardRedemption = (offer: Offer, storeNumber: string) =>
  putWithAuthorization({
    url: `${API_HOST_MG}/customer/rewards/tobacco/redeem`,
    headers: { 'VRK-storeNumber': storeNumber, 'Content-Type': CONTENT_TYPE },
    body: {
      offerId: offer.offerId,
      couponCode: offer.couponCode || undefined,
      amsOfferId: offer.amsOfferId || undefined,
      rootOfferId: offer.rootOfferId || undefined,
      userOfferId: offer.userOfferId || undefined,
      couponRedemptionType: offer.couponRedemptionType,
    },
    timeout: REDEMPTION_TIMEOUT,
  });
