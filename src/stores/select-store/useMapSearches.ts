import { useEffect, useEffectEvent, useRef } from 'react';
import { DeliveryMethods } from '#/foundation/constants';
import type { Position } from '#/foundation/distance';
import type { Navigation } from '#/router/types';
import { getStoresAction } from '#/state/actions/stores/stores';
import { STORE_SEARCH_MAP_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { useStorePlaceLookup } from '../useStorePlaceLookup';
import { useFreshStores } from './useFreshStores';
import { usePhonePosition } from './usePhonePosition';

const PLACE_LOOKUP = {
  screen: STORE_SEARCH_MAP_SCREEN,
  caughtIn: 'onSuggestedPlacePress(): order map select store ',
} as const;

/** All that loads stores onto the map: a chosen place, its own middle, and the phone when that is wanted back. */
export function useMapSearches(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const hasStores = useAppSelector(state => state.stores.storeMarkers.length > 0);
  // An order has to have a way of pickup before stores are looked for.
  const isOrderPrepared = useAppSelector(
    ({ stores, orderSetup }) =>
      !stores.fromOrderFlow || orderSetup.temporaryDeliveryMethod !== DeliveryMethods.UNDEFINED,
  );
  const getStores = (place: Position) => dispatch(getStoresAction(true, place, false, true, true));
  const lastPlace = useRef<Position>(undefined);

  const search = ({ latitude, longitude }: Position) => {
    stayElsewhere();
    lastPlace.current = { latitude, longitude };
    getStores(lastPlace.current);
  };
  const { isPlaceLost, lookUpPlace } = useStorePlaceLookup(navigation, PLACE_LOOKUP, search);

  useFreshStores();
  const { locatePhone, recenter, stayElsewhere } = usePhonePosition(
    navigation,
    place => isOrderPrepared && search(place),
  );
  // As a rule the list has found the stores already.
  const begin = useEffectEvent(() => locatePhone(!hasStores));
  useEffect(() => begin(), []);

  return {
    isPlaceLost,
    lookUpPlace,
    search,
    repeatSearch: () => (lastPlace.current ? getStores(lastPlace.current) : locatePhone(true)),
    locatePhone,
    recenter,
  };
}
