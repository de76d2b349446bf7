import type { AppAction } from '../actions';
import { LOAD_CUSTOMER_HOME_SUCCESS } from '../actions/customerHome';
import { LOGOUT_SUCCESS } from '../actions/logout';

type CustomerState = {
  /** How analytics know the customer. */
  altCustomerId: string | null;
};

const initialState: CustomerState = { altCustomerId: null };

export function profileReducer(state = initialState, action: AppAction): CustomerState {
  switch (action.type) {
    case LOAD_CUSTOMER_HOME_SUCCESS:
      return { ...state, altCustomerId: action.response?.altCustomerId ?? '' };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
