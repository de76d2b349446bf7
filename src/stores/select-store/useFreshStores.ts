import { useStore } from 'react-redux';
import { useReturn } from '#/common/hooks/useReturn';
import { unseen } from '#/state/actions/app/common';
import { getStoresAction } from '#/state/actions/stores/stores';
import { useAppDispatch } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';

/** Stores open and close while the app is away, the favorites on the next tab too. The chosen one stays chosen. */
export function useFreshStores() {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  useReturn(() => {
    const { center, isLoading } = getState().stores;
    if (center && !isLoading) dispatch(unseen(getStoresAction(true, center.coords, false, false)));
  });
}
