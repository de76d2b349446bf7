import { catchError, delay, map, merge, mergeMap, type Observable, startWith, switchMap, take, toArray } from 'rxjs';
import type { ApiError } from '#/foundation/errors';
import type { ActionOf, ActionType, AppAction } from '#/state/actions';
import { failOnPage } from './failure';
import type { Epic, On } from './runner';

/**
 * A load begins anew when a change overtakes it: its answer may be from before, and would undo on the screen what the customer
 * has just done.
 */
export const loadPast = (
  on: On,
  changes: readonly ActionType[],
  load: () => Observable<AppAction>,
): Observable<AppAction> =>
  merge(...changes.map(type => on(type))).pipe(
    startWith(undefined),
    switchMap(() => load().pipe(toArray())),
    take(1),
    mergeMap(answers => answers),
  );

export const MOST_RELOADS = 3;
const RELOAD_PAUSE_MS = 1500;

/** Tries again some times what has failed, for who waits for it where nobody else would ask. */
export const loadAgain = (onFailure: Observable<AppAction>, load: AppAction): Observable<AppAction> =>
  onFailure.pipe(
    take(MOST_RELOADS),
    delay(RELOAD_PAUSE_MS),
    map(() => load),
  );

/** The epic of a page that loads one thing, and says itself how that failed. The newest wish counts. */
export const loadOn =
  <Type extends ActionType, Reply>(
    type: Type,
    request: (wish: ActionOf<Type>) => Observable<Reply>,
    toSuccess: (reply: Reply, wish: ActionOf<Type>) => AppAction,
    toFailure: (error: ApiError) => AppAction,
    changes: readonly ActionType[] = [],
  ): Epic =>
  on =>
    on(type).pipe(
      switchMap(wish =>
        loadPast(on, changes, () =>
          request(wish).pipe(
            map(reply => toSuccess(reply, wish)),
            catchError(error => failOnPage(error, toFailure)),
          ),
        ),
      ),
    );
