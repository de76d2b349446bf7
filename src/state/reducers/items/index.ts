import type { SlicesOf } from '#/state/storeRef';
import { comboDetailsReducer } from './comboDetails';
import { itemDetailsReducer } from './itemDetails';
import { productGroupReducer } from './productGroup';

export const itemsSlices = {
  comboDetails: comboDetailsReducer,
  item: itemDetailsReducer,
  productGroupMenuItem: productGroupReducer,
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof itemsSlices> {}
}
