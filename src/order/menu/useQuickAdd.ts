import { useStore } from 'react-redux';
import { useStable } from '#/common/hooks/useStable';
import { addItemToOrderAction } from '#/state/actions/bag/orderBag';
import type { MenuItem } from '#/state/actions/menu/menuRecord';
import { getDeliveryMethod } from '#/state/analytics/customerData';
import { trackQuickAddMenuItemTap } from '#/state/analytics/item';
import { showTooManyItemsConfirmationAction } from '#/state/epics/bag/bagFull';
import { useAppDispatch } from '#/state/hooks';
import { isBagFull } from '#/state/reducers/menu/menuSelectors';
import type { RootState } from '#/state/storeRef';

/** Puts one of an item that is sold as it is into the bag. `screen` is where its tile stands. */
export function useQuickAdd(screen: string) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  return useStable((item: MenuItem, index: number) => {
    const state = getState();
    const { storeNumber, parentSelectedCategoryName = '' } = state.menu;
    const { deliveryMethod } = state.orderSetup;
    const { menuItemId, productGroupId, displayName } = item;
    trackQuickAddMenuItemTap({
      index,
      badgesList: item.badgesList,
      firebaseScreen: screen,
      store_number: storeNumber ?? '',
      item_id: menuItemId || productGroupId,
      item_name: displayName ?? '',
      item_category: '',
      parent_category: item.parentCategoryName || parentSelectedCategoryName,
    });
    if (isBagFull(state)) {
      dispatch(showTooManyItemsConfirmationAction(screen));
      return;
    }
    dispatch(
      addItemToOrderAction({
        storeNumber,
        parentSelectedCategoryName,
        deliveryMethod,
        quantity: 1,
        immediateCategory: '',
        selectedCondiments: [],
        menuItemId,
        productGroupId: productGroupId || undefined,
        displayName,
        screenName: screen,
        orderFulfillmentMethod: getDeliveryMethod(deliveryMethod),
      }),
    );
  });
}
