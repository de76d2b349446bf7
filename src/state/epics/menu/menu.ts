/*
 * Answers each request for a menu with one call for the order's store, then with actions that save
 * the menu, tidy up after the store search and move the customer on. A newer request replaces the
 * one under way, and clearing the menu or signing out ends it. A failure is reported, then either
 * reopens the choice of store with a dialog or, for a mere reload, is just recorded. The second
 * epic asks for an unseen reload after a long absence, but not while a load is running, since its
 * request would replace that one.
 */
import {
  catchError,
  concat,
  filter,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  switchMap,
  takeUntil,
  throwError,
  withLatestFrom,
} from 'rxjs';
import { isRecord, resetTabBarAndNavigateToTabScreen } from '#/foundation/commonUtils';
import { LONG_AWAY_MS } from '#/foundation/constants';
import { API_CALL_CATEGORY, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { ErrorMapping, ServerApiErrorStatusCode, storeMenuError } from '#/foundation/errors';
import { isDelivery } from '#/foundation/isDelivery';
import { backAction, navigateAction, resetAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { hideLoadingAction, unseen } from '#/state/actions/app/common';
import { OrderSetupEdit, setTemporaryOrderSetupConfigurationsAction } from '#/state/actions/bag/orderSetup';
import { loadRecentAndFavoriteMenuItemsAction } from '#/state/actions/home/customerHome';
import {
  CLEAR_MENU,
  LOAD_MENU,
  loadMenuAction,
  loadMenuFailureAction,
  loadMenuSuccessAction,
} from '#/state/actions/menu/menu';
import { type Menu, parseMenu } from '#/state/actions/menu/menuRecord';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { clearSearchResultsAction } from '#/state/actions/stores/placeSearch';
import { clearStoresAction, setFromRecentFavoritesAction } from '#/state/actions/stores/stores';
import { onReturn } from '#/state/epics/onReturn';
import { watchFailure } from '#/state/epics/pageFailure';
import type { Epic } from '#/state/epics/runner';
import { watchLeaving } from '#/state/epics/visit';
import { getWithheldCategories, hasMenuOfOrderStore } from '#/state/reducers/menu/menuSelectors';
import type { getMenu } from '#/state/services/menu/menu';
import type { RootState } from '#/state/storeRef';

const showBag = () => resetAction(1, [navigateAction(to('Tabs')), navigateAction(to('OrderBag'))]);

/** Back to where the customer changed the store, or on to the menu. */
function showOrder({ orderSetup, home, stores }: RootState): AppAction {
  // An unknown count is taken as 0. With the flag set, 0 or 1 items lead to the bag and 2 lead to
  // the menu.
  const isFirstSavedItem = stores.fromRecentFavoriteFlow && (home.itemsInCart ?? 0) <= 1;
  // Comes first, so a customer who changed only the store goes back even with a first saved item
  // in the bag.
  if (orderSetup.orderSetupEditType === OrderSetupEdit.SELECTED_STORE_ONLY) return backAction();
  if (orderSetup.orderSetupEditType === OrderSetupEdit.RESET_ONLY || isFirstSavedItem) return showBag();
  return resetTabBarAndNavigateToTabScreen('OrderRoot');
}

/**
 * Reads the code from a record such as `{ error: 'SE500' }`. An ordinary `Error` has no such field
 * and gives undefined.
 */
const codeOf = (error: unknown) => (isRecord(error) && typeof error.error === 'string' ? error.error : undefined);

/**
 * What was caught may be a plain record without a stack, so a new `Error` with a fixed message is
 * sent and the details travel as extras.
 */
function reportMenuFailure(error: unknown, flow: 'bag' | 'Select-Store') {
  captureException(new Error('menu-error'), {
    extra: {
      errorCode: codeOf(error) ?? 'not available',
      flow,
      caughtIn: 'createLoadMenuEpic()',
      stackTrace: (error instanceof Error && error.stack) || 'not available',
    },
  });
}

/** The choice goes back to where it can be made again. */
function chooseAgain(
  error: unknown,
  { orderSetup }: RootState,
  fail: ReturnType<typeof watchFailure>,
): Observable<AppAction> {
  // The order's own setup overwrites the temporary one. `concat` sends this and hides the loading
  // sign before the dialog opens.
  const { deliveryMethod, orderSelectedStore, orderSetupEditType } = orderSetup;
  return concat(
    of(
      setTemporaryOrderSetupConfigurationsAction(deliveryMethod, orderSelectedStore, orderSetupEditType),
      hideLoadingAction(),
    ),
    fail(storeMenuError(codeOf(error)), loadMenuFailureAction, { confirmText: 'Select a Store' }),
  );
}

/**
 * A 204 has no body to parse. The throw happens inside `map`, so it reaches the epic's
 * `catchError` like a refused request, and as a record it carries a code for `codeOf`.
 */
function checkIsMenu({ httpStatus }: { httpStatus: number }) {
  if (httpStatus !== ServerApiErrorStatusCode.API_204_Code) return;
  captureSentryBreadcrumb('GET menu/storeId returned 204', API_CALL_CATEGORY);
  throw { error: ErrorMapping.STORE_MENU_204 };
}

function requestMenu(loadMenu: typeof getMenu, state: RootState): Observable<Menu> {
  const { deliveryMethod, orderSelectedStore } = state.orderSetup;
  // Returns a failing stream instead of throwing: a throw here would happen before the caller's
  // `catchError` is attached, and would end the whole epic.
  if (!orderSelectedStore?.storeNumber) return throwError(() => new Error('No store is chosen'));
  const { storeNumber } = orderSelectedStore;
  return loadMenu({ storeNumber, deliveryMethod, digitalCustomerId: state.home.digitalCustomerId }).pipe(
    map(reply => {
      checkIsMenu(reply);
      // The menu's own store number is kept as it is written, for example R-571; the requested one
      // only fills in when the menu has none.
      const menu = parseMenu(reply, getWithheldCategories(state));
      return { ...menu, storeNumber: menu.storeNumber ?? storeNumber };
    }),
  );
}

/**
 * The order's number goes along beside the menu, whose own number may be written differently, so
 * that the two can still be matched.
 */
const toSuccess = (menu: Menu, { orderSetup }: RootState) =>
  loadMenuSuccessAction(menu, isDelivery(orderSetup), orderSetup.orderSelectedStore?.storeNumber);

export const createLoadMenuEpic =
  (loadMenu: typeof getMenu): Epic =>
  (on, getState) =>
    on(LOAD_MENU).pipe(
      switchMap(load => {
        const { reloadMenuOnly } = load;
        // One snapshot serves the whole request. `showOrder` still sees the saved-item flag in it,
        // although the action that clears the flag goes out just before.
        const state = getState();
        const fail = watchFailure(getState, load);
        // `withLatestFrom` drops a menu that arrives before the watch has given a value, so
        // `watchLeaving` has to give one as soon as it is subscribed to.
        return requestMenu(loadMenu, state).pipe(
          withLatestFrom(watchLeaving(on)),
          mergeMap(([menu, hasLeft]): AppAction[] => [
            // Who hasn't asked for it may be choosing another store.
            ...('isUnseen' in load
              ? [unseen(toSuccess(menu, state))]
              : [
                  toSuccess(menu, state),
                  clearStoresAction(),
                  clearSearchResultsAction(),
                  hideLoadingAction(),
                  setFromRecentFavoritesAction(false),
                ]),
            ...(reloadMenuOnly || hasLeft ? [] : [showOrder(state)]),
            // What the customer had before may not be had at this store.
            unseen(loadRecentAndFavoriteMenuItemsAction()),
          ]),
          catchError((error): Observable<AppAction> => {
            // Caught inside `switchMap`, so only this request ends and the epic goes on listening.
            // Even a failure that the customer doesn't see is reported.
            reportMenuFailure(error, reloadMenuOnly ? 'bag' : 'Select-Store');
            if (!reloadMenuOnly) return chooseAgain(error, state, fail);
            // A reload opens no dialog. If it was unseen, its failure is unseen too and the
            // loading sign is left alone, as it may belong to something else.
            const failed = loadMenuFailureAction(storeMenuError(codeOf(error)));
            return 'isUnseen' in load ? of(unseen(failed)) : of(failed, hideLoadingAction());
          }),
          // A menu that nobody waits for any longer must not lead anywhere.
          takeUntil(merge(on(CLEAR_MENU), on(LOGOUT_SUCCESS))),
        );
      }),
    );

/** What is sold out, and what it costs, changes while the app is away. */
export const renewMenuEpic: Epic = (on, getState) =>
  onReturn(on).pipe(
    filter(awayMs => awayMs > LONG_AWAY_MS && hasMenuOfOrderStore(getState()) && !getState().menu.isLoading),
    map(() => unseen(loadMenuAction(true))),
  );
