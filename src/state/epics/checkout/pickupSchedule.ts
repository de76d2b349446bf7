import { catchError, map, switchMap } from 'rxjs';
import { orderCheckoutNoAvailableTimesError, ServerApiErrorStatusCode } from '#/foundation/errors';
import {
  LOAD_SCHEDULE,
  loadScheduleFailureAction,
  loadScheduleSuccessAction,
} from '#/state/actions/checkout/pickupSchedule';
import { trackWhenNoIntervalAvailable } from '#/state/analytics/pickup';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type { getPickupSchedule } from '#/state/services/checkout/pickupSchedule';

export const createPickupScheduleEpic =
  (getSchedule: typeof getPickupSchedule): Epic =>
  on =>
    on(LOAD_SCHEDULE).pipe(
      switchMap(({ storeNumber, deliveryMethod }) =>
        getSchedule(storeNumber, deliveryMethod).pipe(
          map(reply => {
            if (reply.httpStatus === ServerApiErrorStatusCode.API_204_Code) {
              return loadScheduleFailureAction(orderCheckoutNoAvailableTimesError);
            }
            if (!reply.intervals?.length) trackWhenNoIntervalAvailable();
            return loadScheduleSuccessAction(reply);
          }),
          catchError(error => epicFailureActionErrorHandler(error, loadScheduleFailureAction)),
        ),
      ),
    );
