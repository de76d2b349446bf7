import { catchError, map, switchMap, takeUntil, timer } from 'rxjs';
import { DelayValue } from '#/foundation/constants';
import {
  CLEAR_SEARCH_RESULTS,
  GET_SUGGESTIONS,
  getSuggestionsFailureAction,
  getSuggestionsSuccessAction,
  parsePredictions,
} from '#/state/actions/stores/placeSearch';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type { getSuggestions } from '#/state/services/stores/places';

/** Asks once the customer has stopped typing. Each further letter, or an emptied field, calls off what an earlier text has asked for. */
export const createGetSuggestionsEpic =
  (suggest: typeof getSuggestions): Epic =>
  on =>
    on(GET_SUGGESTIONS).pipe(
      switchMap(({ searchString }) =>
        timer(DelayValue.ONE_SECOND).pipe(
          switchMap(() => suggest(searchString)),
          map(reply => getSuggestionsSuccessAction({ predictions: parsePredictions(reply) })),
          catchError(error => epicFailureActionErrorHandler(error, getSuggestionsFailureAction)),
          takeUntil(on(CLEAR_SEARCH_RESULTS)),
        ),
      ),
    );
