import type { SlicesOf } from '../../storeRef';

export const checkoutSlices = {};

declare module '../../storeRef' {
  interface RootState extends SlicesOf<typeof checkoutSlices> {}
}
