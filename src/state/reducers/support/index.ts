/*
 * Gathers the support reducers into one table of slices and merges the state they hold into the
 * shared RootState interface.
 */
import type { SlicesOf } from '#/state/storeRef';
import { OrderSupportReducer } from './orderSupport';
import { recentOrdersReducer } from './recentOrders';

export const supportSlices = {
  recentOrders: recentOrdersReducer,
  orderSupport: OrderSupportReducer,
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof supportSlices> {}
}
