import type { ApiError } from '#/foundation/errors';
import type { Sent } from '#/foundation/sent';

export const GET_CUSTOMER_ACCOUNT = 'GET_ACCOUNT';
export const GET_CUSTOMER_ACCOUNT_SUCCESS = 'GET_ACCOUNT_SUCCESS';
export const GET_CUSTOMER_ACCOUNT_FAILURE = 'GET_ACCOUNT_FAILURE';
export const DELETE_CUSTOMER_ACCOUNT = 'DELETE_CUSTOMER_ACCOUNT';
export const DELETE_CUSTOMER_ACCOUNT_SUCCESS = 'DELETE_CUSTOMER_ACCOUNT_SUCCESS';
export const DELETE_CUSTOMER_ACCOUNT_FAILURE = 'DELETE_CUSTOMER_ACCOUNT_FAILURE';
export const UPDATE_ACCOUNT_PREFERENCES = 'UPDATE_ACCOUNT_PREFERENCES';
export const UPDATE_ACCOUNT_PREFERENCES_SUCCESS = 'UPDATE_ACCOUNT_PREFERENCES_SUCCESS';
export const UPDATE_ACCOUNT_PREFERENCES_FAILURE = 'UPDATE_ACCOUNT_PREFERENCES_FAILURE';

/** What the account is loaded for, which decides the screen that follows. */
export const ProfileInfoFlow = {
  EDIT_PROFILE: 'edit profile',
  EDIT_PREFERENCE: 'edit profile preference',
  ASSOCIATE_DEEP_LINK: 'associate deeplink',
  PROFILE: 'profile',
  LOAD: 'load',
} as const;
export type ProfileInfoFlow = (typeof ProfileInfoFlow)[keyof typeof ProfileInfoFlow];

/** What the customer wants, category by category. */
export type AccountPreference = Sent<{ preferenceCategory: string; description: string }>;

export type CustomerAccountReply = Sent<{
  customerId: string;
  firstName: string;
  lastName: string;
  emailAddress: string;
  phoneNumber: string;
  preferences: readonly AccountPreference[];
  verifications: readonly Sent<{ verificationStatus: string; verificationMethod: string; verificationType: string }>[];
}>;

export const getCustomerAccountAction = (flow?: ProfileInfoFlow) => ({ type: GET_CUSTOMER_ACCOUNT, flow }) as const;
export const getCustomerAccountSuccessAction = (reply: CustomerAccountReply) =>
  ({ ...reply, type: GET_CUSTOMER_ACCOUNT_SUCCESS }) as const;
export const getCustomerAccountFailureAction = (error: ApiError) =>
  ({ type: GET_CUSTOMER_ACCOUNT_FAILURE, error }) as const;

export const deleteCustomerAccountAction = () => ({ type: DELETE_CUSTOMER_ACCOUNT }) as const;
export const deleteCustomerAccountSuccessAction = () => ({ type: DELETE_CUSTOMER_ACCOUNT_SUCCESS }) as const;
export const deleteCustomerAccountFailureAction = (error: ApiError) =>
  ({ type: DELETE_CUSTOMER_ACCOUNT_FAILURE, error }) as const;

/** What changes of the customer's preferences; whatever is left out stays as it is. */
export type PreferenceUpdate = { enableDonationRoundup?: boolean };

export const updateAccountPreferencesAction = (update: PreferenceUpdate, shouldLoadCustomerHome = false) =>
  ({ type: UPDATE_ACCOUNT_PREFERENCES, update, shouldLoadCustomerHome }) as const;
export const updateAccountPreferencesSuccessAction = () => ({ type: UPDATE_ACCOUNT_PREFERENCES_SUCCESS }) as const;
export const updateAccountPreferencesFailureAction = (error: ApiError) =>
  ({ type: UPDATE_ACCOUNT_PREFERENCES_FAILURE, error }) as const;
