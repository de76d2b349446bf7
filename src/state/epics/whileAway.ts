import { connect, delayWhen, filter, map, merge, type Observable, of, take, takeUntil } from 'rxjs';
import { NAVIGATE } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { ENDS_LOADING } from '#/state/reducers/app/loadingTypes';
import type { RootState } from '#/state/storeRef';
import type { On } from './runner';

/** Without a network the offline pages lie over the customer's own, beneath which not everything may happen unseen. */
const isAway = ({ nav }: RootState) => nav.routes[nav.index]?.routeName === 'Offline';

/** The customer is shown again what they had left. */
const watchReturn = (on: On) => on(NAVIGATE).pipe(filter(({ routeName }) => routeName === 'App'));

const untilBack = (on: On, getState: () => RootState) =>
  isAway(getState()) ? watchReturn(on).pipe(take(1)) : of(true);

/** Holds back what the customer is to see until their own pages are shown again. */
const whenBack = <Told>(on: On, getState: () => RootState) => delayWhen<Told>(() => untilBack(on, getState));

/**
 * Holds back what follows an answer until the customer's pages are shown again. What ends the loading isn't held back: the
 * overlay would cover the way there.
 */
export const followWhenBack = (on: On, getState: () => RootState) =>
  delayWhen<AppAction>(({ type }) => (ENDS_LOADING.has(type) ? of(true) : untilBack(on, getState)));

/**
 * For an outcome that a customer awaits behind a dialog. The network takes the dialog with it, so it opens again if they are back
 * before the outcome.
 */
export const behindDialog = <Told>(on: On, getState: () => RootState, reopen: () => Told) =>
  connect((end: Observable<Told>) =>
    merge(watchReturn(on).pipe(map(reopen), takeUntil(end)), end.pipe(whenBack<Told>(on, getState))),
  );
