import { defer, map, type Observable } from 'rxjs';
import { SecureLocalStorage } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { type ApiError, ErrorMapping } from '#/foundation/errors';
import { getSensitiveItems } from '#/foundation/localStorage';
import type { AnonymousUserToken, Credentials } from '#/state/actions/session/session';
import { getTimeLeft, isValidCredentials } from '#/state/services/session/tokens';
import { getStoreState } from '#/state/storeRef';
import { renewGuestToken } from './guestToken';
import type { Identity } from './headers';

/** The credentials for a request in the customer's name; undefined when their access token is about to run out. */
export const validateAuthorization = (): Observable<Credentials | undefined> =>
  defer(() => getSensitiveItems([SecureLocalStorage.CREDENTIALS])).pipe(
    map(({ credentials }) => {
      if (!credentials) throw { error: 'Invalid A-365', description: 'Invalid A-366' };
      return isValidCredentials(credentials) ? credentials : undefined;
    }),
  );

const getCustomerId = () => getStoreState()?.session.credentials.customerId;

/** Returns a function that tells whether the customer who is signed in now has signed out since. */
export function watchSignOut() {
  const customerId = getCustomerId();
  return () => Boolean(customerId) && getCustomerId() !== customerId;
}

function hasRunOut(token: string, message: string, chooseAge?: typeof Math.min) {
  const left = getTimeLeft(token, chooseAge);
  const isOver = left !== undefined && left <= 0;
  captureSentryBreadcrumb(`${message} = ${isOver}`, APPLICATION_ACTION);
  return isOver;
}

const MISSING = { error: 'Invalid A-402', description: 'Invalid A-403' };
const RUN_OUT = { error: 'Token expired-415', description: 'Token expired-416' };

/** The identity of somebody whom the identity provider knows, but not the gateway yet. */
export const validateUnauthAuthorization = (): Observable<Identity> =>
  defer(async () => {
    const { accessToken, tokenType } = getStoreState()?.unauthenticatedUser ?? {};
    if (!accessToken || !tokenType) throw MISSING;
    // Nobody can renew it. In doubt it is young: what is given up too early would never be sent.
    if (hasRunOut(accessToken, 'anonymous-token-expired-410', Math.min)) throw RUN_OUT;
    return { accessToken, tokenType };
  });

const SIGN_UP_OVER = [MISSING.error, RUN_OUT.error, ErrorMapping.STATUS_CODE_401, ErrorMapping.UNAUTHORIZED];

/** Whether a request under that identity failed because its token is no longer good. */
export const isSignUpOver = ({ error = '' }: ApiError) => SIGN_UP_OVER.includes(error);

function getGuestToken() {
  const known = getStoreState()?.session.anonymousUserToken;
  const isGood = known?.access_token && !hasRunOut(known.access_token, 'anonymous-token-expired');
  return isGood ? known : renewGuestToken();
}

function toIdentity({ access_token: accessToken, token_type: tokenType }: AnonymousUserToken): Identity {
  if (!accessToken) throw { response: { error: 'Invalid A-633', description: 'Invalid A-634' } };
  return { accessToken, tokenType: tokenType || 'Bearer' };
}

/** The identity of a guest. A token that is missing or has run out is replaced first, and the guest notices nothing. */
export const validateAnonymousToken = () => defer(async () => toIdentity(await getGuestToken()));

export const renewGuest = () => defer(async () => toIdentity(await renewGuestToken()));
