import { exhaustMap, type Observable, takeUntil } from 'rxjs';
import type { ActionOf, ActionType, AppAction } from '#/state/actions';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import type { On } from './runner';

/**
 * For what places, pays, cancels or repeats an order, activates an offer or switches on a pump: while one is on its way, every
 * other press is dropped, so that nothing is paid for twice. A sign-out ends it: the next customer must not wait for it.
 */
export const oneAtATime = <Type extends ActionType>(
  on: On,
  type: Type,
  run: (action: ActionOf<Type>) => Observable<AppAction>,
): Observable<AppAction> => on(type).pipe(exhaustMap(action => run(action).pipe(takeUntil(on(LOGOUT_SUCCESS)))));
