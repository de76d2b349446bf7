import type { OrderMenuItem } from '#/state/actions/bag/orderRecord';

/** What a line is made of: the parts of a combo, else what is on the item. */
export const listContents = ({ comboMenuItems, menuItemDetails }: OrderMenuItem): string[] =>
  (comboMenuItems.length > 0 ? comboMenuItems : menuItemDetails).flatMap(({ displayName }) => displayName || []);

/** The items as whoever helps reads them, a line each. */
export const getFormattedMenuItemsParam = (lines: readonly OrderMenuItem[]) =>
  lines
    .map(line => {
      const contents = listContents(line);
      const item = `Qty ${line.menuItemQuantity} : ${line.displayName}`;
      return contents.length > 0 ? `${item} : ${contents.join('  ')}` : item;
    })
    .join('\n');
