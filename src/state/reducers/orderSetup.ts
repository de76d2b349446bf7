/*
 * Keeps the delivery method and store of the order apart from those that are only being chosen.
 * Choices go into the temporary fields one at a time, and the confirmed fields stay as they are
 * until CONFIRM_ORDER_SETUP brings both values together.
 */
import { DeliveryMethods } from '../../foundation/constants';
import type { AppAction } from '../actions';
import { LOGOUT_SUCCESS } from '../actions/logout';
import {
  CONFIRM_ORDER_SETUP,
  type OrderStore,
  SET_TEMPORARY_ORDER_DELIVERY_METHOD,
  SET_TEMPORARY_ORDER_STORE,
} from '../actions/orderSetup';

type OrderSetupState = {
  deliveryMethod: DeliveryMethods;
  orderSelectedStore?: OrderStore;
  /** Chosen, and not yet confirmed by the gateway. */
  temporaryDeliveryMethod: DeliveryMethods;
  temporaryOrderStore?: OrderStore;
};

const initialState: OrderSetupState = {
  deliveryMethod: DeliveryMethods.UNDEFINED,
  temporaryDeliveryMethod: DeliveryMethods.UNDEFINED,
};

export function orderSetupReducer(state = initialState, action: AppAction): OrderSetupState {
  switch (action.type) {
    case SET_TEMPORARY_ORDER_DELIVERY_METHOD:
      return { ...state, temporaryDeliveryMethod: action.temporaryDeliveryMethod };
    case SET_TEMPORARY_ORDER_STORE:
      return { ...state, temporaryOrderStore: action.temporaryOrderStore };
    case CONFIRM_ORDER_SETUP: {
      const { deliveryMethod, orderSelectedStore } = action;
      // Starting from initialState drops both temporary choices. The confirmed values come from
      // the action, not from the temporary fields, so the sender must pass them along.
      return { ...initialState, deliveryMethod, orderSelectedStore };
    }
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
