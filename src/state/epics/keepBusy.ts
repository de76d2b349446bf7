import { connect, filter, map, merge, type Observable, takeUntil } from 'rxjs';
import type { AppAction } from '#/state/actions';
import { HIDE_LOADING, showLoadingAction } from '#/state/actions/app/common';
import type { RootState } from '#/state/storeRef';
import type { On } from './runner';

/** Any other answer may lift the overlay, but the customer still waits. */
export const stayBusy = (on: On, isThere: () => boolean, end: Observable<unknown>) =>
  on(HIDE_LOADING).pipe(
    filter(isThere),
    map(() => showLoadingAction()),
    takeUntil(end),
  );

/** Keeps the overlay up until the answer comes, if it was up when the request went out. */
export function keepBusy(on: On, getState: () => RootState, isThere: () => boolean) {
  const isSeen = getState().loading.isActive;
  return connect((answer: Observable<AppAction>) => (isSeen ? merge(answer, stayBusy(on, isThere, answer)) : answer));
}
