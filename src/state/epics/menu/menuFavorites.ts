/*
 * Sends each change to the favourites and follows it with a reload of the lists. Changes of one
 * kind go through `inTurn`, one after another, so that none is lost when several come together.
 * The success action goes out before the reload and carries what was asked for, which lets the
 * state show the change even if the reload fails. After a failed request the lists are loaded as
 * well.
 */
import { catchError, concat, mergeMap, type Observable, of } from 'rxjs';
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { loadCustomerHomeAction, loadRecentAndFavoriteMenuItemsAction } from '#/state/actions/home/customerHome';
import * as favorites from '#/state/actions/menu/menuFavorites';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { inTurn } from '#/state/epics/inTurn';
import type { Epic } from '#/state/epics/runner';
import type * as services from '#/state/services/menu/menuFavorites';
import type { RootState } from '#/state/storeRef';

/**
 * The comparison with it is strict: nine held leave room for a tenth, ten leave none. Lists that
 * aren't loaded count as empty, so the check then lets the request through.
 */
const FAVORITES_LIMIT = 10;

const tooMany: ApiError = { error: 'MAXIMUM_REACHED', description: 'There are as many favorites as there can be.' };

/** A favourite that replaces another one fits in any case. */
const hasRoom = ({ home }: RootState, { replacedFavoriteId }: favorites.FavoriteRequest) =>
  (home.favoriteMenuItems ?? []).filter(({ favoriteId }) => !replacedFavoriteId || favoriteId !== replacedFavoriteId)
    .length < FAVORITES_LIMIT;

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
    // An order that has gone out renews several at once.
    inTurn(on, favorites.FAVORITE_MENU_ITEM, favorite => {
      // Checked before anything is sent. The failure action ends the attempt in the state, and the
      // dialog tells the customer why.
      if (!hasRoom(getState(), favorite)) {
        return of(favorites.favoriteMenuItemFailureAction(tooMany), favorites.favoriteMaxLimitReachedOpenModalAction());
      }
      // The `catchError` belongs to this one request, so a failure doesn't stop the favourites
      // that come after it.
      return addFavorite(favorite).pipe(
        mergeMap(reply => [
          favorites.favoriteMenuItemSuccessAction(reply, favorite),
          loadRecentAndFavoriteMenuItemsAction(),
        ]),
        catchError(error => failChange(error, favorites.favoriteMenuItemFailureAction)),
      );
    });

/**
 * The id goes along with the reply, so that the favourite can be taken off the lists before the
 * reload answers.
 */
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

/**
 * Loads the customer's home anew too, which adding and removing don't do.
 */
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
