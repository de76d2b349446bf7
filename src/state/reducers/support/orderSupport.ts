/*
 * Holds the order lists of the support pages together with the state of their loading. A load
 * raises isLoading, and its success or failure lowers it again. Signing out brings back the
 * initial state, so no lists outlast the session.
 */
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import {
  LOAD_ORDER_SUPPORT_LIST,
  LOAD_ORDER_SUPPORT_LIST_FAILURE,
  LOAD_ORDER_SUPPORT_LIST_SUCCESS,
  type OrderSupport,
} from '#/state/actions/support/orderSupport';

/** The lists are null until they are known. */
type OrderSupportState = { [List in keyof OrderSupport]: OrderSupport[List] | null } & {
  isLoading: boolean;
  error: ApiError | null;
};

const initialState: OrderSupportState = {
  isLoading: false,
  error: null,
  availableForRefund: null,
  processingRequest: null,
  refunded: null,
};

export function OrderSupportReducer(state = initialState, action: AppAction): OrderSupportState {
  switch (action.type) {
    // The mere presence of isUnseen keeps the old lists, whatever its value; without it they go
    // back to null.
    case LOAD_ORDER_SUPPORT_LIST:
      // Whoever looks at the lists meanwhile needn't notice.
      return { ...('isUnseen' in action ? state : initialState), isLoading: true, error: null };
    case LOAD_ORDER_SUPPORT_LIST_SUCCESS:
      return { ...action.orderSupport, isLoading: false, error: null };
    case LOAD_ORDER_SUPPORT_LIST_FAILURE:
      // After an unseen load the earlier lists stay beside the error.
      return { ...state, isLoading: false, error: action.error };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
