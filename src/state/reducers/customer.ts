/*
 * Keeps the customer's profile, put together from two replies that may come in either order. Each
 * one changes only its own fields, and logout empties them all.
 */
import type { AppAction } from '../actions';
import { type CustomerAccountReply, GET_CUSTOMER_ACCOUNT_SUCCESS } from '../actions/customerAccount';
import { LOAD_CUSTOMER_HOME_SUCCESS } from '../actions/customerHome';
import { LOGOUT_SUCCESS } from '../actions/logout';

type CustomerState = Omit<CustomerAccountReply, 'verifications'> & {
  /** How analytics know the customer. */
  altCustomerId: string | null;
};

const initialState: CustomerState = {
  customerId: null,
  firstName: '',
  lastName: '',
  emailAddress: null,
  phoneNumber: null,
  preferences: null,
  altCustomerId: null,
};

export function profileReducer(state = initialState, action: AppAction): CustomerState {
  switch (action.type) {
    case GET_CUSTOMER_ACCOUNT_SUCCESS: {
      // `type` belongs to the action and `verifications` is left out of `CustomerState`, so
      // neither may be spread into the state.
      const { type, verifications, ...account } = action;
      return { ...state, ...account };
    }
    case LOAD_CUSTOMER_HOME_SUCCESS:
      // Null therefore means that Home has not been loaded yet.
      return { ...state, altCustomerId: action.response?.altCustomerId ?? '' };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
