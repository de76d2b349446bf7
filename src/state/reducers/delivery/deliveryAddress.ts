/*
 * Keeps what the customer needs to choose a delivery address: suggestions for the typed text,
 * recent addresses and the store that delivers. The text search reports through `status` and the
 * store search through `isLoading`, but both write to the same `error`, so a success of either
 * clears it. Recent addresses have a failure flag of their own and leave the other two alone.
 */
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  CLEAR_ADDRESS_SEARCH_RESULTS,
  type DeliveryAddress,
  GET_ADDRESS_SUGGESTIONS,
  GET_ADDRESS_SUGGESTIONS_FAILURE,
  GET_ADDRESS_SUGGESTIONS_SUCCESS,
  GET_DELIVERY_STORES_NEAR_CURRENT_LOCATION,
  GET_NEAREST_STORE,
  GET_NEAREST_STORE_FAILURE,
  GET_NEAREST_STORE_SUCCESS,
  GET_RECENT_ADDRESS_FAILURE,
  GET_RECENT_ADDRESS_SUCCESS,
  type NearestDeliveryStore,
  UPDATE_DELIVERY_ADDRESS_EDIT_MODE,
} from '#/state/actions/delivery/deliveryAddress';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import type { PlacePrediction } from '#/state/actions/stores/placeSearch';

type AddressSearchState = {
  predictions: readonly PlacePrediction[] | null;
  /** What has become of the typed text; null before there was any. */
  status: 'searching' | 'answered' | 'failed' | null;
  recentAddresses: readonly DeliveryAddress[];
  hasRecentFailed?: boolean;
  nearestStore: NearestDeliveryStore;
  selectedDeliveryAddress: { readonly address: string; readonly enableEditMode: boolean };
  /** Somebody is looked for who delivers. */
  isLoading?: boolean;
  /** Why the search failed, or nobody delivers. */
  error?: ApiError;
};

const initialState: AddressSearchState = {
  predictions: null,
  status: null,
  recentAddresses: [],
  nearestStore: { eta: 0, addressId: 0, locations: [] },
  selectedDeliveryAddress: { address: '', enableEditMode: false },
};

export function addressSuggestionsReducer(state = initialState, action: AppAction): AddressSearchState {
  switch (action.type) {
    case GET_ADDRESS_SUGGESTIONS:
      return { ...state, status: 'searching' };
    case GET_ADDRESS_SUGGESTIONS_SUCCESS:
      return { ...state, predictions: action.response.predictions, status: 'answered', error: undefined };
    case GET_ADDRESS_SUGGESTIONS_FAILURE:
      // The predictions of the last answer stay, so `status` has to be read along with them.
      return { ...state, status: 'failed', error: action.error };
    case CLEAR_ADDRESS_SEARCH_RESULTS:
      // An empty list, not null: null is left only in the state before the first answer or
      // clearing.
      return { ...state, predictions: [], status: null, isLoading: false };
    case GET_RECENT_ADDRESS_SUCCESS:
      return { ...state, recentAddresses: action.recentAddresses, hasRecentFailed: false };
    case GET_RECENT_ADDRESS_FAILURE:
      // Addresses loaded earlier stay usable, and `error` is not touched, since it speaks for the
      // searches.
      return { ...state, hasRecentFailed: true };
    case GET_NEAREST_STORE:
    case GET_DELIVERY_STORES_NEAR_CURRENT_LOCATION:
      return { ...state, isLoading: true };
    case GET_NEAREST_STORE_SUCCESS:
      // Address and store are set in one step, so that the store kept is the one found for that
      // address. Edit mode ends with it.
      return {
        ...state,
        selectedDeliveryAddress: { address: action.address, enableEditMode: false },
        nearestStore: action.nearestStore,
        isLoading: false,
        error: undefined,
      };
    case GET_NEAREST_STORE_FAILURE:
      // The address and store of the last success stay, so `error` tells that the newest search
      // gave none.
      return { ...state, error: action.error, isLoading: false };
    case UPDATE_DELIVERY_ADDRESS_EDIT_MODE:
      return {
        ...state,
        selectedDeliveryAddress: { ...state.selectedDeliveryAddress, enableEditMode: action.editMode },
      };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
