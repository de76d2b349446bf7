import type { ApiError } from '#/foundation/errors';
import { navigateAction } from '#/router/actions';
import type { FavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import type { Menu, MenuCategory } from './menuRecord';

export const LOAD_MENU = 'LOAD_MENU';
export const LOAD_MENU_SUCCESS = 'LOAD_MENU_SUCCESS';
export const LOAD_MENU_FAILURE = 'LOAD_MENU_FAILURE';
export const CLEAR_MENU = 'CLEAR_MENU';
export const SET_PARENT_SELECTED_CATEGORY_NAME = 'SET_PARENT_SELECTED_CATEGORY_NAME';
export const SET_PARTIALLY_MAPPED_MENU_ITEM_FOR_ADD = 'SET_PARTIAL_MENU_ITEM_FOR_ADD';

/** Loads what the order's store makes, and then shows it, unless it is only to be there. */
export const loadMenuAction = (reloadMenuOnly: boolean) => ({ type: LOAD_MENU, reloadMenuOnly }) as const;
export const loadMenuSuccessAction = (menu: Menu, isForDelivery = false, orderStoreNumber = menu.storeNumber) =>
  ({ type: LOAD_MENU_SUCCESS, menu, isForDelivery, orderStoreNumber }) as const;
export const loadMenuFailureAction = (error: ApiError) => ({ type: LOAD_MENU_FAILURE, error }) as const;
export const clearMenuAction = () => ({ type: CLEAR_MENU }) as const;

/** The top category that was opened from the landing. */
export const setParentSelectedCategoryNameAction = (categoryName: string) =>
  ({ type: SET_PARENT_SELECTED_CATEGORY_NAME, categoryName }) as const;
/** Leaves a saved item for the menu, which lets the customer choose it anew; without one nothing waits any longer. */
export const setPartiallyMappedMenuItemForAddAction = (menuItem?: FavoriteRecentMenuItem) =>
  ({ type: SET_PARTIALLY_MAPPED_MENU_ITEM_FOR_ADD, menuItem }) as const;

// A category has one screen: who comes to it again returns there.

export const goToSubcategoryAction = (category: MenuCategory) =>
  navigateAction({ routeName: 'MenuSubcategory', key: `MenuSubcategory-${category.categoryId}`, params: { category } });
export const goToFamilyAction = (category: MenuCategory) =>
  navigateAction({ routeName: 'MenuFamily', key: `MenuFamily-${category.categoryId}`, params: { category } });
