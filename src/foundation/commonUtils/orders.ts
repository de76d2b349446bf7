import { DEFAULT_ORDER_MIN_QUANTITY, DeliveryMethods } from '../constants';

type ListedOrder = { orderId?: number | string | null; deliveryMethod?: number | null };

const HOME_METHODS: readonly unknown[] = [
  DeliveryMethods.CURBSIDE,
  DeliveryMethods.IN_STORE_PICKUP,
  DeliveryMethods.GORVANE,
  DeliveryMethods.WALK_UP_WINDOW,
  DeliveryMethods.IN_APP_DELIVERY,
];

/** The orders of Home's tiles: those completed, the newest first, then those pending. */
export function getCombineOrder<Order extends ListedOrder>(
  pendingOrders: readonly Order[] | null | undefined,
  completedOrders: readonly Order[] | null | undefined,
): Order[] {
  const completed = HOME_METHODS.flatMap(method =>
    (completedOrders ?? []).filter(order => order.deliveryMethod === method),
  );
  completed.sort((one, other) => Number(other.orderId ?? 0) - Number(one.orderId ?? 0));
  return [...completed, ...(pendingOrders ?? [])];
}

type BagLine = { menuItemId?: number | string | null; menuItemQuantity?: number | null };

/** The largest quantity that the picker offers for the item; 0 or less when the bag is full. */
export function getMaxItemsForPicker(
  order: { menuItems?: readonly BagLine[] | null } | null | undefined,
  itemsInBag: number,
  orderLimit: number | null | undefined,
  itemLimit: number | null | undefined,
  item: Pick<BagLine, 'menuItemId'> | null | undefined,
): number {
  const line = item && order?.menuItems?.find(({ menuItemId }) => menuItemId === item.menuItemId);
  const room = (orderLimit || DEFAULT_ORDER_MIN_QUANTITY) - (itemsInBag - (line?.menuItemQuantity ?? 0));
  return Math.min(room, itemLimit || DEFAULT_ORDER_MIN_QUANTITY);
}

/** Completed orders have the field, whatever it holds. */
export const isOrderCompleted = (order: object): boolean => 'isCompletedOrder' in order;
