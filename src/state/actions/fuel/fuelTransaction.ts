/*
 * Carries the list of past fill-ups from the service's reply into actions. `parseFuelTransactions`
 * takes the list out of the reply, and the success action hands the result on. The fields of an
 * entry stay as they were sent, so whoever shows one has to allow for missing values.
 */
import type { ApiError } from '#/foundation/errors';
import { entriesOf, type Sent } from '#/foundation/sent';

export const LOAD_FUEL_TRANSACTIONS = 'LOAD_FUEL_TRANSACTIONS';
export const LOAD_FUEL_TRANSACTIONS_SUCCESS = 'LOAD_FUEL_TRANSACTIONS_SUCCESS';
export const LOAD_FUEL_TRANSACTIONS_FAILURE = 'LOAD_FUEL_TRANSACTIONS_FAILURE';

/** One fill-up that was paid in the app. */
export type FuelTransaction = Sent<{
  transactionId: string;
  transactionDate: string;
  store: Sent<{ storeNumber: string }>;
  itemDetail: Sent<{ totalAmount: number }>;
}>;

export type FuelTransactionsResponse = Sent<{ transactions: readonly (FuelTransaction | null)[] }>;

export const parseFuelTransactions = ({ transactions }: FuelTransactionsResponse): FuelTransaction[] =>
  entriesOf(transactions);

/**
 * Without an id the action still has the key `transactionId`, with undefined in it.
 */
export const loadFuelTransactionAction = (transactionId?: string) =>
  ({ type: LOAD_FUEL_TRANSACTIONS, transactionId }) as const;
export const loadFuelTransactionsSuccessAction = (transactions: readonly FuelTransaction[]) =>
  ({ type: LOAD_FUEL_TRANSACTIONS_SUCCESS, transactions }) as const;
export const loadFuelTransactionsFailureAction = (error: ApiError) =>
  ({ type: LOAD_FUEL_TRANSACTIONS_FAILURE, error }) as const;
