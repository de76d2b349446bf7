/*
 * Turns the gateway's tobacco stores into `TobaccoRewardStore` records with an address, a place
 * and a distance. `splitEntries` decides which entry is the address and which the place, and two
 * small helpers read them. The distance is measured from the position the caller passes.
 */
import { STORE_LOCATION_ADDRESS } from '#/foundation/constants';
import { getDistanceBetweenCoordinates, type LoosePosition, type Position } from '#/foundation/distance';
import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';

/**
 * One type serves both kinds of entry: street fields for the address, `loc` for the place.
 */
type StoreEntry = Sent<{
  context: string;
  address: string;
  city: string;
  state: string;
  zip: string;
  crossRoadsText: string;
  loc: readonly number[];
}>;

export type GatewayTobaccoStore = Sent<{ storeNumber: string; storeName: string; locationDescription: string }> & {
  readonly addresses?: readonly (StoreEntry | null | undefined)[] | null;
};

/** A store that takes part in the programme for adults. Until its details have come, only its number is known. */
export type TobaccoRewardStore = {
  readonly storeNumber: string;
  readonly storeName?: string;
  readonly address?: ReturnType<typeof getStoreLocationAddress>;
  readonly geoLocation?: Position;
  readonly locationDescription?: string;
  /** In miles. */
  readonly distance?: number;
};

/**
 * Missing parts become empty strings, so the address can be shown without null checks.
 */
const getStoreLocationAddress = ({ address, city, state, zip, crossRoadsText }: StoreEntry) => ({
  streetAddress: address ?? '',
  city: city ?? '',
  state: state ?? '',
  zipcode: zip ?? '',
  crossRoadsText: crossRoadsText ?? '',
});

/**
 * Longitude comes first in `loc`: [-97.6, 38.84] gives latitude 38.84. With one number missing
 * there is no place at all. Comparing with `undefined` keeps a coordinate of 0 valid.
 */
function getStoreLocationCoordinates({ loc }: StoreEntry): Position | undefined {
  const [longitude, latitude] = loc ?? [];
  return longitude === undefined || latitude === undefined ? undefined : { latitude, longitude };
}

/** The address people know comes first and the place on the map second; a lone one says which it is. */
function splitEntries(addresses: GatewayTobaccoStore['addresses']) {
  const [first, second] = addresses ?? [];
  // With two entries the order decides and `context` is ignored.
  if (addresses?.length === 2) return [first, second];
  // None, or more than two, gives neither an address nor a place.
  if (addresses?.length !== 1) return [];
  const { FRIENDLY, PHYSICAL } = STORE_LOCATION_ADDRESS;
  return [first?.context === FRIENDLY ? first : undefined, first?.context === PHYSICAL ? first : undefined];
}

/**
 * Works with half a record: what is missing stays undefined, but the number and the description
 * become empty strings. A store without a place gets no distance.
 */
export function parseTobaccoLoyaltyRewardStore(
  sent: GatewayTobaccoStore,
  from?: LoosePosition,
): Parsed<TobaccoRewardStore> {
  const [friendly, physical] = splitEntries(sent.addresses);
  const geoLocation = physical ? getStoreLocationCoordinates(physical) : undefined;
  return {
    storeNumber: sent.storeNumber ?? '',
    storeName: sent.storeName ?? undefined,
    address: friendly ? getStoreLocationAddress(friendly) : undefined,
    geoLocation,
    locationDescription: sent.locationDescription ?? '',
    distance: getDistanceBetweenCoordinates(from, geoLocation),
  };
}

/**
 * Skips nulls in the list and measures each distance from the same `from`.
 */
export const parseTobaccoRewardStoresResponse = (
  sent: readonly (GatewayTobaccoStore | null)[] | null | undefined,
  from?: LoosePosition,
) => entriesOf(sent).map(store => parseTobaccoLoyaltyRewardStore(store, from));
