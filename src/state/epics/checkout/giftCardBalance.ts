/*
 * Fetches the balance of a gift card and reports it only if the reply holds a number; failures go
 * to wishFailureHandler. A newer request drops the one still unanswered, and a failure ends only
 * its own request, so the epic keeps listening.
 */
import { catchError, map, switchMap } from 'rxjs';
import {
  GET_BALANCE_DETAILS,
  getBalanceDetailsFailureAction,
  getBalanceDetailsSuccessAction,
} from '#/state/actions/pay/giftCard';
import { wishFailureHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type { getBalanceDetails } from '#/state/services/checkout/giftCardBalance';
import { emptyReply } from './checkoutRouting';

export const createGetBalanceDetailsEpic =
  (getBalance: typeof getBalanceDetails): Epic =>
  on =>
    on(GET_BALANCE_DETAILS).pipe(
      switchMap(({ giftCardID }) =>
        getBalance(giftCardID).pipe(
          map(details => {
            // An unknown balance would pass for an empty card.
            if (typeof details.balance !== 'number') throw emptyReply;
            // A balance of 0 is a number and passes as a success.
            return getBalanceDetailsSuccessAction(giftCardID, details);
          }),
          catchError(error => wishFailureHandler(error, getBalanceDetailsFailureAction)),
        ),
      ),
    );
