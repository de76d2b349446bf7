/*
 * Keeps whether confetti is active, as `SET_CONFETTI` last said; logout doesn't change it.
 */
import type { AppAction } from '../actions';
import { SET_CONFETTI } from '../actions/confetti';

const initialState = { isActive: false };

export function confettiReducer(state = initialState, action: AppAction) {
  return action.type === SET_CONFETTI ? { isActive: action.isActive } : state;
}
