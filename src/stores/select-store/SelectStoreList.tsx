import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { IconButton } from '#/common/buttons/IconButton';
import { TextButtonWithIcon } from '#/common/buttons/TextButtonWithIcon';
import { cardStyles } from '#/common/cells/cardStyles';
import { PageFace } from '#/common/faces/PageFace';
import { colors } from '#/foundation/colors';
import { LocationGrant } from '#/foundation/constants';
import type { Position } from '#/foundation/distance';
import { font, Weights } from '#/foundation/fonts';
import { pillRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Layer } from '#/router/Layer';
import type { ScreenProps } from '#/router/types';
import {
  deviceLocationPermissionAction,
  LocationPermissionActionType,
  showAndroidLocationDisclaimerAction,
} from '#/state/actions/app/deviceSettings';
import { clearSearchResultsAction } from '#/state/actions/stores/placeSearch';
import { getStoresAction, type Store } from '#/state/actions/stores/stores';
import type { RootState } from '#/state/storeRef';
import { SearchHint } from '../store-search/SearchHint';
import { SEARCH_BAR_HEIGHT, StoreSearch } from '../store-search/StoreSearch';
import { Trouble, useSearchTrouble } from '../Trouble';
import { StoresAddressList } from './StoresAddressList';
import { useStorePress } from './useStorePress';
import { useStoreSearches } from './useStoreSearches';

const SETTLED_GRANTS: readonly LocationGrant[] = [
  LocationGrant.BLOCKED,
  LocationGrant.LIMITED,
  LocationGrant.UNAVAILABLE,
];

const mapState = ({ stores, session, deviceSettings }: Pick<RootState, 'stores' | 'session' | 'deviceSettings'>) => ({
  stores: stores.storeMarkers,
  fromOrderFlow: stores.fromOrderFlow,
  showGorvaneIntro: stores.showGorvaneIntro,
  hasShownGorvaneInSession: session.hasShownGorvaneInSession,
  ruvoAppState: session.ruvoAppState,
  didRequestLocationPermission: deviceSettings.didRequestLocationPermission,
  isLocationServicesEnabled: deviceSettings.isLocationServicesEnabled,
  isLocationSettled: SETTLED_GRANTS.includes(deviceSettings.locationPermissionResult),
  showLocationDisclaimer: deviceSettings.showLocationDisclaimer,
});

const mapDispatch = {
  getStores: (shouldEvaluateGorvane: boolean, place?: Position) =>
    getStoresAction(place !== undefined, place, shouldEvaluateGorvane, true, true),
  clearSearchResults: clearSearchResultsAction,
  requestLocationPermission: () => deviceLocationPermissionAction(LocationPermissionActionType.REQUEST_PERMISSION),
  checkLocationPermission: () => deviceLocationPermissionAction(LocationPermissionActionType.CHECK),
  markDisclosureShown: () => showAndroidLocationDisclaimerAction(false),
};

type Props = ScreenProps & ReturnType<typeof mapState> & typeof mapDispatch;

const MapButton = ({ onPress }: { onPress: () => void }) => (
  <View style={[cardStyles.container, styles.mapButton]}>
    <IconButton
      source="map"
      onPress={onPress}
      style={styles.mapTouch}
      accessibilityLabel="Show the map"
      testID="map_bttn"
    />
  </View>
);

const MyLocationButton = ({ onPress }: { onPress: () => void }) => (
  <TextButtonWithIcon
    source="locate"
    iconPosition="left"
    onPress={onPress}
    style={styles.myLocation}
    contentStyle={styles.myLocationText}
    testID="ordering_use_my_current_location"
  >
    Use my current location
  </TextButtonWithIcon>
);

/** The stores around the phone or a searched place, to look at or to order from. */
export function SelectStoreList(props: Props) {
  const { navigation, stores, fromOrderFlow, isLocationServicesEnabled } = props;
  const [isSearching, setIsSearching] = useState(false);
  const { isPlaceLost, lookUpPlace, allowLocation, repeatSearch, keepStores } = useStoreSearches(props);
  const pressStore = useStorePress(navigation, 'SelectStoreListScreen: Select Store');
  const chooseStore = (store: Store) => {
    if (!fromOrderFlow) keepStores();
    pressStore(store);
  };
  const showMap = () =>
    navigation.navigate({ routeName: 'SelectStoreMap', key: 'SelectStoreMap', params: { slideUp: false } });

  const trouble = useSearchTrouble(isPlaceLost);
  const message = trouble && <Trouble kind={trouble} onRetry={repeatSearch} />;

  return (
    <View style={styles.screen}>
      <StoreSearch
        showUseMyLocation
        onOverlayVisibilityChange={setIsSearching}
        onSuggestedPlacePress={lookUpPlace}
        style={styles.search}
        containerStyle={!isSearching && styles.besideMapButton}
      />
      {!isSearching && <MapButton onPress={showMap} />}
      <View style={styles.content}>
        {isSearching && <SearchHint />}
        <Layer isInUse={!isSearching} isSeen={!isSearching}>
          {isLocationServicesEnabled || stores.length > 0 ? (
            <StoresAddressList
              storesList={stores}
              onItemPress={chooseStore}
              isSelectStoreList
              listHeaderComponent={message}
            />
          ) : (
            <ScrollView keyboardShouldPersistTaps="handled">
              {message ?? (
                <PageFace
                  picture="pin"
                  title="Find a Ruvo near you"
                  text="Search for an address, a town or a ZIP code, or let us look around you."
                />
              )}
              <MyLocationButton onPress={allowLocation} />
            </ScrollView>
          )}
        </Layer>
      </View>
    </View>
  );
}

export const SelectStoreListScreen = connect(mapState, mapDispatch)(SelectStoreList);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.concrete },
  // Its results lie over everything else.
  search: { ...StyleSheet.absoluteFill, zIndex: 1 },
  besideMapButton: { paddingRight: 54 + sideMargin },
  mapButton: {
    position: 'absolute',
    top: 12,
    right: sideMargin,
    zIndex: 1,
    borderRadius: pillRadius,
    backgroundColor: colors.white,
  },
  mapTouch: { width: 46, height: 46 },
  content: { flex: 1, marginTop: SEARCH_BAR_HEIGHT },
  myLocation: { alignSelf: 'center', height: 44 },
  myLocationText: { ...textStyles.body, ...font(Weights.SemiBold) },
});
