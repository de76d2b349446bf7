import { catchError, debounceTime, map, switchMap } from 'rxjs';
import { DelayValue } from '../../foundation/constants';
import { GET_SUGGESTIONS, getSuggestionsFailureAction, getSuggestionsSuccessAction } from '../actions/placeSearch';
import type { getSuggestions } from '../services/places';
import { epicFailureActionErrorHandler } from './failure';
import type { Epic } from './runner';

/** Asks once the customer has stopped typing. */
export const createGetSuggestionsEpic =
  (suggest: typeof getSuggestions): Epic =>
  on =>
    on(GET_SUGGESTIONS).pipe(
      debounceTime(DelayValue.ONE_SECOND),
      switchMap(({ searchString }) =>
        suggest(searchString).pipe(
          map(getSuggestionsSuccessAction),
          catchError(error => epicFailureActionErrorHandler(error, getSuggestionsFailureAction)),
        ),
      ),
    );
