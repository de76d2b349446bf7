/*
 * Collects a gift card's transactions page by page, together with the state of their loading. A
 * load or a failure leaves the pages held so far in place; a reset or a logout empties them.
 */
import type { AppAction } from '#/state/actions';
import * as transaction from '#/state/actions/giftCards/giftCardTransaction';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { type Attempt, failed, idle, underWay } from '#/state/reducers/attempt';

type GiftCardTransactionState = Attempt & transaction.TransactionPage;

const initialState: GiftCardTransactionState = {
  ...idle,
  totalNumberOfPages: 0,
  currentPage: 0,
  transactions: [],
};

export function giftCardTransactionReducer(state = initialState, action: AppAction): GiftCardTransactionState {
  switch (action.type) {
    case transaction.LOAD_GIFT_CARD_TRANSACTIONS:
      return { ...state, ...underWay };
    case transaction.LOAD_GIFT_CARD_TRANSACTIONS_SUCCESS: {
      const { response } = action;
      // Page 0 begins the list anew, and any other page is appended: 20 held and 10 on page 1 make
      // 30. A later page that came twice would be listed twice.
      const known = response.currentPage === 0 ? [] : state.transactions;
      // Starting from initialState puts the attempt back to idle. The joined list has to follow
      // the response, whose own transactions would else replace it.
      return { ...initialState, ...response, transactions: [...known, ...response.transactions] };
    }
    case transaction.LOAD_GIFT_CARD_TRANSACTIONS_FAILURE:
      return { ...state, ...failed(action.error) };
    case transaction.RESET_GIFT_CARD_TRANSACTIONS:
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
