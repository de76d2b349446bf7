// How the customer signs in: social accounts, the password, the second factor.

import type { ApiError } from '#/foundation/errors';
import type { Sent } from '#/foundation/sent';

/**
 * This value ends in _ACTION, as that of the unlinking does, while those of the password and the
 * second factor don't. Match by the constants.
 */
export const GET_SOCIAL_ENROLLMENTS_ACTION = 'GET_SOCIAL_ENROLLMENTS_ACTION';
export const GET_SOCIAL_ENROLLMENTS_SUCCESS = 'GET_SOCIAL_ENROLLMENTS_SUCCESS';
export const UNLINK_SOCIAL_ACCOUNT_ACTION = 'UNLINK_SOCIAL_ACCOUNT_ACTION';
export const UNLINK_SOCIAL_ACCOUNT_SUCCESS = 'UNLINK_SOCIAL_ACCOUNT_SUCCESS';
export const UNLINK_SOCIAL_ACCOUNT_FAILURE = 'UNLINK_SOCIAL_ACCOUNT_FAILURE';
export const UPDATE_PASSWORD = 'UPDATE_PASSWORD';
export const UPDATE_PASSWORD_FAILURE = 'UPDATE_PASSWORD_FAILURE';
export const CHECK_MFA = 'CHECK_MFA';
export const ENABLE_MFA = 'ENABLE_MFA';
/** The blank at the end belongs to it. */
export const ENABLE_MFA_FAILURE = 'ENABLE_MFA_FAILURE ';

/** An account elsewhere that signs the customer in here. It goes back to the server as it came. */
export type SocialIdentity = Sent<{ provider: string; user_id: string; email: string }>;
export type SocialEnrollmentsReply = Sent<{ social_identities: readonly SocialIdentity[] }>;

export const getSocialEnrollmentsAction = () => ({ type: GET_SOCIAL_ENROLLMENTS_ACTION }) as const;
/**
 * Hands on the whole reply, so a listener has to reach into `response` for `social_identities`.
 */
export const getSocialEnrollmentsSuccess = (response: SocialEnrollmentsReply) =>
  ({ type: GET_SOCIAL_ENROLLMENTS_SUCCESS, response }) as const;
export const unlinkSocialAccountAction = (identity: SocialIdentity) =>
  ({ type: UNLINK_SOCIAL_ACCOUNT_ACTION, identity }) as const;
/**
 * Carries an identity as the request does, so a listener can tell which one was unlinked without
 * remembering the request.
 */
export const unlinkSocialAccountSuccess = (identity: SocialIdentity) =>
  ({ type: UNLINK_SOCIAL_ACCOUNT_SUCCESS, identity }) as const;
/**
 * Carries the error alone; which identity it concerns has to be known from the request.
 */
export const unlinkSocialAccountFailure = (error: ApiError) =>
  ({ type: UNLINK_SOCIAL_ACCOUNT_FAILURE, error }) as const;

/**
 * Has no payload, so no password passes through this action.
 */
export const updatePasswordAction = () => ({ type: UPDATE_PASSWORD }) as const;
export const updatePasswordFailure = (error: ApiError) => ({ type: UPDATE_PASSWORD_FAILURE, error }) as const;
export const checkMfaAction = () => ({ type: CHECK_MFA }) as const;
export const enableMfaAction = () => ({ type: ENABLE_MFA }) as const;
/**
 * Its `type` ends in a blank, so a handwritten 'ENABLE_MFA_FAILURE' never equals it. Match by the
 * constant.
 */
export const enableMfaFailureAction = (error: ApiError) => ({ type: ENABLE_MFA_FAILURE, error }) as const;
