/*
 * Maps the slices for finding and showing stores to their reducers, and derives their part of
 * RootState from the same table.
 */
import type { SlicesOf } from '../../storeRef';
import { searchSuggestionsReducer } from '../placeSearch';
import { storeDetailReducer } from '../storeDetails';
import { storesReducer } from '../stores';

export const storesSlices = {
  search: searchSuggestionsReducer,
  storeDetails: storeDetailReducer,
  stores: storesReducer,
};

declare module '../../storeRef' {
  interface RootState extends SlicesOf<typeof storesSlices> {}
}
