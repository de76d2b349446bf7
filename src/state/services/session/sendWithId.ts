import { defer, type Observable } from 'rxjs';
import { CONTENT_TYPE } from '#/foundation/constants';
import { toBase64Url } from '#/platform/base64Url';
import { randomBytes } from '#/platform/secureRandom';
import type { Credentials } from '#/state/actions/session/session';
import type { ApiHeaders } from '#/state/services/api/transport';
import { withRenewedSession } from './renewedSession';
import { withStoredCredentials } from './storedCredentials';

/**
 * Sends what takes money or points, or goes into the bag. If the session runs out on the way it is renewed and the request sent
 * again, so that nobody has to choose and pay anew.
 */
export const sendWithId = <Reply>(send: (headers: ApiHeaders, credentials: Credentials) => Observable<Reply>) =>
  defer(() => {
    // A browser repeats a request by itself when its connection breaks off. By this id a gateway that reads it can tell the
    // repeat from a second wish.
    const headers = { 'Content-Type': CONTENT_TYPE, 'VRK-requestId': toBase64Url(randomBytes(16)) };
    return withRenewedSession(() => withStoredCredentials(credentials => send(headers, credentials)));
  });
