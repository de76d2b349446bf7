import { catchError, map, mergeMap, switchMap } from 'rxjs';
import { getInAppFuelStoreLimit, getInAppFuelStoreSearchRadiusInMeters } from '#/foundation/commonUtils';
import { getDistanceBetweenCoordinates, type Position } from '#/foundation/distance';
import { unknownPlace } from '#/foundation/errors';
import { requireEntries } from '#/foundation/sent';
import { getDeviceCoordinatesSuccessAction } from '#/state/actions/app/deviceSettings';
import * as fuel from '#/state/actions/fuel/fuel';
import {
  GET_FUEL_PAYMENT_METHODS,
  getFuelPaymentMethodsFailureAction,
  getFuelPaymentMethodsSuccessAction,
} from '#/state/actions/fuel/fuelPayment';
import { epicFailureActionErrorHandler, failOnPage } from '#/state/epics/failure';
import { findPhone } from '#/state/epics/findPhone';
import type { Epic } from '#/state/epics/runner';
import type { getCurrentPosition } from '#/state/services/app/location';
import type * as services from '#/state/services/fuel/fuel';

type GetPosition = typeof getCurrentPosition;

export const createGetFuelStoresEpic =
  (getPosition: GetPosition, getFuelStores: typeof services.getFuelStores): Epic =>
  (on, getState) =>
    on(fuel.GET_FUEL_STORES).pipe(
      switchMap(({ coordinates, skipLocationDetails }) => {
        const limit = getInAppFuelStoreLimit(getState().session.preferences);
        const search = (place: Position) =>
          getFuelStores(place, limit).pipe(
            map(reply => fuel.getFuelStoresSuccessAction(requireEntries(reply.fuelStores), place)),
          );
        return findPhone(getPosition, skipLocationDetails, 'createGetFuelStoresEpic').pipe(
          switchMap(phonePlace => {
            const place = skipLocationDetails ? coordinates : phonePlace;
            if (!place) throw unknownPlace;
            return search(place);
          }),
          catchError(error => epicFailureActionErrorHandler(error, fuel.getFuelStoresFailureAction)),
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

export const createLoadFuelHomeDataEpic =
  (getPosition: GetPosition, loadFuelHomeData: typeof services.loadFuelHomeData): Epic =>
  (on, getState) =>
    on(fuel.LOAD_FUEL_HOME_DATE).pipe(
      switchMap(({ skipLocationDetails, preserveSelectedFuelStore }) => {
        const { session, deviceSettings } = getState();
        const isSkipped = skipLocationDetails || !deviceSettings.isLocationServicesEnabled;
        return findPhone(getPosition, isSkipped, 'createLoadFuelHomeDataEpic').pipe(
          switchMap(place =>
            loadFuelHomeData(place, getInAppFuelStoreSearchRadiusInMeters(session.preferences)).pipe(
              map(fuel.parseFuelHome),
              mergeMap(home => [
                fuel.loadFuelHomeDataSuccessAction(home, place, preserveSelectedFuelStore),
                // Not knowing where the phone is now is no reason to forget where it was.
                ...(place ? [getDeviceCoordinatesSuccessAction(place)] : []),
              ]),
            ),
          ),
          catchError(error => {
            // Without anything to show the tab says so itself, and who has claimed a reward was told how that went.
            const isTold = !getState().fuel.currentFuelOrder || skipLocationDetails;
            const fail = isTold ? failOnPage : epicFailureActionErrorHandler;
            return fail(error, fuel.loadFuelHomeDataFailureAction);
          }),
        );
      }),
    );

export const createGetFuelPaymentMethodsEpic =
  (getFuelPaymentMethods: typeof services.getFuelPaymentMethods): Epic =>
  (on, getState) =>
    on(GET_FUEL_PAYMENT_METHODS).pipe(
      switchMap(({ storeId }) =>
        getFuelPaymentMethods(storeId).pipe(
          map(reply => fuel.parseFuelPaymentMethods(reply, getState().deviceSettings.deviceCanMakeMobilePayment)),
          map(methods => getFuelPaymentMethodsSuccessAction(methods, getState().fuel.addedPaymentMethod)),
          catchError(error => failOnPage(error, getFuelPaymentMethodsFailureAction)),
        ),
      ),
    );
