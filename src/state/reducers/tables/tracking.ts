/*
 * Maps the slices that follow an order to their reducers, and derives their part of RootState from
 * the same table.
 */
import type { SlicesOf } from '../../storeRef';
import { curbsideCheckInReducer } from '../curbsideCheckIn';
import { orderingSummaryReducer } from '../orderingSummary';

export const trackingSlices = {
  curbsideCheckIn: curbsideCheckInReducer,
  orderingSummary: orderingSummaryReducer,
};

declare module '../../storeRef' {
  interface RootState extends SlicesOf<typeof trackingSlices> {}
}
