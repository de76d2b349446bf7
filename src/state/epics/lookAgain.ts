import { concat, defer, EMPTY, from, map, merge, mergeMap, type Observable, Subject, takeUntil, timer } from 'rxjs';
import { getCurrentRoute } from '#/foundation/routeHelpers';
import type { AppAction } from '#/state/actions';
import { unseen } from '#/state/actions/app/common';
import { LOAD_REVIEW_ORDER } from '#/state/actions/bag/order';
import { LOAD_BAG_DETAILS } from '#/state/actions/bag/orderBag';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { isConnectionLost } from '#/state/services/api/lostAnswers';
import type { Epic } from './runner';

const unanswered = new Subject<readonly AppAction[]>();

/** Loads unseen, and fails in silence: meanwhile the customer reads what went wrong, or has gone on. */
export const look = (loads: readonly AppAction[]): Observable<AppAction> =>
  from(loads.map(load => ({ ...unseen(load), isLook: true })));

export const isLook = (load: AppAction) => 'isLook' in load;

/** Loads what an unanswered wish was about, at once and again later, until the gateway can no longer be at work on it. */
export const keepLooking = (...loads: readonly AppAction[]): Observable<AppAction> =>
  concat(
    look(loads),
    defer(() => {
      unanswered.next(loads);
      return EMPTY;
    }),
  );

/** Loads what a failed wish was about, and keeps looking if nobody answered: the gateway may still be at work on it. */
export const lookAgain = (failure: { error?: string }, ...loads: readonly AppAction[]): Observable<AppAction> =>
  isConnectionLost(failure) ? keepLooking(...loads) : look(loads);

/** When a wish is looked up for the last time. */
export const LAST_LOOK_MS = 60_000;
const LATER = [5000, 20_000, LAST_LOOK_MS];

export const ownLookAgainEpic: Epic = (on, getState) => {
  /**
   * A later look loads the bag only for who is still on its page: checkout has prices of its own. Those it never loads, since what
   * they depend on may have changed.
   */
  const isWanted = ({ type }: AppAction) =>
    type !== LOAD_REVIEW_ORDER &&
    (type !== LOAD_BAG_DETAILS || getCurrentRoute(getState().nav)?.routeName === 'OrderBag');
  return unanswered.pipe(
    mergeMap(loads =>
      merge(...LATER.map(wait => timer(wait).pipe(map(() => loads)))).pipe(
        mergeMap(due => look(due.filter(isWanted))),
        takeUntil(on(LOGOUT_SUCCESS)),
      ),
    ),
  );
};
