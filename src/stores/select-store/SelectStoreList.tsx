import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PageFace } from '#/common/faces/PageFace';
import { MyLocationButton } from '#/common/stores/MyLocationButton';
import { SearchHint } from '#/common/stores/search/SearchHint';
import { SEARCH_BAR_HEIGHT, StoreSearch } from '#/common/stores/search/StoreSearch';
import { Trouble } from '#/common/stores/Trouble';
import { colors } from '#/foundation/colors';
import { useNews } from '#/platform/secondTap';
import { to } from '#/router/actions';
import { Layer } from '#/router/Layer';
import type { ScreenProps } from '#/router/types';
import type { Store } from '#/state/actions/stores/stores';
import { useAppSelector } from '#/state/hooks';
import { useSearchTrouble } from '../useSearchTrouble';
import { besideMapButton, MapButton } from './MapButton';
import { StoresAddressList } from './StoresAddressList';
import { useStorePress } from './useStorePress';
import { useStoreSearches } from './useStoreSearches';

/** The stores around the phone or a searched place, to look at or to order from. */
export function SelectStoreListScreen({ navigation }: ScreenProps) {
  const stores = useAppSelector(state => state.stores.storeMarkers);
  useNews(stores[0]?.storeNumber);
  const fromOrderFlow = useAppSelector(state => state.stores.fromOrderFlow);
  const [isSearching, setIsSearching] = useState(false);
  const { isLocationServicesEnabled, isPlaceLost, lookUpPlace, allowLocation, repeatSearch, keepStores } =
    useStoreSearches(navigation);
  const pressStore = useStorePress(navigation, 'SelectStoreListScreen: Select Store');
  const chooseStore = (store: Store) => {
    if (!fromOrderFlow) keepStores();
    pressStore(store);
  };
  const showMap = () => navigation.navigate(to('SelectStoreMap', { slideUp: false }));

  const trouble = useSearchTrouble(isPlaceLost);
  const message = trouble && <Trouble kind={trouble} onRetry={repeatSearch} />;

  return (
    <View style={styles.screen}>
      <StoreSearch
        showUseMyLocation
        onOverlayVisibilityChange={setIsSearching}
        onSuggestedPlacePress={lookUpPlace}
        style={styles.search}
        containerStyle={!isSearching && besideMapButton}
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

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.concrete },
  // Its results lie over everything else.
  search: { ...StyleSheet.absoluteFill, zIndex: 1 },
  content: { flex: 1, marginTop: SEARCH_BAR_HEIGHT },
});
