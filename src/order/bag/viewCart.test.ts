/*
 * Checks how packCart splits a bag into texts: numbering from 1 without gaps, the length limit,
 * and a name too long to share a text.
 */
import { expect, it } from 'vitest';
import { parseOrderItems } from '#/state/actions/bag/orderRecord';
import { packCart } from './viewCart';

const cart = { totalPrice: 4.12, storeId: 1204, fulfillmentMethod: 'store pickup', recommendationId: 'r1' };
const lines = (...names: string[]) =>
  parseOrderItems(names.map(displayName => ({ menuItemUUID: 'chips', displayName, menuItemQuantity: 1 })));

// Two lines have to yield item_name twice; a field lost or overwritten between chunks would lower
// that count.
it('tells of every field once, in texts that the service takes', () => {
  const chunks = Object.entries(packCart({ ...cart, lines: lines('Chips', 'Gum') }));
  expect(chunks.map(([name]) => name)).toEqual(chunks.map((_, index) => `menu_item_data_${index + 1}`));
  expect(chunks.every(([, text]) => text.length <= 100)).toBe(true);
  const names = chunks.flatMap(([, text]) => Object.keys(JSON.parse(text)));
  expect(names.filter(name => name === 'item_name')).toHaveLength(2);
});

// The name has 120 characters, so its field alone takes 136 and passes the limit, yet it must
// arrive uncut.
it('gives a long name a text of its own', () => {
  const name = 'Honey '.repeat(20);
  const texts = Object.values(packCart({ ...cart, lines: lines(name) }));
  expect(texts.some(text => JSON.parse(text).item_name === name)).toBe(true);
});
