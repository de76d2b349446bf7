import { API_HOST_MG } from '#/foundation/config';
import { ApiTimeout, CONTENT_TYPE, OfferProductCategory } from '#/foundation/constants';
import type { Offer } from '#/state/actions/rewards/redeemedOffer';
import { isBonusOffer } from '#/state/actions/rewards/rewardOffer';
import { postWithAuthorization } from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

const change = (way: 'select' | 'deselect', offer: Offer, more: object = {}) =>
  withStoredCredentials(({ customerId, deviceId = '' }) =>
    postWithAuthorization({
      url: `${API_HOST_MG}/customerAccount/loyalty/offer/${way}`,
      headers: { 'VRK-deviceID': deviceId, 'Content-Type': CONTENT_TYPE },
      body: {
        customerId,
        offerId: offer.offerId,
        rootOfferId: offer.rootOfferId,
        ...(isBonusOffer(offer) && { userOfferId: offer.userOfferId }),
        ...(offer.isFuelOffer && { offerProductCategory: OfferProductCategory.FUEL }),
        ...more,
      },
      timeout: ApiTimeout.THIRTY_SECONDS,
    }),
  );

/** Puts an offer into the order, or aside for the next purchase of fuel. */
export const selectReward = (offer: Offer) =>
  change('select', offer, offer.amsOfferId ? { amsOfferId: offer.amsOfferId } : {});
export const removeSelectedReward = (offer: Offer) => change('deselect', offer);
