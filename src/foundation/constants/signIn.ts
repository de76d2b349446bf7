/** Who started a token refresh. */
export const RefreshTokenFlow = {
  API: 'api',
  STATE_CHANGE: 'stateChange',
  AUTH_CALL: 'statusCall',
  INIT_FLOW: 'initFlow',
} as const;
export type RefreshTokenFlow = (typeof RefreshTokenFlow)[keyof typeof RefreshTokenFlow];

/** Minutes that an access token must still be good for. */
export const CredentialsValidatorPeriod = { NOW: 1, THREE_MINUTES: 3, TEN_MINUTES: 10 } as const;
export type CredentialsValidatorPeriod = (typeof CredentialsValidatorPeriod)[keyof typeof CredentialsValidatorPeriod];

export const Auth0Errors = {
  USER_CANCELLED: 'a0.session.user_cancelled',
  USER_CANCELLED_AUTHORIZE: 'user_cancelled_authorize',
  ACCESS_DENIED: 'access_denied',
  PASSWORD_RESET_REQUIRED: 'password_reset_required',
  STATE_INVALID: 'a0.state.invalid',
  USER_IS_BLOCKED: 'user is blocked',
  ID_TOKEN_INVALID: 'a0.idtoken.invalid_expires_at_claim',
  ID_TOKEN_EXPIRED: 'id_token_expired',
} as const;
export type Auth0Errors = (typeof Auth0Errors)[keyof typeof Auth0Errors];

export const Auth0Prompt = { LOGIN: 'login', SIGNUP: 'signup' } as const;
export type Auth0Prompt = (typeof Auth0Prompt)[keyof typeof Auth0Prompt];

/** The default names no connection and leaves the choice to the hosted page. */
export const Auth0ConnectionType = {
  USERNAME_PASSWORD_AUTHENTICATION: 'Username-Password-Authentication',
  DEFAULT_AUTHENTICATION: '',
} as const;
export type Auth0ConnectionType = (typeof Auth0ConnectionType)[keyof typeof Auth0ConnectionType];

export const SignInTypeProviders = {
  EMAIL: 'email',
  APPLE: 'apple',
  GOOGLE: 'google',
  FACEBOOK: 'facebook',
} as const;
export type SignInTypeProviders = (typeof SignInTypeProviders)[keyof typeof SignInTypeProviders];

/** In this order the last one that a provider's name contains gives a linked account its name. */
export const VALID_SOCIAL_SIGN_IN_PREFIXES = ['apple', 'google', 'facebook'] as const;

export const OtpVerificationStatus = { SUCCESS: 'success', ERROR: 'error' } as const;
export type OtpVerificationStatus = (typeof OtpVerificationStatus)[keyof typeof OtpVerificationStatus];

/** Stand in the authorization header for what is missing. */
export const DefaultHttpHeader = { INVALID_TYPE: 'INVALIDTYPE', INVALID_TOKEN: 'INVALIDTOKEN' } as const;
export type DefaultHttpHeader = (typeof DefaultHttpHeader)[keyof typeof DefaultHttpHeader];

export const CONTENT_TYPE = 'application/json';
export const APPLICATION_SOURCE = 'mobile';
