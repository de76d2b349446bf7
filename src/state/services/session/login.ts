// A customer signs in twice: at the identity provider, which knows who it is, and at the gateway, which knows the customer.
import { catchError, defer, Observable, switchMap, tap, throwError } from 'rxjs';
import { API_HOST_MG, APP_VERSION, AUTH_ZERO_AUDIENCE, AUTH_ZERO_CLIENT_ID, AUTH0_HOST } from '#/foundation/config';
import { Auth0ConnectionType, type Auth0Prompt, CONTENT_TYPE } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { createIdentityProvider } from '#/platform/identityProvider';
import { phone } from '#/platform/phone';
import type { IdTokenClaims, LoginReply, ProviderCredentials } from '#/state/actions/session/login';
import { trackAuth0GetResponse } from '#/state/analytics/account';
import { getAuthorizationToken, getDistilToken, post, postWithAuthorization } from '#/state/services/apiClient';
import { logUuidUnavailable, PLATFORM_WORD } from '#/state/services/app/device';
import { noteArrival } from './arrivals';
import { getSocialAccountType } from './authErrors';
import { type Claims, decodeClaims } from './tokens';

export * from './authErrors';
export { AUTH0_APP_METADATA_ATTR, MFA_STATUS } from './tokens';

export const auth0 = createIdentityProvider({ host: AUTH0_HOST, clientId: AUTH_ZERO_CLIENT_ID });

const SCOPE = 'openid email profile offline_access read:current_user';

const isIdToken = (claims: Claims | undefined): claims is IdTokenClaims => typeof claims?.sub === 'string';

async function authorize(connection: Auth0ConnectionType, screenHint: Auth0Prompt) {
  const credentials = await auth0.authorize({
    prompt: 'login',
    screenHint,
    scope: SCOPE,
    audience: AUTH_ZERO_AUDIENCE,
    connection,
  });
  noteArrival(credentials.accessToken);
  const decodedIdToken = decodeClaims(credentials.idToken);
  if (!isIdToken(decodedIdToken)) throw new Error('The id token can’t be read');
  trackAuth0GetResponse({
    sign_up_method: getSocialAccountType(decodedIdToken.sub),
    email_verified_flag: String(decodedIdToken.email_verified),
  });
  return { ...credentials, decodedIdToken };
}

const noteFailure = (breadcrumb: string) => (failure: unknown) => {
  captureSentryBreadcrumb(breadcrumb, APPLICATION_ACTION);
  return throwError(() => failure);
};

export type SignedIn = ProviderCredentials & { decodedIdToken: IdTokenClaims };

/** Shows the identity provider's page. It always asks, whoever signed in there before. */
export const auth0Login = (
  connection: Auth0ConnectionType = Auth0ConnectionType.DEFAULT_AUTHENTICATION,
  screenHint: Auth0Prompt,
): Observable<SignedIn> =>
  defer(() => authorize(connection, screenHint)).pipe(catchError(noteFailure('error-a-u-t-h-login-method')));

/** Emits when a customer finishes on a log-in page that they had left. The next `auth0Login` has the answer at once. */
export const lateAnswers = new Observable<void>(subscriber => auth0.onLateAnswer(() => subscriber.next()).remove);

/** Whether this address brings the answer of a page that was open when the phone ended the app. */
export const isFirstAnswer = (address: string) => auth0.takeFirstAnswer(address);

const USER_AGENT_LENGTH = 115;
const LOGIN_TIMEOUT = 20_000;

export const login = (tokenType: string, accessToken: string, deviceUniqueId: string) =>
  defer(phone.getUserAgent).pipe(
    switchMap(userAgent => {
      logUuidUnavailable(deviceUniqueId, 'login');
      return post<LoginReply>({
        url: `${API_HOST_MG}/login`,
        headers: {
          'Content-Type': CONTENT_TYPE,
          'VRK-ruvoAppVersion': APP_VERSION,
          authorization: getAuthorizationToken(tokenType, accessToken),
          'X-D-Token': getDistilToken(),
        },
        body: {
          device: {
            user_string: userAgent.slice(0, USER_AGENT_LENGTH),
            deviceType: PLATFORM_WORD,
            uniqueDeviceIdentifier: deviceUniqueId,
          },
        },
        timeout: LOGIN_TIMEOUT,
      });
    }),
  );

/** `socialToken` is the social account's token, with its type before it. */
export const linkSocial = (socialToken: string) =>
  postWithAuthorization({
    url: `${API_HOST_MG}/social/link`,
    headers: { 'Content-Type': CONTENT_TYPE, 'VRK-socialToken': socialToken },
    body: {},
  });

/** Without a new refresh token the old one is still good. */
export const updateUnauthenticatedUserTokens = (refreshToken: string): Observable<ProviderCredentials> =>
  defer(async () => ({ refreshToken, ...(await auth0.refreshToken(refreshToken)) })).pipe(
    tap(({ accessToken }) => noteArrival(accessToken)),
    catchError(noteFailure('error-update-anonymous-token-method')),
  );
