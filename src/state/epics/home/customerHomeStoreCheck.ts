/*
 * Waits four seconds after a check is requested, then asks with the customer's position about the
 * store of their order. If the answer names a store, a modal opens with it, the distance and the
 * time; a 204 or an answer without a store opens nothing. A newer check that passes the filter
 * replaces one still running.
 */
import { catchError, delay, EMPTY, filter, map, of, switchMap } from 'rxjs';
import { ServerApiErrorStatusCode } from '#/foundation/errors';
import { noAction } from '#/state/actions/app/common';
import { openModalAction } from '#/state/actions/app/modal';
import { VERIFY_ORDER_STORE_LOCATION } from '#/state/actions/home/customerHome';
import { reportFailure } from '#/state/epics/report';
import type { Epic } from '#/state/epics/runner';
import { type getCurrentPosition, handleLocationError } from '#/state/services/app/location';
import type { getVerifyOrderStoreLocation } from '#/state/services/home/customerHome';

/** Home comes first. */
const PATIENCE = 4000;

/** Tells a customer who has gone to the wrong store for an order. */
export const createVerifyOrderStoreLocationEpic =
  (getPosition: typeof getCurrentPosition, verifyLocation: typeof getVerifyOrderStoreLocation): Epic =>
  (on, getState) =>
    on(VERIFY_ORDER_STORE_LOCATION).pipe(
      delay(PATIENCE),
      // Home may have shown the order as it was last time.
      filter(({ storeNumber }) => {
        // Read after the delay, so a Home that was loaded meanwhile counts. Pending and completed
        // orders both qualify, and a missing list counts as empty.
        const { pendingOrders, completedOrders } = getState().home;
        return [...(pendingOrders ?? []), ...(completedOrders ?? [])].some(order => order.storeNumber === storeNumber);
      }),
      switchMap(({ storeNumber }) =>
        getPosition(false).pipe(
          catchError(error => {
            // Without a position because of an error, EMPTY ends this check before the service is
            // asked.
            handleLocationError(error, 'createVerifyOrderStoreLocationEpic');
            return EMPTY;
          }),
          switchMap(position => verifyLocation(storeNumber, position?.coords)),
          map(({ httpStatus, distance, time, store }) =>
            httpStatus === ServerApiErrorStatusCode.API_204_Code || !store
              ? noAction()
              : openModalAction('VERIFY_ORDER_STORE_LOCATION_MODAL', {
                  distance: distance ?? undefined,
                  time: time ?? undefined,
                  orderStore: store,
                }),
          ),
          catchError(error => {
            // Caught inside switchMap, so a failed check is reported and later ones are still
            // heard.
            reportFailure(error, 'createVerifyOrderStoreLocationEpic()');
            return of(noAction());
          }),
        ),
      ),
    );
