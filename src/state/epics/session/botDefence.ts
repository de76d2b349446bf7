/*
 * Fetches a new token on request and puts it in the store if it is valid. An invalid outcome and a
 * thrown error are reported under separate names, and both end in noAction. A newer request
 * replaces one that is still running.
 */
import { catchError, defer, map, of, switchMap } from 'rxjs';
import { captureException } from '#/foundation/crashReport';
import { UPDATE_DISTIL_API_TOKEN, updateDistilApiTokenSuccessAction } from '#/state/actions/app/botDefence';
import { noAction } from '#/state/actions/app/common';
import type { Epic } from '#/state/epics/runner';
import { getDistilToken } from '#/state/services/app/botDefence';

const PLACE = 'createUpdateDistilApiTokenEpic';

/** Without a new token the session keeps the one it has. */
export const createUpdateDistilApiTokenEpic = (): Epic => on =>
  on(UPDATE_DISTIL_API_TOKEN).pipe(
    switchMap(() =>
      defer(() => getDistilToken('STANDARD')).pipe(
        map(outcome => {
          if (outcome.isValid) return updateDistilApiTokenSuccessAction(outcome.token);
          // An invalid token arrives as an ordinary value, not as an error, so catchError wouldn't
          // see it and it has to be reported here.
          const { reason, attempts, durationMs } = outcome;
          captureException(new Error('distil-epic-invalid-token'), {
            extra: { caughtIn: `${PLACE}-invalid`, reason, attempts, durationMs },
          });
          return noAction();
        }),
        catchError(error => {
          captureException(new Error('distil-epic-error'), {
            extra: { caughtIn: `${PLACE}-error`, error: JSON.stringify(error) },
          });
          return of(noAction());
        }),
      ),
    ),
  );
