import { catchError, map, of, switchMap, takeUntil } from 'rxjs';
import { AuthStatusCode, CHECK_AUTH_STATUS, checkAuthStatusCompleteAction } from '#/state/actions/session/authStatus';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import type { Epic } from '#/state/epics/runner';
import type { checkAuthStatus } from '#/state/services/session/authStatus';

/** A question that fails says nothing of the session, so it never signs anybody out. */
export const createCheckAuthStatusEpic =
  (check: typeof checkAuthStatus): Epic =>
  on =>
    on(CHECK_AUTH_STATUS).pipe(
      switchMap(() =>
        check().pipe(
          map(checkAuthStatusCompleteAction),
          catchError(() => of(checkAuthStatusCompleteAction({ authStatus: AuthStatusCode.LOGGED_IN }))),
          // An answer about this session must not end the next one.
          takeUntil(on(LOGOUT_SUCCESS)),
        ),
      ),
    );
