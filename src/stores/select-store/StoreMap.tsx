import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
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
import { DeliveryMethods } from '#/foundation/constants';
import { isPosition, type Position } from '#/foundation/distance';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { type MapHandle, type MapPin, type MapRegion, MapView } from '#/platform/map';
import type { ScreenProps } from '#/router/types';
import { deviceLocationPermissionAction, LocationPermissionActionType } from '#/state/actions/app/deviceSettings';
import { setDidChangeSearchLocationAction } from '#/state/actions/stores/placeSearch';
import { getStoresAction, type Store, updateSelectedStoreAction } from '#/state/actions/stores/stores';
import type { RootState } from '#/state/storeRef';
import { useSearchTrouble } from '../useSearchTrouble';
import { StoreDetailsButton } from './StoreDetailsButton';
import { useMapSearches } from './useMapSearches';
import { openStoreDetail } from './useStorePress';

const mapState = ({ stores, search, session, orderSetup, deviceSettings }: RootState) => ({
  stores: stores.storeMarkers,
  selectedStore: stores.selectedStore,
  center: stores.center?.coords,
  currentLocation: stores.currentLocation,
  isOrderPrepared: !stores.fromOrderFlow || orderSetup.temporaryDeliveryMethod !== DeliveryMethods.UNDEFINED,
  didChangeSearchLocation: search.didChangeSearchLocation === true,
  isPlaceChosen: !!search.searchInputValue,
  ruvoAppState: session.ruvoAppState,
  isLocationServicesEnabled: deviceSettings.isLocationServicesEnabled,
});

const mapDispatch = {
  getStores: (place: Position) => getStoresAction(true, place, false, true, true),
  updateSelectedStore: updateSelectedStoreAction,
  setDidChangeSearchLocation: setDidChangeSearchLocationAction,
  checkLocationPermission: () => deviceLocationPermissionAction(LocationPermissionActionType.CHECK),
};

type Props = ScreenProps & ReturnType<typeof mapState> & typeof mapDispatch;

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
    hitSlop={8}
    testID="store_confirmation_change_bttn"
  >
    VIEW LIST
  </PanelButton>
);

/** The stores around a searched place, and a card of the one that is pointed out. */
export function UnconnectedStoreMap(props: Props) {
  const { navigation, stores, selectedStore, didChangeSearchLocation, isLocationServicesEnabled } = props;
  const map = useRef<MapHandle>(null);
  const [isSearching, setIsSearching] = useState(false);
  const region = useMapRegion(map, props);
  const { isPlaceLost, lookUpPlace, search, repeatSearch, locatePhone } = useMapSearches(props);
  const trouble = useSearchTrouble(isPlaceLost);
  const pins = useMemo(() => toPins(stores, selectedStore?.storeNumber), [stores, selectedStore?.storeNumber]);

  const follow = (shown: MapRegion) => {
    region.follow(shown);
    if (didChangeSearchLocation) props.setDidChangeSearchLocation(false);
  };
  const redoSearch = () => {
    if (!region.shown) return;
    search(region.shown);
    region.settle();
    props.setDidChangeSearchLocation(true);
  };
  const selectStore = (id: string) => {
    const store = stores.find(({ storeNumber }) => storeNumber === id);
    if (!store || !isPosition(store.coords)) return;
    map.current?.centerOn(store.coords);
    props.updateSelectedStore(store);
  };
  const showList = () =>
    navigation.navigate({ routeName: 'SelectStoreList', key: 'SelectStoreList', params: { slideUp: false } });

  return (
    <View style={styles.screen}>
      <StoreSearch
        showRecenterButton={isLocationServicesEnabled && region.isAwayFromPhone}
        onOverlayVisibilityChange={setIsSearching}
        onSuggestedPlacePress={lookUpPlace}
        onSearchExit={() => locatePhone(false)}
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
          <PanelButton
            onPress={redoSearch}
            style={styles.redoButton}
            contentStyle={styles.redoLabel}
            hitSlop={6}
            testID="redo_search_bttn"
          >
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

export const StoreMap = connect(mapState, mapDispatch)(UnconnectedStoreMap);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.concrete },
  search: { ...StyleSheet.absoluteFill, zIndex: 1 },
  hint: { marginTop: SEARCH_BAR_HEIGHT + 40 },
  list: {
    position: 'absolute',
    top: SEARCH_BAR_HEIGHT + 10,
    right: sideMargin,
    height: 36,
    borderWidth: 1,
    borderColor: colors.red,
  },
  listLabel: { ...textStyles.caption, color: colors.red },
  bottom: { position: 'absolute', left: sideMargin, right: sideMargin, bottom: sideMargin, gap },
  redo: { alignSelf: 'flex-end' },
  redoButton: { height: 32 },
  redoLabel: { fontSize: textStyles.small.fontSize },
  message: { borderRadius: cardRadius, backgroundColor: colors.white },
});
