// The one line in which all changes to the order wait. Hearts and switches go `inTurn`, each kind by itself; payments go
// `oneAtATime`; what replaces an earlier choice is sent `inSequence`.

import {
  BehaviorSubject,
  concat,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  finalize,
  from,
  ignoreElements,
  map,
  merge,
  mergeMap,
  NEVER,
  type Observable,
  switchMap,
  take,
  takeUntil,
} from 'rxjs';
import { isDeepEqual } from '#/foundation/isDeepEqual';
import { NAVIGATE } from '#/router/actions';
import type { ActionOf, ActionType, AppAction } from '#/state/actions';
import { showLoadingAction } from '#/state/actions/app/common';
import { CLOSE_MODAL, DISMISS_MODAL } from '#/state/actions/app/modal';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import type { RootState } from '#/state/storeRef';
import type { On } from './runner';

type Line = {
  /** The changes that the customer has asked for, oldest first: the first is on its way, the others wait. */
  readonly open: BehaviorSubject<readonly AppAction[]>;
  /** The change whose turn has come, from its second dispatch until the line hears it. */
  called?: AppAction;
};

/** Each store has one. */
const lines = new WeakMap<() => RootState, Line>();

function lineOf(getState: () => RootState) {
  const line: Line = lines.get(getState) ?? { open: new BehaviorSubject<readonly AppAction[]>([]) };
  lines.set(getState, line);
  return line;
}

/**
 * While the order is being changed, nothing else is asked of it: nobody may go on, or pay, with half a change, and no late change
 * may take the order back to another store. A request that is out already is repeated afterwards.
 */
export const onceSettled = <Reply>(getState: () => RootState, ask: () => Observable<Reply>): Observable<Reply> =>
  lineOf(getState).open.pipe(
    map(open => open.length === 0),
    distinctUntilChanged(),
    switchMap(isSettled => (isSettled ? ask() : NEVER)),
    take(1),
  );

/**
 * The changes that nobody has answered yet, oldest first. While there are any, the order on the screen isn't what the customer
 * has asked for.
 */
export function watchWishes(getState: () => RootState) {
  const { open } = lineOf(getState);
  return {
    read: () => open.value,
    subscribe(listen: () => void) {
      const listening = open.subscribe(listen);
      return () => listening.unsubscribe();
    },
  };
}

/**
 * The customer still has to read what became of the last change. Without a network nothing can be read, so that waits until they
 * are back.
 */
const isTelling = ({ modal }: RootState) =>
  // This dialog says that a reward is being added, also while the reward waits in the line.
  modal.isOffline || (modal.isActive && modal.modalName !== 'REWARDS_LOADING_MODAL');

type Options<Wish> = {
  /** Whether a wish is but another tap of one that is still open. */
  isRepeated?: (wish: Wish, open: readonly AppAction[]) => boolean;
};

const isLast = (wish: AppAction, open: readonly AppAction[]) => isDeepEqual(wish, open.at(-1));

/**
 * Makes the customer's changes one after another, in the order of the taps, whatever kind they are. Only the same tap repeated is
 * dropped. A change whose turn comes is dispatched again, so that the screen waits for it as for the first. After a failure the
 * next change waits until the customer has read why.
 */
export function inLine<Type extends ActionType>(
  on: On,
  getState: () => RootState,
  type: Type,
  run: (action: ActionOf<Type>) => Observable<AppAction>,
  { isRepeated = isLast }: Options<ActionOf<Type>> = {},
): Observable<AppAction> {
  const line = lineOf(getState);
  const { open } = line;
  // A question vanishes with the network and is never closed: there the way back to the customer's page ends the wait.
  const onRead = merge(on(CLOSE_MODAL), on(DISMISS_MODAL), on(NAVIGATE)).pipe(
    filter(() => !isTelling(getState())),
    take(1),
    ignoreElements(),
  );
  const callNext = concat(
    defer(() => (open.value.length > 1 && isTelling(getState()) ? onRead : EMPTY)),
    defer(() => {
      open.next(open.value.slice(1));
      [line.called] = open.value;
      return line.called ? from([showLoadingAction(), line.called]) : EMPTY;
    }),
  );
  return on(type).pipe(
    mergeMap(wish => {
      const isCalled = wish === line.called;
      if (!isCalled) {
        const before = open.value;
        if (isRepeated(wish, before)) return EMPTY;
        open.next([...before, wish]);
        if (before.length > 0) return EMPTY;
      }
      line.called = undefined;
      return concat(
        defer(() => run(wish)),
        callNext,
      ).pipe(
        takeUntil(on(LOGOUT_SUCCESS)),
        // After a sign-out the next customer must not wait for this one's changes.
        finalize(() => open.value[0] === wish && open.next([])),
      );
    }),
  );
}
