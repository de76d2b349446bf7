import { StyleSheet } from 'react-native';
import { connect } from 'react-redux';
import { PanelButton } from '../../common/PanelButton';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '../../foundation/crashReport';
import type { ScreenProps } from '../../router/types';
import { useNavigationEvent } from '../../router/useNavigationEvent';
import type { RootState } from '../../state/storeRef';
import { StoresMessage } from '../StoresMessage';
import { EmptyStoresListView } from './EmptyStoresListView';
import { StoresAddressList } from './StoresAddressList';
import { useStorePress } from './useStorePress';

const mapState = ({ stores }: Pick<RootState, 'stores'>) => ({
  favoriteStores: stores.favoriteStores,
  isLoaded: stores.storeMarkers.length > 0 || stores.foundNoStores,
});

type Props = ScreenProps & ReturnType<typeof mapState>;

/** The stores that the customer has marked. They come with every search. */
export function SelectStoreFavorites({ navigation, favoriteStores, isLoaded }: Props) {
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
      listEmptyComponent={
        isLoaded ? (
          <EmptyStoresListView isFromFavorites onButtonPress={showNearest} />
        ) : (
          <StoresMessage icon="heart" title="Your favorites aren’t here yet" text="They come with your first search.">
            <PanelButton style={styles.button} onPress={showNearest}>
              Find Stores
            </PanelButton>
          </StoresMessage>
        )
      }
    />
  );
}

export const SelectStoreFavoritesScreen = connect(mapState)(SelectStoreFavorites);

const styles = StyleSheet.create({ button: { marginTop: 20, minWidth: 160 } });
