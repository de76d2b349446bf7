/*
 * Returns a handler for a tap on a tile's add button: it reports the tap to analytics, then passes
 * the item on to useAddOne. Both steps take the category name from the same reading of the menu
 * state.
 */
import { useStore } from 'react-redux';
import { useStable } from '#/common/hooks/useStable';
import { useAddOne } from '#/common/order/useAddOne';
import type { MenuItem } from '#/state/actions/menu/menuRecord';
import { trackQuickAddMenuItemTap } from '#/state/analytics/item';
import type { RootState } from '#/state/storeRef';

/** Puts one of an item that is sold as it is into the bag. `screen` is where its tile stands. */
export function useQuickAdd(screen: string) {
  const { getState } = useStore<RootState>();
  const { addItem } = useAddOne(screen);
  return useStable((item: MenuItem, index: number) => {
    // Read at the moment of the tap and not through a selector, so the tile's page need not be
    // drawn again when the menu state changes, and the handler still sees the latest values.
    const { storeNumber, parentSelectedCategoryName = '' } = getState().menu;
    const { menuItemId, productGroupId, displayName } = item;
    // The fallbacks with || also pass over an empty string or 0: an item without a usable
    // menuItemId is reported by its productGroupId.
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
    addItem(item, { categoryName: parentSelectedCategoryName });
  });
}
