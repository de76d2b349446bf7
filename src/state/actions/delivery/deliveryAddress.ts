/*
 * Carries the choice of a delivery address from the search to the order. Suggestions and earlier
 * addresses are looked up first, the chosen one then leads to the stores that deliver there, and
 * at last the location is confirmed. The creators only wrap what they are given, so replies have
 * to be parsed before they get here. The record types and their parsers are exported from here
 * too.
 */
import type { ApiError } from '#/foundation/errors';
import type { SentOrderDelivery } from '#/state/actions/bag/orderRecord';
import type { PlacePrediction } from '#/state/actions/stores/placeSearch';
import type {
  AddressSelection,
  DeliveryAddress,
  DeliveryConfirmation,
  NearestDeliveryStore,
  PlaceDetails,
} from './deliveryAddressRecord';

export * from './deliveryAddressRecord';

/**
 * The creators for these three are named after delivery locations, so search for the constant to
 * find both ends.
 */
export const GET_ADDRESS_SUGGESTIONS = 'GET_ADDRESS_SUGGESTIONS';
export const GET_ADDRESS_SUGGESTIONS_SUCCESS = 'GET_ADDRESS_SUGGESTIONS_SUCCESS';
export const GET_ADDRESS_SUGGESTIONS_FAILURE = 'GET_ADDRESS_SUGGESTIONS_FAILURE';
export const CLEAR_ADDRESS_SEARCH_RESULTS = 'CLEAR_ADDRESS_SEARCH_RESULTS';
export const GET_RECENT_ADDRESS = 'GET_RECENT_ADDRESS';
export const GET_RECENT_ADDRESS_SUCCESS = 'GET_RECENT_ADDRESS_SUCCESS';
export const GET_RECENT_ADDRESS_FAILURE = 'GET_RECENT_ADDRESS_FAILURE';
export const GET_NEAREST_STORE = 'GET_NEAREST_STORE';
export const GET_DELIVERY_STORES_NEAR_CURRENT_LOCATION = 'GET_DELIVERY_STORES_NEAR_CURRENT_LOCATION';
/**
 * The address text travels beside the result because NearestDeliveryStore holds only its id. After
 * parseNearestStore, an addressId or eta that wasn't sent is 0.
 */
export const GET_NEAREST_STORE_SUCCESS = 'GET_NEAREST_STORE_SUCCESS';
export const GET_NEAREST_STORE_FAILURE = 'GET_NEAREST_STORE_FAILURE';
export const UPDATE_DELIVERY_ADDRESS_EDIT_MODE = 'UPDATE_DELIVERY_ADDRESS_EDIT_MODE';
export const CONFIRM_DELIVERY_LOCATION = 'CONFIRM_DELIVERY_LOCATION';
export const CONFIRM_DELIVERY_LOCATION_SUCCESS = 'CONFIRM_DELIVERY_LOCATION_SUCCESS';
export const CONFIRM_DELIVERY_LOCATION_FAILURE = 'CONFIRM_DELIVERY_LOCATION_FAILURE';

// The search

export const getDeliveryLocationsAction = (searchString: string) =>
  ({ type: GET_ADDRESS_SUGGESTIONS, searchString }) as const;
/**
 * The list stays wrapped, so a handler reads action.response.predictions.
 */
export const getDeliveryLocationsSuccessAction = (response: { readonly predictions: readonly PlacePrediction[] }) =>
  ({ type: GET_ADDRESS_SUGGESTIONS_SUCCESS, response }) as const;
export const getDeliveryLocationsFailureAction = (error: ApiError) =>
  ({ type: GET_ADDRESS_SUGGESTIONS_FAILURE, error }) as const;
export const clearAddressSearchResultsAction = () => ({ type: CLEAR_ADDRESS_SEARCH_RESULTS }) as const;

export const getRecentAddressAction = () => ({ type: GET_RECENT_ADDRESS }) as const;
/**
 * Takes the finished list and not the reply: parseRecentAddresses has to run first, as it drops
 * the status number that comes among the entries and those without an id or an address.
 */
export const getRecentAddressSuccessAction = (recentAddresses: readonly DeliveryAddress[]) =>
  ({ type: GET_RECENT_ADDRESS_SUCCESS, recentAddresses }) as const;
export const getRecentAddressFailureAction = (error: ApiError) =>
  ({ type: GET_RECENT_ADDRESS_FAILURE, error }) as const;

// Who delivers there

export const getNearestStoreAction = (address: AddressSelection, additionalInformation: PlaceDetails) =>
  ({ type: GET_NEAREST_STORE, address, additionalInformation }) as const;
/**
 * For a place known by its id and text, with no AddressSelection at hand. The location may be
 * undefined, so a handler can't count on coordinates.
 */
export const getDeliveryStoresNearestCurrentLocationAction = (
  placeId: string,
  formattedAddress: string,
  location?: PlaceDetails['location'],
) => ({ type: GET_DELIVERY_STORES_NEAR_CURRENT_LOCATION, placeId, formattedAddress, location }) as const;
/** Both requests above end in one of these two. */
export const getNearestStoreSuccessAction = (nearestStore: NearestDeliveryStore, address: string) =>
  ({ type: GET_NEAREST_STORE_SUCCESS, nearestStore, address }) as const;
/**
 * Doesn't say which of the two requests failed; a handler that needs to know has to remember it.
 */
export const getNearestStoreFailureAction = (error: ApiError) => ({ type: GET_NEAREST_STORE_FAILURE, error }) as const;

/** The search opens with the chosen address in its field. */
export const updateDeliveryAddressEditModeAction = (editMode: boolean) =>
  ({ type: UPDATE_DELIVERY_ADDRESS_EDIT_MODE, editMode }) as const;

// The order goes there

export const confirmDeliveryLocationAction = (deliveryLocation: DeliveryConfirmation) =>
  ({ type: CONFIRM_DELIVERY_LOCATION, deliveryLocation }) as const;
/** What the gateway holds from now on. */
export const confirmDeliveryLocationSuccessAction = (delivery: SentOrderDelivery) =>
  ({ type: CONFIRM_DELIVERY_LOCATION_SUCCESS, delivery }) as const;
/**
 * Holds the error alone and not the confirmation that was tried, so another attempt has to bring
 * the whole deliveryLocation again.
 */
export const confirmDeliveryLocationFailureAction = (error: ApiError) =>
  ({ type: CONFIRM_DELIVERY_LOCATION_FAILURE, error }) as const;
