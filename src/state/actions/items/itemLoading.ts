import type { DeliveryMethods } from '#/foundation/constants';
import type { OrderMenuItem } from '#/state/actions/bag/orderLine';

export const LOAD_MENU_ITEM_DETAILS = 'LOAD_MENU_ITEM_DETAILS';
export const LOAD_COMBO_DETAILS = 'LOAD_COMBO_DETAILS';
export const GET_PRODUCT_GROUP_DETAILS = 'GET_PRODUCT_GROUP_DETAILS';

type Id = string | number | null;

/** Where the order goes, which decides what can be had. */
type OrderPlace = { storeNumber?: string | null; deliveryMethod: DeliveryMethods };

// Each loads what can be chosen, and opens the screen for it.

/** An item that is in the bag, or was in an earlier one, brings the id of its line. */
export const loadMenuItemDetailsAction = (menuItemId?: string | null, orderMenuItemId?: Id) =>
  ({ type: LOAD_MENU_ITEM_DETAILS, menuItemId, orderMenuItemId }) as const;
export const loadComboDetailsAction = (combo: OrderPlace & { comboId?: string | null }) =>
  ({ ...combo, type: LOAD_COMBO_DETAILS }) as const;
export const getProductGroupDetailsAction = (
  group: OrderPlace & {
    productGroupId: string;
    /** The line of the bag that is being changed. */
    originalMenuItemForEdit?: OrderMenuItem;
  },
) => ({ ...group, type: GET_PRODUCT_GROUP_DETAILS }) as const;

/** An item of the menu, or one that only names it, such as a found or a recommended one. */
export type Orderable = {
  readonly menuItemId?: string | null;
  readonly productGroupId?: string | null;
  readonly orderMenuItemId?: Id;
  readonly isCombo?: boolean;
  readonly isProductGroup?: boolean;
};

/** Opens whatever a tile, a saved item or an ad stands for. */
export function openItemAction(item: Orderable, place: OrderPlace) {
  if (item.isCombo) return loadComboDetailsAction({ ...place, comboId: item.menuItemId });
  return item.isProductGroup && item.productGroupId
    ? getProductGroupDetailsAction({ ...place, productGroupId: item.productGroupId })
    : loadMenuItemDetailsAction(item.menuItemId, item.orderMenuItemId);
}
