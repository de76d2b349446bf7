import type { AppAction } from '#/state/actions';
import {
  LOAD_TRANSACTION_DETAILS,
  LOAD_TRANSACTION_DETAILS_FAILURE,
  LOAD_TRANSACTION_DETAILS_SUCCESS,
  type TransactionDetails,
} from '#/state/actions/rewards/transactionDetails';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { type Attempt, failed, idle, underWay } from '#/state/reducers/attempt';

type TransactionDetailsState = Attempt & {
  /** Never that of another transaction. */
  receipt?: TransactionDetails;
};

export function transactionDetailsReducer(
  state: TransactionDetailsState = underWay,
  action: AppAction,
): TransactionDetailsState {
  switch (action.type) {
    case LOAD_TRANSACTION_DETAILS:
    case LOGOUT_SUCCESS:
      return underWay;
    case LOAD_TRANSACTION_DETAILS_SUCCESS:
      return { ...idle, receipt: action.response };
    case LOAD_TRANSACTION_DETAILS_FAILURE:
      return failed(action.error);
    default:
      return state;
  }
}
