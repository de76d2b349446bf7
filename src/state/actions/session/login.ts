/*
 * Covers signing in, which takes two steps with separate outcomes: the universal login yields the
 * identity provider's credentials, and `LOGIN` takes tokens of that kind to the gateway, whose
 * reply brings the customer and device ids. `parseLoginReply` brings those ids into one form
 * before `loginSuccessAction` carries them. Linking a social account and verifying an account have
 * their own request, success and failure. The creators hold no state and only build objects.
 */
import type { Auth0Prompt } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import type { Parsed } from '#/foundation/sent';

export const AUTH0_UNIVERSAL_LOGIN = 'AUTH0_UNIVERSAL_LOGIN';
export const AUTH0_UNIVERSAL_LOGIN_SUCCESS = 'AUTH0_UNIVERSAL_LOGIN_SUCCESS';
export const AUTH0_UNIVERSAL_LOGIN_FAILURE = 'AUTH0_UNIVERSAL_LOGIN_FAILURE';
export const LOGIN = 'LOGIN';
export const LOGIN_SUCCESS = 'LOGIN_SUCCESS';
export const LOGIN_FAILURE = 'LOGIN_FAILURE';
export const LINK_SOCIAL = 'LINK_SOCIAL';
export const LINK_SOCIAL_SUCCESS = 'LINK_SOCIAL_SUCCESS';
export const LINK_SOCIAL_FAILURE = 'LINK_SOCIAL_FAILURE';
export const REGISTER_SOCIAL_LOGIN = 'REGISTER_SOCIAL_LOGIN';
export const SET_SHOULD_LINK_SOCIAL_ACCOUNT = 'SET_SHOULD_LINK_SOCIAL_ACCOUNT';
export const UNAUTHENTICATED_STATE_RESET = 'UNAUTHENTICATED_STATE_RESET';
export const UPDATE_UNAUTHENTICATED_USER_TOKENS = 'UPDATE_UNAUTHENTICATED_USER_TOKENS';
export const VERIFY_AUTH0_USER_ACCOUNT = 'VERIFY_AUTH0_USER_ACCOUNT';
export const VERIFY_AUTH0_USER_ACCOUNT_SUCCESS = 'VERIFY_AUTH0_USER_ACCOUNT_SUCCESS';
export const VERIFY_AUTH0_USER_ACCOUNT_FAILURE = 'VERIFY_AUTH0_USER_ACCOUNT_FAILURE';

/** The claims of an id token. The app's own claims stand under names that a setting begins. */
export type IdTokenClaims = {
  sub: string;
  /**
   * Optional here, while `loginAction` requires an email, so a caller that takes it from the
   * claims must deal with its absence first.
   */
  email?: string;
  email_verified?: boolean;
  name?: string;
  /**
   * Lets claims be read whose names are known only at run time. Their values are unknown and need
   * a check before use.
   */
  [claim: string]: unknown;
};

/** The identity provider's answer to a log-in, or to a refresh, which brings no claims. */
export type ProviderCredentials = {
  accessToken: string;
  /**
   * Absent tokens are possible here, so an answer to a refresh should not blindly overwrite a
   * stored token with undefined.
   */
  idToken?: string;
  refreshToken?: string;
  tokenType: string;
  decodedIdToken?: IdTokenClaims;
  scope?: string;
  /** Seconds since 1970. */
  expiresAt?: number;
};

/**
 * The gateway may send an id as a number, as text or as null.
 */
type Id = string | number | null;

/** What the gateway answers to a log-in. */
export type LoginReply = { customerId?: Id; deviceId?: Id };

/**
 * After parsing an id is non-empty text or undefined, so comparing ids with `===` doesn't fail
 * over number against text.
 */
type LoginResponse = { customerId?: string; deviceId?: string };

/**
 * Turns 42 into "42", and null, an empty text or the number 0 into undefined. The text "0" is
 * truthy and stays an id.
 */
const readId = (id?: Id) => (id ? String(id) : undefined);

/** The identity provider names the same customer in text. */
export const parseLoginReply = ({ customerId, deviceId }: LoginReply): Parsed<LoginResponse> => ({
  customerId: readId(customerId),
  deviceId: readId(deviceId),
});

export const auth0UniversalLoginAction = (deviceUniqueId: string, prompt: Auth0Prompt) =>
  ({ type: AUTH0_UNIVERSAL_LOGIN, deviceUniqueId, prompt }) as const;
export const auth0UniversalLoginSuccessAction = (credentials: ProviderCredentials) =>
  ({ type: AUTH0_UNIVERSAL_LOGIN_SUCCESS, credentials }) as const;
export const auth0UniversalLoginFailureAction = (error: ApiError) =>
  ({ type: AUTH0_UNIVERSAL_LOGIN_FAILURE, error }) as const;

/**
 * All arguments are texts, so the compiler won't notice two that are swapped; keep the order.
 * `refreshToken` stands in the middle and can't be left out: pass undefined when there is none.
 */
export const loginAction = (
  tokenType: string,
  accessToken: string,
  refreshToken: string | undefined,
  deviceUniqueId: string,
  userEmail: string,
) => ({ type: LOGIN, tokenType, accessToken, refreshToken, deviceUniqueId, userEmail }) as const;
export const loginSuccessAction = (loginResponse: LoginResponse) => ({ type: LOGIN_SUCCESS, loginResponse }) as const;
export const loginFailureAction = (error: ApiError) => ({ type: LOGIN_FAILURE, error }) as const;

/**
 * Needs the token, whereas `setShouldLinkSocialAccountAction` can be called without one and then
 * carries undefined.
 */
export const linkSocialAction = (socialToken: string) => ({ type: LINK_SOCIAL, socialToken }) as const;
export const linkSocialSuccessAction = () => ({ type: LINK_SOCIAL_SUCCESS }) as const;
export const linkSocialFailureAction = (error: ApiError) => ({ type: LINK_SOCIAL_FAILURE, error }) as const;
export const registerSocialLoginAction = () => ({ type: REGISTER_SOCIAL_LOGIN }) as const;
export const setShouldLinkSocialAccountAction = (socialToken?: string) =>
  ({ type: SET_SHOULD_LINK_SOCIAL_ACCOUNT, socialToken }) as const;

export const unauthenticatedStateResetAction = () => ({ type: UNAUTHENTICATED_STATE_RESET }) as const;
export const updateUnauthenticatedUserTokensAction = () => ({ type: UPDATE_UNAUTHENTICATED_USER_TOKENS }) as const;
export const verifyAuth0UserAccountAction = () => ({ type: VERIFY_AUTH0_USER_ACCOUNT }) as const;
/**
 * Success doesn't by itself mean a valid account: `authenticateValid` can be false here, so a
 * handler must look at it. The failure action carries an error instead.
 */
export const verifyAuth0UserAccountSuccessAction = (authenticateValid: boolean) =>
  ({ type: VERIFY_AUTH0_USER_ACCOUNT_SUCCESS, authenticateValid }) as const;
export const verifyAuth0UserAccountFailureAction = (error: ApiError) =>
  ({ type: VERIFY_AUTH0_USER_ACCOUNT_FAILURE, error }) as const;
