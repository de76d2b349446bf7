import { removeLeadingZeros } from '#/foundation/commonUtils';
import { API_HOST_BFF, APP_VERSION } from '#/foundation/config';
import { DeliveryMethods } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import type { MenuReply } from '#/state/actions/menu/menuRecord';
import type { MenuSearchReply } from '#/state/actions/menu/menuSearch';
import { OS_NAME } from '#/state/services/api/headers';
import { buildQueryString, get } from '#/state/services/apiClient';
import { withBffToken } from '#/state/services/app/botDefence';

/** The menu knows two ways to get an order. */
export function getDeliveryFulfillmentType(method: DeliveryMethods | null | undefined): 'DELIVERY' | 'PICKUP' {
  if (method === DeliveryMethods.IN_APP_DELIVERY) return 'DELIVERY';
  if (method !== DeliveryMethods.IN_STORE_PICKUP) {
    captureSentryBreadcrumb('Delivery Method Not Captured', APPLICATION_ACTION);
  }
  return 'PICKUP';
}

type MenuRequest = {
  storeNumber: string;
  deliveryMethod?: DeliveryMethods | null;
  digitalCustomerId?: string | null;
};

export function getMenu({ storeNumber, deliveryMethod, digitalCustomerId }: MenuRequest) {
  const url = `${API_HOST_BFF}/store/${encodeURIComponent(storeNumber)}/menu`;
  return withBffToken('getMenu', url, token =>
    get<MenuReply>({
      url: `${url}${buildQueryString([['deliveryMethod', deliveryMethod]])}`,
      headers: {
        fulfillmentType: getDeliveryFulfillmentType(deliveryMethod),
        os: OS_NAME,
        'X-D-Token': token,
        ruvoAppVersion: APP_VERSION,
        storeNumber,
        digitalCustomerId: digitalCustomerId || undefined,
      },
    }),
  );
}

/** The search knows stores by their number without its leading zeros. */
export function searchForMenuItem(sentStoreNumber: string, search: string) {
  const storeNumber = removeLeadingZeros(sentStoreNumber);
  const url = `${API_HOST_BFF}/store/${encodeURIComponent(storeNumber)}/menu/menu-item`;
  return withBffToken('searchForMenuItem', url, token =>
    get<MenuSearchReply>({
      url: `${url}${buildQueryString([
        ['storeNumber', storeNumber],
        ['search', search.trim()],
      ])}`,
      headers: { 'X-D-Token': token, ruvoAppVersion: APP_VERSION },
    }),
  );
}
