export const REMOVE_INAPPLICABLE_CLAIMED_FUEL_OFFER = 'DESELECT_OFFER_FROM_FUEL_AND_NAVIGATE';

/** Releases the offer that was claimed for fuel and goes on to the pump. */
export const removeInapplicableClaimedFuelOfferAction = (offer?: unknown) =>
  ({ type: REMOVE_INAPPLICABLE_CLAIMED_FUEL_OFFER, offer }) as const;
