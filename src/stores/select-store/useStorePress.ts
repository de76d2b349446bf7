import { captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { to } from '#/router/actions';
import type { Navigation } from '#/router/types';
import { openModalAction } from '#/state/actions/app/modal';
import type { Store } from '#/state/actions/stores/stores';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

export const openStoreDetail = ({ navigate }: Navigation, store: Store) =>
  navigate(to('StoreDetail', { store, slideUp: true }));

export const confirmStoreAction = (orderStore: Store, stores?: readonly Store[]) =>
  openModalAction(
    'STORE_CONFIRMATION_MODAL',
    { stores, orderStore },
    { hasDismissButton: false, hasBlurredBackground: true },
  );

/** A pressed store opens its details or, while an order is set up, the question whether the order is to come from there. */
export function useStorePress(navigation: Navigation, breadcrumb: string) {
  const dispatch = useAppDispatch();
  const fromOrderFlow = useAppSelector(state => state.stores.fromOrderFlow);
  const stores = useAppSelector(state => state.stores.storeMarkers);
  // The second of two quick taps comes before the question covers the list.
  const isAsked = useAppSelector(state => state.modal.isActive);

  return (store: Store) => {
    captureSentryBreadcrumb(breadcrumb, USER_ACTION_BUTTON_CLICK);
    if (!fromOrderFlow) openStoreDetail(navigation, store);
    else if (!isAsked) dispatch(confirmStoreAction(store, stores));
  };
}
