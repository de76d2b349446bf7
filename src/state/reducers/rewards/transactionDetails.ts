import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  LOAD_TRANSACTION_DETAILS,
  LOAD_TRANSACTION_DETAILS_FAILURE,
  LOAD_TRANSACTION_DETAILS_SUCCESS,
  type TransactionDetails,
} from '#/state/actions/rewards/transactionDetails';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type TransactionDetailsState = {
  /** Never that of another transaction. */
  receipt?: TransactionDetails;
  isLoading: boolean;
  error: ApiError | null;
};

const initialState: TransactionDetailsState = { isLoading: true, error: null };

export function transactionDetailsReducer(state = initialState, action: AppAction): TransactionDetailsState {
  switch (action.type) {
    case LOAD_TRANSACTION_DETAILS:
    case LOGOUT_SUCCESS:
      return initialState;
    case LOAD_TRANSACTION_DETAILS_SUCCESS:
      return { receipt: action.response, isLoading: false, error: null };
    case LOAD_TRANSACTION_DETAILS_FAILURE:
      return { isLoading: false, error: action.error };
    default:
      return state;
  }
}
