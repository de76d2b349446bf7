/*
 * Registers the home reducer as a slice and types it in RootState.
 */
import type { SlicesOf } from '../../storeRef';
import { homeReducer } from '../home';

export const homeSlices = {
  home: homeReducer,
};

declare module '../../storeRef' {
  interface RootState extends SlicesOf<typeof homeSlices> {}
}
