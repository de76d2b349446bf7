import { catchError, concat, concatMap, mergeMap, type Observable, of, takeUntil } from 'rxjs';
import type { ActionOf, ActionType, AppAction } from '#/state/actions';
import { hideLoadingAction } from '#/state/actions/app/common';
import { loadCustomerHomeAction, loadRecentAndFavoriteMenuItemsAction } from '#/state/actions/home/customerHome';
import * as favorites from '#/state/actions/menu/menuFavorites';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic, On } from '#/state/epics/runner';
import type * as services from '#/state/services/menu/menuFavorites';
import type { RootState } from '#/state/storeRef';

const FAVORITES_LIMIT = 10;

/** One that takes the place of another fits in any case. */
const hasRoom = ({ home }: RootState, { replacedFavoriteId }: favorites.FavoriteRequest) =>
  (home.favoriteMenuItems ?? []).filter(({ favoriteId }) => !replacedFavoriteId || favoriteId !== replacedFavoriteId)
    .length < FAVORITES_LIMIT;

/** One after the other: an order that has gone out renews several favourites at once, and none may be lost. */
const inTurn = <Type extends ActionType>(
  on: On,
  type: Type,
  run: (action: ActionOf<Type>) => Observable<AppAction>,
): Observable<AppAction> => on(type).pipe(concatMap(action => run(action).pipe(takeUntil(on(LOGOUT_SUCCESS)))));

/** Only the gateway knows what is saved after a change that failed: its answer alone may have been lost. */
const failChange = (
  error: unknown,
  failureAction: Parameters<typeof epicFailureActionErrorHandler>[1],
): Observable<AppAction> =>
  concat(
    epicFailureActionErrorHandler(error, failureAction, { isAwaited: true }),
    of(loadRecentAndFavoriteMenuItemsAction()),
  );

export const createFavoriteMenuItemEpic =
  (addFavorite: typeof services.addFavoriteMenuItem): Epic =>
  (on, getState) =>
    inTurn(on, favorites.FAVORITE_MENU_ITEM, favorite => {
      if (!hasRoom(getState(), favorite)) {
        return of(hideLoadingAction(), favorites.favoriteMaxLimitReachedOpenModalAction());
      }
      return addFavorite(favorite).pipe(
        mergeMap(reply => [
          favorites.favoriteMenuItemSuccessAction(reply, favorite),
          loadRecentAndFavoriteMenuItemsAction(),
        ]),
        catchError(error => failChange(error, favorites.favoriteMenuItemFailureAction)),
      );
    });

export const createUnfavoriteMenuItemEpic =
  (removeFavorite: typeof services.removeFavoriteMenuItem): Epic =>
  on =>
    inTurn(on, favorites.UNFAVORITE_MENU_ITEM, ({ favoriteId, isCombo }) =>
      removeFavorite(favoriteId, isCombo).pipe(
        mergeMap(reply => [
          favorites.unfavoriteMenuItemSuccessAction(reply, favoriteId),
          loadRecentAndFavoriteMenuItemsAction(),
        ]),
        catchError(error => failChange(error, favorites.unfavoriteMenuItemFailureAction)),
      ),
    );

export const renameFavoriteMenuItemEpic =
  (renameFavorite: typeof services.renameFavoriteMenuItem): Epic =>
  on =>
    // The gateway gets the action as it is.
    inTurn(on, favorites.RENAME_FAVORITE_MENU_ITEM, favorite =>
      renameFavorite(favorite).pipe(
        mergeMap(reply => [
          favorites.renameFavoriteMenuItemSuccessAction(reply, favorite),
          loadCustomerHomeAction(),
          loadRecentAndFavoriteMenuItemsAction(),
        ]),
        catchError(error => failChange(error, favorites.renameFavoriteMenuItemFailureAction)),
      ),
    );
