/*
 * Gathers the reducers that follow an order into one table of slices and merges their state into
 * the shared RootState interface.
 */
import type { SlicesOf } from '#/state/storeRef';
import { curbsideCheckInReducer } from './curbsideCheckIn';
import { orderingSummaryReducer } from './orderingSummary';

export const trackingSlices = {
  curbsideCheckIn: curbsideCheckInReducer,
  orderingSummary: orderingSummaryReducer,
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof trackingSlices> {}
}
