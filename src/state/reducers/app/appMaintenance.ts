import { AppMaintenanceMode } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  CHECK_APP_MAINTENANCE_STATUS,
  CHECK_APP_MAINTENANCE_STATUS_FAILURE,
  CHECK_APP_MAINTENANCE_STATUS_SUCCESS,
} from '#/state/actions/app/appMaintenance';
import { GET_APP_PREFERENCE_SUCCESS } from '#/state/actions/session/appStart';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type AppMaintenanceState = {
  isLoading: boolean;
  error: ApiError | null;
  appMaintenanceMode: AppMaintenanceMode;
  appMaintenanceMessage?: string;
  /** How often to look again, in milliseconds; nothing is checked at 0. */
  appMaintenanceCheckFrequency: number;
};

const initialState: AppMaintenanceState = {
  isLoading: false,
  error: null,
  appMaintenanceMode: AppMaintenanceMode.UNKNOWN,
  appMaintenanceCheckFrequency: 0,
};

/** Milliseconds from a number or from the leading digits of a text; 0 when there are none. */
const toFrequency = (value: number | string | undefined | null) => Number.parseInt(String(value ?? 0), 10) || 0;

export function appMaintenanceStatusReducer(state = initialState, action: AppAction): AppMaintenanceState {
  switch (action.type) {
    case CHECK_APP_MAINTENANCE_STATUS:
      return { ...state, isLoading: true, error: null };
    case CHECK_APP_MAINTENANCE_STATUS_SUCCESS: {
      const { appMaintenanceActive, displayText, appMaintenanceCheckFrequency } = action.response;
      return {
        isLoading: false,
        error: null,
        appMaintenanceMode: appMaintenanceActive ? AppMaintenanceMode.ACTIVE : AppMaintenanceMode.INACTIVE,
        appMaintenanceMessage: displayText || undefined,
        appMaintenanceCheckFrequency: toFrequency(appMaintenanceCheckFrequency),
      };
    }
    case CHECK_APP_MAINTENANCE_STATUS_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case GET_APP_PREFERENCE_SUCCESS:
      // The status document knows better: its period is kept once there is one.
      if (state.appMaintenanceCheckFrequency > 0) return state;
      return { ...state, appMaintenanceCheckFrequency: toFrequency(action.response.appMaintenanceCheckFrequency) };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
