import { connect } from 'react-redux';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '../../foundation/crashReport';
import type { ScreenProps } from '../../navigation/engine/types';
import { useNavigationEvent } from '../../navigation/engine/useNavigationEvent';
import type { RootState } from '../../state/storeRef';
import { EmptyStoresListView } from './EmptyStoresListView';
import { StoresAddressList } from './StoresAddressList';
import { useStorePress } from './useStorePress';

const mapState = ({ stores }: Pick<RootState, 'stores'>) => ({ favoriteStores: stores.favoriteStores });

/** The stores that the customer has marked. They come with every search. */
export function SelectStoreFavorites({ navigation, favoriteStores }: ScreenProps & ReturnType<typeof mapState>) {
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
      listEmptyComponent={<EmptyStoresListView isFromFavorites onButtonPress={showNearest} />}
    />
  );
}

export const SelectStoreFavoritesScreen = connect(mapState)(SelectStoreFavorites);
