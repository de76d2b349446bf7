import type { SlicesOf } from '#/state/storeRef';
import { searchSuggestionsReducer } from './placeSearch';
import { storeDetailReducer } from './storeDetails';
import { storesReducer } from './stores';

export const storesSlices = {
  search: searchSuggestionsReducer,
  storeDetails: storeDetailReducer,
  stores: storesReducer,
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof storesSlices> {}
}
