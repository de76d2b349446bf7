/*
 * Gathers the delivery reducers under their slice names and adds their state to `RootState`.
 */
import type { SlicesOf } from '#/state/storeRef';
import { addressSuggestionsReducer } from './deliveryAddress';

export const deliverySlices = { addressSearch: addressSuggestionsReducer };

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof deliverySlices> {}
}
