// A card that was removed on another phone is refused on this one, and only the list that holds it can tell.

import { concat, EMPTY, type Observable } from 'rxjs';
import { type ApiError, validateErrorWrapper } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { look } from '#/state/epics/lookAgain';
import { isRefused } from '#/state/services/api/lostAnswers';

/** Loads the list anew if the gateway has refused something. */
export const lookForCard = (failure: unknown, list: AppAction): Observable<AppAction> =>
  isRefused(validateErrorWrapper(failure)) ? look([list]) : EMPTY;

type Options = { look: AppAction; hasBanner?: boolean };

/** How a change fails that the customer waits for. `look` loads the list, whether the change was refused or nobody answered. */
export const failCardChange = (error: unknown, failureAction: (record: ApiError) => AppAction, options: Options) =>
  concat(
    epicFailureActionErrorHandler(error, failureAction, { isAwaited: true, ...options }),
    lookForCard(error, options.look),
  );
