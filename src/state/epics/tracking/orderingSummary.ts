/*
 * Loads the ordering summary on LOAD_ORDERING_SUMMARY and turns the reply into a success action,
 * nudging the phone when the bag holds more than before. switchMap drops a load that still waits
 * when the next one starts, and a logout ends it with neither outcome.
 */
import { catchError, map, switchMap, takeUntil } from 'rxjs';
import { nudge } from '#/platform/haptics';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import {
  LOAD_ORDERING_SUMMARY,
  loadOrderingSummaryFailureAction,
  loadOrderingSummarySuccessAction,
  type OrderingSummaryReply,
} from '#/state/actions/tracking/orderingSummary';
import { watchFailure } from '#/state/epics/pageFailure';
import type { Epic } from '#/state/epics/runner';
import type { getOrderingSummary } from '#/state/services/tracking/orderingSummary';
import type { RootState } from '#/state/storeRef';

/** Before the first summary nobody knows whether the bag has grown. */
const hasGrown = ({ cartOrderId, itemsInCart }: RootState['orderingSummary'], reply: OrderingSummaryReply) =>
  cartOrderId !== 0 && itemsInCart < (reply.itemsInCart ?? 0);

export const createLoadOrderingSummaryEpic =
  (getSummary: typeof getOrderingSummary): Epic =>
  (on, getState) =>
    on(LOAD_ORDERING_SUMMARY).pipe(
      switchMap(load => {
        // Read before the request, so that the reply is compared with the bag as it was when the
        // load began.
        const before = getState().orderingSummary;
        const tell = watchFailure(getState, load);
        return getSummary().pipe(
          map(reply => {
            const loaded = loadOrderingSummarySuccessAction({ orderingSummaryData: reply });
            // A reply without itemsInCart counts as 0 and doesn't nudge.
            if (hasGrown(before, reply)) nudge();
            return loaded;
          }),
          catchError(error => tell(error, loadOrderingSummaryFailureAction)),
          takeUntil(on(LOGOUT_SUCCESS)),
        );
      }),
    );
