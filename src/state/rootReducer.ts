/*
 * Combines the reducers of the app into the one that a Redux store runs. The table of reducers is
 * the single source: its keys become the fields of the state, and the type of the state is derived
 * from what the reducers return. An action goes to every reducer, and each sees only its own
 * slice, so one action such as a sign-out can change several slices at once.
 */
import { combineReducers, type ReducersMapObject } from 'redux';
import { navigationReducer } from '../navigation/navigationReducer';
import type { AppAction } from './actions';
import { actionSheetModalReducer } from './reducers/actionSheetModal';
import { analyticsReducer } from './reducers/analyticsData';
import { analyticTrackReducer } from './reducers/analyticTrack';
import { appMaintenanceStatusReducer } from './reducers/appMaintenance';
import { confettiReducer } from './reducers/confetti';
import { currentOrderReducer } from './reducers/currentOrder';
import { profileReducer } from './reducers/customer';
import { deviceSettingsReducer } from './reducers/deviceSettings';
import { dynamicContentReducer } from './reducers/dynamicContent';
import { fingerPrintCanceledReducer } from './reducers/fingerPrintModal';
import { fuelReducer } from './reducers/fuel';
import { homeReducer } from './reducers/home';
import { loadingReducer } from './reducers/loading';
import { modalReducer } from './reducers/modal';
import { networkReducer } from './reducers/network';
import { orderSetupReducer } from './reducers/orderSetup';
import { searchSuggestionsReducer } from './reducers/placeSearch';
import { redeemedRewardsReducer } from './reducers/redeemedRewards';
import { rewardsReducer } from './reducers/rewards';
import { sessionReducer } from './reducers/session';
import { startUpAnimationReducer } from './reducers/startUpAnimation';
import { storeDetailReducer } from './reducers/storeDetails';
import { storesReducer } from './reducers/stores';
import { tabBarReducer } from './reducers/tabBar';
import { unauthenticatedUserReducer } from './reducers/unauthenticatedUser';

// One line a slice, in the order of the root state record.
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
  nav: navigationReducer,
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

/**
 * A slice added to the table appears here by itself, and renaming a key renames the field for
 * everyone who reads the state.
 */
export type RootState = { [Slice in keyof typeof reducers]: ReturnType<(typeof reducers)[Slice]> };

/**
 * Redux calls each reducer with undefined at the start, so each needs a default state, and it
 * throws if one returns undefined. When every reducer hands back the slice it was given, the root
 * object stays the same too, which is why reducers should return their state untouched for actions
 * they don't know.
 */
export const rootReducer = combineReducers<ReducersMapObject<RootState, AppAction>>(reducers);
