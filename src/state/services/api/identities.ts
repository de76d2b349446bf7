import { defer, map, type Observable } from 'rxjs';
import { SecureLocalStorage } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { getSensitiveItems } from '#/foundation/localStorage';
import type { Credentials } from '#/state/actions/session/session';
import { getExpiry, isValidCredentials } from '#/state/services/session/tokens';
import { getStoreState } from '#/state/storeRef';
import { renewGuestToken } from './guestToken';
import type { Identity } from './headers';

/** A request in the customer's name; nothing when the access token is about to run out. */
export const validateAuthorization = (): Observable<Credentials | undefined> =>
  defer(() => getSensitiveItems([SecureLocalStorage.CREDENTIALS])).pipe(
    map(({ credentials }) => {
      if (!credentials) throw { error: 'Invalid A-365', description: 'Invalid A-366' };
      return isValidCredentials(credentials) ? credentials : undefined;
    }),
  );

const getCustomerId = () => getStoreState()?.session.credentials.customerId;

/** Tells whether who is signed in now has signed out since. */
export function watchSignOut() {
  const customerId = getCustomerId();
  return () => Boolean(customerId) && getCustomerId() !== customerId;
}

function hasRunOut(token: string, message: string) {
  const expiry = getExpiry(token);
  const isOver = expiry !== undefined && Date.now() >= expiry;
  captureSentryBreadcrumb(`${message} = ${isOver}`, APPLICATION_ACTION);
  return isOver;
}

/** A request in the name of somebody whom the identity provider knows and the gateway doesn't yet. */
export const validateUnauthAuthorization = (): Observable<Identity> =>
  defer(async () => {
    const { accessToken, tokenType } = getStoreState()?.unauthenticatedUser ?? {};
    if (!accessToken || !tokenType) throw { error: 'Invalid A-402', description: 'Invalid A-403' };
    if (hasRunOut(accessToken, 'anonymous-token-expired-410')) {
      throw { error: 'Token expired-415', description: 'Token expired-416' };
    }
    return { accessToken, tokenType };
  });

function getGuestToken() {
  const known = getStoreState()?.session.anonymousUserToken;
  const isGood = known?.access_token && known.token_type && !hasRunOut(known.access_token, 'anonymous-token-expired');
  return isGood ? known : renewGuestToken();
}

/** A request in a guest's name, who notices nothing of a token that is missing or has run out. */
export const validateAnonymousToken = (): Observable<Identity> =>
  defer(async () => {
    const { access_token: accessToken, token_type: tokenType } = await getGuestToken();
    if (!accessToken || !tokenType) throw { response: { error: 'Invalid A-633', description: 'Invalid A-634' } };
    return { accessToken, tokenType };
  });
