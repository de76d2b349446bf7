import { APP_VERSION } from '#/foundation/config';
import { DefaultHttpHeader, PlatFormType } from '#/foundation/constants';
import { captureException, HTTP_HEADERS } from '#/foundation/crashReport';
import { phone } from '#/platform/phone';
import type { Credentials } from '#/state/actions/session/session';
import { getStoreState } from '#/state/storeRef';
import type { ApiHeaders } from './transport';

export type Identity = { tokenType?: string; accessToken?: string };

export function getAuthorizationToken(tokenType?: string | null, token?: string | null) {
  if (!tokenType || !token) captureException(new Error(HTTP_HEADERS), { extra: { caughtIn: 'A-U-T-H-Get' } });
  return `${tokenType || DefaultHttpHeader.INVALID_TYPE} ${token || DefaultHttpHeader.INVALID_TOKEN}`;
}

/** The bot-defence token that requests carry; absent before the store exists. */
export function getDistilToken() {
  const state = getStoreState();
  return state && (state.session.distilApiToken ?? '');
}

/** What may be written down of a bot-defence token. */
export function summarizeDistilToken(token?: string | null) {
  if (token === undefined || token === null) return { state: 'null' };
  const { length } = token.trim();
  return length ? { state: 'present', length } : { state: 'empty' };
}

/** Headers of a request in a guest's name, or in that of a customer whom the gateway doesn't know yet. */
export const buildApiHeadersForUnauthorized = (headers: ApiHeaders = {}, { tokenType, accessToken }: Identity) => ({
  ...headers,
  authorization: getAuthorizationToken(tokenType, accessToken),
  'VRK-ruvoAppVersion': headers['VRK-ruvoAppVersion'] ?? APP_VERSION,
  'X-D-Token': getDistilToken(),
});

export function buildHeadersWithAuth(headers: ApiHeaders = {}, credentials: Credentials): ApiHeaders {
  const { paymentToken } = headers;
  return {
    ...buildApiHeadersForUnauthorized(headers, credentials),
    ...(credentials.customerId && { 'vrk-customerId': credentials.customerId }),
    ...(paymentToken && { 'payment-authorization': getAuthorizationToken(credentials.tokenType, paymentToken) }),
  };
}

/** The phone's system as the gateway calls it. */
export const OS_NAME = phone.os === PlatFormType.IOS ? 'iPhone' : 'Android';

export function addFraudProtectionHeaders(
  headers: Record<string, string | undefined>,
  latitude?: number | null,
  longitude?: number | null,
) {
  headers['VRK-os'] = OS_NAME;
  if (latitude !== undefined && latitude !== null) {
    headers['VRK-latitude'] = String(latitude);
    headers['VRK-longitude'] = String(longitude);
  }
  return headers;
}
