import {
  catchError,
  concat,
  EMPTY,
  endWith,
  map,
  merge,
  type Observable,
  of,
  shareReplay,
  switchMap,
  take,
  takeUntil,
  timer,
} from 'rxjs';
import { getInAppFuelStoreLimit, getInAppFuelStoreSearchRadiusInMeters } from '#/foundation/commonUtils';
import { getDistanceBetweenCoordinates, type Position } from '#/foundation/distance';
import { unknownPlace } from '#/foundation/errors';
import { entriesOf } from '#/foundation/sent';
import type { AppAction } from '#/state/actions';
import { getDeviceCoordinatesSuccessAction } from '#/state/actions/app/deviceSettings';
import * as fuel from '#/state/actions/fuel/fuel';
import {
  GET_FUEL_PAYMENT_METHODS,
  getFuelPaymentMethodsFailureAction,
  getFuelPaymentMethodsSuccessAction,
} from '#/state/actions/fuel/fuelPayment';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { epicFailureActionErrorHandler, failOnPage } from '#/state/epics/failure';
import { findPhone } from '#/state/epics/findPhone';
import { watchFailure } from '#/state/epics/pageFailure';
import type { Epic } from '#/state/epics/runner';
import { watchPlace } from '#/state/epics/visit';
import type { getCurrentPosition } from '#/state/services/app/location';
import type * as services from '#/state/services/fuel/fuel';

type GetPosition = typeof getCurrentPosition;

export const createGetFuelStoresEpic =
  (getPosition: GetPosition, getFuelStores: typeof services.getFuelStores): Epic =>
  (on, getState) =>
    on(fuel.GET_FUEL_STORES).pipe(
      switchMap(wish => {
        const { coordinates, skipLocationDetails } = wish;
        const fail = watchFailure(getState, wish);
        const limit = getInAppFuelStoreLimit(getState().session.preferences);
        const search = (place: Position) =>
          getFuelStores(place, limit).pipe(
            map(reply => fuel.getFuelStoresSuccessAction(entriesOf(reply.fuelStores), place)),
          );
        return findPhone(getPosition, skipLocationDetails, 'createGetFuelStoresEpic').pipe(
          switchMap(phonePlace => {
            const place = skipLocationDetails ? coordinates : phonePlace;
            if (!place) throw unknownPlace;
            return search(place);
          }),
          catchError(error => fail(error, fuel.getFuelStoresFailureAction)),
        );
      }),
    );

/** Tells how far the chosen store is; it stays chosen if nobody knows. */
export const createSetSelectedFuelStoreEpic =
  (getPosition: GetPosition): Epic =>
  (on, getState) =>
    on(fuel.SET_SELECTED_FUEL_STORE).pipe(
      switchMap(({ selectedFuelStore: store }) =>
        findPhone(
          getPosition,
          !getState().deviceSettings.isLocationServicesEnabled,
          'createSetSelectedFuelStoreEpic',
        ).pipe(
          map(phonePlace => getDistanceBetweenCoordinates(phonePlace, store.geoLocation)),
          map(distance => fuel.setSelectedFuelStoreSuccessAction({ ...store, distance })),
        ),
      ),
    );

/** The tab needs no position. Only one that comes at once is waited for, so that the nearest store is there from the start. */
const PATIENCE_MS = 1000;

export const createLoadFuelHomeDataEpic =
  (getPosition: GetPosition, loadFuelHomeData: typeof services.loadFuelHomeData): Epic =>
  (on, getState) => {
    const load = (place?: Position) =>
      loadFuelHomeData(place, getInAppFuelStoreSearchRadiusInMeters(getState().session.preferences)).pipe(
        map(fuel.parseFuelHome),
      );

    /** The tab is shown by now. Only the nearest store changes, or the distance to the one that was chosen. */
    function locate(place: Position, preserveSelectedFuelStore: boolean): Observable<AppAction> {
      const { selectedFuelStore: store, isStoreKept } = getState().fuel.currentFuelOrder ?? {};
      if (store && (isStoreKept || preserveSelectedFuelStore)) {
        const distance = getDistanceBetweenCoordinates(place, store.geoLocation);
        return of(fuel.setSelectedFuelStoreSuccessAction({ ...store, distance }));
      }
      return load(place).pipe(
        map(({ fuelStores }) => fuel.setNearestFuelStoreAction(fuelStores, place)),
        catchError(() => EMPTY),
      );
    }

    return on(fuel.LOAD_FUEL_HOME_DATE).pipe(
      switchMap(({ skipLocationDetails, preserveSelectedFuelStore }) => {
        const isThere = watchPlace(getState);
        const { fuel: known, deviceSettings } = getState();
        // A load for the rewards alone keeps the store. Where there is none yet, it goes on with the search that it takes over.
        const needsNoPlace = skipLocationDetails && Boolean(known.currentFuelOrder?.selectedFuelStore);
        const isSkipped = needsNoPlace || !deviceSettings.isLocationServicesEnabled;
        const phonePlace = findPhone(getPosition, isSkipped, 'createLoadFuelHomeDataEpic').pipe(shareReplay(1));

        const show = (place: Position | undefined, keepsStore: boolean) =>
          load(place).pipe(map(home => fuel.loadFuelHomeDataSuccessAction(home, place, keepsStore)));
        // Where the phone can't be found, its last known place stays.
        const note = (place?: Position) => (place ? of(getDeviceCoordinatesSuccessAction(place)) : EMPTY);
        const showInTime = phonePlace.pipe(
          switchMap(place => concat(show(place, preserveSelectedFuelStore), note(place))),
        );
        const showFirst = concat(
          show(undefined, true),
          phonePlace.pipe(
            switchMap(place => (place ? concat(note(place), locate(place, preserveSelectedFuelStore)) : EMPTY)),
          ),
        );
        const isInTime = merge(phonePlace.pipe(map(() => true)), timer(PATIENCE_MS).pipe(map(() => false)));
        return isInTime.pipe(
          take(1),
          switchMap(isFound => (isFound ? showInTime : showFirst)),
          catchError(error => {
            // Without anything to show the tab says so itself, and who has claimed a reward was told how that went. Who has gone on
            // doesn't need it.
            const isTold = !getState().fuel.currentFuelOrder || skipLocationDetails || !isThere();
            const fail = isTold ? failOnPage : epicFailureActionErrorHandler;
            return fail(error, fuel.loadFuelHomeDataFailureAction);
          }),
          takeUntil(on(LOGOUT_SUCCESS)),
          endWith(fuel.endFuelStoreSearchAction()),
        );
      }),
    );
  };

export const createGetFuelPaymentMethodsEpic =
  (getFuelPaymentMethods: typeof services.getFuelPaymentMethods): Epic =>
  (on, getState) =>
    on(GET_FUEL_PAYMENT_METHODS).pipe(
      switchMap(action =>
        getFuelPaymentMethods(action.storeId).pipe(
          map(reply => fuel.parseFuelPaymentMethods(reply, getState().deviceSettings.deviceCanMakeMobilePayment)),
          map(methods => getFuelPaymentMethodsSuccessAction(methods, action.isAmountKept)),
          // What is known stays, unless somebody waits for more.
          catchError(error =>
            getState().fuel.isLoading ? failOnPage(error, getFuelPaymentMethodsFailureAction) : EMPTY,
          ),
        ),
      ),
    );
