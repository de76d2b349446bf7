/*
 * Describes loading and deleting the customer's account, each as a request that ends in a success
 * or a failure. The flow of a load is on the request alone: neither outcome repeats it, so whoever
 * handles the request has to hold on to it until the reply is there.
 */
import type { ApiError } from '../../foundation/errors';
import type { Sent } from '../../foundation/sent';

/**
 * The three values for loading lack the word CUSTOMER that the names have, so compare with the
 * constants and not with text typed after their names.
 */
export const GET_CUSTOMER_ACCOUNT = 'GET_ACCOUNT';
export const GET_CUSTOMER_ACCOUNT_SUCCESS = 'GET_ACCOUNT_SUCCESS';
export const GET_CUSTOMER_ACCOUNT_FAILURE = 'GET_ACCOUNT_FAILURE';
export const DELETE_CUSTOMER_ACCOUNT = 'DELETE_CUSTOMER_ACCOUNT';
export const DELETE_CUSTOMER_ACCOUNT_SUCCESS = 'DELETE_CUSTOMER_ACCOUNT_SUCCESS';
export const DELETE_CUSTOMER_ACCOUNT_FAILURE = 'DELETE_CUSTOMER_ACCOUNT_FAILURE';

/** What the account is loaded for, which decides the screen that follows. */
export const ProfileInfoFlow = {
  EDIT_PROFILE: 'edit profile',
  EDIT_PREFERENCE: 'edit profile preference',
  ASSOCIATE_DEEP_LINK: 'associate deeplink',
  PROFILE: 'profile',
  LOAD: 'load',
} as const;
/**
 * The union of the values above, such as 'profile' or 'load', and not of the keys.
 */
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

/**
 * Without a flow the field is still there, as undefined.
 */
export const getCustomerAccountAction = (flow?: ProfileInfoFlow) => ({ type: GET_CUSTOMER_ACCOUNT, flow }) as const;
/**
 * The reply is spread flat, so a handler reads action.firstName and not action.reply.firstName.
 * type comes last so that a field of the same name in the reply can't replace it.
 */
export const getCustomerAccountSuccessAction = (reply: CustomerAccountReply) =>
  ({ ...reply, type: GET_CUSTOMER_ACCOUNT_SUCCESS }) as const;
export const getCustomerAccountFailureAction = (error: ApiError) =>
  ({ type: GET_CUSTOMER_ACCOUNT_FAILURE, error }) as const;

export const deleteCustomerAccountAction = () => ({ type: DELETE_CUSTOMER_ACCOUNT }) as const;
export const deleteCustomerAccountSuccessAction = () => ({ type: DELETE_CUSTOMER_ACCOUNT_SUCCESS }) as const;
export const deleteCustomerAccountFailureAction = (error: ApiError) =>
  ({ type: DELETE_CUSTOMER_ACCOUNT_FAILURE, error }) as const;
