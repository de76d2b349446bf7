/*
 * Registers the address suggestions reducer under addressSearch and types it in RootState.
 */
import type { SlicesOf } from '../../storeRef';
import { addressSuggestionsReducer } from '../deliveryAddress';

export const deliverySlices = { addressSearch: addressSuggestionsReducer };

declare module '../../storeRef' {
  interface RootState extends SlicesOf<typeof deliverySlices> {}
}
