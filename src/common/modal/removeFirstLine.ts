import { OrderStatus } from '#/foundation/constants';
import { adjustComboQuantityInOrderAction, adjustItemQuantityInOrderAction } from '#/state/actions/bag/orderBag';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';

type Bag = Pick<OrderRecord, 'orderId' | 'orderStatus' | 'storeNumber' | 'deliveryMethod' | 'menuItems'>;

/** Takes the first line out of a bag that was not sent yet. */
export function removeFirstLineAction(order: Bag) {
  if (order.orderStatus !== OrderStatus.INCART) return undefined;
  const [line] = order.menuItems;
  if (!line) return undefined;

  const { orderId, storeNumber, deliveryMethod } = order;
  const adjusted = {
    orderId,
    storeNumber,
    deliveryMethod,
    quantity: 0,
    isAvailable: line.isAvailable,
    isItemRemovedFromOrderConfirmationModal: true,
  };
  if (line.isCombo) return adjustComboQuantityInOrderAction({ ...adjusted, comboData: line, isEditMode: true });
  if (!line.orderMenuItemId) return undefined;
  const { menuItemId, productGroupId, orderMenuItemId } = line;
  return adjustItemQuantityInOrderAction({ ...adjusted, menuItemId, productGroupId, orderMenuItemId });
}
