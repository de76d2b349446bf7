import { connect } from 'react-redux';
import { LoadingIndicator } from '../../common/LoadingIndicator';
import { useChange } from '../../common/useChange';
import type { ScreenProps } from '../../navigation/engine/types';
import { useNavigationEvent } from '../../navigation/engine/useNavigationEvent';
import { getRecentStoresAction } from '../../state/actions/stores';
import type { RootState } from '../../state/storeRef';
import { EmptyStoresListView } from './EmptyStoresListView';
import { StoresAddressList } from './StoresAddressList';
import { useStorePress } from './useStorePress';

const mapState = ({ stores }: Pick<RootState, 'stores'>) => ({
  recentStores: stores.recentStores,
  favoriteStores: stores.favoriteStores,
  isLoading: stores.isLoading,
});

const mapDispatch = { getRecentStores: getRecentStoresAction };

type Props = ScreenProps & ReturnType<typeof mapState> & typeof mapDispatch;

/** The stores of the customer's last orders. */
export function SelectStoreRecent({ navigation, recentStores, favoriteStores, isLoading, getRecentStores }: Props) {
  const pressStore = useStorePress(navigation, 'SelectStoreRecentScreen: Selected Store');
  useNavigationEvent(navigation, 'didFocus', getRecentStores);
  // Which of them are favourites is told with them.
  useChange(favoriteStores, () => {
    if (navigation.isFocused()) getRecentStores();
  });
  const startOrder = () => navigation.navigate({ routeName: 'DeliveryOption', params: { slideUp: true } });

  if (isLoading) return <LoadingIndicator isLoading />;
  return (
    <StoresAddressList
      storesList={recentStores}
      onItemPress={pressStore}
      listEmptyComponent={<EmptyStoresListView isFromFavorites={false} onButtonPress={startOrder} />}
    />
  );
}

export const SelectStoreRecentScreen = connect(mapState, mapDispatch)(SelectStoreRecent);
