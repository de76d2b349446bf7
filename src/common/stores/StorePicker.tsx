/*
 * Draws a search bar over either a list of stores or a welcome page, and hands the picked store to
 * its caller. The stores, the loading flag and the error come in as props, while useStorePicker
 * tells what was searched and offers the ways to search again. Both sides meet in
 * getSearchTrouble, whose single message heads the list or replaces the welcome. While the search
 * overlay is open, a hint is drawn and the Layer around the list is marked as neither in use nor
 * seen.
 */
import { useCallback, useState } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import type { Position } from '#/foundation/distance';
import type { ApiError } from '#/foundation/errors';
import { gap, sideMargin } from '#/foundation/scale';
import { BottomEdge } from '#/platform/overlay';
import { useNews } from '#/platform/secondTap';
import { Layer } from '#/router/Layer';
import type { Whereabouts } from '#/router/types';
import { useAppSelector } from '#/state/hooks';
import { PageFace } from '../faces/PageFace';
import { useStable } from '../hooks/useStable';
import { MyLocationButton } from './MyLocationButton';
import { type PickerStore, StorePickerRow } from './StorePickerRow';
import { SearchHint } from './search/SearchHint';
import { SEARCH_BAR_HEIGHT, StoreSearch } from './search/StoreSearch';
import { getSearchTrouble, Trouble } from './Trouble';
import { useDirections } from './useDirections';
import { useStorePicker } from './useStorePicker';
import { useTopForPlace } from './useTopForPlace';

type Props<Store extends PickerStore> = {
  navigation: Whereabouts;
  /** In the order of the list. */
  stores: readonly Store[];
  isLoading: boolean;
  /** Why the last search failed. */
  error?: ApiError | null;
  /** Looks around a place or, without one, around the phone. */
  onSearch: (place?: Position) => void;
  /** The picker is left, or begins anew: its stores are no longer wanted. */
  onClear: () => void;
  onChoose: (store: Store) => void;
  /** Told of the typed text and of the place that was chosen for it. */
  onPlaceChosen?: (typedText: string, description: string) => void;
  onSearchFocusChange?: (isFocused: boolean) => void;
  /** Stands in the crash report of a place that can't be found. */
  caughtIn: string;
  /** What there is to find, for who comes without a location. */
  firstTitle?: string;
  placeholderText?: string;
};

/**
 * Defined outside the picker so that it stays the same component; one made during render would be
 * mounted anew each time.
 */
const Gap = () => <View style={styles.gap} />;

/** Picks one of the stores around the phone or a searched place, from a list. */
export function StorePicker<Store extends PickerStore>(props: Props<Store>) {
  const { navigation, stores, isLoading, error } = props;
  useNews(stores[0]?.storeNumber);
  // A preference that isn't set counts as off.
  const shouldShowStoreNumber = useAppSelector(state => state.home.showStoreNumberPreference === true);
  const [isSearching, setIsSearching] = useState(false);
  const picker = useStorePicker(navigation, props);
  const { searched, isLocationServicesEnabled } = picker;
  // This ref goes to the list, which the hook brings back to its top when a place is chosen.
  const rows = useTopForPlace<Store>(searched);
  // The rows are memoized, and a handler that changed with each render would make them all draw
  // again.
  const choose = useStable(props.onChoose);
  const { showDirections, directionsSheet } = useDirections();
  // The null stands in only where the address has no streetAddress key, because the address is
  // spread after it. A missing address is passed on as it is.
  const showWay = useCallback(
    ({ geoLocation, storeName, address }: Store) =>
      showDirections({ coords: geoLocation, name: storeName, address: address && { streetAddress: null, ...address } }),
    [showDirections],
  );

  // Undefined means that nothing was searched yet, null that the search went around the phone, and
  // anything else is a place. Before the first search an empty list therefore isn't reported as
  // "no stores".
  const foundNoStores = searched !== undefined && stores.length === 0;
  const trouble = getSearchTrouble(
    { isLoading, error, foundNoStores, isAroundPhone: searched === null },
    picker.isPlaceLost,
  );
  // Undefined without trouble, which lets the welcome page fall through to its own text.
  const message = trouble && <Trouble kind={trouble} onRetry={picker.retry} />;

  // The message is the header of the list and not a replacement for it, so stores that are still
  // held stay visible below, as when a newly chosen place can't be found. A store without a number
  // is keyed by its index.
  const list = (
    <FlatList
      ref={rows}
      data={stores}
      keyExtractor={({ storeNumber }, index) => storeNumber ?? String(index)}
      contentContainerStyle={styles.list}
      ItemSeparatorComponent={Gap}
      ListHeaderComponent={message || null}
      ListFooterComponent={BottomEdge}
      renderItem={({ item, index }) => (
        <StorePickerRow
          store={item}
          shouldShowStoreNumber={shouldShowStoreNumber}
          onPress={choose}
          onDirectionPress={showWay}
          testID={`store_picker_item_${index}`}
        />
      )}
    />
  );
  // Shown whenever there are no stores. A message comes first; without one the page stays empty
  // during loading, so the invitation to search doesn't flash up before the stores arrive. Taps
  // count as handled even with the keyboard open, so the location button answers to the first one.
  const welcome = (
    <ScrollView keyboardShouldPersistTaps="handled">
      {message ??
        (!isLoading && (
          <PageFace
            picture="pin"
            title={props.firstTitle ?? 'Find a Ruvo near you'}
            text="Search for an address, a town or a ZIP code, or let us look around you."
          />
        ))}
      {!isLocationServicesEnabled && <MyLocationButton onPress={picker.allowLocation} />}
    </ScrollView>
  );

  return (
    <View style={styles.screen}>
      <StoreSearch
        showUseMyLocation
        onFocusChange={props.onSearchFocusChange}
        onOverlayVisibilityChange={setIsSearching}
        onSuggestedPlacePress={(typedText, placeId, description) => {
          // The caller hears of the choice before the lookup starts, and so also when the place
          // then can't be found.
          props.onPlaceChosen?.(typedText, description);
          picker.lookUpPlace(placeId);
        }}
        onSearchExit={picker.searchAroundPhone}
        placeholderText={props.placeholderText}
        style={styles.search}
      />
      <View style={styles.content}>
        {isSearching && <SearchHint />}
        <Layer isInUse={!isSearching} isSeen={!isSearching}>
          {stores.length > 0 ? list : welcome}
        </Layer>
      </View>
      {directionsSheet}
    </View>
  );
}

/**
 * The search is positioned absolutely and takes up no room, which is why the content has to start
 * one bar height lower.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.concrete },
  // Its results lie over everything else.
  search: { ...StyleSheet.absoluteFill, zIndex: 1 },
  content: { flex: 1, marginTop: SEARCH_BAR_HEIGHT },
  list: { paddingTop: 8, paddingBottom: gap, paddingHorizontal: sideMargin },
  gap: { height: gap },
});
