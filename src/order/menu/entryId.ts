import { isMenuCategory, type MenuEntry } from '../../state/actions/menuRecord';

/** Product groups have no id as items. */
export const getEntryId = (entry: MenuEntry): string =>
  isMenuCategory(entry) ? entry.categoryId : entry.menuItemId || entry.productGroupId;
