import { catchError, concat, map, mergeMap, type Observable, of, switchMap } from 'rxjs';
import type { Position } from '#/foundation/distance';
import { type ApiError, unknownPlace } from '#/foundation/errors';
import type { ActionOf, AppAction } from '#/state/actions';
import { unseen } from '#/state/actions/app/common';
import {
  ADD_FAVORITES,
  ADD_FAVORITES_SUCCESS,
  addFavoritesFailureAction,
  addFavoritesSuccessAction,
  finishLoadingStoresAction,
  GET_RECENT_STORES,
  GET_STORES,
  getRecentStoresFailureAction,
  getRecentStoresSuccessAction,
  getStoresAction,
  getStoresFailureAction,
  getStoresSuccessAction,
  getStoresUnauthFailureAction,
  getStoresUnauthSuccessAction,
  parseAddedFavorite,
  parseLocationsReply,
  parseRecentStores,
  parseStoresReply,
  REMOVE_FAVORITES,
  REMOVE_FAVORITES_SUCCESS,
  removeFavoritesFailureAction,
  removeFavoritesSuccessAction,
  storesFavoriteMaxLimitReachedOpenModalAction,
} from '#/state/actions/stores/stores';
import { loadOrderingSummaryAction } from '#/state/actions/tracking/orderingSummary';
import { epicFailureActionErrorHandler, nameMissingAnswer } from '#/state/epics/failure';
import { findPhone } from '#/state/epics/findPhone';
import { inTurn } from '#/state/epics/inTurn';
import { loadPast } from '#/state/epics/loadOn';
import { look } from '#/state/epics/lookAgain';
import { watchFailure } from '#/state/epics/pageFailure';
import type { Epic } from '#/state/epics/runner';
import type { getCurrentPosition } from '#/state/services/app/location';
import type * as services from '#/state/services/stores/stores';
import type { RootState } from '#/state/storeRef';

type Search = ActionOf<typeof GET_STORES>;
type Fail = ReturnType<typeof watchFailure>;

const centerOf = ({ shouldUpdateCenter, centerName }: Search, coords: Position) =>
  shouldUpdateCenter ? { coords, name: centerName } : null;

/** Searches around the given place, or around the phone. */
export const createGetStoresEpic =
  (
    getPosition: typeof getCurrentPosition,
    getStores: typeof services.getStores,
    getStoresForGuest: typeof services.getStoresForUnauthenticatedCustomer,
  ): Epic =>
  (on, getState) => {
    const locatePhone = () =>
      findPhone(getPosition, !getState().deviceSettings.isLocationServicesEnabled, 'createGetStoresEpic');

    const searchForCustomer = (search: Search, place: Position, fail: Fail): Observable<AppAction> =>
      loadPast(on, [ADD_FAVORITES_SUCCESS, REMOVE_FAVORITES_SUCCESS], () =>
        getStores(place).pipe(
          map(reply =>
            getStoresSuccessAction(
              parseStoresReply(reply),
              place,
              centerOf(search, place),
              search.shouldEvaluateGorvane,
            ),
          ),
          catchError(error => fail(error, getStoresFailureAction)),
        ),
      );

    // The loading overlay doesn't know the outcomes of a guest's search, so that it is lowered by hand.
    const searchForGuest = (search: Search, place: Position, fail: Fail): Observable<AppAction> =>
      getStoresForGuest(place).pipe(
        mergeMap(reply => [
          getStoresUnauthSuccessAction(parseLocationsReply(reply), place, centerOf(search, place)),
          finishLoadingStoresAction(),
        ]),
        catchError(error => concat(of(finishLoadingStoresAction()), fail(error, getStoresUnauthFailureAction))),
      );

    return on(GET_STORES).pipe(
      switchMap(search => {
        const searchAround = getState().session.authorized ? searchForCustomer : searchForGuest;
        const fail = watchFailure(getState, search);
        return (search.skipLocationDetails ? of(search.coords) : locatePhone()).pipe(
          switchMap(place =>
            place
              ? searchAround(search, { latitude: place.latitude, longitude: place.longitude }, fail)
              : fail(unknownPlace, getStoresFailureAction),
          ),
        );
      }),
    );
  };

/** Repeats the last search unseen. Without one it searches around the phone, if that may be located. */
function repeatSearch({ stores, deviceSettings }: Pick<RootState, 'stores' | 'deviceSettings'>) {
  if (stores.center) return [unseen(getStoresAction(true, stores.center.coords))];
  return deviceSettings.isLocationServicesEnabled ? [unseen(getStoresAction(false))] : [];
}

/**
 * Only the gateway knows which stores are favourites now. It is asked once: later the customer may have searched elsewhere.
 */
const failFavorite = (error: unknown, failureAction: (record: ApiError) => AppAction, state: RootState) =>
  concat(
    epicFailureActionErrorHandler(nameMissingAnswer(error), failureAction, { isAwaited: true }),
    look(repeatSearch(state)),
  );

export const createAddFavoritesEpic =
  (addFavorites: typeof services.addFavorites): Epic =>
  (on, getState) =>
    inTurn(on, ADD_FAVORITES, ({ favoriteType, locationID, showMaxModal }) =>
      addFavorites({ favoriteType, locationID }).pipe(
        mergeMap(reply => [
          addFavoritesSuccessAction(reply, parseAddedFavorite(reply, locationID)),
          ...(showMaxModal ? [storesFavoriteMaxLimitReachedOpenModalAction()] : []),
          loadOrderingSummaryAction(),
          // The answer may leave out the id of the new favourite, which is needed to remove it again.
          ...(reply.customerFavoriteID && reply.location ? [] : repeatSearch(getState())),
        ]),
        catchError(error => failFavorite(error, addFavoritesFailureAction, getState())),
      ),
    );

export const createRemoveFavoritesEpic =
  (removeFavorites: typeof services.removeFavorites): Epic =>
  (on, getState) =>
    inTurn(on, REMOVE_FAVORITES, ({ favoriteID, shouldReloadStores }) =>
      removeFavorites({ favoriteID }).pipe(
        mergeMap(reply => [
          removeFavoritesSuccessAction(reply, favoriteID),
          loadOrderingSummaryAction(),
          ...(shouldReloadStores ? repeatSearch(getState()) : []),
        ]),
        catchError(error => failFavorite(error, removeFavoritesFailureAction, getState())),
      ),
    );

export const createGetRecentStoresEpic =
  (getRecentStores: typeof services.getRecentStores): Epic =>
  (on, getState) =>
    on(GET_RECENT_STORES).pipe(
      switchMap(load => {
        const fail = watchFailure(getState, load);
        return getRecentStores().pipe(
          map(({ recentStores }) => parseRecentStores(recentStores, getState().stores.favoriteStores)),
          map(getRecentStoresSuccessAction),
          catchError(error => fail(error, getRecentStoresFailureAction)),
        );
      }),
    );
