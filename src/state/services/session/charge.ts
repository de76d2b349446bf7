import { defer, type Observable } from 'rxjs';
import { CONTENT_TYPE } from '#/foundation/constants';
import { toBase64Url } from '#/platform/base64Url';
import { randomBytes } from '#/platform/secureRandom';
import type { Credentials } from '#/state/actions/session/session';
import type { ApiHeaders } from '#/state/services/api/transport';
import { withRenewedSession } from './renewedSession';
import { withStoredCredentials } from './storedCredentials';

/** Sends what takes money or points, or goes into the bag. Nobody chooses and pays anew because of a session that ran out on the way. */
export const charge = <Reply>(send: (headers: ApiHeaders, credentials: Credentials) => Observable<Reply>) =>
  defer(() => {
    // A browser sends once more by itself what broke off. By this id a gateway that knows it tells one wish that came twice from two.
    const headers = { 'Content-Type': CONTENT_TYPE, 'VRK-requestId': toBase64Url(randomBytes(16)) };
    return withRenewedSession(() => withStoredCredentials(credentials => send(headers, credentials)));
  });
