/*
 * Puts an offer into the customer's selection or takes it out again. Both ways share one request
 * that differs in the last part of its address, and sendWithId supplies its basic headers and the
 * credentials.
 */
import { API_HOST_MG } from '#/foundation/config';
import { OfferProductCategory } from '#/foundation/constants';
import type { Offer } from '#/state/actions/rewards/redeemedOffer';
import { isBonusOffer } from '#/state/actions/rewards/rewardOffer';
import { postWithAuthorization } from '#/state/services/apiClient';
import { sendWithId } from '#/state/services/session/sendWithId';

/**
 * A condition that fails spreads nothing, so its key is absent from the body, not false. What is
 * in more comes last and would replace an equal key.
 */
const change = (way: 'select' | 'deselect', offer: Offer, more: object = {}) =>
  sendWithId((headers, { customerId, deviceId = '' }) =>
    postWithAuthorization({
      url: `${API_HOST_MG}/customerAccount/loyalty/offer/${way}`,
      headers: { ...headers, 'VRK-deviceID': deviceId },
      body: {
        customerId,
        offerId: offer.offerId,
        rootOfferId: offer.rootOfferId,
        ...(isBonusOffer(offer) && { userOfferId: offer.userOfferId }),
        ...(offer.isFuelOffer && { offerProductCategory: OfferProductCategory.FUEL }),
        ...more,
      },
    }),
  );

/** Puts an offer into the order, or aside for the next purchase of fuel. */
export const selectReward = (offer: Offer) =>
  change('select', offer, offer.amsOfferId ? { amsOfferId: offer.amsOfferId } : {});
/**
 * Sends no amsOfferId, even for an offer that was selected with one.
 */
export const removeSelectedReward = (offer: Offer) => change('deselect', offer);
