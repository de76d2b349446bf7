import { type Observable, of } from 'rxjs';
import { isRecord } from '#/foundation/commonUtils';
import { Auth0Errors } from '#/foundation/constants';
import { captureException } from '#/foundation/crashReport';
import { auth0LoginError } from '#/foundation/errors';
import { navigateAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { hideLoadingAction } from '#/state/actions/app/common';
import { auth0UniversalLoginFailureAction } from '#/state/actions/session/login';
import { trackExpectedError } from '#/state/analytics/interactions';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';

type Fields = Readonly<Record<string, unknown>>;

const toFields = (value: unknown): Fields => (isRecord(value) ? value : {});

/** The provider's clients put the same things in different places. */
function normalizeAuth0Error(raw: unknown) {
  // An exception's name and message are not among its own fields.
  const error: Fields = { ...(raw instanceof Error && { name: raw.name, message: raw.message }), ...toFields(raw) };
  const json = toFields(error.json);
  return {
    code: error.code || json.error || error.error || error.name,
    message: error.message || (typeof raw === 'string' ? raw : undefined),
    description:
      json.error_description ||
      error.error_description ||
      error.description ||
      error.details ||
      toFields(error.userInfo).error_description,
    name: error.name,
    status: error.status,
    jsonError: json.error,
  };
}

type ProviderError = ReturnType<typeof normalizeAuth0Error>;

const ROUTE = 'ForcedPasswordReset';

const says = (value: unknown, words: string) => typeof value === 'string' && value.toLowerCase().includes(words);
const isCalled = ({ code, name }: ProviderError, title: string) => code === title || name === title;

type Case = {
  matches: (error: ProviderError) => boolean;
  /** The name of the report, and of the case for the screen that explains it. */
  report: string;
  shows: 'nothing' | 'screen' | 'dialog';
  /** Refusals are counted as well. */
  refusal?: (code: string | undefined) => { error_name: string; error_code: string; caught_in: string };
};

const PLACE = 'src/setup/initializer/util:processAuth0Errors';

// The first that matches counts.
const CASES: readonly Case[] = [
  {
    matches: ({ description }) => description === Auth0Errors.PASSWORD_RESET_REQUIRED,
    report: Auth0Errors.PASSWORD_RESET_REQUIRED,
    shows: 'screen',
    refusal: () => ({
      error_name: Auth0Errors.PASSWORD_RESET_REQUIRED,
      error_code: Auth0Errors.PASSWORD_RESET_REQUIRED,
      caught_in: PLACE,
    }),
  },
  {
    matches: error => isCalled(error, Auth0Errors.ACCESS_DENIED) || error.jsonError === Auth0Errors.ACCESS_DENIED,
    report: Auth0Errors.ACCESS_DENIED,
    shows: 'screen',
    refusal: (code = Auth0Errors.ACCESS_DENIED) => ({
      error_name: 'auth access denied',
      error_code: code,
      caught_in: PLACE,
    }),
  },
  {
    matches: error =>
      isCalled(error, Auth0Errors.USER_CANCELLED) ||
      error.name === 'user_cancelled' ||
      says(error.message, 'cancel') ||
      says(error.description, 'cancel'),
    report: 'user_cancelled',
    shows: 'nothing',
  },
  {
    matches: ({ code, message }) =>
      code === 'a0.session.browser_terminated' ||
      says(message, 'browser window was closed') ||
      says(message, 'closed by a new instance of the application'),
    report: 'AUTH0_BROWSER_TERMINATED',
    shows: 'nothing',
  },
  {
    matches: ({ code, message, description }) =>
      code === 'a0.network_error' || says(message, 'network error') || says(description, 'network error'),
    report: 'AUTH0_NETWORK_ERROR',
    shows: 'screen',
  },
  {
    matches: error =>
      isCalled(error, 'a0.redirect_uri.not_expected') || says(error.description, 'redirect_uri.not_expected'),
    report: 'AUTH0_REDIRECT_URI_NOT_EXPECTED',
    shows: 'dialog',
  },
  {
    matches: error =>
      isCalled(error, Auth0Errors.USER_IS_BLOCKED) ||
      says(error.message, Auth0Errors.USER_IS_BLOCKED) ||
      (error.code === 'unauthorized' && says(error.message, 'blocked')),
    report: Auth0Errors.USER_IS_BLOCKED,
    shows: 'screen',
    refusal: (code = 'none') => ({
      error_name: Auth0Errors.USER_IS_BLOCKED,
      error_code: code,
      caught_in: 'src/setup/initializer/handleErrorStatus()',
    }),
  },
  {
    matches: ({ code, message }) => [code, message].includes(Auth0Errors.STATE_INVALID),
    report: Auth0Errors.STATE_INVALID,
    shows: 'dialog',
  },
  {
    matches: error => isCalled(error, Auth0Errors.ID_TOKEN_INVALID) || error.jsonError === Auth0Errors.ID_TOKEN_INVALID,
    report: Auth0Errors.ID_TOKEN_EXPIRED,
    shows: 'dialog',
  },
];

const UNEXPECTED: Case = { matches: () => true, report: 'UNEXPECTED_AUTH)_ERROR', shows: 'dialog' };

function toJson(raw: unknown) {
  try {
    return JSON.stringify(raw);
  } catch {
    return '[unstringifiable error object]';
  }
}

const explain = (error_code: string) => navigateAction(to(ROUTE, { slideUp: true, error_code }));

/** What the customer sees of a sign-in that the identity provider refused or that went wrong there. */
export function processAuth0Errors(raw: unknown, deviceId: string, isSocialLogin: boolean): Observable<AppAction> {
  const error = normalizeAuth0Error(raw);
  const { report, shows, refusal } = CASES.find(({ matches }) => matches(error)) ?? UNEXPECTED;
  const { code, name, message, description, status } = error;
  if (refusal) trackExpectedError(refusal(typeof code === 'string' ? code : undefined));
  captureException(new Error(report), {
    extra: {
      code,
      name,
      message,
      description,
      status,
      error: toJson(raw),
      device_Id: deviceId,
      social_login: isSocialLogin,
      caughtIn: 'src/setup/initializer/util:90',
    },
  });
  if (shows === 'dialog') return epicFailureActionErrorHandler(auth0LoginError, auth0UniversalLoginFailureAction);
  return shows === 'screen' ? of(hideLoadingAction(), explain(report)) : of(hideLoadingAction());
}
