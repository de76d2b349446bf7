// Renews the customer's tokens and, unlike other services, updates the store itself: whoever asked may have left meanwhile.
import { defer, finalize, firstValueFrom, type Observable, of, tap } from 'rxjs';
import { AUTH_ZERO_CLIENT_ID, AUTH0_HOST } from '#/foundation/config';
import { CONTENT_TYPE, RefreshTokenFlow } from '#/foundation/constants';
import {
  API_CALL_CATEGORY,
  APPLICATION_ACTION,
  captureException,
  captureSentryBreadcrumb,
} from '#/foundation/crashReport';
import { logoutAction } from '#/state/actions/session/logout';
import {
  type Credentials,
  refreshTokenUpdateProgressAction,
  updateCredentialsAction,
} from '#/state/actions/session/session';
import { trackRefreshTokenUpdate } from '#/state/analytics/tokens';
import { refreshTokenPost } from '#/state/services/api/refreshTokenPost';
import { getDispatch, getStoreState } from '#/state/storeRef';
import { updateUserInfo, verifySavedCredentials } from './credentials';
import { handleErrorStatus, readRefreshFailure } from './refreshFailure';
import { withStoredCredentials } from './storedCredentials';

const REFRESH_TIMEOUT = 20_000;

type TokenAnswer = { access_token?: string; refresh_token?: string; token_type?: string };

export const getNewRefreshToken = ({ refreshToken }: Credentials) =>
  refreshTokenPost<TokenAnswer>({
    url: `${AUTH0_HOST}/oauth/token`,
    headers: { 'Content-Type': CONTENT_TYPE },
    body: { client_id: AUTH_ZERO_CLIENT_ID, grant_type: 'refresh_token', refresh_token: refreshToken },
    timeout: REFRESH_TIMEOUT,
  });

/** Tells whether the customer has signed out, or another one in, since now. */
function watchCustomer() {
  const before = getStoreState()?.session.credentials;
  return () => getStoreState()?.session.credentials !== before;
}

async function request(credentials: Credentials, flow: string): Promise<Credentials> {
  const answer = await firstValueFrom(getNewRefreshToken(credentials));
  // A public hotspot answers anything with its own page. That must not cost the customer the session.
  if (!answer.access_token) throw { status: answer.httpStatus };
  trackRefreshTokenUpdate(answer.refresh_token ?? 'Null-Token', flow, Boolean(answer.refresh_token));
  captureSentryBreadcrumb('async_action_updateRefreshToken', APPLICATION_ACTION);
  if (!answer.refresh_token) {
    captureException(new Error('failed-refresh-token-rotation'), { extra: { caughtIn: 'update-C-R-E-D' } });
  }
  return {
    customerId: credentials.customerId,
    deviceId: credentials.deviceId,
    accessToken: answer.access_token,
    // Without a new one the old one is still good.
    refreshToken: answer.refresh_token ?? credentials.refreshToken,
    tokenType: answer.token_type || 'Bearer',
  };
}

async function save(renewed: Credentials, hasCustomerChanged: () => boolean) {
  await updateUserInfo(renewed);
  if (!hasCustomerChanged()) getDispatch()(updateCredentialsAction(renewed));
  await verifySavedCredentials(renewed);
}

function noteFailure(failure: unknown, credentials: Credentials, flow: string) {
  const { status } = readRefreshFailure(failure);
  trackRefreshTokenUpdate(credentials.refreshToken ?? '', flow, false);
  if (status === 401) {
    captureException(new Error('update-refresh-token-service'), { extra: { caughtIn: 'Services' } });
  }
  captureSentryBreadcrumb('error-update-C-R-E-D-method', APPLICATION_ACTION);
  handleErrorStatus(failure);
  return status === 401 || status === 403;
}

async function refresh(credentials: Credentials, flow: string) {
  const hasCustomerChanged = watchCustomer();
  try {
    const renewed = await request(credentials, flow);
    if (!hasCustomerChanged()) await save(renewed, hasCustomerChanged);
    return renewed;
  } catch (failure) {
    const isRefused = noteFailure(failure, credentials, flow);
    if (isRefused && !hasCustomerChanged()) getDispatch()(logoutAction());
    throw failure;
  } finally {
    if (getStoreState()?.session.refreshTokenInprogress) getDispatch()(refreshTokenUpdateProgressAction(false));
  }
}

let latest: { refreshToken?: string; renewed: Promise<Credentials> } | undefined;

/**
 * Gives the renewed credentials, saved and in the store. A refresh that has begun finishes without its subscribers. A token
 * is good for one refresh, so all who come with the same one share it, also those who come late.
 */
export const updateRefreshToken = (credentials: Credentials, flow: RefreshTokenFlow): Observable<Credentials> =>
  defer(() => {
    const { refreshToken } = credentials;
    if (latest && latest.refreshToken === refreshToken) return latest.renewed;
    const mine = { refreshToken, renewed: refresh(credentials, flow) };
    latest = mine;
    const forget = () => {
      if (latest === mine) latest = undefined;
    };
    mine.renewed.then(renewed => renewed.refreshToken === refreshToken && forget(), forget);
    return mine.renewed;
  });

let isReAuthorizing = false;

function noteReAuthorization({ refreshToken }: Credentials) {
  if (refreshToken) {
    captureSentryBreadcrumb('Updated Refresh Token Success', API_CALL_CATEGORY);
    return;
  }
  captureSentryBreadcrumb('Updated Refresh Token error: C-R-E-D  isNullOrUndefined', API_CALL_CATEGORY);
  captureException(new Error('update-refresh-token-api'), { extra: { caughtIn: 'API' } });
}

/** One at a time: who asks meanwhile gets an empty record at once. */
export function reAuthorize(): Observable<Credentials> {
  if (isReAuthorizing) return of({});
  isReAuthorizing = true;
  captureSentryBreadcrumb('re-A-U-T-H-refresh-token', APPLICATION_ACTION);
  return withStoredCredentials(credentials => updateRefreshToken(credentials, RefreshTokenFlow.API)).pipe(
    tap(noteReAuthorization),
    finalize(() => {
      isReAuthorizing = false;
    }),
  );
}
