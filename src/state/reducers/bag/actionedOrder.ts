/*
 * Follows the latest request about an order, from its start to its reply or error, and gathers the
 * curbside choices beside it. The kinds of request share one loading flag, so the end of one
 * lowers it for all. The curbside choices outlast those ends and go only when null is set or the
 * session ends.
 */
import { DeliveryMethods } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  ACTIONED_ORDER_FAILURE,
  ACTIONED_ORDER_SUCCESS,
  type ActionedOrderReply,
  type CurbsideOptions,
  DELETE_ORDER,
  GET_GOOGLE_PAY_TOKEN,
  ORDER_HELP_REQUEST,
  ORDER_HELP_REQUEST_FAILURE,
  ORDER_HELP_REQUEST_SUCCESS,
  RESOLVE_GOOGLE_PAY_TOKEN,
  SET_CURBSIDE,
  SUBMIT_ORDER,
  SWITCH_ORDER_IN_CART,
} from '#/state/actions/bag/order';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

/** What became of the order that was placed, cancelled or taken back last. */
type ActionedOrderState = {
  isLoading: boolean;
  error: ApiError | null;
  response: ActionedOrderReply | null;
  /** Of the order that is being placed. */
  curbsideOptions: CurbsideOptions | null;
};

const initialState: ActionedOrderState = { isLoading: false, error: null, response: null, curbsideOptions: null };

const noOptions: CurbsideOptions = { deliveryMethod: DeliveryMethods.CURBSIDE, tripOptions: null, phoneNumber: null };

export function actionedOrderReducer(state = initialState, action: AppAction): ActionedOrderState {
  switch (action.type) {
    case SUBMIT_ORDER:
    case DELETE_ORDER:
    case SWITCH_ORDER_IN_CART:
    case GET_GOOGLE_PAY_TOKEN:
      // An earlier error and response stay while this runs. The error goes with a success, a help
      // request or a sign-out.
      return { ...state, isLoading: true };
    case ORDER_HELP_REQUEST:
      return { ...state, isLoading: true, error: null };
    case ACTIONED_ORDER_SUCCESS:
      return { ...state, isLoading: false, error: null, response: action.response };
    case RESOLVE_GOOGLE_PAY_TOKEN:
    case ORDER_HELP_REQUEST_SUCCESS:
      return { ...state, isLoading: false };
    case ACTIONED_ORDER_FAILURE:
    case ORDER_HELP_REQUEST_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case SET_CURBSIDE: {
      const { options } = action;
      // Null clears the choices. Otherwise the defaults lie lowest, then what was chosen before,
      // then the new part: tripOptions first and a phoneNumber later end up side by side, with
      // CURBSIDE as the method.
      return { ...state, curbsideOptions: options && { ...noOptions, ...state.curbsideOptions, ...options } };
    }
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
