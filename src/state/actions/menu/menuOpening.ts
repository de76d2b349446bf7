// Everything of the menu opens on these roads, be it tapped on a tile, found, advertised or linked: they know what a full
// bag means, and what is for adults.

import type { NavigationAction } from '#/router/actions';
import { setTappedMenuItemAction } from '#/state/actions/app/analyticsData';
import type { showLoadingAction } from '#/state/actions/app/common';
import type { addComboToOrderAction, addItemToOrderAction } from '#/state/actions/bag/orderBag';
import type { Orderable, openItemAction } from '#/state/actions/items/itemLoading';
import { goToFamilyAction, goToSubcategoryAction, setParentSelectedCategoryNameAction } from './menu';
import type { addFavoriteItemToOrderAction } from './menuFavorites';
import { findInMenu, type ItemIds, namesOf } from './menuPaths';
import type { addRecentItemToOrderAction } from './menuRecents';
import type { MenuCategory } from './menuRecord';

export const OPEN_IN_MENU = 'OPEN_IN_MENU';
export const OPEN_MENU_ITEM = 'OPEN_MENU_ITEM';
export const FOLLOW_MENU_REQUEST = 'FOLLOW_MENU_REQUEST';

type AddStep = ReturnType<
  | typeof showLoadingAction
  | typeof addComboToOrderAction
  | typeof addFavoriteItemToOrderAction
  | typeof addItemToOrderAction
  | typeof addRecentItemToOrderAction
>;
export type MenuStep =
  | NavigationAction
  | ReturnType<typeof openItemAction | typeof setParentSelectedCategoryNameAction | typeof setTappedMenuItemAction>
  | AddStep;

type Opening = {
  readonly type: typeof OPEN_IN_MENU;
  readonly categoryNames: readonly string[];
  readonly steps: readonly MenuStep[];
  /** Of a tile of the menu's first page, which counts as tapped once it opens. */
  readonly tileIndex?: number;
};

/** Takes the steps to a place under the named categories, after a proof of age where it needs one. */
export const openInMenuAction = (categoryNames: readonly string[], ...steps: readonly MenuStep[]): Opening => ({
  type: OPEN_IN_MENU,
  categoryNames,
  steps,
});

/** What is saved or recommended needs no way through the menu, but the same proof of age as there. */
export const askAgeFirstAction = (
  item: ItemIds,
  categories: readonly MenuCategory[] | null,
  ...steps: readonly MenuStep[]
) => {
  const found = findInMenu(item, categories);
  const names = namesOf(found?.path);
  return openInMenuAction(
    names,
    setParentSelectedCategoryNameAction(names[0] ?? ''),
    setTappedMenuItemAction(found?.item),
    ...steps,
  );
};

export function openCategoryAction(category: MenuCategory) {
  if (category.subcategories.length > 0) {
    return openInMenuAction([category.displayName], goToSubcategoryAction(category));
  }
  return category.menuItems.length > 0
    ? openInMenuAction([category.displayName], goToFamilyAction(category))
    : openInMenuAction([category.displayName]);
}

export function openLandingTileAction(category: MenuCategory, tileIndex: number): Opening {
  const { categoryNames, steps } = openCategoryAction(category);
  return {
    ...openInMenuAction(categoryNames, setParentSelectedCategoryNameAction(category.displayName), ...steps),
    tileIndex,
  };
}

/** A tile of the menu knows its parent, what was searched for only the name of a category. */
export type MenuOpenable = Orderable & { readonly categoryName?: string; readonly parentCategoryName?: string };

/** Opens what can be chosen about the item, as long as the bag has room. `screen` is where it was tapped. */
export const openMenuItemAction = (item: MenuOpenable, screen: string) =>
  ({ type: OPEN_MENU_ITEM, item, screen }) as const;

/** The Menu tab comes into view: it opens what was asked for elsewhere, by an ad, a link, a saved or a recommended item. */
export const followMenuRequestAction = () => ({ type: FOLLOW_MENU_REQUEST }) as const;
