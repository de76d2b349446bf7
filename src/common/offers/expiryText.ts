import { getActivatedTimer, getBonusOfferUpdatedDateWithFormat } from '#/foundation/dateUtils';
import { isBonusOffer, type Offer, type RedeemedOffer } from '#/state/actions/rewards/rewards';

/** Until when an offer can be used or, once it is activated, scanned. What points buy has no end before that. */
export function getExpiryText(offer: Offer, redeemedOffer?: RedeemedOffer) {
  if (redeemedOffer) return `Expires ${getActivatedTimer(redeemedOffer.redemptionExpirationTime)}`;
  const end = isBonusOffer(offer) && offer.offerEndDate;
  return end && `Expires ${getBonusOfferUpdatedDateWithFormat(end, 'MM/DD/YY')}`;
}
