import { type ReactElement, useCallback, useMemo, useState } from 'react';
import { FlatList, type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { useStable } from '#/common/hooks/useStable';
import { useDirections } from '#/common/stores/useDirections';
import { useTopForPlace } from '#/common/stores/useTopForPlace';
import { getAccessibilityProps } from '#/foundation/commonUtils';
import { getDistanceBetweenCoordinates, type Position } from '#/foundation/distance';
import { flex1 } from '#/foundation/layout';
import { gap } from '#/foundation/scale';
import { BottomEdge } from '#/platform/overlay';
import {
  addFavoritesAction,
  removeFavoritesAction,
  STORE_FAVORITE_TYPE,
  type Store,
} from '#/state/actions/stores/stores';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { findFavorite } from '#/state/reducers/stores/stores';
import { StoresAddressListItem } from './StoresAddressListItem';

type Props = {
  storesList: readonly Store[];
  onItemPress: (store: Store) => void;
  isFavoriteList?: boolean;
  /** A store is chosen from here, rather than found again. */
  isSelectStoreList?: boolean;
  listHeaderComponent?: ReactElement;
  listEmptyComponent?: ReactElement;
  isHiddenFromScreenReaders?: boolean;
};

type Row = { store: Store; distance?: number };

/** The nearest first; what stands nowhere comes last, and equals stay as they were. */
const sortByDistance = (stores: readonly Store[], origin: Position | undefined): Row[] =>
  stores
    .map(store => ({ store, distance: getDistanceBetweenCoordinates(origin, store.coords) }))
    .sort((one, other) => (one.distance ?? Number.MAX_VALUE) - (other.distance ?? Number.MAX_VALUE));

/** The last centre that there was: the distances stay while the map forgets its own. */
function useOrigin(center: Position | undefined) {
  const [origin, setOrigin] = useState(center);
  if (center && center !== origin) setOrigin(center);
  return origin;
}

const Gap = () => <View style={styles.gap} />;

/** Stores as cards, by their distance from the searched place. */
export function StoresAddressList(props: Props) {
  const { storesList, isFavoriteList = false, isSelectStoreList = false } = props;
  const dispatch = useAppDispatch();
  const { fromOrderFlow, favoriteStores, center } = useAppSelector(state => state.stores);
  const displayStoreNumber = useAppSelector(state => state.home.showStoreNumberPreference === true);
  const isLoggedIn = useAppSelector(state => state.session.authorized);
  const isSaving = useAppSelector(state => state.loading.isActive);
  const { showDirections, directionsSheet } = useDirections();
  const origin = useOrigin(center?.coords);
  const rows = useMemo(() => sortByDistance(storesList, origin), [storesList, origin]);
  const list = useTopForPlace<Row>(origin);
  const press = useStable(props.onItemPress);

  const toggleFavorite = useCallback(
    ({ storeNumber, isFavorite }: Store) => {
      if (!isFavorite) {
        dispatch(
          addFavoritesAction({ locationID: storeNumber, showMaxModal: false, favoriteType: STORE_FAVORITE_TYPE }),
        );
        return;
      }
      const favoriteID = findFavorite(favoriteStores, storeNumber)?.customerFavoriteID;
      if (favoriteID) dispatch(removeFavoritesAction({ favoriteID, shouldReloadStores: true }));
    },
    [favoriteStores, dispatch],
  );

  const renderRow = ({ item: { store, distance }, index }: ListRenderItemInfo<Row>) => (
    <StoresAddressListItem
      store={store}
      distance={distance}
      isFavorite={isFavoriteList || store.isFavorite}
      isSaving={isSaving}
      isAvailable={!fromOrderFlow || store.orderingAvailable === true}
      isSelectStoreList={isSelectStoreList}
      isLoggedIn={isLoggedIn}
      shouldShowStoreNumber={displayStoreNumber}
      onPress={press}
      onToggleFavorite={toggleFavorite}
      onDirectionPress={showDirections}
      testID={`stores_address_list_item_${index}`}
    />
  );

  return (
    <View style={flex1} {...getAccessibilityProps(!props.isHiddenFromScreenReaders)}>
      <FlatList
        ref={list}
        data={rows}
        renderItem={renderRow}
        keyExtractor={({ store }) => store.storeNumber}
        contentContainerStyle={styles.list}
        ItemSeparatorComponent={Gap}
        ListHeaderComponent={props.listHeaderComponent}
        ListEmptyComponent={props.listEmptyComponent}
        ListFooterComponent={BottomEdge}
        // What isn't seen isn't drawn: some screens around the shown one are enough for a quick finger.
        initialNumToRender={8}
        windowSize={7}
      />
      {directionsSheet}
    </View>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 8, paddingBottom: gap }, gap: { height: gap } });
