import { catchError, EMPTY, map, merge, switchMap, timer } from 'rxjs';
import {
  parseSearchMenuItems,
  RESET_MENU_ITEM_SEARCH,
  SEARCH_MENU_ITEMS,
  searchMenuItemsFailureAction,
  searchMenuItemsSuccessAction,
} from '#/state/actions/menu/menuSearch';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import { getWithheldCategories } from '#/state/reducers/menu/menuSelectors';
import type { searchForMenuItem } from '#/state/services/menu/menu';

/** Whoever types faster than this is still typing. */
const TYPING_PAUSE = 300;

export const createSearchMenuItemsEpic =
  (search: typeof searchForMenuItem): Epic =>
  (on, getState) =>
    merge(on(SEARCH_MENU_ITEMS), on(RESET_MENU_ITEM_SEARCH), on(LOGOUT_SUCCESS)).pipe(
      switchMap(action => {
        if (action.type !== SEARCH_MENU_ITEMS) return EMPTY;
        return timer(TYPING_PAUSE).pipe(
          switchMap(() => search(action.storeNumber, action.searchText)),
          map(({ menuItems }) => {
            const withheld = getWithheldCategories(getState());
            const found = parseSearchMenuItems(menuItems);
            return searchMenuItemsSuccessAction(found.filter(({ categoryName }) => !withheld.includes(categoryName)));
          }),
          catchError(error => epicFailureActionErrorHandler(error, searchMenuItemsFailureAction)),
        );
      }),
    );
