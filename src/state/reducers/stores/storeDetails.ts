/*
 * Holds the record of one store together with its delivery hours. The two are loaded by separate
 * requests that share isLoading and error, so either one finishing ends the loading for both.
 * Signing out returns everything to the initial state.
 */
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import {
  CLEAR_STORE_DETAIL,
  GET_STORE_DELIVERY_DETAILS,
  GET_STORE_DELIVERY_DETAILS_FAILURE,
  GET_STORE_DELIVERY_DETAILS_SUCCESS,
  GET_STORE_DETAIL,
  GET_STORE_DETAIL_FAILURE,
  GET_STORE_DETAIL_SUCCESS,
  type StoreDetailRecord,
} from '#/state/actions/stores/storeDetails';
import type { DeliveryOptionHours } from '#/state/actions/stores/storeRecord';

type StoreDetailsState = {
  isLoading: boolean;
  /**
   * Comes in two shapes: a failed store request leaves a name and message, a failed delivery
   * request the ApiError itself.
   */
  error: ApiError | { name?: string; message?: string } | null;
  /** Its number is empty while there is none. */
  storeDetail: StoreDetailRecord;
  deliveryOptions?: readonly DeliveryOptionHours[] | null;
};

/**
 * Stands in when no store is loaded, so that screens can read nested fields without null checks.
 * The order of addresses matters: the first entry has the text, the second the coordinates.
 */
const emptyRecord: StoreDetailRecord = {
  objectID: '',
  locationID: '',
  storeName: '',
  openType: '',
  areaManager: '',
  regionalDirector: '',
  telephone: '',
  storeOpen: '',
  storeClose: '',
  open24Hours: false,
  storeNumber: '',
  lastUpdated: '',
  hasMenu: false,
  amenities: {
    food: false,
    fuel: false,
    restrooms: false,
    ethanolFreeGas: false,
    teslaChargingStation: false,
    chademoChargingStation: false,
    ccsChargingStation: true,
    diesel: false,
    open24Hours: false,
  },
  addresses: [
    { context: '', address: '', city: '', state: '', zip: '' },
    { context: '', loc: [0, 0] },
  ],
  inAppPaymentAvailable: false,
  isFavorite: false,
  orderingAvailable: false,
  fuelTypes: [{ description: '', price: '', currency: '' }],
  isTimeOfDayOrderingAvailable: false,
  isStoreOpen: false,
  storeClosedMessage: '',
  isLastSelectedForCustomer: false,
  curbsideClose: '',
  curbsideOpen: '',
  locationDescription: '',
};

const initialState: StoreDetailsState = {
  isLoading: false,
  error: null,
  storeDetail: emptyRecord,
  deliveryOptions: null,
};

export function storeDetailReducer(state = initialState, action: AppAction): StoreDetailsState {
  switch (action.type) {
    case GET_STORE_DETAIL:
    case GET_STORE_DELIVERY_DETAILS:
      // The earlier record, hours and error stay in place while the request runs.
      return { ...state, isLoading: true };
    case GET_STORE_DETAIL_SUCCESS:
      return { ...state, storeDetail: action.storeDetail, error: null, isLoading: false };
    case GET_STORE_DETAIL_FAILURE: {
      // Renames the fields on the way in: error becomes name, and description becomes message.
      const { error: name, description: message } = action.error;
      return { ...state, error: { name, message }, isLoading: false };
    }
    case GET_STORE_DELIVERY_DETAILS_SUCCESS:
      // Leaves storeDetail alone, so the hours and the record can arrive in either order.
      return { ...state, deliveryOptions: action.response.deliveryOptions, error: null, isLoading: false };
    case GET_STORE_DELIVERY_DETAILS_FAILURE:
      return { ...state, error: action.error, isLoading: false };
    case CLEAR_STORE_DETAIL:
      // Empties the record only; the delivery options, error and loading flag are kept.
      return { ...state, storeDetail: emptyRecord };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
