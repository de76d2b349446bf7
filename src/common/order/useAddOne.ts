import { useMemo } from 'react';
import { useStore } from 'react-redux';
import { showLoadingAction } from '#/state/actions/app/common';
import { addComboToOrderAction, addItemToOrderAction } from '#/state/actions/bag/orderBag';
import type { FavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import { orderSavedCombo, orderSavedItem } from '#/state/actions/home/savedItemOrder';
import { addFavoriteItemToOrderAction } from '#/state/actions/menu/menuFavorites';
import { askAgeFirstAction, type MenuStep } from '#/state/actions/menu/menuOpening';
import type { ItemIds } from '#/state/actions/menu/menuPaths';
import type { addRecentItemToOrderAction } from '#/state/actions/menu/menuRecents';
import type { MenuItem } from '#/state/actions/menu/menuRecord';
import { getDeliveryMethod } from '#/state/analytics/customerData';
import { showTooManyItemsConfirmationAction } from '#/state/epics/bag/bagFull';
import { useAppDispatch } from '#/state/hooks';
import { getSetupPlace } from '#/state/reducers/bag/orderSetup';
import { isBagFull } from '#/state/reducers/menu/menuSelectors';
import type { RootState } from '#/state/storeRef';

/** Where the order is made, and how it is had. */
const describePlace = (state: RootState, screenName: string) => ({
  ...getSetupPlace(state),
  orderFulfillmentMethod: getDeliveryMethod(state.orderSetup.deliveryMethod),
  screenName,
});

type ItemOptions = {
  /** The recommendation that it was added from. */
  recommendationId?: string;
  /** The menu's category that it was found in. */
  categoryName?: string;
  /** The bag is in view. */
  reloadOnSuccess?: boolean;
  /** Where analytics know the way to get it by another label. */
  orderFulfillmentMethod?: string;
};

type SavedOptions = {
  /** What is left of it, where not all of it can be had. */
  condiments?: FavoriteRecentMenuItem['condiments'];
  order?: typeof addFavoriteItemToOrderAction | typeof addRecentItemToOrderAction;
};

/**
 * The one way to put one of a thing into the bag, wherever it is shown: the bag must have room, and what is for adults waits
 * for a proof of age.
 */
export function useAddOne(screen: string) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();

  return useMemo(() => {
    /** The customer is told when there is none. */
    function hasRoom() {
      const isFull = isBagFull(getState());
      if (isFull) dispatch(showTooManyItemsConfirmationAction(screen));
      return !isFull;
    }
    function add(item: ItemIds, ...steps: readonly MenuStep[]) {
      if (hasRoom()) dispatch(askAgeFirstAction(item, getState().menu.categories, ...steps));
    }
    return {
      hasRoom,
      /** Something that is sold as it is. */
      addItem(item: MenuItem, { recommendationId, categoryName = '', ...options }: ItemOptions = {}) {
        const order = addItemToOrderAction({
          ...describePlace(getState(), screen),
          menuItemId: item.menuItemId,
          productGroupId: item.productGroupId || undefined,
          displayName: item.displayName,
          parentSelectedCategoryName: categoryName,
          immediateCategory: '',
          menuItemRecommendationId: recommendationId,
          ...options,
        });
        add(item, order);
      },
      /** A favorite or an item of an earlier order, as it was then. */
      addSaved(item: FavoriteRecentMenuItem, { condiments, order = addFavoriteItemToOrderAction }: SavedOptions = {}) {
        const place = describePlace(getState(), screen);
        if (item.isCombo) add(item, showLoadingAction(), addComboToOrderAction({ ...place, ...orderSavedCombo(item) }));
        else add(item, order({ ...place, ...orderSavedItem(item, condiments) }));
      },
    };
  }, [dispatch, getState, screen]);
}
