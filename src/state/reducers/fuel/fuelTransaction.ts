/*
 * Keeps the list of fuel transactions along with the state of its loading. A reload or a failure
 * leaves the list already there, and only a success replaces it.
 */
import type { AppAction } from '#/state/actions';
import {
  type FuelTransaction,
  LOAD_FUEL_TRANSACTIONS,
  LOAD_FUEL_TRANSACTIONS_FAILURE,
  LOAD_FUEL_TRANSACTIONS_SUCCESS,
} from '#/state/actions/fuel/fuelTransaction';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { type Attempt, failed, idle, underWay } from '#/state/reducers/attempt';

type FuelTransactionsState = Attempt & { transactions: readonly FuelTransaction[] };

/**
 * Counts as under way before any load is asked for, so an empty list isn't taken for an answer;
 * logout returns here too.
 */
const initialState: FuelTransactionsState = { ...underWay, transactions: [] };

export function fuelTransactionReducer(state = initialState, action: AppAction): FuelTransactionsState {
  switch (action.type) {
    case LOAD_FUEL_TRANSACTIONS:
      return { ...state, ...underWay };
    case LOAD_FUEL_TRANSACTIONS_SUCCESS:
      return { ...idle, transactions: action.transactions };
    case LOAD_FUEL_TRANSACTIONS_FAILURE:
      return { ...state, ...failed(action.error) };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
