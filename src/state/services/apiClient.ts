// Every request of the app goes out here: under one of four identities, and with one error record for every failure.
import { catchError, defer, EMPTY, filter, map, mergeMap, type Observable, of, tap, throwError } from 'rxjs';
import { NETWORK_CHECK_URL } from '#/foundation/config';
import { RefreshTokenFlow } from '#/foundation/constants';
import { API_CALL_CATEGORY, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { ErrorDisplayType, ErrorMapping, unknownError, unreadableReply } from '#/foundation/errors';
import { exchange } from '#/platform/exchange';
import type { Credentials } from '#/state/actions/session/session';
import {
  CONNECTIVITY_TEXT,
  type FailureMapping,
  mapAnonymous,
  mapCustomer,
  mapSignedUp,
  mapUnknown,
} from './api/failures';
import { buildApiHeadersForUnauthorized, buildHeadersWithAuth, type Identity } from './api/headers';
import {
  renewGuest,
  validateAnonymousToken,
  validateAuthorization,
  validateUnauthAuthorization,
  watchSignOut,
} from './api/identities';
import { sendRenewing } from './api/renewal';
import {
  type ApiRequest,
  type HttpFailure,
  type HttpReply,
  type Method,
  type Reply,
  readClock,
  send,
} from './api/transport';
import { noteEnd } from './session/arrivals';
import { isOverFor } from './session/refreshFailure';
import { withStoredCredentials } from './session/storedCredentials';
import { updateRefreshToken } from './session/tokenRefresh';

export { replaceHttpWithHttps } from '#/foundation/commonUtils/texts';
export { ErrorDisplayType } from '#/foundation/errors';
export { handle401Status, handle403Status, handle404Status, handleErrorStatus } from './api/failures';
export {
  addFraudProtectionHeaders,
  getAuthorizationToken,
  getDistilToken,
  summarizeDistilToken,
} from './api/headers';
export { validateAnonymousToken, validateAuthorization, validateUnauthAuthorization } from './api/identities';
export { refreshTokenPost } from './api/refreshTokenPost';
export type { ApiRequest, HttpReply, Reply } from './api/transport';

const NO_CONTENT = 204;

/** "Nothing there" has a status of its own, 204. Any other answer without a body tells nothing. */
const wordless: HttpFailure = { response: { ...unreadableReply, displayType: undefined } };

const toReply = <Body>(
  answer: Observable<HttpReply<Body>>,
  mapFailure: FailureMapping,
  needsBody = false,
): Observable<Reply<Body>> =>
  answer.pipe(
    map(({ status, response }) => {
      const body = typeof response === 'object' ? response : undefined;
      if (!body && needsBody && status !== NO_CONTENT) throw wordless;
      if (body || status) return Object.assign({}, body, { httpStatus: status });
      captureSentryBreadcrumb(ErrorMapping.STATUS_CODE_0, API_CALL_CATEGORY);
      throw { response: { ...unknownError, error: ErrorMapping.STATUS_CODE_0 } } satisfies HttpFailure;
    }),
    catchError(mapFailure),
  );

function checked(credentials: Credentials | undefined, caughtIn: string, refusal: object) {
  if (credentials?.accessToken) return credentials;
  captureException(new Error('request-invalid-credentials'), { extra: { caughtIn } });
  throw { ...refusal, displayType: ErrorDisplayType.CUSTOM_DIALOG };
}

/** While a slow request was under way the tokens may have been renewed, and a refresh token is good for one renewal. */
const renewCustomer = (refused: Credentials) =>
  withStoredCredentials(known => {
    if (known.accessToken !== refused.accessToken) return of(known);
    const noteRefusal = (failure: unknown) => isOverFor(known, failure) && noteEnd(known.accessToken);
    return updateRefreshToken(known, RefreshTokenFlow.API).pipe(tap({ error: noteRefusal }));
  });

/** A token in its last minute may run out on the way to the server, so it is renewed first. Emits undefined where that fails. */
function renewInTime(renew: typeof renewCustomer) {
  const hasLeft = watchSignOut();
  return withStoredCredentials(renew).pipe(
    catchError(() => of(undefined)),
    filter(() => !hasLeft()),
  );
}

const requestWithAuthorization = <Body>(
  method: Method,
  sent: ApiRequest,
  renew = renewCustomer,
): Observable<Reply<Body>> =>
  validateAuthorization().pipe(
    mergeMap(found => (found ? of(found) : renewInTime(renew))),
    map(found =>
      checked(found, 'request-with-A-U-T-H', {
        error: 'Error',
        description: CONNECTIVITY_TEXT,
      }),
    ),
    mergeMap(credentials => {
      const hasLeft = watchSignOut();
      const sendAs = (customer: Credentials) =>
        hasLeft() ? EMPTY : send<Body>(method, { ...sent, headers: buildHeadersWithAuth(sent.headers, customer) });
      // What is answered after a sign-out, be it a failure, must not reach whoever uses the app by then.
      return toReply(
        sendRenewing(credentials, renew, sendAs),
        failure => (hasLeft() ? EMPTY : mapCustomer(failure)),
        method === 'GET' || sent.needsBody,
      ).pipe(filter(() => !hasLeft()));
    }),
  );

const unauthRequestWithAuthorization = <Body>(method: Method, sent: ApiRequest): Observable<Reply<Body>> =>
  validateUnauthAuthorization().pipe(
    mergeMap(identity => {
      const headers = buildApiHeadersForUnauthorized(sent.headers, identity);
      return toReply(send<Body>(method, { ...sent, headers }), mapSignedUp, sent.needsBody);
    }),
  );

// In nobody's name
export const get = <Body>(sent: ApiRequest) => toReply(send<Body>('GET', sent), mapUnknown, true);
export const post = <Body>(sent: ApiRequest) => toReply(send<Body>('POST', sent), mapUnknown);

// In the customer's
export const getWithAuthorization = <Body>(sent: ApiRequest) => requestWithAuthorization<Body>('GET', sent);
export const postWithAuthorization = <Body>(sent: ApiRequest) => requestWithAuthorization<Body>('POST', sent);
export const putWithAuthorization = <Body>(sent: ApiRequest) => requestWithAuthorization<Body>('PUT', sent);
export const deleteWithAuthorization = <Body>(sent: ApiRequest) => requestWithAuthorization<Body>('DELETE', sent);

/** For signing out: a session that has run out has ended already. */
export const postWithoutRenewal = <Body>(sent: ApiRequest) =>
  requestWithAuthorization<Body>('POST', sent, () => throwError(() => undefined));

/** The reply as it came, for those who read its headers; a failure is the transport's own. */
export const getWithAuthorizationAndHeaders = <Body>(sent: ApiRequest): Observable<HttpReply<Body>> =>
  validateAuthorization().pipe(
    map(found =>
      checked(found, 'getWithAuthorizationAndHeaders', {
        error: 'Error-getWithAuthorizationAndHeaders',
        description: 'Invalid credentials-getWithAuthorizationAndHeaders',
      }),
    ),
    mergeMap(credentials => send<Body>('GET', { ...sent, headers: buildHeadersWithAuth(sent.headers, credentials) })),
  );

// In the name of somebody who has signed up
export const unauthPostWithAuthorization = <Body>(sent: ApiRequest) =>
  unauthRequestWithAuthorization<Body>('POST', sent);
export const putWithoutAuthorization = <Body>(sent: ApiRequest) => unauthRequestWithAuthorization<Body>('PUT', sent);

// In a guest's
export const getWithAuthentication = <Body>(sent: ApiRequest): Observable<Reply<Body>> =>
  validateAnonymousToken().pipe(
    catchError(mapAnonymous),
    mergeMap(guest => {
      const sendAs = (identity: Identity) =>
        send<Body>('GET', { ...sent, headers: buildApiHeadersForUnauthorized(sent.headers, identity) });
      return toReply(sendRenewing(guest, renewGuest, sendAs), mapAnonymous, true);
    }),
  );

const HEALTH_CHECK_TIMEOUT = 5000;

/** The phone is online when this answers 204. A hotel's network answers too, with a page of its own. */
export const networkHealthCheck = () =>
  defer(() => exchange(NETWORK_CHECK_URL, {}, HEALTH_CHECK_TIMEOUT)).pipe(
    map(answer => {
      if (answer.status === NO_CONTENT) readClock(answer);
      return { httpStatus: answer.status };
    }),
    catchError(() => mapUnknown({ status: 0 })),
  );

type QueryPair = readonly [key: string | null | undefined, value: unknown];

/** "?" and the pairs that have a key and a value; 0, false and an empty text are values. */
export function buildQueryString(pairs?: readonly QueryPair[] | null) {
  const kept = (pairs ?? []).filter(([key, value]) => key && value !== null && value !== undefined);
  const query = kept.map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`).join('&');
  return query && `?${query}`;
}
