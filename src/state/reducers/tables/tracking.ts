import type { SlicesOf } from '../../storeRef';

export const trackingSlices = {};

declare module '../../storeRef' {
  interface RootState extends SlicesOf<typeof trackingSlices> {}
}
