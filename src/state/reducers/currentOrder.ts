/*
 * Holds the current order, which is null at the start. Logout puts the initial state back; other
 * actions leave it alone.
 */
import type { AppAction } from '../actions';
import { LOGOUT_SUCCESS } from '../actions/logout';
import type { CurrentOrder } from '../actions/order';

type CurrentOrderState = { currentOrder: CurrentOrder | null };

const initialState: CurrentOrderState = { currentOrder: null };

export function currentOrderReducer(state = initialState, action: AppAction): CurrentOrderState {
  return action.type === LOGOUT_SUCCESS ? initialState : state;
}
