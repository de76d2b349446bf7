import { RetailMediaAdType } from '#/foundation/constants';
import { navigateAction, resetAction, to } from '#/router/actions';
import { getStoreState } from '#/state/storeRef';
import { goToFamilyAction, goToSubcategoryAction } from './menu';
import { isMenuCategory, type MenuCategory, type MenuItem } from './menuRecord';

/** The categories on the way to a place of the menu, the topmost first. */
export type MenuPath = readonly MenuCategory[];
type Categories = readonly MenuCategory[] | null | undefined;

const screensBelow = ({ subcategories }: MenuCategory) => subcategories;

/** A match among neighbours wins over one below the first of them. */
function findPath(
  categories: readonly MenuCategory[],
  isTarget: (category: MenuCategory) => boolean,
  getBelow = screensBelow,
): MenuPath | null {
  const target = categories.find(isTarget);
  if (target) return [target];
  for (const category of categories) {
    const path = findPath(getBelow(category), isTarget, getBelow);
    if (path) return [category, ...path];
  }
  return null;
}

const hasItem = ({ menuItems }: MenuCategory, isWanted: (item: MenuItem) => boolean) =>
  menuItems.some(entry => !isMenuCategory(entry) && isWanted(entry));

const isSameName = (one?: string | null, other?: string | null) => one?.toLowerCase() === other?.toLowerCase();

/** To the category with the id, or to the one that lists the item or the product group. */
export function getPath(kind: RetailMediaAdType, id: string | null | undefined, categories: Categories) {
  if (!id) return null;
  return findPath(categories ?? [], category => {
    if (kind === RetailMediaAdType.CATEGORY) return category.categoryId === id;
    const idName = kind === RetailMediaAdType.PRODUCT_GROUP ? 'productGroupId' : 'menuItemId';
    return hasItem(category, item => item[idName] === id);
  });
}

/** The same by name, in whatever case it is written. */
export function getMenuDisplayPath(name: string | null | undefined, categories: Categories, kind: RetailMediaAdType) {
  if (!name) return null;
  return findPath(categories ?? [], category =>
    kind === RetailMediaAdType.CATEGORY
      ? isSameName(category.displayName, name)
      : hasItem(category, item => isSameName(item.displayName, name)),
  );
}

const itemsAt = (path: MenuPath | null) =>
  path?.at(-1)?.menuItems.filter((entry): entry is MenuItem => !isMenuCategory(entry)) ?? [];

export const findItemByName = (path: MenuPath | null, name: string): MenuItem | undefined =>
  itemsAt(path).find(item => isSameName(item.displayName, name));

export type ItemIds = { menuItemId?: string | null; productGroupId?: string | null };

/** Finds an item in the menu, with the path to it. It may be in a category that stands among items. */
export function findInMenu({ menuItemId, productGroupId }: ItemIds, categories: Categories) {
  if (!productGroupId && !menuItemId) return undefined;
  const isWanted = (one: MenuItem) =>
    productGroupId ? one.productGroupId === productGroupId : one.menuItemId === menuItemId;
  const path = findPath(
    categories ?? [],
    category => hasItem(category, isWanted),
    ({ subcategories, menuItems }) => [...subcategories, ...menuItems.filter(isMenuCategory)],
  );
  const item = itemsAt(path).find(isWanted);
  return path && item ? { path, item } : undefined;
}

export const namesOf = (path: MenuPath | null | undefined): string[] =>
  path?.map(({ displayName }) => displayName) ?? [];

const NAMES_TOLD = 5;
const toNames = (path: MenuPath | null) => (path ? namesOf(path).slice(-NAMES_TOLD) : undefined);

/** What analytics tell of a tapped item's place. */
export const getMenuItemCategoryPath = (menuItemId: string | null | undefined): string[] | undefined =>
  toNames(getPath(RetailMediaAdType.MENU_ITEM, menuItemId, getStoreState()?.menu.categories));
export const getMenuCategoryPath = ({ categoryId }: MenuCategory): string[] | undefined =>
  toNames(getPath(RetailMediaAdType.CATEGORY, categoryId, getStoreState()?.menu.categories));

/** A screen shows its subcategories with all that they hold, so that these need no screen, unless one is the target. */
function toScreens([category, ...below]: MenuPath): ReturnType<typeof goToFamilyAction>[] {
  if (!category) return [];
  if (category.subcategories.length > 0) {
    return [goToSubcategoryAction(category), ...toScreens(below.length > 1 ? below.slice(1) : below)];
  }
  return category.menuItems.length > 0 ? [goToFamilyAction(category), ...toScreens(below)] : toScreens(below);
}

/** Shows the place on the Menu tab, as if the customer had walked there; without one the landing. */
export function getPathAction(path: MenuPath | null | undefined) {
  const screens = [navigateAction(to('MenuLanding')), ...toScreens(path ?? [])];
  return resetAction(screens.length - 1, screens, 'OrderMenu');
}
