/*
 * Connects the shared store picker to the fuel part of the state. A search dispatches a request,
 * and the stores, the loading flag and the error come back through the selector. Choosing a store
 * puts it into the state and leaves the screen. Two refs follow what happens in the search field,
 * for the analytics of the way back.
 */
import { useRef } from 'react';
import { BackButton } from '#/common/buttons/BackButton';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { StorePicker } from '#/common/stores/StorePicker';
import type { ScreenProps } from '#/router/types';
import {
  clearFuelStoresAction,
  type FuelStore,
  getFuelStoresAction,
  setSelectedFuelStoreAction,
} from '#/state/actions/fuel/fuel';
import { trackFuelComponentTap } from '#/state/analytics/fuel';
import {
  ComponentTap,
  EventHeaderTags,
  FUEL_LOCATION_SEARCH,
  FUEL_LOCATION_SEARCH_RESULTS,
  FUEL_STORE_SEARCH_LIST_SCREEN,
  STORE_SEARCH_LIST_SCREEN,
} from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { useRecordedBack } from './useRecordedBack';

/** Picks the store of a new fill-up. */
export function FuelStoresListScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { fuelStores, isLoading, error, failedRequest } = useAppSelector(state => state.fuel);
  // Refs, since nothing on the screen is drawn from them. This one is filled when a suggested
  // place is chosen, and stays undefined until then.
  const typedText = useRef<string>(undefined);
  const isSearching = useRef(false);

  const goBack = useRecordedBack(navigation, () => {
    // With three stores listed and the field left, this counts as the results screen and no search
    // term is sent. With the field in focus, or no stores, it counts as the search.
    const isWithoutResults = isSearching.current || fuelStores.length === 0;
    trackFuelComponentTap({
      app_screen_view: FUEL_STORE_SEARCH_LIST_SCREEN,
      custom_screen_name: isWithoutResults ? FUEL_LOCATION_SEARCH : FUEL_LOCATION_SEARCH_RESULTS,
      search_term: isSearching.current ? typedText.current : undefined,
      component_type: EventHeaderTags.BUTTON,
      component_label: ComponentTap.BACK,
    });
  });
  const choose = (store: FuelStore) => {
    // The store is in the state before the screen goes, so whatever lies beneath finds it there.
    dispatch(setSelectedFuelStoreAction(store));
    goBack();
  };
  const recordPlace = (typed: string, description: string) => {
    typedText.current = typed;
    trackFuelComponentTap({
      app_screen_view: STORE_SEARCH_LIST_SCREEN,
      custom_screen_name: FUEL_LOCATION_SEARCH,
      search_term: typed.toLowerCase(),
      component_type: EventHeaderTags.LIST_OPTION,
      component_label: 'location search autocomplete suggestion',
      component_value: description,
    });
  };

  // The fuel state holds one error along with the name of the request that failed. Only that of
  // 'stores' is passed on, so the failure of another request doesn't show up in the picker.
  return (
    <StorePicker
      navigation={navigation}
      stores={fuelStores}
      isLoading={isLoading}
      error={failedRequest === 'stores' ? error : null}
      onSearch={place => dispatch(getFuelStoresAction(place))}
      onClear={() => dispatch(clearFuelStoresAction())}
      onChoose={choose}
      onPlaceChosen={recordPlace}
      onSearchFocusChange={isFocused => {
        isSearching.current = isFocused;
      }}
      caughtIn="onSuggestedPlacePress(): fuel"
      firstTitle="Find a Ruvo to fuel up at"
    />
  );
}

// The header is made outside the component, so it gets its handler through the `goBack` param,
// with the plain way back until one is set.
FuelStoresListScreen.navigationOptions = ({ navigation }: ScreenProps) => ({
  headerTitle: <ToolbarTitle>Select a Store to Fuel Up</ToolbarTitle>,
  headerLeft: <BackButton onPress={navigation.getParam('goBack', () => navigation.goBack())} />,
});
