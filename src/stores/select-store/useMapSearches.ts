import { useEffect, useEffectEvent, useRef } from 'react';
import { useChange } from '#/common/hooks/useChange';
import type { Position } from '#/foundation/distance';
import type { Navigation } from '#/router/types';
import { STORE_SEARCH_MAP_SCREEN } from '#/state/analytics/vocabulary';
import { useStorePlaceLookup } from '../useStorePlaceLookup';
import { type PhoneSettings, usePhonePosition } from './usePhonePosition';

const PLACE_LOOKUP = {
  screen: STORE_SEARCH_MAP_SCREEN,
  caughtIn: 'onSuggestedPlacePress(): order map select store ',
} as const;

type Settings = PhoneSettings & {
  navigation: Navigation;
  stores: readonly unknown[];
  /** What the last search went out from. */
  center?: Position;
  /** An order has to have a way of pickup before stores are looked for. */
  isOrderPrepared: boolean;
  getStores: (place: Position) => void;
};

/** All that loads stores onto the map: a chosen place, its own middle, and the phone when that is wanted back. */
export function useMapSearches(settings: Settings) {
  const { navigation, stores, center, isOrderPrepared, getStores } = settings;
  const lastPlace = useRef<Position>(undefined);

  const search = ({ latitude, longitude }: Position) => {
    lastPlace.current = { latitude, longitude };
    getStores(lastPlace.current);
  };
  const { isPlaceLost, lookUpPlace } = useStorePlaceLookup(PLACE_LOOKUP, search);

  const locatePhone = usePhonePosition(settings, place => isOrderPrepared && search(place));
  // As a rule the list has found the stores already.
  const begin = useEffectEvent(() => locatePhone(stores.length === 0));
  useEffect(() => begin(), []);
  useChange(center, place => {
    if (!place && navigation.isFocused()) locatePhone(true);
  });

  return {
    isPlaceLost,
    lookUpPlace,
    search,
    repeatSearch: () => (lastPlace.current ? getStores(lastPlace.current) : locatePhone(true)),
    locatePhone,
  };
}
