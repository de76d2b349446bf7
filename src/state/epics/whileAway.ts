import { connect, delayWhen, filter, map, merge, type Observable, of, take, takeUntil } from 'rxjs';
import { NAVIGATE } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { ENDS_LOADING } from '#/state/reducers/app/loadingTypes';
import type { RootState } from '#/state/storeRef';
import type { On } from './runner';

/** Without a network other pages lie over the customer's, and not everything may happen beneath them unseen. */
const isAway = ({ nav }: RootState) => nav.routes[nav.index]?.routeName === 'Offline';

/** The customer is shown again what they had left. */
const watchReturn = (on: On) => on(NAVIGATE).pipe(filter(({ routeName }) => routeName === 'App'));

const untilBack = (on: On, getState: () => RootState) =>
  isAway(getState()) ? watchReturn(on).pipe(take(1)) : of(true);

/** Holds what the customer is to see until they can see it. */
const whenBack = <Told>(on: On, getState: () => RootState) => delayWhen<Told>(() => untilBack(on, getState));

/** Holds what follows an answer. What ends the loading isn't held: the sign of it would cover the way back. */
export const followWhenBack = (on: On, getState: () => RootState) =>
  delayWhen<AppAction>(({ type }) => (ENDS_LOADING.has(type) ? of(true) : untilBack(on, getState)));

/** An outcome that a customer awaits behind a dialog. The dialog goes with the network, and opens again when they return first. */
export const behindDialog = <Told>(on: On, getState: () => RootState, reopen: () => Told) =>
  connect((end: Observable<Told>) =>
    merge(watchReturn(on).pipe(map(reopen), takeUntil(end)), end.pipe(whenBack<Told>(on, getState))),
  );
