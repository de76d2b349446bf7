import { useRef } from 'react';
import { useStore } from 'react-redux';
import { useChange } from '#/common/hooks/useChange';
import { useLocationRequest } from '#/common/stores/useLocationRequest';
import type { Position } from '#/foundation/distance';
import { offerLocationSwitch } from '#/platform/position';
import { to } from '#/router/actions';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { clearSearchResultsAction } from '#/state/actions/stores/placeSearch';
import { getStoresAction } from '#/state/actions/stores/stores';
import { STORE_SEARCH_LIST_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { useStorePlaceLookup } from '../useStorePlaceLookup';
import { countGorvaneIntro, isGorvaneIntroLeft } from './introViews';
import { useFreshStores } from './useFreshStores';

const PLACE_LOOKUP = {
  screen: STORE_SEARCH_LIST_SCREEN,
  caughtIn: 'onSuggestedPlacePress(): order list select store ',
} as const;

/** Without a place the search goes out from the phone. */
type Search = [shouldEvaluateGorvane: boolean, place?: Position];

/** All that loads stores into the list: its own coming into view, the phone's location, and a chosen place. */
export function useStoreSearches(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const fromOrderFlow = useAppSelector(state => state.stores.fromOrderFlow);
  const showGorvaneIntro = useAppSelector(state => state.stores.showGorvaneIntro);
  const hasShownGorvaneInSession = useAppSelector(state => state.session.hasShownGorvaneInSession);
  const { getState } = useStore<RootState>();
  const lastSearch = useRef<Search>([false]);
  const keepsStores = useRef(false);
  const { didRequestLocationPermission, isLocationServicesEnabled, askForLocation, allowLocation } =
    useLocationRequest(navigation);

  const search = (...wanted: Search) => {
    lastSearch.current = wanted;
    const [shouldEvaluateGorvane, place] = wanted;
    dispatch(getStoresAction(place !== undefined, place, shouldEvaluateGorvane, true, true));
  };
  /** The drive-through lane is for who is about to order, and shown once a session. */
  const mayIntroduceGorvane = async () => fromOrderFlow && !hasShownGorvaneInSession && isGorvaneIntroLeft();

  const { isPlaceLost, lookUpPlace } = useStorePlaceLookup(navigation, PLACE_LOOKUP, async place =>
    search(!isLocationServicesEnabled && (await mayIntroduceGorvane()), place),
  );

  // While the network is gone the list is only covered, and the place that was looked for still stands above it.
  const coveredPlace = useRef<Position>(undefined);
  useNavigationEvent(navigation, 'didBlur', () => {
    coveredPlace.current = getState().network.isOnline ? undefined : lastSearch.current[1];
  });
  useNavigationEvent(navigation, 'didFocus', async () => {
    if (coveredPlace.current) return search(false, coveredPlace.current);
    const hasStores = keepsStores.current;
    keepsStores.current = false;
    if (!didRequestLocationPermission) return askForLocation();
    if (!isLocationServicesEnabled || hasStores) return;
    dispatch(clearSearchResultsAction());
    search(await mayIntroduceGorvane());
  });

  useChange(isLocationServicesEnabled, isEnabled => {
    if (!isEnabled || !navigation.isFocused()) return;
    dispatch(clearSearchResultsAction());
    search(false);
  });

  useFreshStores();

  useChange(showGorvaneIntro, async isWanted => {
    if (!isWanted || !navigation.isFocused()) return;
    await countGorvaneIntro();
    // Searched for anew, the stores would be seen again and yet be out of reach.
    keepsStores.current = true;
    navigation.navigate(to('GorvaneIntro', { slideUp: true }));
  });

  return {
    isLocationServicesEnabled,
    isPlaceLost,
    lookUpPlace,
    allowLocation,
    async repeatSearch() {
      if (!lastSearch.current[1]) await offerLocationSwitch();
      search(...lastSearch.current);
    },
    /** The next time that the list comes into view it shows what it showed. */
    keepStores: () => {
      keepsStores.current = true;
    },
  };
}
