/*
 * Brings the reducers of the bag together under their state keys, lists the actions that begin and
 * end a wait, and adds the slices to the type of the whole state. The three go by different means:
 * the reducers as values, the waits by action name, the types by merging.
 */
import type { LoadingTable } from '#/state/reducers/app/loadingTable';
import type { SlicesOf } from '#/state/storeRef';
import { actionedOrderReducer } from './actionedOrder';
import { currentOrderReducer } from './currentOrder';
import { orderCheckoutStorageReducer } from './orderCheckoutStorage';
import { orderSetupReducer } from './orderSetup';
import { recommendedMenuItemsReducer } from './recommendedMenuItems';

export const bagSlices = {
  actionedOrder: actionedOrderReducer,
  currentOrder: currentOrderReducer,
  orderCheckoutStorage: orderCheckoutStorageReducer,
  orderSetup: orderSetupReducer,
  recommendedMenuItems: recommendedMenuItemsReducer,
};

/**
 * The names are written out and not imported, so a changed action type has to be changed here as
 * well. An end needn't share the name of its start: DELETE_ORDER and SWITCH_ORDER_IN_CART are
 * answered by the ACTIONED_ORDER pair.
 */
export const bagLoading: LoadingTable = {
  starts: [
    'ADD_ITEM_TO_ORDER',
    'DELETE_ORDER',
    'SWITCH_ORDER_IN_CART',
    'EDIT_ITEM_IN_ORDER',
    'EDIT_COMBO_IN_ORDER',
    'ADJUST_ITEM_QUANTITY_IN_ORDER',
    'ADJUST_COMBO_QUANTITY_IN_ORDER',
    'LOAD_BAG_DETAILS',
    'LOAD_RECOMMENDED_MENU_ITEMS',
    'CONFIRM_DELIVERY_LOCATION',
    'SET_ORDER_CONFIGURATION',
    'LOAD_ORDERING_SUMMARY_AND_NAVIGATE_TO_CHECKOUT',
    'LOAD_REVIEW_ORDER',
    'PROCESS_ORDER',
  ],
  ends: [
    'ACTIONED_ORDER_SUCCESS',
    'ACTIONED_ORDER_FAILURE',
    'ADD_ITEM_TO_ORDER_SUCCESS',
    'ADD_ITEM_TO_ORDER_FAILURE',
    'ADD_COMBO_TO_ORDER_SUCCESS',
    'ADD_COMBO_TO_ORDER_FAILURE',
    'EDIT_ITEM_IN_ORDER_SUCCESS',
    'EDIT_ITEM_IN_ORDER_FAILURE',
    'EDIT_COMBO_IN_ORDER_SUCCESS',
    'ADJUST_ITEM_QUANTITY_IN_ORDER_FAILURE',
    'ADJUST_COMBO_QUANTITY_IN_ORDER_FAILURE',
    'LOAD_BAG_DETAILS_SUCCESS',
    'LOAD_BAG_DETAILS_FAILURE',
    'LOAD_RECOMMENDED_MENU_ITEMS_SUCCESS',
    'LOAD_RECOMMENDED_MENU_ITEMS_FAILURE',
    'CONFIRM_DELIVERY_LOCATION_FAILURE',
    'SET_ORDER_CONFIGURATION_FAILURE',
    'LOAD_REVIEW_ORDER_SUCCESS',
    'PROCESS_ORDER_SUCCESS',
    'PROCESS_ORDER_FAILURE',
    'LOAD_REVIEW_ORDER_FAILURE',
  ],
};

/**
 * Merges with the RootState declared in storeRef. The type is read off bagSlices, so a slice added
 * there is known here without another edit.
 */
declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof bagSlices> {}
}
