/**
 * Gathers the fixed facts about stores and addresses: kinds of fuel, charger amenities,
 * drive-through stores and the variants of address search. Store numbers are strings because the
 * leading zero counts: '08186' read as a number would be 8186. The fuel kind is 0 and therefore
 * falsy, so compare it explicitly.
 */
export const FuelType = { fuel: 0, electric: 1 } as const;
export type FuelType = (typeof FuelType)[keyof typeof FuelType];

export const EV_AMENITIES = [
  { amenityKey: 'ccsChargingStation', amenity: 'CCS Chargers' },
  { amenityKey: 'teslaChargingStation', amenity: 'Tesla Chargers' },
  { amenityKey: 'chademoChargingStation', amenity: 'CHAdeMO Chargers' },
] as const;

/** Numbers of the stores with a drive-through. */
export const DRIVE_THRU_LOCATIONS: readonly string[] = ['08186', '05421'];

export const STORE_LOCATION_ADDRESS = { FRIENDLY: 'friendly', PHYSICAL: 'physical' } as const;
export type STORE_LOCATION_ADDRESS = (typeof STORE_LOCATION_ADDRESS)[keyof typeof STORE_LOCATION_ADDRESS];

/** A delivery address must be known this exactly. */
export const AddressValidationGranularity = { PREMISE: 'PREMISE', SUB_PREMISE: 'SUB_PREMISE' } as const;
/**
 * The values equal their keys, so either spelling of an entry satisfies this type.
 */
export type AddressValidationGranularity =
  (typeof AddressValidationGranularity)[keyof typeof AddressValidationGranularity];

export const ESTABLISHMENT_ADDRESS_TYPE = 'establishment';

export const DELIVERY_VARIANT = 'delivery';
export const STORE_SEARCH_VARIANT = 'storeSearch';
