import type { Offer } from '#/state/actions/rewards/rewards';
import { isScannable, type RedeemedOffers } from '#/state/reducers/rewards/redeemedOffers';

/** The activation of an offer that a register still takes. One past its time is no hindrance to another. */
export const getRedeemedTobaccoLoyaltyOffer = ({ offerId }: Offer, activeOffers: RedeemedOffers) =>
  activeOffers.find(activated => activated.offerId === offerId && isScannable(activated));
