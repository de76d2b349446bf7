/*
 * Puts homeReducer into the store as home and types it in RootState.
 */
import type { SlicesOf } from '#/state/storeRef';
import { homeReducer } from './home';

export const homeSlices = {
  home: homeReducer,
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof homeSlices> {}
}
