import { API_HOST_MG } from '#/foundation/config';
import { CONTENT_TYPE, type DeliveryMethods } from '#/foundation/constants';
import type { PickupScheduleReply } from '#/state/actions/checkout/pickupSchedule';
import { getWithAuthorization } from '#/state/services/apiClient';

/** When an order can be fetched from a store that way. */
export const getPickupSchedule = (storeNumber: string, deliveryMethod: DeliveryMethods) =>
  getWithAuthorization<PickupScheduleReply>({
    url: `${API_HOST_MG}/location/${encodeURIComponent(storeNumber)}/ordering/schedule`,
    headers: { 'Content-Type': CONTENT_TYPE, 'VRK-deliveryMethod': String(deliveryMethod) },
  });
