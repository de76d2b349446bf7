import type { AppAction } from '../state/actions';
import type { NavigationState } from './engine/types';

const initialState: NavigationState = { index: 0, routes: [] };

export function navigationReducer(state: NavigationState = initialState, _action: AppAction): NavigationState {
  return state;
}
