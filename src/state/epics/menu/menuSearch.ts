/*
 * Searches the menu for what the customer types, once the typing has paused, and keeps only what
 * can be ordered. New text, a cleared field and a sign-out share one stream, so each of them ends
 * the search before it, whether that still waits or is already under way. The answer is filtered
 * by the state at the moment it arrives.
 */
import { catchError, EMPTY, map, merge, switchMap, timer } from 'rxjs';
import { isDelivery } from '#/foundation/isDelivery';
import { findInMenu } from '#/state/actions/menu/menuPaths';
import {
  type MenuSearchItem,
  parseSearchMenuItems,
  RESET_MENU_ITEM_SEARCH,
  SEARCH_MENU_ITEMS,
  searchMenuItemsFailureAction,
  searchMenuItemsSuccessAction,
} from '#/state/actions/menu/menuSearch';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { watchFailure } from '#/state/epics/pageFailure';
import type { Epic } from '#/state/epics/runner';
import { getWithheldCategories, hasMenuOfOrderStore } from '#/state/reducers/menu/menuSelectors';
import type { searchForMenuItem } from '#/state/services/menu/menu';

/** Whoever types faster than this is still typing. */
const TYPING_PAUSE = 300;

export const createSearchMenuItemsEpic =
  (search: typeof searchForMenuItem): Epic =>
  (on, getState) =>
    merge(on(SEARCH_MENU_ITEMS), on(RESET_MENU_ITEM_SEARCH), on(LOGOUT_SUCCESS)).pipe(
      switchMap(action => {
        // A reset or a sign-out needs no result; its arrival alone has already made `switchMap`
        // drop the running search.
        if (action.type !== SEARCH_MENU_ITEMS) return EMPTY;
        const fail = watchFailure(getState, action);
        // Text typed at 0 ms and again at 200 ms is searched for once, at 500 ms. The `catchError`
        // sits in this inner pipe, so a failure leaves the outer stream listening.
        return timer(TYPING_PAUSE).pipe(
          switchMap(() => search(action.storeNumber, action.searchText)),
          map(({ menuItems }) => {
            // Read on arrival, because the delivery method or the menu may have changed since the
            // text was typed.
            const state = getState();
            const withheld = getWithheldCategories(state);
            // The search knows what a store makes, its menu for deliveries what of that is brought.
            const isOffered = (item: MenuSearchItem) =>
              !isDelivery(state.orderSetup) ||
              !hasMenuOfOrderStore(state) ||
              findInMenu(item, state.menu.categories) !== undefined;
            const found = parseSearchMenuItems(menuItems).filter(isOffered);
            // Withheld categories are removed for pickup and delivery alike, whereas `isOffered`
            // lets everything pass unless a delivery has the menu of its own store.
            return searchMenuItemsSuccessAction(found.filter(({ categoryName }) => !withheld.includes(categoryName)));
          }),
          catchError(error => fail(error, searchMenuItemsFailureAction)),
        );
      }),
    );
