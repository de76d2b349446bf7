/*
 * Exports a table without slices and ties its type to RootState.
 */
import type { SlicesOf } from '../../storeRef';

export const menuSlices = {};

declare module '../../storeRef' {
  interface RootState extends SlicesOf<typeof menuSlices> {}
}
