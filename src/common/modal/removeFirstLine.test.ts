import { expect, it } from 'vitest';
import type { CurrentOrder } from '../../state/actions/order';
import { removeFirstLineAction } from './removeFirstLine';

const item = { orderMenuItemId: 'line-1', menuItemId: 'bagel', productGroupId: null };
const combo = { comboId: 'combo-1', isCombo: true, isAvailable: false };
const bag = (...menuItems: NonNullable<CurrentOrder['menuItems']>[number][]): CurrentOrder => ({
  orderId: 7,
  orderStatus: 'INCART',
  menuItems,
});

it.each([
  ['the first of two items', bag(item, combo), { type: 'ADJUST_ITEM_QUANTITY_IN_ORDER', orderMenuItemId: 'line-1' }],
  ['a combo', bag(combo), { type: 'ADJUST_COMBO_QUANTITY_IN_ORDER', comboData: combo, isAvailable: false }],
])('takes %s out of the bag', (_, order, expected) => {
  expect(removeFirstLineAction(order)).toMatchObject({ ...expected, orderId: 7, quantity: 0 });
});

it.each([
  ['an empty bag', bag()],
  ['an order that was sent', { ...bag(item), orderStatus: 'SUBMITTED' }],
  ['no order', null],
])('takes nothing out of %s', (_, order) => expect(removeFirstLineAction(order)).toBeUndefined());
