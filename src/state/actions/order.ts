export const CLEAR_ORDER_HOME = 'CLEAR_ORDER_HOME';

/** The customer has left the Order tab. */
export const clearOrderHomeAction = () => ({ type: CLEAR_ORDER_HOME }) as const;

export const LOAD_MENU = 'LOAD_MENU';
export const LOAD_BAG_DETAILS = 'LOAD_BAG_DETAILS';
export const ADJUST_ITEM_QUANTITY_IN_ORDER = 'ADJUST_ITEM_QUANTITY_IN_ORDER';
export const ADJUST_COMBO_QUANTITY_IN_ORDER = 'ADJUST_COMBO_QUANTITY_IN_ORDER';

/** A line of the bag: an item, or a combo of several. */
export type BagLine = {
  orderMenuItemId?: string | number | null;
  comboId?: string | number | null;
  menuItemId?: string | number | null;
  productGroupId?: string | number | null;
  isCombo?: boolean;
  isAvailable?: boolean;
};

/** The bag, or the order that came of it. */
export type CurrentOrder = {
  orderId?: string | number | null;
  storeNumber?: string | null;
  deliveryMethod?: number | null;
  orderStatus?: string | null;
  menuItems?: readonly BagLine[] | null;
};

type Adjusted = {
  orderId?: string | number | null;
  storeNumber?: string | null;
  deliveryMethod?: number | null;
  quantity: number;
  isAvailable: boolean;
  /** Leads home once the line is gone. */
  isItemRemovedFromOrderConfirmationModal?: boolean;
};

export const loadMenuAction = (reloadMenuOnly: boolean) => ({ type: LOAD_MENU, reloadMenuOnly }) as const;
export const loadBagDetailsAction = (includeRecommendations: boolean) =>
  ({ type: LOAD_BAG_DETAILS, includeRecommendations }) as const;
export const adjustItemQuantityInOrderAction = (
  item: Adjusted & Pick<BagLine, 'menuItemId' | 'productGroupId' | 'orderMenuItemId'>,
) => ({ type: ADJUST_ITEM_QUANTITY_IN_ORDER, ...item }) as const;
export const adjustComboQuantityInOrderAction = (combo: Adjusted & { comboData: BagLine; isEditMode: boolean }) =>
  ({ type: ADJUST_COMBO_QUANTITY_IN_ORDER, ...combo }) as const;
