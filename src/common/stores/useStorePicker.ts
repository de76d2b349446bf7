import { useState } from 'react';
import { LONG_AWAY_MS } from '#/foundation/constants';
import type { Position } from '#/foundation/distance';
import { offerLocationSwitch } from '#/platform/position';
import type { Whereabouts } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { useVisit } from '#/router/useVisit';
import { clearSearchResultsAction } from '#/state/actions/stores/placeSearch';
import { useAppDispatch } from '#/state/hooks';
import { useChange } from '../hooks/useChange';
import { useReturn } from '../hooks/useReturn';
import { useLocationRequest } from './useLocationRequest';
import { usePlaceLookup } from './usePlaceLookup';

type Deeds = {
  /** Without a place the search goes out from the phone. */
  onSearch: (place?: Position) => void;
  onClear: () => void;
  /** Stands in the crash report of a place that can't be found. */
  caughtIn: string;
};

/** All that loads stores into a picker: the phone's location, and a chosen place. */
export function useStorePicker(navigation: Whereabouts, { onSearch, onClear, caughtIn }: Deeds) {
  const dispatch = useAppDispatch();
  /** Undefined until anything was searched, null around the phone. */
  const [searched, setSearched] = useState<Position | null>();
  const { didRequestLocationPermission, isLocationServicesEnabled, requestLocation, allowLocation } =
    useLocationRequest(navigation);

  const search = (place?: Position) => {
    setSearched(place ?? null);
    onSearch(place);
  };
  const searchAroundPhone = () => {
    if (isLocationServicesEnabled) search();
  };
  const { isPlaceLost, lookUpPlace } = usePlaceLookup(navigation, caughtIn, search);

  const repeatSearch = () => search(searched ?? undefined);
  // Nothing stays of what was searched here: the next visit starts anew.
  const end = () => {
    onClear();
    dispatch(clearSearchResultsAction());
  };
  useVisit(navigation, { begin: searchAroundPhone, resume: () => searched !== undefined && repeatSearch(), end });

  useNavigationEvent(navigation, 'didFocus', () => {
    if (!didRequestLocationPermission) requestLocation();
  });
  useReturn(awayMs => {
    if (awayMs > LONG_AWAY_MS && searched === null && navigation.isFocused()) searchAroundPhone();
  });
  useChange(isLocationServicesEnabled, isEnabled => {
    if (!isEnabled || !navigation.isOpen()) return;
    end();
    search();
  });

  return {
    isLocationServicesEnabled,
    searched,
    isPlaceLost,
    lookUpPlace,
    allowLocation,
    searchAroundPhone,
    async retry() {
      if (!searched) await offerLocationSwitch();
      repeatSearch();
    },
  };
}
