/*
 * An empty set of slices, which adds no key to RootState.
 */
import type { SlicesOf } from '#/state/storeRef';

export const messagesSlices = {};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof messagesSlices> {}
}
