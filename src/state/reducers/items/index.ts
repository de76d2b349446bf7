/*
 * Gathers the reducers for combos, single items and product groups under the names of their
 * slices, and lists the action types that begin and end their loading. RootState takes its types
 * from itemsSlices.
 */
import type { LoadingTable } from '#/state/reducers/app/loadingTable';
import type { SlicesOf } from '#/state/storeRef';
import { comboDetailsReducer } from './comboDetails';
import { itemDetailsReducer } from './itemDetails';
import { productGroupReducer } from './productGroup';

export const itemsSlices = {
  comboDetails: comboDetailsReducer,
  item: itemDetailsReducer,
  productGroupMenuItem: productGroupReducer,
};

/**
 * Each start has its success and its failure among the ends; a new start needs both, or its
 * loading could go without an end.
 */
export const itemsLoading: LoadingTable = {
  starts: ['LOAD_MENU_ITEM_DETAILS', 'LOAD_COMBO_DETAILS', 'GET_PRODUCT_GROUP_DETAILS'],
  ends: [
    'LOAD_MENU_ITEM_DETAILS_SUCCESS',
    'LOAD_MENU_ITEM_DETAILS_FAILURE',
    'LOAD_COMBO_DETAILS_SUCCESS',
    'LOAD_COMBO_DETAILS_FAILURE',
    'GET_PRODUCT_GROUP_DETAILS_SUCCESS',
    'GET_PRODUCT_GROUP_DETAILS_FAILURE',
  ],
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof itemsSlices> {}
}
