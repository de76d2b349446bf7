import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  GET_SWEEPSTAKES_TRANSACTIONS,
  GET_SWEEPSTAKES_TRANSACTIONS_FAILURE,
  GET_SWEEPSTAKES_TRANSACTIONS_SUCCESS,
  LOAD_TRANSACTIONS,
  LOAD_TRANSACTIONS_FAILURE,
  LOAD_TRANSACTIONS_SUCCESS,
  type LoyaltyTransaction,
  type SweepstakeEntry,
} from '#/state/actions/rewards/transactions';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type TransactionsState = {
  totalPages: number;
  currentPage: number;
  /** All pages that have come so far. */
  transactions: readonly LoyaltyTransaction[];
  sweepStakeTransactions: readonly SweepstakeEntry[];
  isLoading: boolean;
  isSweepstakesLoading: boolean;
  /** Why no more purchases came. */
  error: ApiError | null;
};

const initialState: TransactionsState = {
  totalPages: 0,
  currentPage: 0,
  transactions: [],
  sweepStakeTransactions: [],
  isLoading: true,
  isSweepstakesLoading: false,
  error: null,
};

export function transactionReducer(state = initialState, action: AppAction): TransactionsState {
  switch (action.type) {
    case LOAD_TRANSACTIONS: {
      const { transactions, currentPage, totalPages } = action.pageNum === 1 ? initialState : state;
      return { ...state, transactions, currentPage, totalPages, isLoading: true, error: null };
    }
    case LOAD_TRANSACTIONS_SUCCESS: {
      const { currentPage, totalPages, transactions } = action.response;
      const all = currentPage === 1 ? transactions : [...state.transactions, ...transactions];
      return { ...state, currentPage, totalPages, transactions: all, isLoading: false };
    }
    case LOAD_TRANSACTIONS_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case GET_SWEEPSTAKES_TRANSACTIONS:
      return { ...state, isSweepstakesLoading: true };
    case GET_SWEEPSTAKES_TRANSACTIONS_SUCCESS:
      return { ...state, sweepStakeTransactions: action.userSweeps, isSweepstakesLoading: false };
    case GET_SWEEPSTAKES_TRANSACTIONS_FAILURE:
      return { ...state, isSweepstakesLoading: false };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
