import { LoadingIndicator } from '#/common/faces/LoadingIndicator';
import { useChange } from '#/common/hooks/useChange';
import { useReturn } from '#/common/hooks/useReturn';
import { getStoresFailure, Trouble } from '#/common/stores/Trouble';
import type { ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { unseen } from '#/state/actions/app/common';
import { orderStart } from '#/state/actions/bag/ways';
import { getRecentStoresAction } from '#/state/actions/stores/stores';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { EmptyStoresListView } from './EmptyStoresListView';
import { StoresAddressList } from './StoresAddressList';
import { useStorePress } from './useStorePress';

/** The stores of the customer's last orders. */
export function SelectStoreRecentScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { recentStores, favoriteStores, isLoading, recentStoresError: error } = useAppSelector(state => state.stores);
  const getRecentStores = () => dispatch(getRecentStoresAction());
  const pressStore = useStorePress(navigation, 'SelectStoreRecentScreen: Selected Store');
  useNavigationEvent(navigation, 'didFocus', getRecentStores);
  // Each of them tells whether it is a favourite.
  useChange(favoriteStores.map(({ storeNumber }) => storeNumber).join(), () => {
    if (navigation.isFocused()) getRecentStores();
  });
  useReturn(() => {
    if (navigation.isFocused()) dispatch(unseen(getRecentStoresAction()));
  });
  const startOrder = () => navigation.navigate(orderStart);

  if (isLoading && recentStores.length === 0) return <LoadingIndicator isLoading />;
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
