import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import * as transaction from '#/state/actions/giftCards/giftCardTransaction';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type GiftCardTransactionState = transaction.TransactionPage & {
  readonly isLoading: boolean;
  readonly error: ApiError | null;
};

const initialState: GiftCardTransactionState = {
  totalNumberOfPages: 0,
  currentPage: 0,
  transactions: [],
  isLoading: false,
  error: null,
};

export function giftCardTransactionReducer(state = initialState, action: AppAction): GiftCardTransactionState {
  switch (action.type) {
    case transaction.LOAD_GIFT_CARD_TRANSACTIONS:
      return { ...state, isLoading: true, error: null };
    case transaction.LOAD_GIFT_CARD_TRANSACTIONS_SUCCESS: {
      const { response } = action;
      const known = response.currentPage === 0 ? [] : state.transactions;
      return { ...initialState, ...response, transactions: [...known, ...response.transactions] };
    }
    case transaction.LOAD_GIFT_CARD_TRANSACTIONS_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case transaction.RESET_GIFT_CARD_TRANSACTIONS:
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
