/*
 * Gathers the reducers for place search, store details and the store list under their state keys,
 * and lists the action types that start and end loading for stores.
 */
import type { LoadingTable } from '#/state/reducers/app/loadingTable';
import type { SlicesOf } from '#/state/storeRef';
import { searchSuggestionsReducer } from './placeSearch';
import { storeDetailReducer } from './storeDetails';
import { storesReducer } from './stores';

export const storesSlices = {
  search: searchSuggestionsReducer,
  storeDetails: storeDetailReducer,
  stores: storesReducer,
};

export const storesLoading: LoadingTable = {
  starts: ['START_LOADING_STORES', 'GET_STORES', 'ADD_FAVORITES', 'REMOVE_FAVORITES'],
  ends: [
    'FINISH_LOADING_STORES',
    'GET_STORES_SUCCESS',
    'GET_STORES_FAILURE',
    'ADD_FAVORITES_SUCCESS',
    'ADD_FAVORITES_FAILURE',
    'REMOVE_FAVORITES_SUCCESS',
    'REMOVE_FAVORITES_FAILURE',
    'GET_RECENT_STORES_SUCCESS',
    'GET_RECENT_STORES_FAILURE',
  ],
};

/**
 * Derived from storesSlices, so a reducer added there is typed in RootState without an edit here.
 */
declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof storesSlices> {}
}
