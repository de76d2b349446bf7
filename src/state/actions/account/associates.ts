/*
 * Defines the actions for reading a customer's associate status and for linking an associate
 * account. Both follow the same pattern: a request, then either a success with the reply or a
 * failure with the error. The creators only build plain objects and send nothing themselves.
 */
import type { Day } from '#/foundation/age';
import type { ApiError } from '#/foundation/errors';
import type { Sent } from '#/foundation/sent';

export const GET_ASSOCIATE_STATUS = 'GET_ASSOCIATE_STATUS';
export const GET_ASSOCIATE_STATUS_SUCCESS = 'GET_ASSOCIATE_STATUS_SUCCESS';
export const GET_ASSOCIATE_STATUS_FAILURE = 'GET_ASSOCIATE_STATUS_FAILURE';
export const LINK_ASSOCIATE_ACCOUNT = 'LINK_ASSOCIATE_ACCOUNT';
export const LINK_ASSOCIATE_ACCOUNT_SUCCESS = 'LINK_ASSOCIATE_ACCOUNT_SUCCESS';
export const LINK_ASSOCIATE_ACCOUNT_FAILURE = 'LINK_ASSOCIATE_ACCOUNT_FAILURE';
/**
 * The text differs from the constant's name, so compare with the constant, not with a typed-out
 * string.
 */
export const RESET_ASSOCIATE_ACCOUNT_ERROR = 'RESET_ASSOCIATE_ACCOUNT_PROFILE';

/** Whether this customer works in the stores, as far as the chain has been told. */
export type AssociateStatusReply = Sent<{ linked: boolean; associateStatus: string }>;
export type LinkAssociateReply = Sent<{ status: string }>;

/**
 * Here as below, as const keeps the type a literal, so a check of it narrows a union of actions to
 * the matching fields.
 */
export const getAssociateStatusAction = () => ({ type: GET_ASSOCIATE_STATUS }) as const;
export const getAssociateStatusSuccessAction = (response: AssociateStatusReply) =>
  ({ type: GET_ASSOCIATE_STATUS_SUCCESS, response }) as const;
export const getAssociateStatusFailureAction = (error: ApiError) =>
  ({ type: GET_ASSOCIATE_STATUS_FAILURE, error }) as const;

export const linkAssociateAccountAction = (associateId: string, lastName: string, dateOfBirth: Day) =>
  ({ type: LINK_ASSOCIATE_ACCOUNT, associateId, lastName, dateOfBirth }) as const;
export const linkAssociateAccountSuccessAction = (response: LinkAssociateReply) =>
  ({ type: LINK_ASSOCIATE_ACCOUNT_SUCCESS, response }) as const;
export const linkAssociateAccountFailureAction = (error: ApiError) =>
  ({ type: LINK_ASSOCIATE_ACCOUNT_FAILURE, error }) as const;
export const resetAssociateAccountErrorAction = () => ({ type: RESET_ASSOCIATE_ACCOUNT_ERROR }) as const;
