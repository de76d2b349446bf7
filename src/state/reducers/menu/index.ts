import type { SlicesOf } from '#/state/storeRef';
import { menuReducer } from './menu';
import { menuSearchReducer } from './menuSearch';
import { retailMediaAdReducer } from './retailMedia';

export const menuSlices = {
  menu: menuReducer,
  menuSearch: menuSearchReducer,
  retailMediaAds: retailMediaAdReducer,
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof menuSlices> {}
}
