/*
 * Holds the pickup times of a store and how loading them stands. A load drops the former schedule,
 * success puts the new one in its place, and failure records the error.
 */
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  CLEAR_LOAD_SCHEDULE,
  CLEAR_LOAD_SCHEDULE_SERVER_ERROR,
  LOAD_SCHEDULE,
  LOAD_SCHEDULE_FAILURE,
  LOAD_SCHEDULE_SUCCESS,
  type PickupSchedule,
} from '#/state/actions/checkout/pickupSchedule';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

/** Without `intervals` nothing has loaded; none of them is a store without times. */
type PickupScheduleState = Partial<Pick<PickupSchedule, 'intervals' | 'loadedAt'>> & {
  isLoading: boolean;
  error: ApiError | null;
  openHours: number | null;
  closeHours: number | null;
};

const initialState: PickupScheduleState = { isLoading: false, error: null, openHours: null, closeHours: null };

export function pickupScheduleReducer(state = initialState, action: AppAction): PickupScheduleState {
  switch (action.type) {
    case LOAD_SCHEDULE:
      // Starts from `initialState`, not `state`: `intervals` and `loadedAt` go too, so a failure
      // after this still reads as nothing loaded.
      return { ...initialState, isLoading: true };
    case LOAD_SCHEDULE_SUCCESS:
      return { ...action.schedule, isLoading: false, error: null };
    case LOAD_SCHEDULE_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case CLEAR_LOAD_SCHEDULE_SERVER_ERROR:
      // Only the error goes; a schedule that is there stays, unlike with the full clear below.
      return { ...state, error: null };
    case CLEAR_LOAD_SCHEDULE:
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
