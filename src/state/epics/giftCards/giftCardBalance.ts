/*
 * Reads a gift card's balance on request and reports it or the failure, which is marked as
 * awaited. A newer request replaces one that is still out.
 */
import { catchError, map, switchMap } from 'rxjs';
import {
  GET_BALANCE_DETAILS,
  getBalanceDetailsFailureAction,
  getBalanceDetailsSuccessAction,
} from '#/state/actions/giftCards/giftCard';
import { emptyReply } from '#/state/epics/checkout/checkoutRouting';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type { getBalanceDetails } from '#/state/services/giftCards/giftCardBalance';

/**
 * The catchError belongs to the single read, not to the stream of requests: it takes a refused
 * request and the `emptyReply` thrown in map alike, and the epic still answers the next request.
 * Outside switchMap, the first failure would end it.
 */
export const createGetBalanceDetailsEpic =
  (getBalance: typeof getBalanceDetails): Epic =>
  on =>
    on(GET_BALANCE_DETAILS).pipe(
      switchMap(({ giftCardID }) =>
        getBalance(giftCardID).pipe(
          map(details => {
            // An unknown balance would pass for an empty card.
            if (typeof details.balance !== 'number') throw emptyReply;
            return getBalanceDetailsSuccessAction(giftCardID, details);
          }),
          catchError(error =>
            epicFailureActionErrorHandler(error, getBalanceDetailsFailureAction, { isAwaited: true }),
          ),
        ),
      ),
    );
