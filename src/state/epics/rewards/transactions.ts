import { catchError, exhaustMap, map, mergeMap, switchMap } from 'rxjs';
import { navigateAction, to } from '#/router/actions';
import * as details from '#/state/actions/rewards/transactionDetails';
import * as transactions from '#/state/actions/rewards/transactions';
import { epicFailureActionErrorHandler, failOnPage } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type * as services from '#/state/services/rewards/transactions';

export const createLoadTransactionEpic =
  (getTransactions: typeof services.getTransactions): Epic =>
  on =>
    on(transactions.LOAD_TRANSACTIONS).pipe(
      switchMap(({ pageNum }) =>
        getTransactions(pageNum).pipe(
          map(page => transactions.loadTransactionsSuccessAction(transactions.parseTransactionsPage(page, pageNum))),
          catchError(error => failOnPage(error, transactions.loadTransactionsFailureAction)),
        ),
      ),
    );

export const createLoadTransactionDetailsEpic =
  (getDetails: typeof services.getTransactionDetails): Epic =>
  on =>
    on(details.LOAD_TRANSACTION_DETAILS).pipe(
      switchMap(({ transactionPurchaseID }) =>
        getDetails(transactionPurchaseID).pipe(
          map(receipt => details.loadTransactionDetailsSuccessAction(details.parseTransactionDetails(receipt))),
          catchError(error => failOnPage(error, details.loadTransactionDetailsFailureAction)),
        ),
      ),
    );

const toEntries = navigateAction(to('SweepstakesTransactions'));

export const createGetSweepstakesTransactionsEpic =
  (getEntries: typeof services.getSweepstakeTransactions): Epic =>
  on =>
    on(transactions.GET_SWEEPSTAKES_TRANSACTIONS).pipe(
      exhaustMap(() =>
        getEntries().pipe(
          mergeMap(({ userSweeps }) => [
            transactions.getSweepstakesTransactionsSuccessAction(transactions.parseSweepstakeResponse(userSweeps)),
            toEntries,
          ]),
          catchError(error =>
            epicFailureActionErrorHandler(error, transactions.getSweepstakesTransactionsFailureAction, {
              isAwaited: true,
            }),
          ),
        ),
      ),
    );
