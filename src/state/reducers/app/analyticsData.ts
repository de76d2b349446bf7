import type { AppAction } from '#/state/actions';
import { SET_TAPPED_MENU_ITEM, type TrackedMenuItem } from '#/state/actions/app/analyticsData';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

/** The menu card that was tapped last: later screens tell its category with their events. */
type AnalyticsData = { trackedMenuItem?: TrackedMenuItem };

export const initialState: AnalyticsData = {};

export function analyticsReducer(state = initialState, action: AppAction): AnalyticsData {
  switch (action.type) {
    case SET_TAPPED_MENU_ITEM:
      return { ...state, trackedMenuItem: action.trackedMenuItem };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
