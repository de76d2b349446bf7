/*
 * Holds one loaded page of recent orders, with its paging numbers and the state of the load. A
 * success replaces the whole state with what the action brings, so pages don't add up here.
 * Signing out empties it.
 */
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import {
  LOAD_RECENT_ORDERS,
  LOAD_RECENT_ORDERS_FAILURE,
  LOAD_RECENT_ORDERS_SUCCESS,
  type RecentOrders,
} from '#/state/actions/support/recentOrders';

type RecentOrdersState = Omit<RecentOrders, 'orders'> & {
  isLoading: boolean;
  error: ApiError | null;
  /** Null until they are known. */
  orders: RecentOrders['orders'] | null;
};

const initialState: RecentOrdersState = {
  isLoading: false,
  error: null,
  orders: null,
  activeMenuId: 0,
  customerId: 0,
  pageNumber: 0,
  totalNumOfPages: 0,
};

export function recentOrdersReducer(state = initialState, action: AppAction): RecentOrdersState {
  switch (action.type) {
    // Without an isUnseen key the orders go back to null and the paging numbers to 0 before the
    // answer comes.
    case LOAD_RECENT_ORDERS:
      // Whoever looks at the list meanwhile needn't notice.
      return { ...('isUnseen' in action ? state : initialState), isLoading: true, error: null };
    case LOAD_RECENT_ORDERS_SUCCESS:
      return { ...action.recentOrders, isLoading: false, error: null };
    case LOAD_RECENT_ORDERS_FAILURE:
      // After an unseen load the earlier page stays beside the error.
      return { ...state, isLoading: false, error: action.error };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
