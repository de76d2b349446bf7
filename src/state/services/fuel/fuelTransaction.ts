/*
 * Reads the recent fuel transactions and the details of a single one. Only the details wait for
 * the stored credentials, since they send the customer's id as a header.
 */
import { API_HOST_MG, APP_VERSION } from '#/foundation/config';
import type { FuelTransactionsResponse } from '#/state/actions/fuel/fuelTransaction';
import type { FuelTransactionDetailResponse } from '#/state/actions/fuel/fuelTransactionDetail';
import { getWithAuthorization } from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

const TRANSACTIONS = `${API_HOST_MG}/fuel/transactions`;

/**
 * A missing or empty id adds no transactionId to the query.
 */
export const getFuelTransactions = (transactionId?: string) =>
  getWithAuthorization<FuelTransactionsResponse>({
    url: `${TRANSACTIONS}/recent?${transactionId ? `&transactionId=${encodeURIComponent(transactionId)}` : ''}`,
  });

/**
 * The id is a segment of the path, so it is encoded: a slash in it would otherwise change the
 * address.
 */
export const getFuelTransactionDetails = (transactionId: string) =>
  withStoredCredentials(({ customerId }) =>
    getWithAuthorization<FuelTransactionDetailResponse>({
      url: `${TRANSACTIONS}/${encodeURIComponent(transactionId)}/detail`,
      headers: { customerId, 'VRK-ruvoAppVersion': APP_VERSION },
    }),
  );
