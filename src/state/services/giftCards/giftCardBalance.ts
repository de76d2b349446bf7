/*
 * Asks the gateway for the balance of one gift card, named in a header and not in the address,
 * under an explicit time limit.
 */
import { API_HOST_MG } from '#/foundation/config';
import { ApiTimeout } from '#/foundation/constants';
import type { BalanceDetails } from '#/state/actions/giftCards/giftCard';
import { getWithAuthorization } from '#/state/services/apiClient';

export const getBalanceDetails = (giftCardID: number) =>
  getWithAuthorization<BalanceDetails>({
    url: `${API_HOST_MG}/customer/giftcard/balance`,
    headers: { 'VRK-giftCardID': String(giftCardID) },
    timeout: ApiTimeout.THIRTY_SECONDS,
  });
