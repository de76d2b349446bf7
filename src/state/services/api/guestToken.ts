import { firstValueFrom } from 'rxjs';
import {
  AUTH_ZERO_ANONYMOUS_CLIENT_ID,
  AUTH_ZERO_ANONYMOUS_CLIENT_SECRET,
  AUTH_ZERO_AUDIENCE,
  AUTH0_HOST,
} from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import { type AnonymousUserToken, getAnonymousUserTokenSuccessAction } from '#/state/actions/session/session';
import { noteArrival } from '#/state/services/session/arrivals';
import { getDispatch } from '#/state/storeRef';
import { type ApiRequest, send } from './transport';

export const guestTokenRequest: ApiRequest = {
  url: `${AUTH0_HOST}/oauth/token`,
  headers: { 'Content-Type': CONTENT_TYPE },
  body: {
    client_secret: AUTH_ZERO_ANONYMOUS_CLIENT_SECRET,
    client_id: AUTH_ZERO_ANONYMOUS_CLIENT_ID,
    grant_type: 'client_credentials',
    audience: AUTH_ZERO_AUDIENCE,
  },
  timeout: 15_000,
};

async function renew(): Promise<AnonymousUserToken> {
  const { response } = await firstValueFrom(send<AnonymousUserToken>('POST', guestTokenRequest));
  if (!response?.access_token) return {};
  noteArrival(response.access_token);
  getDispatch()(getAnonymousUserTokenSuccessAction(response));
  return response;
}

let latest: Promise<AnonymousUserToken> | undefined;

/** Asks for another token and puts it into the store; all who need one meanwhile share it. */
export function renewGuestToken() {
  latest ??= renew().finally(() => {
    latest = undefined;
  });
  return latest;
}
