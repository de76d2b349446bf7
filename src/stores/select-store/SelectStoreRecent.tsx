import { connect } from 'react-redux';
import { LoadingIndicator } from '#/common/faces/LoadingIndicator';
import { useChange } from '#/common/hooks/useChange';
import { getStoresFailure, Trouble } from '#/common/stores/Trouble';
import type { ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { orderStart } from '#/state/actions/bag/ways';
import { getRecentStoresAction } from '#/state/actions/stores/stores';
import type { RootState } from '#/state/storeRef';
import { EmptyStoresListView } from './EmptyStoresListView';
import { StoresAddressList } from './StoresAddressList';
import { useStorePress } from './useStorePress';

const mapState = ({ stores }: Pick<RootState, 'stores'>) => ({
  recentStores: stores.recentStores,
  favoriteStores: stores.favoriteStores,
  isLoading: stores.isLoading,
  error: stores.recentStoresError,
});

const mapDispatch = { getRecentStores: getRecentStoresAction };

type Props = ScreenProps & ReturnType<typeof mapState> & typeof mapDispatch;

/** The stores of the customer's last orders. */
export function SelectStoreRecent(props: Props) {
  const { navigation, recentStores, favoriteStores, isLoading, error, getRecentStores } = props;
  const pressStore = useStorePress(navigation, 'SelectStoreRecentScreen: Selected Store');
  useNavigationEvent(navigation, 'didFocus', getRecentStores);
  // Each of them tells whether it is a favourite.
  useChange(favoriteStores.map(({ storeNumber }) => storeNumber).join(), () => {
    if (navigation.isFocused()) getRecentStores();
  });
  const startOrder = () => navigation.navigate(orderStart);

  if (isLoading) return <LoadingIndicator isLoading />;
  return (
    <StoresAddressList
      storesList={recentStores}
      onItemPress={pressStore}
      listEmptyComponent={
        error ? (
          <Trouble kind={getStoresFailure(error)} onRetry={getRecentStores} />
        ) : (
          <EmptyStoresListView isFromFavorites={false} onButtonPress={startOrder} />
        )
      }
    />
  );
}

export const SelectStoreRecentScreen = connect(mapState, mapDispatch)(SelectStoreRecent);
