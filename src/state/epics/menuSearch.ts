/*
 * Searches the menu after a pause in typing and turns the reply into a success or failure action.
 * New text, a reset and a sign-out run through one `switchMap`, so each ends whatever search came
 * before.
 */
import { catchError, EMPTY, map, merge, switchMap, timer } from 'rxjs';
import { LOGOUT_SUCCESS } from '../actions/logout';
import {
  parseSearchMenuItems,
  RESET_MENU_ITEM_SEARCH,
  SEARCH_MENU_ITEMS,
  searchMenuItemsFailureAction,
  searchMenuItemsSuccessAction,
} from '../actions/menuSearch';
import type { searchForMenuItem } from '../services/menu';
import { epicFailureActionErrorHandler } from './failure';
import type { Epic } from './runner';

/** Whoever types faster than this is still typing. */
const TYPING_PAUSE = 300;

export const createSearchMenuItemsEpic =
  (search: typeof searchForMenuItem): Epic =>
  on =>
    merge(on(SEARCH_MENU_ITEMS), on(RESET_MENU_ITEM_SEARCH), on(LOGOUT_SUCCESS)).pipe(
      switchMap(action => {
        // Nothing is emitted here; the pending search has already been cancelled by the switch.
        if (action.type !== SEARCH_MENU_ITEMS) return EMPTY;
        // The timer starts again with every new text, so only the last of several quick ones
        // reaches the service. Errors are caught within this one search, which keeps the epic
        // alive.
        return timer(TYPING_PAUSE).pipe(
          switchMap(() => search(action.storeNumber, action.searchText)),
          map(({ menuItems }) => searchMenuItemsSuccessAction(parseSearchMenuItems(menuItems))),
          catchError(error => epicFailureActionErrorHandler(error, searchMenuItemsFailureAction)),
        );
      }),
    );
