/*
 * Builds the plain actions of registering: the details are put down in two steps, sent together,
 * and answered by a success or a failure. Beside that run the resending of an email, the details
 * from the identity provider, and the check of a social account's address. Nothing here keeps
 * state or calls a server. `as const` keeps each `type` a literal; with a plain `string` there,
 * `ActionsOf` would drop the action from the union.
 */
import type { Day } from '#/foundation/age';
import type { ApiError } from '#/foundation/errors';
import type { Sent } from '#/foundation/sent';

export const CREATE_ACCOUNT = 'CREATE_ACCOUNT';
export const CREATE_ACCOUNT_SUCCESS = 'CREATE_ACCOUNT_SUCCESS';
export const CREATE_ACCOUNT_FAILURE = 'CREATE_ACCOUNT_FAILURE';
export const SET_ACCOUNT_INFO = 'SET_ACCOUNT_INFO';
export const SET_ACCOUNT_INFO_STEP2 = 'SET_ACCOUNT_INFO_STEP2';
export const RESEND_EMAIL = 'RESEND_EMAIL';
export const RESEND_EMAIL_SUCCESS = 'RESEND_EMAIL_SUCCESS';
export const RESEND_EMAIL_FAILURE = 'RESEND_EMAIL_FAILURE';
export const CLEAR_ACCOUNT_INFO = 'CLEAR_ACCOUNT_INFO';
export const LOAD_AUTH0_USER_DETAILS = 'LOAD_AUTH0_USER_DETAILS';
export const VERIFY_EMAIL = 'VERIFY_EMAIL';
export const VERIFY_EMAIL_FAILURE = 'VERIFY_EMAIL_FAILURE';

/** What the identity provider knows of somebody who is about to register. */
export type Auth0UserDetails = { email?: string; firstName?: string; lastName?: string; customerId?: string };

export type CustomerDetailsStep1 = { emailAddress: string; firstName: string; lastName: string };

/** What the second step asks for, as it was filled in. */
export type CustomerDetailsStep2 = {
  phoneNumber: string;
  birthdate: Day | null;
  gender: string;
  communicationPreference: string;
  rewardCardId: string;
  canAccessAgeRestrictedProducts: boolean;
  tobaccoOffers: boolean;
};

export type CustomerDetails = {
  customerDetailsStep1: CustomerDetailsStep1;
  customerDetailsStep2: CustomerDetailsStep2;
};

/**
 * The id may come as text or as a number, and the success action hands it on unconverted.
 */
export type CreateAccountReply = Sent<{ customerID: string | number }>;

/**
 * Takes both steps at once. An ordinary registration passes the details alone, since
 * `isSocialAccount` is then false.
 */
export const createAccountAction = (customerDetails: CustomerDetails, isSocialAccount = false) =>
  ({ type: CREATE_ACCOUNT, customerDetails, isSocialAccount }) as const;
/**
 * Takes only the id out of the reply; nothing else of it reaches the listeners.
 */
export const createAccountSuccessAction = (reply: CreateAccountReply) =>
  ({ type: CREATE_ACCOUNT_SUCCESS, customerID: reply.customerID }) as const;
export const createAccountFailureAction = (error: ApiError) => ({ type: CREATE_ACCOUNT_FAILURE, error }) as const;

export const setAccountInfoAction = (customerDetailsStep1: CustomerDetailsStep1) =>
  ({ type: SET_ACCOUNT_INFO, customerDetailsStep1 }) as const;
export const setAccountInfoStep2Action = (customerDetailsStep2: CustomerDetailsStep2) =>
  ({ type: SET_ACCOUNT_INFO_STEP2, customerDetailsStep2 }) as const;
export const clearAccountInfoAction = () => ({ type: CLEAR_ACCOUNT_INFO }) as const;

/**
 * Null is let through here, so a listener has to cope with an unknown id.
 */
export const resendEmailAction = (customerID: string | null) => ({ type: RESEND_EMAIL, customerID }) as const;
export const resendEmailSuccessAction = () => ({ type: RESEND_EMAIL_SUCCESS }) as const;
/**
 * The error travels as `resendEmailError`, so a listener that reads `error`, as for a failed
 * registration, finds nothing.
 */
export const resendEmailFailureAction = (resendEmailError: ApiError) =>
  ({ type: RESEND_EMAIL_FAILURE, resendEmailError }) as const;

export const loadAuth0UserDetailsAction = (userDetails: Auth0UserDetails) =>
  ({ type: LOAD_AUTH0_USER_DETAILS, userDetails }) as const;

/**
 * Spread flat into the action, so these fields lie beside `type` and not under a key of their own.
 */
type EmailOwner = { email: string; socialSource: string; firstName: string; lastName: string };

/** Looks whether the address of a social account has an account here. */
export const verifyEmailAction = (owner: EmailOwner) => ({ ...owner, type: VERIFY_EMAIL }) as const;
/**
 * Carries no error, unlike the other failures here.
 */
export const verifyEmailFailureAction = () => ({ type: VERIFY_EMAIL_FAILURE }) as const;
