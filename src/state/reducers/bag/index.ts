import type { SlicesOf } from '#/state/storeRef';
import { actionedOrderReducer } from './actionedOrder';
import { currentOrderReducer } from './currentOrder';
import { orderCheckoutStorageReducer } from './orderCheckoutStorage';
import { orderSetupReducer } from './orderSetup';
import { recommendedMenuItemsReducer } from './recommendedMenuItems';

export const bagSlices = {
  actionedOrder: actionedOrderReducer,
  currentOrder: currentOrderReducer,
  orderCheckoutStorage: orderCheckoutStorageReducer,
  orderSetup: orderSetupReducer,
  recommendedMenuItems: recommendedMenuItemsReducer,
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof bagSlices> {}
}
