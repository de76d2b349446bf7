import { useRef } from 'react';
import { useChange } from '#/common/hooks/useChange';
import type { Position } from '#/foundation/distance';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { STORE_SEARCH_LIST_SCREEN } from '#/state/analytics/vocabulary';
import { usePlaceLookup } from '../usePlaceLookup';
import { countGorvaneIntro, isGorvaneIntroLeft } from './introViews';
import { type LocationSettings, useLocationRequest } from './useLocationRequest';

const PLACE_LOOKUP = {
  screen: STORE_SEARCH_LIST_SCREEN,
  caughtIn: 'onSuggestedPlacePress(): order list select store ',
} as const;

/** Without a place the search goes out from the phone. */
type Search = [shouldEvaluateGorvane: boolean, place?: Position];

type Settings = LocationSettings & {
  navigation: Navigation;
  fromOrderFlow: boolean;
  showGorvaneIntro: boolean;
  hasShownGorvaneInSession: boolean;
  isLocationServicesEnabled: boolean;
  getStores: (...search: Search) => void;
  clearSearchResults: () => void;
};

/** All that loads stores into the list: its own coming into view, the phone's location, and a chosen place. */
export function useStoreSearches(settings: Settings) {
  const { navigation, fromOrderFlow, hasShownGorvaneInSession, isLocationServicesEnabled } = settings;
  const lastSearch = useRef<Search>([false]);
  const keepsStores = useRef(false);
  const { askForLocation, allowLocation } = useLocationRequest(navigation, settings);

  const search = (...wanted: Search) => {
    lastSearch.current = wanted;
    settings.getStores(...wanted);
  };
  /** The drive-through lane is for who is about to order, and shown once a session. */
  const mayIntroduceGorvane = async () => fromOrderFlow && !hasShownGorvaneInSession && isGorvaneIntroLeft();

  const { isPlaceLost, lookUpPlace } = usePlaceLookup(PLACE_LOOKUP, async place =>
    search(!isLocationServicesEnabled && (await mayIntroduceGorvane()), place),
  );

  useNavigationEvent(navigation, 'didFocus', async () => {
    const hasStores = keepsStores.current;
    keepsStores.current = false;
    if (!settings.didRequestLocationPermission) return askForLocation();
    if (!isLocationServicesEnabled || hasStores) return;
    settings.clearSearchResults();
    search(await mayIntroduceGorvane());
  });

  useChange(isLocationServicesEnabled, isEnabled => {
    if (isEnabled && navigation.isFocused()) search(false);
  });

  useChange(settings.showGorvaneIntro, async isWanted => {
    if (!isWanted || !navigation.isFocused()) return;
    await countGorvaneIntro();
    navigation.navigate({ routeName: 'GorvaneIntro', key: 'GorvaneIntro', params: { slideUp: true } });
  });

  return {
    isPlaceLost,
    lookUpPlace,
    allowLocation,
    repeatSearch: () => search(...lastSearch.current),
    /** The next time that the list comes into view it shows what it showed. */
    keepStores: () => {
      keepsStores.current = true;
    },
  };
}
