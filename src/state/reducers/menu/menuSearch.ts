/*
 * Holds the outcome of the menu search. A search raises isLoading, and its success or failure
 * lowers it; a reset or the logout returns to the state in which nothing was searched for.
 */
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  type MenuSearchItem,
  RESET_MENU_ITEM_SEARCH,
  SEARCH_MENU_ITEMS,
  SEARCH_MENU_ITEMS_FAILURE,
  SEARCH_MENU_ITEMS_SUCCESS,
} from '#/state/actions/menu/menuSearch';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type MenuSearchState = {
  isLoading: boolean;
  error: ApiError | null;
  /** Null when nothing was searched for, empty when nothing was found. */
  menuItems: readonly MenuSearchItem[] | null;
};

const initialState: MenuSearchState = { isLoading: false, error: null, menuItems: null };

export function menuSearchReducer(state = initialState, action: AppAction): MenuSearchState {
  switch (action.type) {
    // The items of the search before stay while the new one runs.
    case SEARCH_MENU_ITEMS:
      return { ...state, isLoading: true, error: null };
    case SEARCH_MENU_ITEMS_SUCCESS:
      return { menuItems: action.menuItems, isLoading: false, error: null };
    // Earlier items stay here too, so a list beside an error belongs to an older search.
    case SEARCH_MENU_ITEMS_FAILURE:
      return { ...state, error: action.error, isLoading: false };
    case RESET_MENU_ITEM_SEARCH:
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
