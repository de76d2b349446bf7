/*
 * Reads the customer's points history: transactions by page, the details of a single one, and
 * sweepstakes.
 */
import { API_HOST_MG, APP_VERSION } from '#/foundation/config';
import type { TransactionDetailsResponse } from '#/state/actions/rewards/transactionDetails';
import type { SweepstakesResponse, TransactionsResponse } from '#/state/actions/rewards/transactions';
import { getWithAuthorization } from '#/state/services/apiClient';

/**
 * Brings one page for each call; joining pages and knowing when to stop is left to the caller.
 */
export const getTransactions = (pageNum: number) =>
  getWithAuthorization<TransactionsResponse>({
    url: `${API_HOST_MG}/customerAccount/loyalty/transactions?pageNum=${pageNum}`,
  });

/**
 * The id travels in a header, so it doesn't appear in the address.
 */
export const getTransactionDetails = (transactionPurchaseID: string) =>
  getWithAuthorization<TransactionDetailsResponse>({
    url: `${API_HOST_MG}/customerAccount/loyalty/transaction`,
    headers: { 'VRK-transactionPurchaseID': transactionPurchaseID, 'VRK-ruvoAppVersion': APP_VERSION },
  });

export const getSweepstakeTransactions = () =>
  getWithAuthorization<SweepstakesResponse>({
    url: `${API_HOST_MG}/customer/rewards/points/history/sweepstakes`,
  });
