import { type RefObject, useState } from 'react';
import { useChange } from '#/common/hooks/useChange';
import type { Position } from '#/foundation/distance';
import { getCenteredRegionContainingPoints } from '#/foundation/mapRegion';
import type { MapHandle, MapRegion } from '#/platform/map';
import type { Store } from '#/state/actions/stores/stores';

/** A phone's map comes to rest some metres from where it was sent. What nobody can see is no movement. */
const LEAST_PART_OF_MAP = 0.01;

function isElsewhere(shown: MapRegion | undefined, place: Position | null | undefined) {
  if (!shown || !place) return false;
  const north = Math.abs(shown.latitude - place.latitude) / shown.latitudeDelta;
  const east = Math.abs(shown.longitude - place.longitude) / shown.longitudeDelta;
  return Math.max(north, east) > LEAST_PART_OF_MAP;
}

type Search = {
  stores: readonly Store[];
  /** What the last search went out from. */
  center?: Position;
  /** The phone's. */
  currentLocation: Position | null;
  /** The map is on its way to another place, and its owner has asked for that. */
  didChangeSearchLocation: boolean;
};

/** Leads the map to what was found, and knows when the customer has moved it away from there. */
export function useMapRegion(map: RefObject<MapHandle | null>, search: Search) {
  const { stores, center, currentLocation } = search;
  const origin = center ?? currentLocation;
  const getRegion = () =>
    origin &&
    getCenteredRegionContainingPoints(
      origin,
      stores.map(({ coords }) => coords),
    );

  const [searched, setSearched] = useState(getRegion);
  const [shown, setShown] = useState<MapRegion>();
  const [canRedoSearch, setCanRedoSearch] = useState(false);

  // Each search ends with other stores or another centre. Other marks on the same stores are no reason to move.
  const outcome = [origin?.latitude, origin?.longitude, ...stores.map(({ storeNumber }) => storeNumber)].join();
  useChange(outcome, () => {
    const region = getRegion();
    if (!region) return;
    setSearched(region);
    map.current?.showRegion(region);
  });

  return {
    searched,
    shown,
    canRedoSearch,
    isAwayFromPhone: isElsewhere(shown, currentLocation),
    follow(region: MapRegion) {
      setShown(region);
      setCanRedoSearch(!search.didChangeSearchLocation && isElsewhere(region, searched));
    },
    /** What is shown is what is searched. */
    settle() {
      setSearched(shown ?? null);
      setCanRedoSearch(false);
    },
  };
}
