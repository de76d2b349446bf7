export const EventHeaderTags = {
  COMPONENT_SUBMIT: 'component_submit',
  MONITORED_EXPECTED_ERRORS: 'monitored_expected_errors',
  FORM: 'form',
} as const;

export const SAVE_TOKEN_EVENT = 'SaveTokenEvent';
export const ANONYMOUS_TOKEN = 'anonymousToken';
export const ANDROID_AUTH0LOGIN = 'ANDROID_AUTH0LOGIN';
export const ANDROID_LOGIN = 'ANDROID_LOGIN';

export const SIGN_IN_SIGN_UP_SCREEN = 'SignInSignUpScreen';
