import { combineReducers, type Reducer, type ReducersMapObject } from 'redux';
import type { NavigationState } from '../../router/types';
import type { AppAction } from '../actions';
import type { RootState } from '../storeRef';
import { actionSheetModalReducer } from './actionSheetModal';
import { analyticsReducer } from './analyticsData';
import { analyticTrackReducer } from './analyticTrack';
import { appMaintenanceStatusReducer } from './appMaintenance';
import { confettiReducer } from './confetti';
import { currentOrderReducer } from './currentOrder';
import { profileReducer } from './customer';
import { deviceSettingsReducer } from './deviceSettings';
import { dynamicContentReducer } from './dynamicContent';
import { fingerPrintCanceledReducer } from './fingerPrintModal';
import { fuelReducer } from './fuel';
import { homeReducer } from './home';
import { loadingReducer } from './loading';
import { modalReducer } from './modal';
import { networkReducer } from './network';
import { orderSetupReducer } from './orderSetup';
import { searchSuggestionsReducer } from './placeSearch';
import { redeemedRewardsReducer } from './redeemedRewards';
import { rewardsReducer } from './rewards';
import { sessionReducer } from './session';
import { startUpAnimationReducer } from './startUpAnimation';
import { storeDetailReducer } from './storeDetails';
import { storesReducer } from './stores';
import { tabBarReducer } from './tabBar';
import { unauthenticatedUserReducer } from './unauthenticatedUser';

/** One line a slice, in the order of the root state record. The navigation's own joins where the routes are known. */
const reducers = {
  appMaintenance: appMaintenanceStatusReducer,
  analytics: analyticTrackReducer,
  analyticsData: analyticsReducer,
  actionSheetModal: actionSheetModalReducer,
  confetti: confettiReducer,
  currentOrder: currentOrderReducer,
  customer: profileReducer,
  deviceSettings: deviceSettingsReducer,
  dynamicContent: dynamicContentReducer,
  fuel: fuelReducer,
  fingerPrintModal: fingerPrintCanceledReducer,
  home: homeReducer,
  loading: loadingReducer,
  modal: modalReducer,
  network: networkReducer,
  orderSetup: orderSetupReducer,
  rewards: rewardsReducer,
  redeemedRewards: redeemedRewardsReducer,
  search: searchSuggestionsReducer,
  session: sessionReducer,
  storeDetails: storeDetailReducer,
  stores: storesReducer,
  tabBar: tabBarReducer,
  unauthenticatedUser: unauthenticatedUserReducer,
  startUpAnimation: startUpAnimationReducer,
};

type Slices = { [Slice in keyof typeof reducers]: ReturnType<(typeof reducers)[Slice]> };

declare module '../storeRef' {
  interface RootState extends Slices {}
}

export const createRootReducer = (nav: Reducer<NavigationState, AppAction>) =>
  combineReducers<ReducersMapObject<RootState, AppAction>>({ ...reducers, nav });
