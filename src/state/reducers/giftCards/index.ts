import type { LoadingTypes } from '#/state/reducers/app/loadingTypes';
import type { SlicesOf } from '#/state/storeRef';

export const giftCardsSlices = {};

export const giftCardsLoading: LoadingTypes = {
  starts: [],
  ends: [],
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof giftCardsSlices> {}
}
