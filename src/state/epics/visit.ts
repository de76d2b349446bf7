// An answer acts only for who asked. Whoever has gone on since is led nowhere by it, and finds no page closed.

import { filter, map, merge, type Observable, raceWith, startWith, take } from 'rxjs';
import { AppFlow } from '#/foundation/constants';
import { getCurrentRoute } from '#/foundation/routeHelpers';
import { BACK, backAction, JUMP_TO, NAVIGATE, POP, POP_TO_TOP, RESET } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import { isRouteOpen } from '#/router/routeRecords';
import type { AppAction } from '#/state/actions';
import { hideLoadingAction } from '#/state/actions/app/common';
import { OPEN_MODAL } from '#/state/actions/app/modal';
import type { RootState } from '#/state/storeRef';
import type { On } from './runner';

/** These pages open by themselves: they don't mean that the customer has gone elsewhere. */
const UNASKED: readonly string[] = ['App', 'Offline', 'NotificationPermissions', 'Spotlight'] satisfies RouteName[];

/** Emits when the customer goes elsewhere. They can while they wait: any other answer may have lifted the overlay. */
export function onLeaving(on: On): Observable<AppAction> {
  const goOn = on(NAVIGATE).pipe(filter(({ routeName }) => !UNASKED.includes(routeName)));
  // Back from a changed form is a question first.
  const askToLeave = on(OPEN_MODAL).pipe(filter(({ modalName }) => modalName === 'SAVE_WARNING_MODAL'));
  return merge(on(BACK), on(JUMP_TO), on(RESET), goOn, askToLeave);
}

/** Ends the waiting once the customer leaves. */
export const giveUp = (leave: Observable<AppAction>) => leave.pipe(take(1), map(hideLoadingAction));

/** For a load that only serves to open a page: it is dropped once the customer leaves. */
export const unlessLeft = (on: On) => raceWith<AppAction, AppAction[]>(giveUp(onLeaving(on)));

/** For a change that is made in any case, but then leads on only who still waits for it. Emits whether the customer has left. */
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

/**
 * Notes the page that the customer is on, whatever has opened above it by itself, and tells later whether they are still there.
 */
export function watchPage(getState: () => RootState) {
  const readPage = ({ nav }: RootState) => {
    const routes = nav.routes[AppFlow.LOGGED_IN]?.routes?.filter(({ routeName }) => !UNASKED.includes(routeName)) ?? [];
    return getCurrentRoute({ index: routes.length - 1, routes })?.key;
  };
  const before = readPage(getState());
  return () => readPage(getState()) === before;
}

/** Whether the page with this key has been open ever since. A page that was left and opened anew has the same key. */
export const watchVisit = (on: On, getState: () => RootState, page: string): Observable<boolean> =>
  merge(on(BACK), on(NAVIGATE), on(POP), on(POP_TO_TOP), on(RESET)).pipe(
    filter(() => !isRouteOpen(getState().nav, page)),
    take(1),
    map(() => false),
    startWith(true),
  );

/** Closes a page once its request is answered, but only during the same visit: at the next one the customer is typing again. */
export const closeVisit = (on: On, getState: () => RootState, page: string): Observable<readonly AppAction[]> =>
  watchVisit(on, getState, page).pipe(map(isSameVisit => (isSameVisit ? [backAction(page)] : [])));
