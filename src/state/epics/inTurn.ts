import { concatMap, type Observable, startWith, switchMap } from 'rxjs';
import type { ActionOf, ActionType, AppAction } from '#/state/actions';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import type { On } from './runner';

/**
 * For hearts and switches: one after another, in the order of the taps, so that none is lost and the last one decides. What
 * still waits at a sign-out isn't the next customer's wish.
 */
export const inTurn = <Type extends ActionType>(
  on: On,
  type: Type,
  run: (action: ActionOf<Type>) => Observable<AppAction>,
): Observable<AppAction> =>
  on(LOGOUT_SUCCESS).pipe(
    startWith(undefined),
    switchMap(() => on(type).pipe(concatMap(run))),
  );
