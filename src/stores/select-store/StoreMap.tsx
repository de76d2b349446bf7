import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { cardStyles } from '../../common/cardStyles';
import { FadingView } from '../../common/FadingView';
import { PanelButton } from '../../common/PanelButton';
import { storeLabel } from '../../common/storeLabel';
import { selectedStorePin, storePin } from '../../common/storePins';
import { useChange } from '../../common/useChange';
import { colors } from '../../foundation/colors';
import { getAccessibilityProps } from '../../foundation/commonUtils';
import { DeliveryMethods } from '../../foundation/constants';
import { isPosition, type Position } from '../../foundation/distance';
import { flex1 } from '../../foundation/layout';
import type { ScreenProps } from '../../navigation/engine/types';
import { type MapHandle, type MapPin, MapView } from '../../platform/map';
import { deviceLocationPermissionAction, LocationPermissionActionType } from '../../state/actions/deviceSettings';
import { setDidChangeSearchLocationAction } from '../../state/actions/placeSearch';
import {
  getStoresAction,
  type Store,
  updateCurrentLocationAction,
  updateSelectedStoreAction,
} from '../../state/actions/stores';
import { STORE_SEARCH_MAP_SCREEN } from '../../state/analytics/vocabulary';
import type { RootState } from '../../state/storeRef';
import { SearchTrouble, useSearchTrouble } from '../SearchTrouble';
import { SearchHint } from '../store-search/SearchHint';
import { SEARCH_BAR_HEIGHT, StoreSearch } from '../store-search/StoreSearch';
import { usePlaceLookup } from '../usePlaceLookup';
import { StoreDetailsButton } from './StoreDetailsButton';
import { useMapRegion } from './useMapRegion';
import { usePhonePosition } from './usePhonePosition';
import { openStoreDetail } from './useStorePress';

const PLACE_LOOKUP = {
  screen: STORE_SEARCH_MAP_SCREEN,
  caughtIn: 'onSuggestedPlacePress(): order map select store ',
} as const;

const mapState = ({ stores, search, session, orderSetup, deviceSettings }: RootState) => ({
  stores: stores.storeMarkers,
  selectedStore: stores.selectedStore,
  center: stores.center?.coords,
  currentLocation: stores.currentLocation,
  /** The order has to have a way of pickup before stores are looked for. */
  isOrderPrepared: !stores.fromOrderFlow || orderSetup.temporaryDeliveryMethod !== DeliveryMethods.UNDEFINED,
  didChangeSearchLocation: search.didChangeSearchLocation === true,
  isPlaceChosen: !!search.searchInputValue,
  ruvoAppState: session.ruvoAppState,
  isLocationServicesEnabled: deviceSettings.isLocationServicesEnabled,
});

const mapDispatch = {
  getStores: (place: Position) => getStoresAction(true, place, false, true, true),
  updateSelectedStore: updateSelectedStoreAction,
  updateCurrentLocation: updateCurrentLocationAction,
  setDidChangeSearchLocation: setDidChangeSearchLocationAction,
  checkLocationPermission: () => deviceLocationPermissionAction(LocationPermissionActionType.CHECK),
};

type Props = ScreenProps & ReturnType<typeof mapState> & typeof mapDispatch;

