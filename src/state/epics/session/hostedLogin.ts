import { catchError, concat, map, merge, mergeMap, type Observable, of, switchMap, take, takeUntil } from 'rxjs';
import { Auth0ConnectionType, Auth0Prompt, PlatFormType } from '#/foundation/constants';
import { APPLICATION_ACTION, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { phone } from '#/platform/phone';
import { navigateAction, to } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { AppAction } from '#/state/actions';
import { type Auth0UserDetails, loadAuth0UserDetailsAction } from '#/state/actions/account/registration';
import { hideLoadingAction, noAction } from '#/state/actions/app/common';
import { openModalAction } from '#/state/actions/app/modal';
import {
  AUTH0_UNIVERSAL_LOGIN,
  auth0UniversalLoginSuccessAction,
  type IdTokenClaims,
  LOGIN,
  loginAction,
  REGISTER_SOCIAL_LOGIN,
  setShouldLinkSocialAccountAction,
  UPDATE_UNAUTHENTICATED_USER_TOKENS,
  VERIFY_AUTH0_USER_ACCOUNT,
} from '#/state/actions/session/login';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { getAppPreferenceAction, updateCredentialsAction } from '#/state/actions/session/session';
import { trackEvent } from '#/state/analytics/analytics';
import { segmentSignInCompleted } from '#/state/analytics/customerDataEvents';
import { ANDROID_AUTH0LOGIN, SIGN_IN_SIGN_UP_SCREEN } from '#/state/analytics/vocabulary';
import { errorModalOpenAction } from '#/state/epics/failure';
import type { Epic, On } from '#/state/epics/runner';
import { getAuthorizationToken } from '#/state/services/apiClient';
import type * as services from '#/state/services/session/login';
import {
  AUTH0_APP_METADATA_ATTR,
  getAuth0ErrorInfo,
  isUserCancelled,
  isValidSocialAccount,
  lateAnswers,
} from '#/state/services/session/login';
import type { RootState } from '#/state/storeRef';
import { processAuth0Errors } from './signInFailure';

const { USERNAME_PASSWORD_AUTHENTICATION, DEFAULT_AUTHENTICATION } = Auth0ConnectionType;

/**
 * A customer who fetches a code from the mail app seems to have closed the log-in page, and the app stops waiting. If they finish
 * there later, the action that opened the page is dispatched again, unless they have signed in or out since.
 */
function leavePage(on: On, action: AppAction): Observable<AppAction> {
  const hostedPage = merge(on(AUTH0_UNIVERSAL_LOGIN), on(REGISTER_SOCIAL_LOGIN), on(VERIFY_AUTH0_USER_ACCOUNT));
  const comeBack = lateAnswers.pipe(
    take(1),
    map(() => action),
    takeUntil(merge(hostedPage, on(LOGIN), on(LOGOUT_SUCCESS))),
  );
  return concat(of(hideLoadingAction()), comeBack);
}

const open = (routeName: RouteName) => navigateAction(to(routeName));

const register = (routeName: RouteName, details: Auth0UserDetails): AppAction[] => [
  loadAuth0UserDetailsAction(details),
  open(routeName),
  hideLoadingAction(),
];

function getCustomerId(claims: IdTokenClaims): string | undefined {
  const metadata = claims[AUTH0_APP_METADATA_ATTR];
  if (typeof metadata !== 'object' || metadata === null) throw new Error('The id token has no app metadata');
  return 'customerId' in metadata && metadata.customerId ? String(metadata.customerId) : undefined;
}

/** Where somebody goes whom the gateway doesn't know yet; nothing for a customer who may go in. */
function finishRegistration(claims: IdTokenClaims): AppAction[] | undefined {
  const { email } = claims;
  const customerId = getCustomerId(claims);
  if (!customerId) return register('RegistrationStep1', { email });
  return claims.email_verified === true ? undefined : register('RegistrationStep3', { customerId, email });
}

function registerSocially({ name, email }: IdTokenClaims) {
  if (name === undefined) throw new Error('The id token has no name');
  const lastBlank = name.lastIndexOf(' ');
  const details = { firstName: name.slice(0, Math.max(0, lastBlank)), lastName: name.slice(lastBlank + 1), email };
  return register('RegistrationSocialEmail', details);
}

export const createAuth0UniversalLoginEpic =
  (auth0Login: typeof services.auth0Login): Epic =>
  (on, getState) => {
    const enter = (signedIn: services.SignedIn, deviceUniqueId: string) => {
      const { tokenType, accessToken, refreshToken, decodedIdToken } = signedIn;
      segmentSignInCompleted(true, SIGN_IN_SIGN_UP_SCREEN);
      return [loginAction(tokenType, accessToken, refreshToken, deviceUniqueId, decodedIdToken.email ?? '')];
    };

    const noteOnAndroid = (error: unknown, deviceUniqueId: string) => {
      if (phone.os !== PlatFormType.ANDROID) return;
      const { code = 'nocode', message = 'noMessage' } = getAuth0ErrorInfo(error);
      trackEvent(ANDROID_AUTH0LOGIN, {
        android_login_error_code: code,
        android_login_error_msg: message,
        sentry_user_id: deviceUniqueId,
      });
    };

    return on(AUTH0_UNIVERSAL_LOGIN).pipe(
      switchMap(action =>
        auth0Login(DEFAULT_AUTHENTICATION, action.prompt).pipe(
          mergeMap(signedIn => {
            const claims = signedIn.decodedIdToken;
            captureSentryBreadcrumb('register-user-login', APPLICATION_ACTION);
            return [
              auth0UniversalLoginSuccessAction(signedIn),
              getAppPreferenceAction(false),
              ...(isValidSocialAccount(claims.sub)
                ? registerSocially(claims)
                : (finishRegistration(claims) ?? enter(signedIn, action.deviceUniqueId))),
            ];
          }),
          catchError(error => {
            if (isUserCancelled(error)) return leavePage(on, action);
            const knownId = getState().deviceSettings.deviceUniqueId;
            noteOnAndroid(error, knownId);
            return processAuth0Errors(error, knownId, false);
          }),
        ),
      ),
    );
  };

const getSocialToken = ({ unauthenticatedUser: { tokenType, accessToken } }: RootState) =>
  tokenType && accessToken ? getAuthorizationToken(tokenType, accessToken) : undefined;

/** A social sign-in whose e-mail address has an account: its owner signs in with the password, and Home links the two. */
export const createRegisterSocialLoginEpic =
  (auth0Login: typeof services.auth0Login): Epic =>
  (on, getState) =>
    on(REGISTER_SOCIAL_LOGIN).pipe(
      switchMap(action => {
        const { deviceUniqueId } = getState().deviceSettings;
        const socialToken = getSocialToken(getState());

        return auth0Login(USERNAME_PASSWORD_AUTHENTICATION, Auth0Prompt.LOGIN).pipe(
          mergeMap(signedIn => {
            const { tokenType, accessToken, refreshToken, decodedIdToken } = signedIn;
            captureSentryBreadcrumb('register-social-login', APPLICATION_ACTION);
            const registration = finishRegistration(decodedIdToken);
            if (registration) {
              return [auth0UniversalLoginSuccessAction(signedIn), getAppPreferenceAction(false), ...registration];
            }
            return [
              // Until the gateway lets the owner in, whoever goes on with the registration is the social account.
              updateCredentialsAction({ accessToken, refreshToken, tokenType }),
              getAppPreferenceAction(false),
              setShouldLinkSocialAccountAction(socialToken),
              loginAction(tokenType, accessToken, refreshToken, deviceUniqueId, ''),
            ];
          }),
          catchError(error =>
            isUserCancelled(error) ? leavePage(on, action) : processAuth0Errors(error, deviceUniqueId, true),
          ),
        );
      }),
    );

export const createUpdateUnauthenticatedUserTokensEpic =
  (updateUnauthenticatedUserTokens: typeof services.updateUnauthenticatedUserTokens): Epic =>
  (on, getState) =>
    on(UPDATE_UNAUTHENTICATED_USER_TOKENS).pipe(
      switchMap(() =>
        updateUnauthenticatedUserTokens(getState().unauthenticatedUser.refreshToken ?? '').pipe(
          map(auth0UniversalLoginSuccessAction),
          catchError(error => {
            const stackTrace = error instanceof Error ? error.stack : 'not available';
            captureException(new Error('update-anonymous-token'), {
              extra: { caughtIn: 'anonymous-token', stackTrace },
            });
            return of(noAction());
          }),
        ),
      ),
    );

const anotherAccount = openModalAction('ERROR_MODAL', {
  title: 'That’s Another Account',
  description: 'Please sign in with the email and password of the account that you use in the app.',
  confirmText: 'OK',
});

/** Social accounts are unlinked only by somebody who knows the password of this very account. */
export const verifyAuth0UserAccountEpic =
  (auth0Login: typeof services.auth0Login): Epic =>
  (on, getState) =>
    on(VERIFY_AUTH0_USER_ACCOUNT).pipe(
      switchMap(action =>
        auth0Login(USERNAME_PASSWORD_AUTHENTICATION, Auth0Prompt.LOGIN).pipe(
          mergeMap(({ decodedIdToken }) => {
            // Earlier versions kept the id as the gateway sent it, be it a number.
            const known = String(getState().session.credentials.customerId);
            const isOwner = getCustomerId(decodedIdToken) === known;
            return [isOwner ? open('UnlinkSocialAccounts') : anotherAccount, hideLoadingAction()];
          }),
          catchError(error =>
            isUserCancelled(error) ? leavePage(on, action) : of(hideLoadingAction(), errorModalOpenAction({ error })),
          ),
        ),
      ),
    );
