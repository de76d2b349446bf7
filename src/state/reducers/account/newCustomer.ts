import { Preferences } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import * as registration from '#/state/actions/account/registration';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

/** Somebody on the way to become a customer. */
type RegistrationDraft = {
  customerDetailsStep1: registration.CustomerDetailsStep1;
  customerDetailsStep2: registration.CustomerDetailsStep2;
  /** Known once the account has been created. */
  customerID: string | null;
  isLoading: boolean;
  /** What the last try to create the account failed with. */
  error: ApiError | null;
  /** What became of the letter that was asked for again. */
  letter: 'none' | 'sending' | 'sent';
};

export const initialState: RegistrationDraft = {
  customerDetailsStep1: { emailAddress: '', firstName: '', lastName: '' },
  customerDetailsStep2: {
    phoneNumber: '',
    birthdate: null,
    gender: '',
    communicationPreference: Preferences.BOTH,
    rewardCardId: '',
    canAccessAgeRestrictedProducts: false,
    tobaccoOffers: false,
  },
  customerID: null,
  isLoading: false,
  error: null,
  letter: 'none',
};

const toText = (id?: string | number | null) => (id ? String(id) : null);

export function createAccountReducer(state = initialState, action: AppAction): RegistrationDraft {
  switch (action.type) {
    case registration.LOAD_AUTH0_USER_DETAILS: {
      const { email = '', firstName = '', lastName = '', customerId } = action.userDetails;
      const customerDetailsStep1 = { emailAddress: email, firstName, lastName };
      // Somebody else may have begun on this phone.
      return { ...initialState, customerDetailsStep1, customerID: toText(customerId) };
    }
    case registration.SET_ACCOUNT_INFO:
      return { ...state, customerDetailsStep1: action.customerDetailsStep1 };
    case registration.SET_ACCOUNT_INFO_STEP2:
      return { ...state, customerDetailsStep2: action.customerDetailsStep2 };
    case registration.CREATE_ACCOUNT:
      return { ...state, isLoading: true, error: null };
    case registration.CREATE_ACCOUNT_SUCCESS:
      return { ...state, isLoading: false, customerID: toText(action.customerID) };
    case registration.CREATE_ACCOUNT_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case registration.RESEND_EMAIL:
      return { ...state, letter: 'sending' };
    case registration.RESEND_EMAIL_SUCCESS:
      return { ...state, letter: 'sent' };
    case registration.RESEND_EMAIL_FAILURE:
      return { ...state, letter: 'none' };
    case registration.CLEAR_ACCOUNT_INFO:
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
