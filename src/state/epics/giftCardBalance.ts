/*
 * Reads a gift card's balance when asked and answers with the details, or with whatever
 * `wishFailureHandler` makes of the error.
 */
import { catchError, map, switchMap } from 'rxjs';
import {
  GET_BALANCE_DETAILS,
  getBalanceDetailsFailureAction,
  getBalanceDetailsSuccessAction,
} from '../actions/giftCard';
import type { getBalanceDetails } from '../services/giftCardBalance';
import { emptyReply } from './checkoutRouting';
import { wishFailureHandler } from './failure';
import type { Epic } from './runner';

/**
 * switchMap drops a read that is still out when the next request comes, even for another card, so
 * the last one asked for is answered.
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
          catchError(error => wishFailureHandler(error, getBalanceDetailsFailureAction)),
        ),
      ),
    );
