import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PanelButton } from '#/common/buttons/PanelButton';
import { cardStyles } from '#/common/cells/cardStyles';
import { FadingView } from '#/common/pictures/FadingView';
import { SearchHint } from '#/common/stores/search/SearchHint';
import { SEARCH_BAR_HEIGHT, StoreSearch } from '#/common/stores/search/StoreSearch';
import { storeLabel } from '#/common/stores/storeLabel';
import { selectedStorePin, storePin } from '#/common/stores/storePins';
import { Trouble } from '#/common/stores/Trouble';
import { useMapRegion } from '#/common/stores/useMapRegion';
import { colors } from '#/foundation/colors';
import { getAccessibilityProps } from '#/foundation/commonUtils';
import { isPosition } from '#/foundation/distance';
import { cardRadius, gap, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { type MapHandle, type MapPin, type MapRegion, MapView } from '#/platform/map';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { setDidChangeSearchLocationAction } from '#/state/actions/stores/placeSearch';
import { type Store, updateSelectedStoreAction } from '#/state/actions/stores/stores';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { useSearchTrouble } from '../useSearchTrouble';
import { StoreDetailsButton } from './StoreDetailsButton';
import { useMapSearches } from './useMapSearches';
import { openStoreDetail } from './useStorePress';

const toPins = (stores: readonly Store[], selectedNumber?: string): MapPin[] =>
  stores.flatMap(({ coords, storeNumber }) => {
    if (!storeNumber || !isPosition(coords)) return [];
    const isSelected = storeNumber === selectedNumber;
    return {
      id: storeNumber,
      position: coords,
      look: isSelected ? selectedStorePin : storePin,
      isRaised: isSelected,
      accessibilityLabel: storeLabel(storeNumber),
    };
  });

const ListButton = ({ onPress }: { onPress: () => void }) => (
  <PanelButton
    onPress={onPress}
    color={colors.white}
    pressedColor={colors.whiteTwo}
    style={styles.list}
    contentStyle={styles.listLabel}
    testID="store_confirmation_change_bttn"
  >
    VIEW LIST
  </PanelButton>
);

/** The stores around a searched place, and a card of the one that is pointed out. */
export function StoreMap({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { storeMarkers: stores, selectedStore, center, currentLocation } = useAppSelector(state => state.stores);
  const didChangeSearchLocation = useAppSelector(state => state.search.didChangeSearchLocation === true);
  const isLocationServicesEnabled = useAppSelector(state => state.deviceSettings.isLocationServicesEnabled);
  const map = useRef<MapHandle>(null);
  const [isSearching, setIsSearching] = useState(false);
  const region = useMapRegion(map, { stores, center: center?.coords, currentLocation, didChangeSearchLocation });
  const { isPlaceLost, lookUpPlace, search, repeatSearch, locatePhone, recenter } = useMapSearches(navigation);
  const trouble = useSearchTrouble(isPlaceLost);
  const pins = useMemo(() => toPins(stores, selectedStore?.storeNumber), [stores, selectedStore?.storeNumber]);

  const follow = (shown: MapRegion) => {
    region.follow(shown);
    if (didChangeSearchLocation) dispatch(setDidChangeSearchLocationAction(false));
  };
  const redoSearch = () => {
    if (!region.shown) return;
    search(region.shown);
    region.settle();
    dispatch(setDidChangeSearchLocationAction(true));
  };
  const selectStore = (id: string) => {
    const store = stores.find(({ storeNumber }) => storeNumber === id);
    if (!store || !isPosition(store.coords)) return;
    map.current?.centerOn(store.coords);
    dispatch(updateSelectedStoreAction(store));
  };
  const showList = () => navigation.navigate(to('SelectStoreList', { slideUp: false }));

  return (
    <View style={styles.screen}>
      <StoreSearch
        showRecenterButton={isLocationServicesEnabled && region.isAwayFromPhone}
        onOverlayVisibilityChange={setIsSearching}
        onSuggestedPlacePress={lookUpPlace}
        onSearchExit={() => locatePhone(false)}
        onRecenter={recenter}
        style={styles.search}
      />
      {region.searched ? (
        <MapView
          ref={map}
          initialRegion={region.searched}
          pins={pins}
          onPinPress={selectStore}
          onMoveEnd={follow}
          showsPhonePosition={isLocationServicesEnabled}
        />
      ) : (
        <SearchHint style={styles.hint} />
      )}
      {!isSearching && <ListButton onPress={showList} />}
      <View style={styles.bottom} pointerEvents="box-none" {...getAccessibilityProps(!isSearching)}>
        <FadingView isVisible={region.canRedoSearch && !isSearching} style={styles.redo}>
          <PanelButton onPress={redoSearch} contentStyle={styles.redoLabel} testID="redo_search_bttn">
            Redo Search Here
          </PanelButton>
        </FadingView>
        <FadingView isVisible={!isSearching}>
          {trouble ? (
            <View style={[cardStyles.container, styles.message]}>
              <Trouble kind={trouble} onRetry={repeatSearch} />
            </View>
          ) : (
            isPosition(selectedStore?.coords) && (
              <StoreDetailsButton store={selectedStore} onPress={store => openStoreDetail(navigation, store)} />
            )
          )}
        </FadingView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.concrete },
  search: { ...StyleSheet.absoluteFill, zIndex: 1 },
  hint: { marginTop: SEARCH_BAR_HEIGHT + 40 },
  list: {
    position: 'absolute',
    top: SEARCH_BAR_HEIGHT + 10,
    right: sideMargin,
    // Inside the frame there is to be room for a thumb.
    height: touchSize + 2,
    borderWidth: 1,
    borderColor: colors.red,
  },
  listLabel: { ...textStyles.caption, color: colors.red },
  bottom: { position: 'absolute', left: sideMargin, right: sideMargin, bottom: sideMargin, gap },
  redo: { alignSelf: 'flex-end' },
  redoLabel: { fontSize: textStyles.small.fontSize },
  message: { borderRadius: cardRadius, backgroundColor: colors.white },
});
