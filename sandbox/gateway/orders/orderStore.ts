/*
 * Builds the store record that goes with an order by flattening the general description of the
 * store and adding pickup options and delivery hours. An order whose store can't be found gets
 * undefined. The world is needed because a trouble set in its order book can close the store,
 * whatever its hours say.
 */
import type { SentOrderStore } from '../../../src/state/actions/bag/orderRecord';
import type { World } from '../../world';
import type { Order } from '../../world/orderRecord';
import { describeDeliveryHours } from '../delivery';
import { describePickups, describeStore } from '../storeRecords';
import { findOrderStore } from './prices';

const SODIUM_THRESHOLD = 2300;

/** The store of an order, as it stands right now. */
export function describeOrderStore(order: Pick<Order, 'storeNumber'>, world: World): SentOrderStore | undefined {
  const store = findOrderStore(order);
  if (!store) return undefined;
  const { storeName, addresses, storeOpen, storeClose, curbsideOpen, curbsideClose, ...known } = describeStore(store);
  // The list is read by position: the written address comes first, the point on the map second.
  const [{ address, crossRoadsText, city, state, zip }, point] = addresses;
  // Longitude comes first in loc; swapping the two would put the store elsewhere.
  const [longitude, latitude] = point.loc;
  const isClosed = world.orderBook.trouble === 'closed' || !known.isStoreOpen;
  // As a number the id loses its leading zeros, so '01204' becomes 1204. The storeNumber keeps
  // them and is the one to look stores up by.
  return {
    storeId: Number(store.storeNumber),
    storeNumber: store.storeNumber,
    name: storeName,
    addressLine1: address,
    crossRoadsText,
    city,
    state,
    zipCode: zip,
    latitude,
    longitude,
    isAvailable: true,
    isStoreOpen: !isClosed,
    storeClosedMessage: isClosed ? 'This store is closed right now.' : undefined,
    isTimeOfDayOrderingAvailable: store.takesOrders,
    isInStoreTimeOfDayOrderingAvailable: store.takesOrders,
    isInStorePaymentAvailable: true,
    inAppPaymentAvailable: store.takesOrders,
    inAppPaymentByApplePayAvailable: store.takesOrders,
    inAppPaymentByGooglePayAvailable: store.takesOrders,
    inAppPaymentByGiftCardAvailable: store.takesOrders,
    deliveryOptions: describePickups(store),
    ...describeDeliveryHours(store, world),
    sodiumThreshold: SODIUM_THRESHOLD,
    curbsideOpen,
    curbsideClose,
    timeZone: known.timeZone,
    storeOpen,
    storeClose,
  };
}
