/*
 * Fetches the details of a menu item, a combo or a product group. Menu requests go to one host,
 * each wrapped in withBffToken, whose token is sent along in a header. A plain line of the bag
 * that is being edited is read from the gateway instead, with the customer's authorization and id.
 * Both ways share the headers for app version and fulfillment.
 */
import { API_HOST_BFF, API_HOST_MG, APP_VERSION } from '#/foundation/config';
import type { DeliveryMethods } from '#/foundation/constants';
import type { OrderMenuItem } from '#/state/actions/bag/orderLine';
import type { ComboReply } from '#/state/actions/items/comboRecord';
import type { ItemDetailsReply } from '#/state/actions/items/itemRecord';
import { buildQueryString, get, getWithAuthorization } from '#/state/services/apiClient';
import { withBffToken } from '#/state/services/app/botDefence';
import { getDeliveryFulfillmentType } from '#/state/services/menu/menu';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

type Place = { storeNumber: string; deliveryMethod: DeliveryMethods };

/**
 * Both ids are encoded, so the combo 'a/b' stays one segment, a%2Fb. The address has no query yet,
 * because withBffToken is given it bare and the query is added only to the request itself.
 */
const buildMenuUrl = (storeNumber: string, kind: 'menu-item' | 'combo', id: string) =>
  `${API_HOST_BFF}/store/${encodeURIComponent(storeNumber)}/menu/${kind}/${encodeURIComponent(id)}`;

const buildHeaders = (deliveryMethod: DeliveryMethods) => ({
  ruvoAppVersion: APP_VERSION,
  fulfillmentType: getDeliveryFulfillmentType(deliveryMethod),
});

/**
 * The id and the edited line are independent: an id alone points to an earlier order, a line alone
 * means that another item is being looked at during the edit.
 */
type ItemWish = Place & {
  menuItemId: string;
  /** Of a line of the bag, or of an earlier order. */
  orderMenuItemId?: string | number | null;
  /** The line of the bag that is being changed. */
  menuItemForEdit?: OrderMenuItem;
};

/** A combo's parts and the item that a product group led to are chosen anew, whatever the line had. */
const isPlainLine = (line: OrderMenuItem | undefined) => line && !line.isCombo && !line.productGroupId;

/**
 * Names the line by orderMenuItemId in the path and the item in the query, since the item may
 * differ from what the line holds.
 */
const getBagLineDetails = (menuItemId: string, orderMenuItemId: string | number, deliveryMethod: DeliveryMethods) =>
  withStoredCredentials(({ customerId }) =>
    getWithAuthorization<ItemDetailsReply>({
      url: `${API_HOST_MG}/orders/bag/${encodeURIComponent(orderMenuItemId)}${buildQueryString([['menuItemUUID', menuItemId]])}`,
      headers: { ...buildHeaders(deliveryMethod), customerId },
    }),
  );

export function getMenuItemDetails({ storeNumber, deliveryMethod, ...item }: ItemWish) {
  const { menuItemId, orderMenuItemId, menuItemForEdit } = item;
  // Both conditions are needed: without an id there is no line to address, and combos and items
  // from a product group are read from the menu. An id of 0 or '' counts as none.
  if (orderMenuItemId && isPlainLine(menuItemForEdit))
    return getBagLineDetails(menuItemId, orderMenuItemId, deliveryMethod);
  const url = buildMenuUrl(storeNumber, 'menu-item', menuItemId);
  // For an earlier order the id still travels here: 7 gives ?orderMenuItemId=7&deliveryMethod=0,
  // and no id leaves just the delivery method.
  const query = buildQueryString([
    ['orderMenuItemId', orderMenuItemId],
    ['deliveryMethod', deliveryMethod],
  ]);
  // The request is built in the callback because its header needs the token.
  return withBffToken('getMenuItemDetails', url, token =>
    get<ItemDetailsReply>({
      url: `${url}${query}`,
      headers: { ...buildHeaders(deliveryMethod), storeNumber, 'X-D-Token': token },
    }),
  );
}

export function getComboDetails({ storeNumber, deliveryMethod, comboId }: Place & { comboId: string }) {
  const url = buildMenuUrl(storeNumber, 'combo', comboId);
  return withBffToken('getComboDetails', url, token =>
    get<ComboReply>({
      url: `${url}${buildQueryString([['deliveryMethod', deliveryMethod]])}`,
      headers: { ...buildHeaders(deliveryMethod), storeNumber, 'X-D-Token': token },
    }),
  );
}

/**
 * A group has no address of its own kind: its id takes the place of an item's, and the reply has
 * the same type as an item's.
 */
export function getProductGroupDetails({
  storeNumber,
  deliveryMethod,
  productGroupId,
}: Place & { productGroupId: string }) {
  const url = buildMenuUrl(storeNumber, 'menu-item', productGroupId);
  // The false is sent as a word and not dropped: ?isFromCombo=false&deliveryMethod=0.
  const query = buildQueryString([
    ['isFromCombo', false],
    ['deliveryMethod', deliveryMethod],
  ]);
  return withBffToken('getProductGroupDetails', url, token =>
    get<ItemDetailsReply>({
      url: `${url}${query}`,
      headers: { ...buildHeaders(deliveryMethod), 'X-D-Token': token },
    }),
  );
}
