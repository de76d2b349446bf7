/*
 * Gathers the fuel reducers under the names of their slices and lists the action types between
 * which fuel counts as loading. The module declaration merges the slices into RootState, so a
 * slice added to fuelSlices is typed there without further work.
 */
import type { LoadingTable } from '#/state/reducers/app/loadingTable';
import type { SlicesOf } from '#/state/storeRef';
import { fuelReducer } from './fuel';
import { fuelTransactionReducer } from './fuelTransaction';
import { fuelTransactionDetailsReducer } from './fuelTransactionDetail';

export const fuelSlices = {
  fuel: fuelReducer,
  fuelTransactions: fuelTransactionReducer,
  fuelTransactionDetails: fuelTransactionDetailsReducer,
};

/**
 * The types are plain strings here, so a renamed action has to be renamed in this table too.
 */
export const fuelLoading: LoadingTable = {
  starts: ['LOAD_FUEL_HOME_DATE', 'GET_FUEL_PAYMENT_METHODS'],
  ends: [
    'LOAD_FUEL_HOME_DATE_SUCCESS',
    'LOAD_FUEL_HOME_DATE_FAILURE',
    'GET_FUEL_STORES_SUCCESS',
    'GET_FUEL_STORES_FAILURE',
    'GET_FUEL_PAYMENT_METHODS_SUCCESS',
    'GET_FUEL_PAYMENT_METHODS_FAILURE',
    'AUTHORIZE_FUEL_PAYMENT_SUCCESS',
    'AUTHORIZE_FUEL_PAYMENT_FAILURE',
  ],
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof fuelSlices> {}
}
