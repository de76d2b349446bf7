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
  const hasSome = favoriteStores.length > 0;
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
            // One that was marked just now is there already.
            title={hasSome ? 'More favorites to come' : 'Your favorites aren’t here yet'}
            text="They come with your first search."
            button={{ text: 'Find Stores', onPress: showNearest, testID: 'find_stores_bttn' }}
          />
        )
      }
      listEmptyComponent={isLoaded ? <EmptyStoresListView isFromFavorites onButtonPress={showNearest} /> : undefined}
    />
  );
}
