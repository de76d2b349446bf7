/*
 * Asks the gateway about one store, by its number: its details, as a customer or as a guest, and
 * the ways to get an order there.
 */
import { API_HOST_MG } from '#/foundation/config';
import type { DeliveryMethodsReply, SentStoreDetail } from '#/state/actions/stores/storeDetails';
import { getWithAuthentication, getWithAuthorization } from '#/state/services/apiClient';

export function getStoreDetail(storeNumber: string, isLoggedIn: boolean) {
  const getAsCaller = isLoggedIn ? getWithAuthorization : getWithAuthentication;
  // Encoded, 00571/.. stays a single segment, 00571%2F.., and can't lead to another path.
  return getAsCaller<SentStoreDetail>({ url: `${API_HOST_MG}/location/store/${encodeURIComponent(storeNumber)}` });
}

export const getStoreDeliveryDetails = (storeNumber: string) =>
  getWithAuthorization<DeliveryMethodsReply>({
    url: `${API_HOST_MG}/orders/store/${encodeURIComponent(storeNumber)}/deliverymethods`,
  });
