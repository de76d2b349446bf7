/*
 * Gathers the reducers for the menu, its search and the ads under the keys they have in RootState,
 * and lists the action types that start and end loading for menu work.
 */
import type { LoadingTable } from '#/state/reducers/app/loadingTable';
import type { SlicesOf } from '#/state/storeRef';
import { menuReducer } from './menu';
import { menuSearchReducer } from './menuSearch';
import { retailMediaAdReducer } from './retailMedia';

export const menuSlices = {
  menu: menuReducer,
  menuSearch: menuSearchReducer,
  retailMediaAds: retailMediaAdReducer,
};

/**
 * These are action types as plain strings, so a type that is renamed must be renamed here too.
 */
export const menuLoading: LoadingTable = {
  starts: [
    'FAVORITE_MENU_ITEM',
    'UNFAVORITE_MENU_ITEM',
    'RENAME_FAVORITE_MENU_ITEM',
    'ADD_FAVORITE_ITEM_TO_ORDER',
    'ADD_FAVORITE_COMBO_TO_ORDER',
    'ADD_RECENT_ITEM_TO_ORDER',
    'ADD_RECENT_COMBO_TO_ORDER',
  ],
  ends: [
    'FAVORITE_MENU_ITEM_FAILURE',
    'UNFAVORITE_MENU_ITEM_FAILURE',
    'RENAME_FAVORITE_MENU_ITEM_SUCCESS',
    'RENAME_FAVORITE_MENU_ITEM_FAILURE',
    'LOAD_MENU_SUCCESS',
    'LOAD_MENU_FAILURE',
  ],
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof menuSlices> {}
}
