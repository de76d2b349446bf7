/*
 * Loads the pickup schedule of a store and turns the reply into a success or failure action. A
 * newer load replaces one still under way, so a late reply for the former store can't overwrite
 * it.
 */
import { catchError, map, switchMap } from 'rxjs';
import { orderCheckoutNoAvailableTimesError, ServerApiErrorStatusCode } from '#/foundation/errors';
import {
  LOAD_SCHEDULE,
  loadScheduleFailureAction,
  loadScheduleSuccessAction,
} from '#/state/actions/checkout/pickupSchedule';
import { trackWhenNoIntervalAvailable } from '#/state/analytics/pickup';
import { watchFailure } from '#/state/epics/pageFailure';
import type { Epic } from '#/state/epics/runner';
import type { getPickupSchedule } from '#/state/services/checkout/pickupSchedule';

export const createPickupScheduleEpic =
  (getSchedule: typeof getPickupSchedule): Epic =>
  (on, getState) =>
    on(LOAD_SCHEDULE).pipe(
      switchMap(load => {
        // Set up before the request, so that a failure can be judged by whether the customer is
        // still on the page that asked.
        const fail = watchFailure(getState, load);
        return getSchedule(load.storeNumber, load.deliveryMethod).pipe(
          map(reply => {
            if (reply.httpStatus === ServerApiErrorStatusCode.API_204_Code) {
              return loadScheduleFailureAction(orderCheckoutNoAvailableTimesError);
            }
            // An empty schedule is tracked but still counts as loaded; only a 204 is a failure.
            if (!reply.intervals?.length) trackWhenNoIntervalAvailable();
            return loadScheduleSuccessAction(reply);
          }),
          catchError(error => fail(error, loadScheduleFailureAction)),
        );
      }),
    );
