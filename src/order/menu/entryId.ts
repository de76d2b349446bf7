import { isMenuCategory, type MenuEntry } from '#/state/actions/menu/menuRecord';

/** Product groups have no id as items. */
export const getEntryId = (entry: MenuEntry): string =>
  isMenuCategory(entry) ? entry.categoryId : entry.menuItemId || entry.productGroupId;

/** Advertisers have an item shown a second time among its neighbours. */
export const getTileKey = (entry: MenuEntry, index: number): string => `${getEntryId(entry)}-${index}`;
