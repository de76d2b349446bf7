import { OrderStatus } from '../../foundation/constants';
import {
  adjustComboQuantityInOrderAction,
  adjustItemQuantityInOrderAction,
  type CurrentOrder,
} from '../../state/actions/order';

/** Takes the first line out of a bag that was not sent yet. */
export function removeFirstLineAction(order: CurrentOrder | null | undefined) {
  if (order?.orderStatus !== OrderStatus.INCART) return undefined;
  const [line] = order.menuItems ?? [];
  if (!line) return undefined;

  const { orderId = null, storeNumber = null, deliveryMethod = null } = order;
  const adjusted = {
    orderId,
    storeNumber,
    deliveryMethod,
    quantity: 0,
    isAvailable: line.isAvailable ?? true,
    isItemRemovedFromOrderConfirmationModal: true,
  };
  if (line.isCombo) return adjustComboQuantityInOrderAction({ ...adjusted, comboData: line, isEditMode: true });
  if (!line.orderMenuItemId) return undefined;
  const { menuItemId, productGroupId, orderMenuItemId } = line;
  return adjustItemQuantityInOrderAction({ ...adjusted, menuItemId, productGroupId, orderMenuItemId });
}
