import { concat, EMPTY, type Observable, of } from 'rxjs';
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { wishFailureHandler } from './failure';

/** What the API client makes of a request that nobody answered. The gateway may have done as asked all the same. */
export const isUnanswered = (error?: { error?: string }) => error?.error === 'Error-0';

/** Tells of the failure; where nobody answered, `look` finds out what has become of the wish. */
export const lookAfterFailure = (
  error: { error?: string } | undefined,
  failureAction: (record: ApiError) => AppAction,
  look: AppAction,
): Observable<AppAction> => concat(wishFailureHandler(error, failureAction), isUnanswered(error) ? of(look) : EMPTY);
