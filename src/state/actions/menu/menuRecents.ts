/*
 * Builds the Redux-style actions that put a recently ordered item or combo into the order.
 */
import { DeliveryMethods } from '#/foundation/constants';
import type { SavedComboOrder, SavedItemOrder } from '#/state/actions/home/savedItemOrder';

export const ADD_RECENT_ITEM_TO_ORDER = 'ADD_RECENT_ITEM_TO_ORDER';
export const ADD_RECENT_COMBO_TO_ORDER = 'ADD_RECENT_COMBO_TO_ORDER';

const { IN_STORE_PICKUP } = DeliveryMethods;

/**
 * The defaults come before the spread, so values saved with the item win; `type` comes last, so no
 * saved field can replace it.
 */
export const addRecentItemToOrderAction = (item: SavedItemOrder) =>
  ({
    selectedCondiments: [],
    quantity: 1,
    deliveryMethod: IN_STORE_PICKUP,
    ...item,
    type: ADD_RECENT_ITEM_TO_ORDER,
  }) as const;
export const addRecentComboToOrderAction = (combo: SavedComboOrder) =>
  ({ quantity: 1, deliveryMethod: IN_STORE_PICKUP, ...combo, type: ADD_RECENT_COMBO_TO_ORDER }) as const;
