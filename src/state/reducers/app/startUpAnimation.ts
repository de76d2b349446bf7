/*
 * Keeps one flag, raised while the start-up animation shows and lowered when it is hidden or the
 * session ends; any other action returns the same state object, so it causes no change.
 */
import type { AppAction } from '#/state/actions';
import { HIDE_START_UP_ANIMATION, SHOW_START_UP_ANIMATION } from '#/state/actions/app/startUpAnimation';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

const initialState = { isLoading: false };

export function startUpAnimationReducer(state = initialState, action: AppAction) {
  switch (action.type) {
    case SHOW_START_UP_ANIMATION:
      return { isLoading: true };
    case HIDE_START_UP_ANIMATION:
    // A session can end while the app still opens for it.
    case LOGOUT_SUCCESS:
      return { isLoading: false };
    default:
      return state;
  }
}
