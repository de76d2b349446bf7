/*
 * Keeps a check-in record for each order, from the loading of its pickup details to telling the
 * store about it. Only GET_PICKUP_DETAILS creates a record; answers go through change, which
 * passes over unknown orders. Thus an answer that comes after the order was cleared, or after a
 * sign-out, can't bring its record back.
 */
import type { PickupDetails } from '#/foundation/curbsideHoursHelpers';
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import type { OrderId } from '#/state/actions/bag/orderRecord';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import * as checkIn from '#/state/actions/tracking/curbsideCheckIn';

export type CurbsideCheckInRecord = {
  isLoadingDetails: boolean;
  /** The store is being told something about the order. */
  isSettingDetails: boolean;
  details?: PickupDetails;
  /** Why there are no details. */
  error?: ApiError;
  /** As the customer typed it. */
  parkedLocation?: string;
};

/** By the id of the order. */
type CheckInState = Readonly<Record<string, CurbsideCheckInRecord | undefined>>;

const initialState: CheckInState = {};

function change(state: CheckInState, orderId: OrderId, fields: Partial<CurbsideCheckInRecord>): CheckInState {
  const known = state[orderId];
  // Without a record the same state object is returned, so nothing that depends on it sees a
  // change.
  return known ? { ...state, [orderId]: { ...known, ...fields } } : state;
}

/** Of the spots that are told, the newest alone is heard of again, so no other order may wait for an answer. */
function startSetting(state: CheckInState, orderId: OrderId): CheckInState {
  // If 41 is waiting and 42 starts, 41 gets false and 42 true. Object keys are strings, so the id
  // is turned into one before the strict comparison.
  const entries = Object.entries(state).flatMap(([id, entry]) =>
    entry ? [[id, { ...entry, isSettingDetails: id === String(orderId) }] as const] : [],
  );
  return Object.fromEntries(entries);
}

export function curbsideCheckInReducer(state = initialState, action: AppAction): CheckInState {
  switch (action.type) {
    case checkIn.GET_PICKUP_DETAILS: {
      const known = state[action.orderId];
      const loading = { isLoadingDetails: true, isSettingDetails: false, error: undefined };
      // On a first load known is undefined and spreads to nothing. On a later one the earlier
      // details and parkedLocation stay, while the old error goes.
      return { ...state, [action.orderId]: { ...known, ...loading } };
    }
    case checkIn.GET_PICKUP_DETAILS_SUCCESS:
      return change(state, action.orderId, { isLoadingDetails: false, details: action.details });
    case checkIn.GET_PICKUP_DETAILS_FAILURE:
      return change(state, action.orderId, { isLoadingDetails: false, error: action.error });
    case checkIn.SET_PICKUP_DETAILS:
    case checkIn.PROCESS_ORDER:
      return startSetting(state, action.orderId);
    case checkIn.SET_PICKUP_DETAILS_SUCCESS: {
      const { orderId, parkedLocation } = action;
      // A missing or empty parkedLocation spreads to nothing, so the one stored before is kept.
      return change(state, orderId, { isSettingDetails: false, ...(parkedLocation && { parkedLocation }) });
    }
    case checkIn.PROCESS_ORDER_SUCCESS:
      return change(state, action.orderId, { isSettingDetails: false });
    case checkIn.SET_PICKUP_DETAILS_FAILURE:
    case checkIn.PROCESS_ORDER_FAILURE:
      // These failures carry the order id inside the error, not on the action itself.
      return change(state, action.error.orderId, { isSettingDetails: false });
    case checkIn.CLEAR_ORDER_PICKUP_DETAILS: {
      const { [action.orderId]: _, ...others } = state;
      return others;
    }
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
