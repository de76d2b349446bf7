/*
 * Answers questions about stores: which one with a drive-through lane lies within reach, and how
 * its address and position read. The search skips stores without a known position or a lane before
 * it measures any distance.
 */
import { cityLine } from '../cityLine';
import { DRIVE_THRU_LOCATIONS } from '../constants';
import { getDistanceBetweenCoordinates, isPosition, type LoosePosition } from '../distance';
import type { Sent } from '../sent';

/** How a store's delivery options name the drive-through lane. */
export const GORVANE_DESC = 'DELIVERY_METHOD_GORVANE';

const GORVANE_REACH_IN_MILES = 3;

type LaneStore = {
  coords?: LoosePosition;
  deliveryOptions?: readonly { deliveryMethodDesc?: string | null }[] | null;
};

/** Servers write a position that they don't know as 0, 0. */
const isKnown = (position: LoosePosition) =>
  isPosition(position) && position.latitude !== 0 && position.longitude !== 0;

/**
 * Missing options count as no lane.
 */
export const hasGorvaneLane = ({ deliveryOptions }: LaneStore) =>
  deliveryOptions?.some(({ deliveryMethodDesc }) => deliveryMethodDesc === GORVANE_DESC) ?? false;

/** The first store of the list, not the nearest. */
export function findGorvaneStoreWithin3Miles<Store extends LaneStore>(
  location: LoosePosition,
  stores: readonly Store[] | null | undefined,
): { store: Store; distanceMiles: number } | null {
  // Without a known starting point no distance would mean anything.
  if (!isKnown(location)) return null;
  for (const store of stores ?? []) {
    if (!isKnown(store.coords) || !hasGorvaneLane(store)) continue;
    const distanceMiles = getDistanceBetweenCoordinates(location, store.coords);
    // Exactly 3 miles still counts; a distance that can't be worked out passes the store over.
    if (distanceMiles !== undefined && distanceMiles <= GORVANE_REACH_IN_MILES) return { store, distanceMiles };
  }
  return null;
}

/** Numbers keep their leading zero. */
export const isDriveThruStore = (storeNumber: string): boolean => DRIVE_THRU_LOCATIONS.includes(storeNumber);

type StoreAddress = Sent<{ streetAddress: string; city: string; state: string; zipcode: string }>;

/**
 * Missing parts are filtered out before joining, so they leave no blank line.
 */
export const getStoreAddress = (address: StoreAddress | null | undefined): string =>
  [address?.streetAddress, cityLine({ ...address, zip: address?.zipcode })].filter(Boolean).join('\n');

/**
 * The pair comes with longitude first: [-84, 33] becomes latitude 33 and longitude -84.
 */
export const parseStoreCoordinates = ({ loc }: { loc: readonly [longitude: number, latitude: number] }) => ({
  latitude: loc[1],
  longitude: loc[0],
});
