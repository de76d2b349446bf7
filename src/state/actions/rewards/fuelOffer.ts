import type { Offer } from './redeemedOffer';

export const DESELECT_OFFER_FROM_FUEL = 'DESELECT_OFFER_FROM_FUEL';
export const REMOVE_INAPPLICABLE_CLAIMED_FUEL_OFFER = 'DESELECT_OFFER_FROM_FUEL_AND_NAVIGATE';

/** Releases the offer that was claimed for fuel. */
export const deselectOfferFromFuelFlowAction = (offer: Offer) => ({ type: DESELECT_OFFER_FROM_FUEL, offer }) as const;
/** The same, and goes back to the pump's number: the offer doesn't apply to this fuel. */
export const removeInapplicableClaimedFuelOfferAction = (offer?: Offer) =>
  ({ type: REMOVE_INAPPLICABLE_CLAIMED_FUEL_OFFER, offer }) as const;