const toPins = (stores: readonly Store[], selectedNumber?: string): MapPin[] =>
  stores.flatMap(({ coords, storeNumber }) => {
    if (!isPosition(coords)) return [];
    const isSelected = storeNumber === selectedNumber;
    return {
      id: storeNumber,
      position: coords,
      look: isSelected ? selectedStorePin : storePin,
      isRaised: isSelected,
      accessibilityLabel: storeLabel(storeNumber) || 'Store',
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
  const { navigation, stores, selectedStore, center, isPlaceChosen, ruvoAppState, getStores } = props;
  const map = useRef<MapHandle>(null);
  const lastPlace = useRef<Position>(undefined);
  const [isSearching, setIsSearching] = useState(false);
  const region = useMapRegion(map, { ...props, isBroughtElsewhere: props.didChangeSearchLocation });
  const pins = useMemo(() => toPins(stores, selectedStore?.storeNumber), [stores, selectedStore?.storeNumber]);

  const search = (place: Position) => {
    lastPlace.current = place;
    getStores(place);
  };
  const { isPlaceLost, lookUpPlace } = usePlaceLookup(PLACE_LOOKUP, search);
  const locatePhone = usePhonePosition({
    ruvoAppState,
    isPlaceChosen,
    onFound({ latitude, longitude }, wantsStores) {
      props.updateCurrentLocation({ latitude, longitude });
      if (wantsStores && props.isOrderPrepared) search({ latitude, longitude });
    },
    onAnswered: props.checkLocationPermission,
  });
  const trouble = useSearchTrouble(isPlaceLost);
  const repeatSearch = () => (lastPlace.current ? getStores(lastPlace.current) : locatePhone(true));

  // The list has found the stores, as a rule.
  const begin = useEffectEvent(() => locatePhone(stores.length === 0));
  useEffect(() => begin(), []);
  useChange(center, now => {
    if (!now && navigation.isFocused()) locatePhone(true);
  });

  const redoSearch = () => {
    if (!region.shown) return;
    search({ latitude: region.shown.latitude, longitude: region.shown.longitude });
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
    <View style={flex1}>
      <StoreSearch
        showRecenterButton={props.isLocationServicesEnabled && region.isAwayFromPhone}
        onOverlayVisibilityChange={setIsSearching}
        onSuggestedPlacePress={lookUpPlace}
        onSearchExit={() => locatePhone(false)}
        style={styles.search}
      />
      {region.searched && (
        <MapView
          ref={map}
          initialRegion={region.searched}
          pins={pins}
          onPinPress={selectStore}
          onMoveEnd={shown => {
            region.follow(shown);
            if (props.didChangeSearchLocation) props.setDidChangeSearchLocation(false);
          }}
          showsPhonePosition={props.isLocationServicesEnabled}
        />
      )}
      {!isSearching && <ListButton onPress={showList} />}
      {isSearching && !region.searched && <SearchHint style={styles.hint} />}
      <View style={styles.bottom} pointerEvents="box-none" {...getAccessibilityProps(!isSearching)}>
        <FadingView isVisible={region.canRedoSearch} style={styles.redo}>
          <PanelButton
            style={styles.redoButton}
            contentStyle={styles.redoLabel}
            hitSlop={8}
            onPress={redoSearch}
            testID="redo_search_bttn"
          >
            Redo Search Here
          </PanelButton>
        </FadingView>
        {trouble && !isSearching && (
          <View style={[cardStyles.container, styles.message]}>
            <SearchTrouble trouble={trouble} onRetry={repeatSearch} />
          </View>
        )}
        {/* There is no room for it above the keyboard. */}
        {selectedStore && isPosition(selectedStore.coords) && !trouble && (
          <FadingView isVisible={!isSearching}>
            <StoreDetailsButton store={selectedStore} onPress={store => openStoreDetail(navigation, store)} />
          </FadingView>
        )}
      </View>
    </View>
  );
}

export const StoreMap = connect(mapState, mapDispatch)(UnconnectedStoreMap);

const styles = StyleSheet.create({
  search: { ...StyleSheet.absoluteFill, zIndex: 1 },
  hint: { marginTop: SEARCH_BAR_HEIGHT },
  list: {
    position: 'absolute',
    top: SEARCH_BAR_HEIGHT + 10,
    right: 12,
    height: 36,
    borderWidth: 1,
    borderColor: colors.red,
  },
  listLabel: { fontSize: 13, color: colors.red },
  bottom: { position: 'absolute', left: 15, right: 15, bottom: 15, gap: 12 },
  redo: { alignSelf: 'flex-end' },
  redoButton: { height: 32 },
  redoLabel: { fontSize: 14 },
  message: { borderRadius: 16, backgroundColor: colors.white },
});
