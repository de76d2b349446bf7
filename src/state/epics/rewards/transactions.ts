import { catchError, exhaustMap, mergeMap } from 'rxjs';
import { navigateAction, to } from '#/router/actions';
import * as details from '#/state/actions/rewards/transactionDetails';
import * as transactions from '#/state/actions/rewards/transactions';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { loadOn } from '#/state/epics/loadOn';
import type { Epic } from '#/state/epics/runner';
import { unlessLeft } from '#/state/epics/visit';
import type * as services from '#/state/services/rewards/transactions';

export const createLoadTransactionEpic = (getTransactions: typeof services.getTransactions) =>
  loadOn(
    transactions.LOAD_TRANSACTIONS,
    ({ pageNum }) => getTransactions(pageNum),
    (page, { pageNum }) =>
      transactions.loadTransactionsSuccessAction(transactions.parseTransactionsPage(page, pageNum)),
    transactions.loadTransactionsFailureAction,
  );

export const createLoadTransactionDetailsEpic = (getDetails: typeof services.getTransactionDetails) =>
  loadOn(
    details.LOAD_TRANSACTION_DETAILS,
    ({ transactionPurchaseID }) => getDetails(transactionPurchaseID),
    receipt => details.loadTransactionDetailsSuccessAction(details.parseTransactionDetails(receipt)),
    details.loadTransactionDetailsFailureAction,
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
          unlessLeft(on),
        ),
      ),
    );
