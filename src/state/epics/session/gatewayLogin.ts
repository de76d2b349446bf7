/*
 * Signs a customer in at the gateway with the tokens of an earlier sign-in, and links a social
 * account to a customer. A login runs in a fixed order: the gateway replies, the ids are checked
 * and saved with the tokens, and only then do the actions that open the signed-in flow go out. Any
 * failure on the way is reported and turned into the login failure, while a failed link is only
 * reported.
 */
import { catchError, map, mergeMap, of, switchMap, takeUntil } from 'rxjs';
import { AppFlow, OfflineModeTrigger, PlatFormType } from '#/foundation/constants';
import { API_CALL_CATEGORY, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { auth0LoginError, ErrorMapping } from '#/foundation/errors';
import { phone } from '#/platform/phone';
import type { ActionOf } from '#/state/actions';
import { noAction } from '#/state/actions/app/common';
import { resetNavigationRouteAction } from '#/state/actions/app/navigation';
import { setOnlineAction } from '#/state/actions/app/network';
import {
  AUTH0_UNIVERSAL_LOGIN,
  LINK_SOCIAL,
  LOGIN,
  type LoginReply,
  linkSocialSuccessAction,
  loginFailureAction,
  loginSuccessAction,
  parseLoginReply,
  unauthenticatedStateResetAction,
} from '#/state/actions/session/login';
import { trackEvent } from '#/state/analytics/analytics';
import { trackRefreshTokenUpdate } from '#/state/analytics/tokens';
import { ANDROID_LOGIN } from '#/state/analytics/vocabulary';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { reportFailure } from '#/state/epics/report';
import type { Epic } from '#/state/epics/runner';
import { summarizeDistilToken } from '#/state/services/apiClient';
import { setUserInfo } from '#/state/services/session/credentials';
import type * as services from '#/state/services/session/login';
import type { RootState } from '#/state/storeRef';

/** The signed-in flow reads the credentials from the phone, so it is shown once they are there. */
async function saveCredentials({ accessToken, refreshToken, tokenType }: ActionOf<typeof LOGIN>, reply: LoginReply) {
  // Checked before anything is written. Throwing in an async function rejects its promise, so a
  // reply without a customerId ends in createLoginEpic's catchError, and no credentials are saved.
  const ids = parseLoginReply(reply);
  // Nobody could be served without it, and the app would look signed in all the same.
  if (!ids.customerId) throw auth0LoginError;
  captureSentryBreadcrumb('first-login', API_CALL_CATEGORY);
  trackRefreshTokenUpdate(refreshToken, 'firstLogin', true);
  await setUserInfo({ ...ids, accessToken, refreshToken, tokenType });
  return ids;
}

type LoginError = { error?: string; message?: string; messageDescription?: string } | null | undefined;

function reportLogin(error: LoginError, { session, deviceSettings }: Pick<RootState, 'session' | 'deviceSettings'>) {
  // An empty string falls back to the placeholder too, because || is used. A null error gives
  // 'no-code' and 'no-message', so reporting works for whatever was thrown.
  const code = error?.error || 'no-code';
  const message = error?.message || error?.messageDescription || 'no-message';
  const caughtIn = 'createLoginEpic';
  if (code === ErrorMapping.STATUS_CODE_SE403) {
    captureException(new Error('LOGIN_SE403'), { extra: { errorCode: code, caughtIn } });
  } else {
    captureException(new Error('LOGIN_ERROR'), {
      extra: { errorCode: code, message, error: JSON.stringify(error), caughtIn },
    });
  }
  // The crash report above is made on every platform; the analytics event follows on Android
  // alone.
  if (phone.os !== PlatFormType.ANDROID) return;
  trackEvent(ANDROID_LOGIN, {
    distilTokenState: summarizeDistilToken(session.distilApiToken).state,
    loginErrorCode: code,
    loginErrorCodeMessage: message,
    sentry_user_id: deviceSettings.deviceUniqueId,
  });
}

/**
 * Whatever fails in the request, the check of the ids or the saving comes to the one catchError,
 * so the four success actions are sent together or not at all.
 */
export const createLoginEpic =
  (login: typeof services.login): Epic =>
  (on, getState) =>
    on(LOGIN).pipe(
      switchMap(action =>
        login(action.tokenType, action.accessToken, action.deviceUniqueId).pipe(
          // Another sign-in has begun, maybe somebody else’s.
          takeUntil(on(AUTH0_UNIVERSAL_LOGIN)),
          switchMap(reply => saveCredentials(action, reply)),
          mergeMap(ids => [
            // The gateway has answered, so the network is there whatever the last check of it said.
            setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE),
            resetNavigationRouteAction(AppFlow.LOGGED_IN),
            loginSuccessAction(ids),
            unauthenticatedStateResetAction(),
          ]),
          catchError(error => {
            // The state is read at the moment of failure, so the report describes the token the
            // session holds by then.
            reportLogin(error, getState());
            return epicFailureActionErrorHandler(error, loginFailureAction, { isAwaited: true });
          }),
        ),
      ),
    );

/** After a failure the session keeps the token, and Home tries again when it shows next. */
export const createLinkSocialEpic =
  (linkSocial: typeof services.linkSocial): Epic =>
  on =>
    on(LINK_SOCIAL).pipe(
      switchMap(({ socialToken }) =>
        linkSocial(socialToken).pipe(
          map(linkSocialSuccessAction),
          catchError(error => {
            // The failure stays out of the customer's sight: it is reported, and noAction leaves
            // the store as it was.
            reportFailure(error, 'linkSocialError()');
            return of(noAction());
          }),
        ),
      ),
    );
