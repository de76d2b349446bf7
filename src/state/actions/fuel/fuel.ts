import type { LoosePosition, Position } from '#/foundation/distance';
import type { ApiError } from '#/foundation/errors';
import { openModalAction } from '#/state/actions/app/modal';
import type { FuelStore, SentFuelStore } from './fuelHelpers';
import type { FuelHomeData } from './fuelRecords';

export * from './fuelHelpers';
export * from './fuelRecords';

export const GET_FUEL_STORES = 'GET_FUEL_STORES';
export const GET_FUEL_STORES_SUCCESS = 'GET_FUEL_STORES_SUCCESS';
export const GET_FUEL_STORES_FAILURE = 'GET_FUEL_STORES_FAILURE';
export const CLEAR_FUEL_STORES = 'CLEAR_FUEL_STORES';
export const SET_SELECTED_FUEL_STORE = 'SET_SELECTED_FUEL_STORE';
export const SET_SELECTED_FUEL_STORE_SUCCESS = 'SET_SELECTED_FUEL_STORE_SUCCESS';
export const SET_FUEL_PUMP_NUMBER = 'SET_FUEL_PUMP_NUMBER';
export const RESET_FUEL_FLOW = 'RESET_FUEL_FLOW';
// These end in "DATE", and not in "DATA".
export const LOAD_FUEL_HOME_DATE = 'LOAD_FUEL_HOME_DATE';
export const LOAD_FUEL_HOME_DATE_SUCCESS = 'LOAD_FUEL_HOME_DATE_SUCCESS';
export const LOAD_FUEL_HOME_DATE_FAILURE = 'LOAD_FUEL_HOME_DATE_FAILURE';
export const SET_NEAREST_FUEL_STORE = 'SET_NEAREST_FUEL_STORE';
export const END_FUEL_STORE_SEARCH = 'END_FUEL_STORE_SEARCH';
export const VERIFY_USER_LOCATION_WITH_STORE = 'VERIFY_USER_LOCATION_WITH_STORE';
export const VERIFY_USER_LOCATION_WITH_STORE_SUCCESS = 'VERIFY_USER_LOCATION_WITH_STORE_SUCCESS';

// The stores to choose from

/** Around the coordinates or, where the phone's own location isn't to be skipped, around the phone. */
export const getFuelStoresAction = (coordinates?: Position, skipLocationDetails = coordinates !== undefined) =>
  ({ type: GET_FUEL_STORES, coordinates, skipLocationDetails }) as const;
export const getFuelStoresSuccessAction = (fuelStores: readonly SentFuelStore[], coordinates: LoosePosition) =>
  ({ type: GET_FUEL_STORES_SUCCESS, fuelStores, coordinates }) as const;
export const getFuelStoresFailureAction = (error: ApiError) => ({ type: GET_FUEL_STORES_FAILURE, error }) as const;
export const clearFuelStoresAction = () => ({ type: CLEAR_FUEL_STORES }) as const;

// The order

/** Begins a new order there, at once. How far it is from the phone comes later. */
export const setSelectedFuelStoreAction = (selectedFuelStore: FuelStore) =>
  ({ type: SET_SELECTED_FUEL_STORE, selectedFuelStore }) as const;
export const setSelectedFuelStoreSuccessAction = (selectedFuelStore: FuelStore) =>
  ({ type: SET_SELECTED_FUEL_STORE_SUCCESS, selectedFuelStore }) as const;
export const setFuelPumpNumberAction = (pumpNumber: string) => ({ type: SET_FUEL_PUMP_NUMBER, pumpNumber }) as const;
export const resetFuelFlowAction = () => ({ type: RESET_FUEL_FLOW }) as const;

// The Fuel tab

export const loadFuelHomeDataAction = (skipLocationDetails: boolean, preserveSelectedFuelStore: boolean) =>
  ({ type: LOAD_FUEL_HOME_DATE, skipLocationDetails, preserveSelectedFuelStore }) as const;
export const loadFuelHomeDataSuccessAction = (
  fuelHomeResponse: FuelHomeData,
  coordinates: LoosePosition,
  preserveSelectedFuelStore: boolean,
) => ({ type: LOAD_FUEL_HOME_DATE_SUCCESS, fuelHomeResponse, coordinates, preserveSelectedFuelStore }) as const;
export const loadFuelHomeDataFailureAction = (error: ApiError) =>
  ({ type: LOAD_FUEL_HOME_DATE_FAILURE, error }) as const;

/** The phone was found only after the tab had been shown. */
export const setNearestFuelStoreAction = (fuelStores: readonly SentFuelStore[], coordinates: Position) =>
  ({ type: SET_NEAREST_FUEL_STORE, fuelStores, coordinates }) as const;
/** The phone was found, or it won't be. */
export const endFuelStoreSearchAction = () => ({ type: END_FUEL_STORE_SEARCH }) as const;

/** The first step to a pump: from here on the customer alone changes the store. */
export const verifyUserLocationWithStoreAction = (
  coordinates: LoosePosition,
  shouldShowInapplicableRewardModal: boolean,
) => ({ type: VERIFY_USER_LOCATION_WITH_STORE, coordinates, shouldShowInapplicableRewardModal }) as const;
/** The check of the customer's place is over, with or without a result. */
export const verifyUserLocationWithStoreSuccessAction = () =>
  ({ type: VERIFY_USER_LOCATION_WITH_STORE_SUCCESS }) as const;

export const fuelRewardInapplicableModalOpenAction = () => openModalAction('FUEL_REWARD_INAPPLICABLE_MODAL');
