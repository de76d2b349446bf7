import type { SlicesOf } from '../../storeRef';
import { orderingSummaryReducer } from '../orderingSummary';

export const trackingSlices = {
  orderingSummary: orderingSummaryReducer,
};

declare module '../../storeRef' {
  interface RootState extends SlicesOf<typeof trackingSlices> {}
}
