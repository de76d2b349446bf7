/*
 * Holds the suggestions offered before checkout. They belong to one load: the next one empties the
 * list as it starts, success fills it, and clearing or logging out returns to the initial state.
 */
import type { ApiError } from '../../foundation/errors';
import type { AppAction } from '../actions';
import { LOGOUT_SUCCESS } from '../actions/logout';
import {
  CLEAR_RECOMMENDED_MENU_ITEMS,
  LOAD_RECOMMENDED_MENU_ITEMS,
  LOAD_RECOMMENDED_MENU_ITEMS_FAILURE,
  LOAD_RECOMMENDED_MENU_ITEMS_SUCCESS,
} from '../actions/orderBag';
import type { LastMinuteSuggestion } from '../actions/orderRecommendations';

/** What is offered between the bag and checkout. */
type RecommendedMenuItemsState = {
  /**
   * Empty before and during a load and after a failure, so an empty list alone doesn't mean that
   * there is nothing to suggest.
   */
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
    // All fields are set anew here, so no suggestions can stand beside the error.
    case LOAD_RECOMMENDED_MENU_ITEMS_FAILURE:
      return { menuItems: [], isLoading: false, error: action.error };
    case CLEAR_RECOMMENDED_MENU_ITEMS:
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
