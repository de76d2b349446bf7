/*
 * Provides the function that clears a half-made order and then either goes back or asks about the
 * items in the cart.
 */
import { OrderConfirmationModal } from '#/common/modal/sharedConfirmationModals';
import { DeliveryMethods } from '#/foundation/constants';
import { backAction } from '#/router/actions';
import { OrderSetupEdit, setTemporaryOrderSetupConfigurationsAction } from '#/state/actions/bag/orderSetup';
import { setPartiallyMappedMenuItemForAddAction } from '#/state/actions/menu/menu';
import { clearSelectedRetailMediaAdAction } from '#/state/actions/menu/retailMedia';
import { clearSelectedDeepLinkMenuCampaignAction } from '#/state/actions/session/session';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** Leaves the start of an order with nothing half chosen. What came from the recent items asks what is to become of it. */
export function useCloseStartOrder() {
  const dispatch = useAppDispatch();
  // With the flag set, one item is enough to ask; a count of 0 or a missing count goes straight
  // back.
  const hasItemToLose = useAppSelector(
    ({ stores, home }) => stores.fromRecentFavoriteFlow && (home.itemsInCart ?? 0) >= 1,
  );
  // The clearing comes before the last step and happens in both cases, so it is already done when
  // the question appears.
  return () => {
    dispatch(
      setTemporaryOrderSetupConfigurationsAction(DeliveryMethods.UNDEFINED, undefined, OrderSetupEdit.RESET_NAVIGATE),
    );
    dispatch(clearSelectedRetailMediaAdAction());
    dispatch(setPartiallyMappedMenuItemForAddAction());
    dispatch(clearSelectedDeepLinkMenuCampaignAction());
    dispatch(hasItemToLose ? OrderConfirmationModal : backAction());
  };
}
