/*
 * Maps the two support slices to their reducers, and derives their part of RootState from the same
 * table.
 */
import type { SlicesOf } from '../../storeRef';
import { OrderSupportReducer } from '../orderSupport';
import { recentOrdersReducer } from '../recentOrders';

export const supportSlices = {
  recentOrders: recentOrdersReducer,
  orderSupport: OrderSupportReducer,
};

declare module '../../storeRef' {
  interface RootState extends SlicesOf<typeof supportSlices> {}
}
