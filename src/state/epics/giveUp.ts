import { filter, map, merge, type Observable, raceWith, take } from 'rxjs';
import { BACK, JUMP_TO, NAVIGATE, RESET } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { AppAction } from '#/state/actions';
import { hideLoadingAction } from '#/state/actions/app/common';
import { OPEN_MODAL } from '#/state/actions/app/modal';
import type { On } from './runner';

/** Whoever goes elsewhere before the answer comes neither waits for it nor is led on by it. */
export const giveUp = (leave: Observable<AppAction>) => leave.pipe(take(1), map(hideLoadingAction));

/** These come by themselves: nobody has gone elsewhere for them. */
const UNASKED: readonly RouteName[] = ['App', 'Offline', 'NotificationPermissions', 'Spotlight'];

/** For what is loaded only to open a page. Any other answer may lift the overlay, so that the customer can go on meanwhile. */
export const unlessLeft = (on: On) => {
  const goOn = on(NAVIGATE).pipe(filter(({ routeName }) => !UNASKED.includes(routeName)));
  // Back from a changed form is a question first.
  const askToLeave = on(OPEN_MODAL).pipe(filter(({ modalName }) => modalName === 'SAVE_WARNING_MODAL'));
  return raceWith<AppAction, AppAction[]>(giveUp(merge(on(BACK), on(JUMP_TO), on(RESET), goOn, askToLeave)));
};
