/*
 * Keeps the suggestions offered before checkout, together with the progress and failure of loading
 * them. A load empties the list at once, so suggestions for an earlier bag are not shown while new
 * ones are on their way. The answer then fills the list or, on failure, leaves it empty beside the
 * error.
 */
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  CLEAR_RECOMMENDED_MENU_ITEMS,
  LOAD_RECOMMENDED_MENU_ITEMS,
  LOAD_RECOMMENDED_MENU_ITEMS_FAILURE,
  LOAD_RECOMMENDED_MENU_ITEMS_SUCCESS,
} from '#/state/actions/bag/orderBag';
import type { LastMinuteSuggestion } from '#/state/actions/bag/orderRecommendations';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

/** What is offered between the bag and checkout. */
type RecommendedMenuItemsState = {
  menuItems: readonly LastMinuteSuggestion[];
  isLoading: boolean;
  error: ApiError | null;
};

const initialState: RecommendedMenuItemsState = { menuItems: [], isLoading: false, error: null };

export function recommendedMenuItemsReducer(state = initialState, action: AppAction): RecommendedMenuItemsState {
  switch (action.type) {
    case LOAD_RECOMMENDED_MENU_ITEMS:
      return { ...state, menuItems: [], isLoading: true };
    case LOAD_RECOMMENDED_MENU_ITEMS_SUCCESS:
      return { ...state, menuItems: action.menuItems, isLoading: false };
    case LOAD_RECOMMENDED_MENU_ITEMS_FAILURE:
      return { menuItems: [], isLoading: false, error: action.error };
    case CLEAR_RECOMMENDED_MENU_ITEMS:
    // Clearing and logout both return the shared initial object, so clearing twice changes no
    // reference.
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
