/*
 * Places a past order again as a new one. Each line is copied field by field without its old ids,
 * and the items of a combo go through the same copying, however deep they are nested.
 */
import type { OrderMenuItem } from '#/state/actions/bag/orderRecord';
import type { PastOrder } from '#/state/actions/support/orderAgain';
import { createOrder } from '#/state/services/bag/orderBag';
import type { LineDraft } from '#/state/services/bag/orderRequest';

/** The ids belong to the lines of the past order. */
const toNewLine = (line: OrderMenuItem): LineDraft => ({
  menuItemQuantity: line.menuItemQuantity,
  displayName: line.displayName,
  menuItemId: line.menuItemId,
  productGroupId: line.productGroupId,
  menuItemParentCategoryId: line.menuItemParentCategoryId,
  isCombo: line.isCombo,
  menuItemDetails: line.menuItemDetails.map(({ condimentId, displayName }) => ({ condimentId, displayName })),
  comboMenuItems: line.comboMenuItems.map(toNewLine),
});

/**
 * Only the store, the delivery method and the items are taken over; whatever else the past order
 * holds stays behind.
 */
export const orderAgain = ({ storeNumber, deliveryMethod, menuItems }: PastOrder) =>
  createOrder({ storeNumber, deliveryMethod, menuItems: menuItems.map(toNewLine) });
