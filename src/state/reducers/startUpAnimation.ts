/*
 * Keeps one flag that is true while the start-up animation shows; it starts false, and other
 * actions leave the state untouched.
 */
import type { AppAction } from '../actions';
import { HIDE_START_UP_ANIMATION, SHOW_START_UP_ANIMATION } from '../actions/startUpAnimation';

const initialState = { isLoading: false };

export function startUpAnimationReducer(state = initialState, action: AppAction) {
  switch (action.type) {
    case SHOW_START_UP_ANIMATION:
      return { isLoading: true };
    case HIDE_START_UP_ANIMATION:
      return { isLoading: false };
    default:
      return state;
  }
}
