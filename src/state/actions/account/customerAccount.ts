import type { Day, SentBirthday } from '#/foundation/age';
import type { ApiError } from '#/foundation/errors';
import { unreadableReply } from '#/foundation/errors';
import type { Sent } from '#/foundation/sent';
import type { TobaccoQuestion } from './ageVerification';

export const GET_CUSTOMER_ACCOUNT = 'GET_ACCOUNT';
export const GET_CUSTOMER_ACCOUNT_SUCCESS = 'GET_ACCOUNT_SUCCESS';
export const GET_CUSTOMER_ACCOUNT_FAILURE = 'GET_ACCOUNT_FAILURE';
export const DELETE_CUSTOMER_ACCOUNT = 'DELETE_CUSTOMER_ACCOUNT';
export const DELETE_CUSTOMER_ACCOUNT_SUCCESS = 'DELETE_CUSTOMER_ACCOUNT_SUCCESS';
export const DELETE_CUSTOMER_ACCOUNT_FAILURE = 'DELETE_CUSTOMER_ACCOUNT_FAILURE';
export const UPDATE_CUSTOMER_ACCOUNT = 'UPDATE_CUSTOMER_ACCOUNT';
export const UPDATE_CUSTOMER_ACCOUNT_SUCCESS = 'UPDATE_CUSTOMER_ACCOUNT_SUCCESS';
export const UPDATE_CUSTOMER_ACCOUNT_FAILURE = 'UPDATE_CUSTOMER_ACCOUNT_FAILURE';
export const UPDATE_EMAIL_ADDRESS = 'UPDATE_EMAIL_ADDRESS';
export const UPDATE_EMAIL_ADDRESS_SUCCESS = 'UPDATE_EMAIL_ADDRESS_SUCCESS';
export const UPDATE_EMAIL_ADDRESS_UNAVAILABLE = 'UPDATE_EMAIL_ADDRESS_UNAVAILABLE';
export const UPDATE_EMAIL_ADDRESS_FAILURE = 'UPDATE_EMAIL_ADDRESS_FAILURE';
export const UPDATE_ACCOUNT_PREFERENCES = 'UPDATE_ACCOUNT_PREFERENCES';
export const UPDATE_ACCOUNT_PREFERENCES_SUCCESS = 'UPDATE_ACCOUNT_PREFERENCES_SUCCESS';
export const UPDATE_ACCOUNT_PREFERENCES_FAILURE = 'UPDATE_ACCOUNT_PREFERENCES_FAILURE';
export const CLEAR_PROFILE_ERROR = 'CLEAR_PROFILE_ERROR';
export const CLEAR_PROFILE_ERROR_SUCCESS = 'CLEAR_PROFILE_ERROR_SUCCESS';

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

/** What is known of the customer's age, and from whom. */
type AgeProof = Sent<{ verificationStatus: string; verificationMethod: string; verificationType: string }>;

export type CustomerAccountReply = SentBirthday &
  Sent<{
    customerId: string;
    firstName: string;
    lastName: string;
    emailAddress: string;
    phoneNumber: string;
    gender: string;
    preferences: readonly AccountPreference[];
    verifications: readonly AgeProof[];
  }>;

/** An account that belongs to nobody would empty the customer's form. */
export function requireAccount<Reply extends CustomerAccountReply>(reply: Reply): Reply {
  if (!reply.customerId) throw unreadableReply;
  return reply;
}

export const getCustomerAccountAction = (flow?: ProfileInfoFlow) => ({ type: GET_CUSTOMER_ACCOUNT, flow }) as const;
export const getCustomerAccountSuccessAction = (reply: CustomerAccountReply) =>
  ({ ...reply, type: GET_CUSTOMER_ACCOUNT_SUCCESS }) as const;
export const getCustomerAccountFailureAction = (error: ApiError) =>
  ({ type: GET_CUSTOMER_ACCOUNT_FAILURE, error }) as const;

export const deleteCustomerAccountAction = () => ({ type: DELETE_CUSTOMER_ACCOUNT }) as const;
export const deleteCustomerAccountSuccessAction = () => ({ type: DELETE_CUSTOMER_ACCOUNT_SUCCESS }) as const;
export const deleteCustomerAccountFailureAction = (error: ApiError) =>
  ({ type: DELETE_CUSTOMER_ACCOUNT_FAILURE, error }) as const;

/** The customer's own answer to whether tobacco may be offered. */
type TobaccoAnswer = { verificationResponse: string; verificationType: string };

/** What changes of the account; whatever is left out stays as it is. */
export type CustomerProps = {
  firstName?: string;
  lastName?: string;
  gender?: string;
  /** Digits alone. */
  phoneNumber?: string;
  emailAddress?: string;
  birthdate?: Day;
  preferences?: readonly AccountPreference[];
  verifications?: readonly TobaccoAnswer[];
};

/** What follows once a change is saved. */
export type AfterSave = {
  /** The key of the screen that has done its work. */
  closes?: string;
  shouldLoadCustomerAccount?: boolean;
  /** Goes on to the age verification, which begins with a question. */
  question?: TobaccoQuestion;
};

export const updateCustomerAccountAction = (customerProps: CustomerProps, after: AfterSave = {}) =>
  ({ type: UPDATE_CUSTOMER_ACCOUNT, customerProps, after }) as const;
export const updateCustomerAccountSuccessAction = (customerProps: CustomerProps) =>
  ({ type: UPDATE_CUSTOMER_ACCOUNT_SUCCESS, customerProps }) as const;
export const updateCustomerAccountFailureAction = (error: ApiError) =>
  ({ type: UPDATE_CUSTOMER_ACCOUNT_FAILURE, error }) as const;

export const updateEmailAddressAction = (emailAddress: string) =>
  ({ type: UPDATE_EMAIL_ADDRESS, emailAddress }) as const;
export const updateEmailAddressSuccessAction = () => ({ type: UPDATE_EMAIL_ADDRESS_SUCCESS }) as const;
export const updateEmailAddressUnavailableAction = () => ({ type: UPDATE_EMAIL_ADDRESS_UNAVAILABLE }) as const;
export const updateEmailAddressFailureAction = (error: ApiError) =>
  ({ type: UPDATE_EMAIL_ADDRESS_FAILURE, error }) as const;

/** What changes of the customer's preferences; whatever is left out stays as it is. */
export type PreferenceUpdate = {
  enableEmailCommunications?: boolean | null;
  enableNotificationsCommunications?: boolean | null;
  enableDisplayStoreNumber?: boolean | null;
  tobaccoloyaltyPreference?: boolean | null;
  enableDonationRoundup?: boolean | null;
};

type AfterPreferences = AfterSave & { shouldLoadCustomerHome?: boolean };

export const updateAccountPreferencesAction = (update: PreferenceUpdate, after: AfterPreferences = {}) =>
  ({ type: UPDATE_ACCOUNT_PREFERENCES, update, after }) as const;
export const updateAccountPreferencesSuccessAction = (update: PreferenceUpdate) =>
  ({ type: UPDATE_ACCOUNT_PREFERENCES_SUCCESS, update }) as const;
export const updateAccountPreferencesFailureAction = (error: ApiError) =>
  ({ type: UPDATE_ACCOUNT_PREFERENCES_FAILURE, error }) as const;

/** Forgets what went wrong, and leaves the screen with this key. */
export const clearProfileErrorAction = (closes?: string) => ({ type: CLEAR_PROFILE_ERROR, closes }) as const;
export const clearProfileErrorSuccessAction = () => ({ type: CLEAR_PROFILE_ERROR_SUCCESS }) as const;
