/*
 * Holds the state of the place search field: suggestions, the chosen text and whether the map is
 * moving. A request raises isLoading, and its success or failure lowers it.
 */
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  CLEAR_SEARCH_RESULTS,
  GET_SUGGESTIONS,
  GET_SUGGESTIONS_FAILURE,
  GET_SUGGESTIONS_SUCCESS,
  type PlacePrediction,
  SET_DID_CHANGE_SEARCH_LOCATION,
  SET_SEARCH_LOCATION_INPUT_VALUE,
} from '#/state/actions/stores/placeSearch';

type PlaceSearchState = {
  predictions: readonly PlacePrediction[] | null;
  /** The map is on its way to a place that was chosen. */
  didChangeSearchLocation: boolean | null;
  /** The text of the place that was chosen last; empty once the field was cleared. */
  searchInputValue: string | null;
  /**
   * Absent, like the error, until a first request sets it, so readers must treat undefined as not
   * loading.
   */
  isLoading?: boolean;
  error?: ApiError | null;
};

const initialState: PlaceSearchState = { predictions: null, didChangeSearchLocation: null, searchInputValue: null };

export function searchSuggestionsReducer(state = initialState, action: AppAction): PlaceSearchState {
  switch (action.type) {
    case GET_SUGGESTIONS:
      return { ...state, isLoading: true };
    case GET_SUGGESTIONS_SUCCESS:
      // Clears the error of an earlier failure; the new predictions replace the old ones and are
      // not merged.
      return { ...state, predictions: action.response.predictions, isLoading: false, error: null };
    case GET_SUGGESTIONS_FAILURE:
      // The earlier predictions stay, so the list doesn't empty when one request fails.
      return { ...state, error: action.error, isLoading: false };
    case SET_DID_CHANGE_SEARCH_LOCATION:
      return { ...state, didChangeSearchLocation: action.didChangeSearchLocation };
    case SET_SEARCH_LOCATION_INPUT_VALUE:
      return { ...state, searchInputValue: action.searchInputValue };
    case CLEAR_SEARCH_RESULTS:
      // Resets the chosen text and the map flag too, and drops isLoading and error altogether.
      return { ...initialState };
    default:
      return state;
  }
}
