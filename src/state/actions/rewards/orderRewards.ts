import type { ApiError } from '#/foundation/errors';
import type { InBagOffer } from '#/state/actions/bag/inBagOffer';
import type { ReviewOrderRequest } from '#/state/actions/bag/order';
import type { Offer } from './redeemedOffer';

export const DESELECT_OFFER_FROM_BAG = 'DESELECT_OFFER_FROM_BAG';
export const DESELECT_OFFER_FROM_REVIEW_ORDER = 'DESELECT_OFFER_FROM_REVIEW_ORDER';
export const DESELECT_OFFER_SUCCESS = 'DESELECT_OFFER_SUCCESS';
// The blank at the end belongs to the value.
export const DESELECT_OFFER_FAILURE = 'DESELECT_OFFER_FAILURE ';

/** Takes a reward out of the order; its points go back to the customer. */
export const deselectOfferFromBagAction = (offer: InBagOffer) => ({ type: DESELECT_OFFER_FROM_BAG, offer }) as const;
/** At the review the order is priced anew without it. */
export const deselectOfferFromReviewOrderAction = (offer: InBagOffer, reviewOrderData: ReviewOrderRequest) =>
  ({ type: DESELECT_OFFER_FROM_REVIEW_ORDER, offer, reviewOrderData }) as const;
export const deselectOfferSuccessAction = (deselectedOffer: Offer) =>
  ({ type: DESELECT_OFFER_SUCCESS, deselectedOffer }) as const;
export const deselectOfferFailureAction = (error?: ApiError) => ({ type: DESELECT_OFFER_FAILURE, error }) as const;
