import { combineReducers, type Reducer, type ReducersMapObject } from 'redux';
import type { NavigationState } from '#/router/types';
import type { AppAction } from '#/state/actions';
import type { RootState } from '#/state/storeRef';
import { accountSlices } from './account';
import { appSlices } from './app';
import { bagSlices } from './bag';
import { checkoutSlices } from './checkout';
import { deliverySlices } from './delivery';
import { fuelSlices } from './fuel';
import { giftCardsSlices } from './giftCards';
import { homeSlices } from './home';
import { itemsSlices } from './items';
import { menuSlices } from './menu';
import { paySlices } from './pay';
import { rewardsSlices } from './rewards';
import { sessionSlices } from './session';
import { storesSlices } from './stores';
import { supportSlices } from './support';
import { tobaccoSlices } from './tobacco';
import { trackingSlices } from './tracking';

/** The navigation's own slice joins where the routes are known. */
export const createRootReducer = (nav: Reducer<NavigationState, AppAction>) =>
  combineReducers<ReducersMapObject<RootState, AppAction>>({
    ...appSlices,
    ...sessionSlices,
    ...storesSlices,
    ...homeSlices,
    ...menuSlices,
    ...itemsSlices,
    ...bagSlices,
    ...paySlices,
    ...checkoutSlices,
    ...deliverySlices,
    ...trackingSlices,
    ...supportSlices,
    ...rewardsSlices,
    ...tobaccoSlices,
    ...fuelSlices,
    ...giftCardsSlices,
    ...accountSlices,
    nav,
  });
