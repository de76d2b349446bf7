import { defer, type Observable, switchMap } from 'rxjs';
import { SecureLocalStorage } from '#/foundation/constants';
import { getSensitiveItem } from '#/foundation/localStorage';
import type { Credentials } from '#/state/actions/session/session';

/** For requests that name the customer or the device. Where nobody is signed in, the API client turns them down. */
export const withStoredCredentials = <Reply>(
  request: (credentials: Credentials) => Observable<Reply>,
): Observable<Reply> =>
  defer(() => getSensitiveItem(SecureLocalStorage.CREDENTIALS)).pipe(
    switchMap(credentials => request(credentials ?? {})),
  );
