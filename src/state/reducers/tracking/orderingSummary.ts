/*
 * Keeps the latest ordering summary, the state of its loading and two flags worked out from it.
 * The flags are computed only when a summary arrives, from that same summary, so they stay in step
 * with it. Clearing and signing out both go back to the initial state, where nothing is allowed.
 */
import type { ApiError } from '#/foundation/errors';
import { phone } from '#/platform/phone';
import type { AppAction } from '#/state/actions';
import { CONFIRM_DELIVERY_LOCATION_SUCCESS } from '#/state/actions/delivery/deliveryAddress';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import {
  CLEAR_ORDERING_SUMMARY,
  LOAD_ORDERING_SUMMARY,
  LOAD_ORDERING_SUMMARY_FAILURE,
  LOAD_ORDERING_SUMMARY_SUCCESS,
  type OrderingSummary,
} from '#/state/actions/tracking/orderingSummary';

type OrderingSummaryState = OrderingSummary & {
  isLoading: boolean;
  error: ApiError | null;
  hasSelectedStore: boolean;
  /** The wallet of this phone may pay, and the store takes it. */
  isMobilePayEnabled: boolean;
};

const initialState: OrderingSummaryState = {
  isLoading: false,
  error: null,
  selectedStore: null,
  allowedTimeOfDayOrdering: false,
  allowedToPayInApp: false,
  allowedToPayInAppByApplePay: false,
  allowedToPayInAppByGooglePay: false,
  itemsInCart: 0,
  cartOrderId: 0,
  hasSelectedStore: false,
  isMobilePayEnabled: false,
  delivery: null,
};

/**
 * Every system but iOS goes by the Google Pay fields. Without a store the optional chain gives
 * undefined, which the comparison with true turns into a plain false.
 */
const takesMobilePay = ({ selectedStore, ...customer }: OrderingSummary) =>
  phone.os === 'ios'
    ? customer.allowedToPayInAppByApplePay && selectedStore?.inAppPaymentByApplePayAvailable === true
    : customer.allowedToPayInAppByGooglePay && selectedStore?.inAppPaymentByGooglePayAvailable === true;

export function orderingSummaryReducer(state = initialState, action: AppAction): OrderingSummaryState {
  switch (action.type) {
    case LOAD_ORDERING_SUMMARY:
      // The earlier summary, its flags and any error stay in place until the answer comes.
      return { ...state, isLoading: true };
    case LOAD_ORDERING_SUMMARY_SUCCESS:
      // Nothing of the old state is carried over. A store whose number is empty counts as not
      // selected.
      return {
        ...action.summary,
        isLoading: false,
        error: null,
        hasSelectedStore: Boolean(action.summary.selectedStore?.storeNumber),
        isMobilePayEnabled: takesMobilePay(action.summary),
      };
    case LOAD_ORDERING_SUMMARY_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case CONFIRM_DELIVERY_LOCATION_SUCCESS:
      // Neither flag depends on the delivery, so they needn't be worked out again.
      return { ...state, delivery: action.delivery };
    case CLEAR_ORDERING_SUMMARY:
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
