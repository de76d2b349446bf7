import { DeliveryMethods, OrderStatus } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import { INVALID_DAYPART_ITEMS_IN_BAG } from '#/state/actions/bag/orderBag';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import type { RootState } from '#/state/storeRef';

export const hasDaypartError = (error?: ApiError | null) => error?.error === INVALID_DAYPART_ITEMS_IN_BAG;

/** An order that has left the bag has no lines to change. */
export const getBagLines = ({ orderStatus, menuItems }: OrderRecord) =>
  orderStatus && orderStatus !== OrderStatus.INCART ? [] : menuItems;

/** Where the order is to be made. */
export const getStoreNumber = ({ currentOrder: { currentOrder: order } }: Pick<RootState, 'currentOrder'>) =>
  order.store?.storeNumber ?? order.storeNumber;

/** Why "Check Out" is off; nothing when it is on. */
export function whyNoCheckOut(order: OrderRecord, deliveryMethod: DeliveryMethods, error?: ApiError | null) {
  if (hasDaypartError(error)) return 'Please remove what isn’t made at this hour.';
  const isRestricted = order.hasAgeRestrictedMenuItems && deliveryMethod !== DeliveryMethods.IN_APP_DELIVERY;
  return isRestricted && 'Age-restricted items can only be ordered for delivery.';
}
