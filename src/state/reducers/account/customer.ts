import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  type CustomerAccountReply,
  GET_CUSTOMER_ACCOUNT_SUCCESS,
  UPDATE_ACCOUNT_PREFERENCES,
  UPDATE_ACCOUNT_PREFERENCES_FAILURE,
  UPDATE_ACCOUNT_PREFERENCES_SUCCESS,
} from '#/state/actions/account/customerAccount';
import { LOAD_CUSTOMER_HOME_SUCCESS } from '#/state/actions/home/customerHome';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type CustomerState = Omit<CustomerAccountReply, 'verifications'> & {
  /** How analytics know the customer. */
  altCustomerId: string | null;
  /** A change of the preferences is on its way. */
  isLoading: boolean;
  /** What the last one failed with. */
  error: ApiError | null;
};

const initialState: CustomerState = {
  customerId: null,
  firstName: '',
  lastName: '',
  emailAddress: null,
  phoneNumber: null,
  preferences: null,
  altCustomerId: null,
  isLoading: false,
  error: null,
};

export function profileReducer(state = initialState, action: AppAction): CustomerState {
  switch (action.type) {
    case GET_CUSTOMER_ACCOUNT_SUCCESS: {
      const { type, verifications, ...account } = action;
      return { ...state, ...account };
    }
    case UPDATE_ACCOUNT_PREFERENCES:
      return { ...state, isLoading: true, error: null };
    case UPDATE_ACCOUNT_PREFERENCES_SUCCESS:
      return { ...state, isLoading: false };
    case UPDATE_ACCOUNT_PREFERENCES_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case LOAD_CUSTOMER_HOME_SUCCESS:
      return { ...state, altCustomerId: action.response?.altCustomerId ?? '' };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
