import { expect, it } from 'vitest';
import { parseOrder, type SentOrderItem } from '#/state/actions/bag/orderRecord';
import { removeFirstLineAction } from './removeFirstLine';

const item = { orderMenuItemId: 'line-1', menuItemUUID: 'bagel' };
const combo = { comboId: 'combo-1', isCombo: true, isAvailable: false };
const bag = (...menuItems: SentOrderItem[]) => parseOrder({ orderId: 7, orderStatus: 'INCART', menuItems });

it.each([
  ['the first of two items', bag(item, combo), { type: 'ADJUST_ITEM_QUANTITY_IN_ORDER', orderMenuItemId: 'line-1' }],
  ['a combo', bag(combo), { type: 'ADJUST_COMBO_QUANTITY_IN_ORDER', comboData: combo, isAvailable: false }],
])('takes %s out of the bag', (_, order, expected) => {
  expect(removeFirstLineAction(order)).toMatchObject({ ...expected, orderId: 7, quantity: 0 });
});

it.each([
  ['an empty bag', bag()],
  ['an order that was sent', { ...bag(item), orderStatus: 'SUBMITTED' }],
])('takes nothing out of %s', (_, order) => expect(removeFirstLineAction(order)).toBeUndefined());
