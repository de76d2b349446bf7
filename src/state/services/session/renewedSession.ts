import { catchError, type Observable, switchMap, throwError } from 'rxjs';
import { RefreshTokenFlow } from '#/foundation/constants';
import { type ApiError, ErrorMapping } from '#/foundation/errors';
import { withStoredCredentials } from './storedCredentials';
import { updateRefreshToken } from './tokenRefresh';

/** What the API client calls tokens that are about to run out. */
const INVALID_CREDENTIALS = 'Error';

const SESSION_OVER: readonly unknown[] = [ErrorMapping.STATUS_CODE_401, ErrorMapping.UNAUTHORIZED, INVALID_CREDENTIALS];

/** The session had run out: the wish was turned down at the door, or never left. */
export const isSessionOver = ({ error }: ApiError) => SESSION_OVER.includes(error);

const renewSession = () => withStoredCredentials(credentials => updateRefreshToken(credentials, RefreshTokenFlow.API));

/**
 * Nobody fills in and pays anew because of a session that ran out on the way. What was turned down at the door has been sent
 * again by the API client; here goes what never left.
 */
export const withRenewedSession = <Reply>(send: () => Observable<Reply>): Observable<Reply> =>
  send().pipe(
    catchError((failure: ApiError) => {
      const refuse = () => throwError(() => failure);
      if (failure.error !== INVALID_CREDENTIALS) return refuse();
      return renewSession().pipe(
        catchError(refuse),
        switchMap(() => send()),
      );
    }),
  );
