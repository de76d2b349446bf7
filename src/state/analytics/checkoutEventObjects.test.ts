/*
 * Checks the path from raw bag lines through parseOrderItems to the item records of the checkout
 * events. The real parser runs, so a change in its defaults can fail this test too.
 */
import { expect, it } from 'vitest';
import { parseOrderItems } from '#/state/actions/bag/orderRecord';
import { createBeginCheckoutEventObject } from './checkoutEventObjects';

it('tells of each line of the bag, and takes a price of nothing for a price', () => {
  const lines = parseOrderItems([
    {
      menuItemUUID: 'club',
      displayName: 'Club',
      menuItemPrice: 7.49,
      menuItemQuantity: 2,
      badge: { badgeText: 'New' },
    },
    { menuItemUUID: 'cup', menuItemPrice: 0, menuItemQuantity: 1, badge: { badgeText: 'Free', type: 'PrimaryBadge' } },
    {},
  ]);
  // What an empty raw line yields. The quantity of 1 must come from the parser, since toItem would
  // write an empty text.
  const nothing = {
    item_id: '',
    item_name: '',
    badge_type: '',
    badge_text: '',
    item_category: '',
    price: '',
    quantity: 1,
  };
  expect(createBeginCheckoutEventObject(lines)).toEqual([
    { ...nothing, index: 0, item_id: 'club', item_name: 'Club', badge_text: 'New', price: 7.49, quantity: 2 },
    { ...nothing, index: 1, item_id: 'cup', badge_type: 'PrimaryBadge', badge_text: 'Free', price: 0 },
    { ...nothing, index: 2 },
  ]);
});
