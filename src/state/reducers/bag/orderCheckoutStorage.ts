/*
 * Gathers what the customer picks at checkout until it is cleared or the session ends. Selections
 * are merged one level deep: a paymentMethod and then a pickup leave both, while a second pickup
 * replaces the first whole, date and time together.
 */
import type { AppAction } from '#/state/actions';
import { CLEAR_CHECKOUT_CACHED_DATA, SET_ORDER_CHECKOUT_USER_SELECTION } from '#/state/actions/bag/order';
import type { CheckoutUserSelection } from '#/state/actions/checkout/checkoutChoice';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type OrderCheckoutState = { orderCheckoutUserSelection: Partial<CheckoutUserSelection> };

const initialState: OrderCheckoutState = { orderCheckoutUserSelection: {} };

export function orderCheckoutStorageReducer(state = initialState, action: AppAction): OrderCheckoutState {
  switch (action.type) {
    case SET_ORDER_CHECKOUT_USER_SELECTION:
      return { orderCheckoutUserSelection: { ...state.orderCheckoutUserSelection, ...action.selection } };
    case CLEAR_CHECKOUT_CACHED_DATA:
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
