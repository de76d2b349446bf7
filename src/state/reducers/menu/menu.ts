import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import type { FavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import * as menu from '#/state/actions/menu/menu';
import type { MenuCategory } from '#/state/actions/menu/menuRecord';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type MenuState = {
  isLoading: boolean;
  /** Null until a menu has come; the last one stays until the next is there. */
  categories: readonly MenuCategory[] | null;
  /** What the last load failed with. */
  error: ApiError | null;
  /** Whose menu it is, as the menu itself says. */
  storeNumber: string | null;
  /** The order's store that it was asked for. */
  orderStoreNumber: string | null;
  /** What is brought home is another choice than what can be had at the store. */
  isForDelivery: boolean;
  parentSelectedCategoryName?: string;
  /** A saved item that the customer must choose anew, until the menu has opened it. */
  partiallyMappedMenuItemForAdd?: FavoriteRecentMenuItem;
  nutritionDisclaimer: string;
};

const initialState: MenuState = {
  isLoading: false,
  categories: null,
  error: null,
  storeNumber: null,
  orderStoreNumber: null,
  isForDelivery: false,
  nutritionDisclaimer: '2,000 calories a day is used for general nutrition advice, but calorie needs vary.',
};

export function menuReducer(state = initialState, action: AppAction): MenuState {
  switch (action.type) {
    case menu.LOAD_MENU:
      return { ...state, error: null, isLoading: true };
    case menu.LOAD_MENU_SUCCESS: {
      const { isForDelivery, orderStoreNumber } = action;
      return { ...state, ...action.menu, isForDelivery, orderStoreNumber, error: null, isLoading: false };
    }
    case menu.LOAD_MENU_FAILURE:
      // Nobody asked for a newer one, and what is there stays.
      return { ...state, error: 'isUnseen' in action ? null : action.error, isLoading: false };
    case menu.SET_PARENT_SELECTED_CATEGORY_NAME:
      return { ...state, parentSelectedCategoryName: action.categoryName };
    case menu.SET_PARTIALLY_MAPPED_MENU_ITEM_FOR_ADD:
      return { ...state, partiallyMappedMenuItemForAdd: action.menuItem };
    case menu.CLEAR_MENU:
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
