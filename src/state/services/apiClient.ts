// Every request of the app goes out here: under one of four identities, and with one error record for every failure.
import { catchError, EMPTY, filter, map, mergeMap, type Observable, throwError } from 'rxjs';
import { NETWORK_CHECK_URL } from '#/foundation/config';
import { API_CALL_CATEGORY, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { ErrorDisplayType, ErrorMapping, unknownError, unreadableReply } from '#/foundation/errors';
import type { Credentials } from '#/state/actions/session/session';
import { type FailureMapping, mapAnonymous, mapCustomer, mapSignedUp, mapUnknown } from './api/failures';
import { buildApiHeadersForUnauthorized, buildHeadersWithAuth } from './api/headers';
import {
  validateAnonymousToken,
  validateAuthorization,
  validateUnauthAuthorization,
  watchSignOut,
} from './api/identities';
import { type ApiRequest, type HttpFailure, type HttpReply, type Method, send } from './api/transport';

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
export type { ApiRequest, HttpReply } from './api/transport';

/** The fields of the reply's body, and its status. */
export type Reply<Body = object> = Body & { httpStatus: number };

const NO_CONTENT = 204;

/** That there is nothing has a status of its own. An answer without a word in it tells neither that, nor anything else. */
export function checkIsTold(reply: Reply) {
  const isTold = reply.httpStatus === NO_CONTENT || Object.keys(reply).length > 1;
  if (!isTold) throw { ...unreadableReply, displayType: undefined };
}

function request<Body>(method: Method, sent: ApiRequest, mapFailure: FailureMapping): Observable<Reply<Body>> {
  return send<Body>(method, sent).pipe(
    map(({ status, response }) => {
      if (response || status) return Object.assign({}, response, { httpStatus: status });
      captureSentryBreadcrumb(ErrorMapping.STATUS_CODE_0, API_CALL_CATEGORY);
      throw { response: { ...unknownError, error: ErrorMapping.STATUS_CODE_0 } } satisfies HttpFailure;
    }),
    catchError(mapFailure),
  );
}

function checked(credentials: Credentials | undefined, caughtIn: string, refusal: object) {
  if (credentials?.accessToken) return credentials;
  captureException(new Error('request-invalid-credentials'), { extra: { caughtIn } });
  throw { ...refusal, displayType: ErrorDisplayType.CUSTOM_DIALOG };
}

const requestWithAuthorization = <Body>(method: Method, sent: ApiRequest): Observable<Reply<Body>> =>
  validateAuthorization().pipe(
    map(found =>
      checked(found, 'request-with-A-U-T-H', {
        error: 'Error',
        description: 'We are currently have connectivity Issues. Please try again later',
      }),
    ),
    mergeMap(credentials => {
      const headers = buildHeadersWithAuth(sent.headers, credentials);
      const hasLeft = watchSignOut();
      // What is answered after a sign-out, be it a failure, must not reach whoever uses the app by then.
      return request<Body>(method, { ...sent, headers }, failure => (hasLeft() ? EMPTY : mapCustomer(failure))).pipe(
        filter(() => !hasLeft()),
      );
    }),
  );

const unauthRequestWithAuthorization = <Body>(method: Method, sent: ApiRequest): Observable<Reply<Body>> =>
  validateUnauthAuthorization().pipe(
    mergeMap(identity =>
      request<Body>(method, { ...sent, headers: buildApiHeadersForUnauthorized(sent.headers, identity) }, mapSignedUp),
    ),
  );

// In nobody's name
export const get = <Body>(sent: ApiRequest) => request<Body>('GET', sent, mapUnknown);
export const post = <Body>(sent: ApiRequest) => request<Body>('POST', sent, mapUnknown);

// In the customer's
export const getWithAuthorization = <Body>(sent: ApiRequest) => requestWithAuthorization<Body>('GET', sent);
export const postWithAuthorization = <Body>(sent: ApiRequest) => requestWithAuthorization<Body>('POST', sent);
export const putWithAuthorization = <Body>(sent: ApiRequest) => requestWithAuthorization<Body>('PUT', sent);
export const deleteWithAuthorization = <Body>(sent: ApiRequest) => requestWithAuthorization<Body>('DELETE', sent);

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
    mergeMap(identity =>
      request<Body>('GET', { ...sent, headers: buildApiHeadersForUnauthorized(sent.headers, identity) }, mapAnonymous),
    ),
  );

type RefreshFailure = Pick<HttpFailure, 'response' | 'status'>;

/** Fails with body and status as they are: what becomes of the session depends on them. */
export const refreshTokenPost = <Body>(sent: ApiRequest): Observable<Reply<Body>> =>
  send<Body>('POST', sent).pipe(
    map(({ status, response }) => {
      if (response || status) return Object.assign({}, response, { httpStatus: status });
      captureException(new Error('RefreshToken-Timeout'), { extra: { caughtIn: 'refreshTokenRequest()' } });
      const error = ErrorMapping.STATUS_CODE_0;
      throw { response: { ...unknownError, error, error_description: 'Time out', status: 0 } };
    }),
    catchError(({ response, status }: HttpFailure) => throwError((): RefreshFailure => ({ response, status }))),
  );

const HEALTH_CHECK_TIMEOUT = 5000;

/** The phone is online when this answers 204. */
export const networkHealthCheck = () => get({ url: NETWORK_CHECK_URL, timeout: HEALTH_CHECK_TIMEOUT });

type QueryPair = readonly [key: string | null | undefined, value: unknown];

/** "?" and the pairs that have a key and a value; 0, false and an empty text are values. */
export function buildQueryString(pairs?: readonly QueryPair[] | null) {
  const kept = (pairs ?? []).filter(([key, value]) => key && value !== null && value !== undefined);
  const query = kept.map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`).join('&');
  return query && `?${query}`;
}
