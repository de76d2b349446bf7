import { catchError, map, switchMap } from 'rxjs';
import {
  LOAD_FUEL_TRANSACTIONS,
  loadFuelTransactionsFailureAction,
  loadFuelTransactionsSuccessAction,
  parseFuelTransactions,
} from '#/state/actions/fuel/fuelTransaction';
import {
  LOAD_FUEL_TRANSACTION_DETAILS,
  loadFuelTransactionDetailsFailureAction,
  loadFuelTransactionDetailsSuccessAction,
  parseFuelTransactionDetail,
} from '#/state/actions/fuel/fuelTransactionDetail';
import { failOnPage } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type * as services from '#/state/services/fuel/fuelTransaction';

export const createLoadFuelTransactionEpic =
  (getFuelTransactions: typeof services.getFuelTransactions): Epic =>
  on =>
    on(LOAD_FUEL_TRANSACTIONS).pipe(
      switchMap(({ transactionId }) =>
        getFuelTransactions(transactionId).pipe(
          map(reply => loadFuelTransactionsSuccessAction(parseFuelTransactions(reply))),
          catchError(error => failOnPage(error, loadFuelTransactionsFailureAction)),
        ),
      ),
    );

export const createLoadFuelTransactionDetailsEpic =
  (getFuelTransactionDetails: typeof services.getFuelTransactionDetails): Epic =>
  on =>
    on(LOAD_FUEL_TRANSACTION_DETAILS).pipe(
      switchMap(({ transactionId }) =>
        getFuelTransactionDetails(transactionId).pipe(
          map(reply => loadFuelTransactionDetailsSuccessAction(parseFuelTransactionDetail(reply))),
          catchError(error => failOnPage(error, loadFuelTransactionDetailsFailureAction)),
        ),
      ),
    );
