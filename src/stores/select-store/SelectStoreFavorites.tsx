import { PageFace } from '#/common/faces/PageFace';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import type { ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { useAppSelector } from '#/state/hooks';
import { EmptyStoresListView } from './EmptyStoresListView';
import { StoresAddressList } from './StoresAddressList';
import { useStorePress } from './useStorePress';

/** The stores that the customer has marked. They come with every search. */
export function SelectStoreFavoritesScreen({ navigation }: ScreenProps) {
  const favoriteStores = useAppSelector(state => state.stores.favoriteStores);
  const isLoaded = useAppSelector(({ stores }) => stores.storeMarkers.length > 0 || stores.foundNoStores);
  const pressStore = useStorePress(navigation, 'SelectStoreFavoritesScreen: Selected Store');
  useNavigationEvent(navigation, 'didFocus', () =>
    captureSentryBreadcrumb('SelectStoreFavoritesScreen: Display', APPLICATION_ACTION),
  );
  const showNearest = () => navigation.navigate({ routeName: 'StoreMapSwitcher' });

  return (
    <StoresAddressList
      storesList={favoriteStores}
      onItemPress={pressStore}
      isFavoriteList
      isSelectStoreList
      listHeaderComponent={
        isLoaded ? undefined : (
          <PageFace
            picture="heart"
            // Nobody knows yet whether there are any, but for one that was marked just now.
            title="Find your favorites"
            text="Any stores you’ve marked show up here after your first search."
            button={{ text: 'Find Stores', onPress: showNearest, testID: 'find_stores_bttn' }}
          />
        )
      }
      listEmptyComponent={isLoaded ? <EmptyStoresListView isFromFavorites onButtonPress={showNearest} /> : undefined}
    />
  );
}
