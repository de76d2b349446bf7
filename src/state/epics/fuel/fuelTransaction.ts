/*
 * Builds two epics with loadOn. Each hands over the action type to react to, a request made from
 * that action's transactionId, a step that parses the reply and wraps it in the success action,
 * and the failure action. The request functions come in as parameters, and this module imports no
 * more than their types.
 */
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
import { loadOn } from '#/state/epics/loadOn';
import type * as services from '#/state/services/fuel/fuelTransaction';

export const createLoadFuelTransactionEpic = (getTransactions: typeof services.getFuelTransactions) =>
  loadOn(
    LOAD_FUEL_TRANSACTIONS,
    ({ transactionId }) => getTransactions(transactionId),
    reply => loadFuelTransactionsSuccessAction(parseFuelTransactions(reply)),
    loadFuelTransactionsFailureAction,
  );

export const createLoadFuelTransactionDetailsEpic = (getDetails: typeof services.getFuelTransactionDetails) =>
  loadOn(
    LOAD_FUEL_TRANSACTION_DETAILS,
    ({ transactionId }) => getDetails(transactionId),
    reply => loadFuelTransactionDetailsSuccessAction(parseFuelTransactionDetail(reply)),
    loadFuelTransactionDetailsFailureAction,
  );
