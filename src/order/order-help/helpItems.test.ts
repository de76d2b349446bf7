/*
 * Sends a raw order through the parser and checks the text that the formatter makes of its items.
 */
import { expect, it } from 'vitest';
import { parseOrder } from '#/state/actions/bag/orderRecord';
import { getFormattedMenuItemsParam } from './helpItems';

it('names the items as they were ticked, each with what is in it', () => {
  const { menuItems } = parseOrder({
    menuItems: [
      { displayName: 'Coffee', menuItemQuantity: 2 },
      {
        displayName: 'Sandwich',
        menuItemQuantity: 1,
        menuItemDetails: [{ displayName: 'Wheat Roll' }, { displayName: '' }, { displayName: 'Lettuce' }],
      },
      {
        displayName: 'Lunch Trio',
        menuItemQuantity: 1,
        menuItemDetails: [{ displayName: 'Deal' }],
        comboMenuItems: [{ displayName: 'Club' }, { displayName: 'Chips' }],
      },
    ],
  });
  // The items are reversed beforehand, and the lines keep the order they are given in. The trio
  // lists its combo parts instead of 'Deal', the sandwich skips the detail with an empty name, and
  // the coffee, with no contents, ends after its name.
  expect(getFormattedMenuItemsParam(menuItems.toReversed())).toBe(
    'Qty 1 : Lunch Trio : Club  Chips\nQty 1 : Sandwich : Wheat Roll  Lettuce\nQty 2 : Coffee',
  );
});
