import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  type FuelTransaction,
  LOAD_FUEL_TRANSACTIONS,
  LOAD_FUEL_TRANSACTIONS_FAILURE,
  LOAD_FUEL_TRANSACTIONS_SUCCESS,
} from '#/state/actions/fuel/fuelTransaction';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type FuelTransactionsState = {
  transactions: readonly FuelTransaction[];
  isLoading: boolean;
  error: ApiError | null;
};

const initialState: FuelTransactionsState = { transactions: [], isLoading: true, error: null };

export function fuelTransactionReducer(state = initialState, action: AppAction): FuelTransactionsState {
  switch (action.type) {
    case LOAD_FUEL_TRANSACTIONS:
      return { ...state, isLoading: true, error: null };
    case LOAD_FUEL_TRANSACTIONS_SUCCESS:
      return { transactions: action.transactions, isLoading: false, error: null };
    case LOAD_FUEL_TRANSACTIONS_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
