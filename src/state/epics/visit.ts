// An answer acts only for who asked. Whoever has gone on since is led nowhere by it, and finds no page closed.

import { filter, map, merge, type Observable, raceWith, startWith, take } from 'rxjs';
import { AppFlow } from '#/foundation/constants';
import { getCurrentRoute } from '#/foundation/routeHelpers';
import { BACK, backAction, JUMP_TO, NAVIGATE, POP, POP_TO_TOP, RESET } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import { isOpen } from '#/router/routeRecords';
import type { AppAction } from '#/state/actions';
import { hideLoadingAction } from '#/state/actions/app/common';
import { OPEN_MODAL } from '#/state/actions/app/modal';
import type { RootState } from '#/state/storeRef';
import type { On } from './runner';

/** These come by themselves: nobody has gone elsewhere for them. */
const UNASKED: readonly string[] = ['App', 'Offline', 'NotificationPermissions', 'Spotlight'] satisfies RouteName[];

/** The customer goes elsewhere. Any other answer may lift the overlay, so that they can. */
export function onLeaving(on: On): Observable<AppAction> {
  const goOn = on(NAVIGATE).pipe(filter(({ routeName }) => !UNASKED.includes(routeName)));
  // Back from a changed form is a question first.
  const askToLeave = on(OPEN_MODAL).pipe(filter(({ modalName }) => modalName === 'SAVE_WARNING_MODAL'));
  return merge(on(BACK), on(JUMP_TO), on(RESET), goOn, askToLeave);
}

/** Nobody waits any longer. */
export const giveUp = (leave: Observable<AppAction>) => leave.pipe(take(1), map(hideLoadingAction));

/** For what is loaded only to open a page. */
export const unlessLeft = (on: On) => raceWith<AppAction, AppAction[]>(giveUp(onLeaving(on)));

/** For a change that holds in any case, and then leads on who still waits for it. */
export const watchLeaving = (on: On): Observable<boolean> =>
  onLeaving(on).pipe(
    map(() => true),
    startWith(false),
  );

/** Notes what the customer sees, a sheet too, and tells later whether they still do. */
export function watchPlace(getState: () => RootState) {
  const readPlace = ({ nav, actionSheetModal }: RootState) =>
    `${getCurrentRoute(nav)?.key} ${actionSheetModal.actionSheetModalName}`;
  const before = readPlace(getState());
  return () => readPlace(getState()) === before;
}

/** Notes the page that the customer has come to, beneath whatever came by itself, and tells later whether they still are there. */
export function watchPage(getState: () => RootState) {
  const readPage = ({ nav }: RootState) => {
    const routes = nav.routes[AppFlow.LOGGED_IN]?.routes?.filter(({ routeName }) => !UNASKED.includes(routeName)) ?? [];
    return getCurrentRoute({ index: routes.length - 1, routes })?.key;
  };
  const before = readPage(getState());
  return () => readPage(getState()) === before;
}

/** Whether the page with this key has been open ever since: who has left it may have opened it anew, under the same. */
export const watchVisit = (on: On, getState: () => RootState, page: string): Observable<boolean> =>
  merge(on(BACK), on(NAVIGATE), on(POP), on(POP_TO_TOP), on(RESET)).pipe(
    filter(() => !isOpen(getState().nav, page)),
    take(1),
    map(() => false),
    startWith(true),
  );

/** What closes a page for the answer to what it has sent. That closes this visit alone: at the next one the customer is typing. */
export const closeVisit = (on: On, getState: () => RootState, page: string): Observable<readonly AppAction[]> =>
  watchVisit(on, getState, page).pipe(map(isSameVisit => (isSameVisit ? [backAction(page)] : [])));
