import type { AppAction } from '#/state/actions';
import { SET_CONFETTI } from '#/state/actions/app/confetti';

const initialState = { isActive: false };

export function confettiReducer(state = initialState, action: AppAction) {
  return action.type === SET_CONFETTI ? { isActive: action.isActive } : state;
}
