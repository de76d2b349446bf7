import { combineReducers, type Reducer, type ReducersMapObject } from 'redux';
import type { NavigationState } from '../../router/types';
import type { AppAction } from '../actions';
import type { RootState } from '../storeRef';
import { appSlices } from './tables/app';
import { bagSlices } from './tables/bag';
import { checkoutSlices } from './tables/checkout';
import { deliverySlices } from './tables/delivery';
import { homeSlices } from './tables/home';
import { itemsSlices } from './tables/items';
import { menuSlices } from './tables/menu';
import { paySlices } from './tables/pay';
import { rewardsSlices } from './tables/rewards';
import { sessionSlices } from './tables/session';
import { storesSlices } from './tables/stores';
import { supportSlices } from './tables/support';
import { trackingSlices } from './tables/tracking';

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
    nav,
  });
