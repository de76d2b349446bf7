/*
 * Maps the slice names of the bag to their reducers and merges their state into RootState.
 */
import type { SlicesOf } from '../../storeRef';
import { currentOrderReducer } from '../currentOrder';
import { orderSetupReducer } from '../orderSetup';

export const bagSlices = {
  currentOrder: currentOrderReducer,
  orderSetup: orderSetupReducer,
};

declare module '../../storeRef' {
  interface RootState extends SlicesOf<typeof bagSlices> {}
}
