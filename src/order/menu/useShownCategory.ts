import type { Navigation } from '#/router/types';
import { isMenuCategory, type MenuCategory, type MenuEntry } from '#/state/actions/menu/menuRecord';
import { useAppSelector } from '#/state/hooks';
import { hasMenuOfOrderStore } from '#/state/reducers/menu/menuSelectors';

/** A place in a combo shows what can fill it like a category. */
export type ShownCategory = MenuCategory & { readonly isComboSlot?: boolean };

/** At whatever depth, also among items. */
function findCategory(
  entries: readonly MenuEntry[],
  isWanted: (category: MenuCategory) => boolean,
): MenuCategory | undefined {
  for (const entry of entries) {
    if (!isMenuCategory(entry)) continue;
    const found = isWanted(entry) ? entry : findCategory([...entry.subcategories, ...entry.menuItems], isWanted);
    if (found) return found;
  }
  return undefined;
}

/** The category that a page was opened for, as the menu has it now: menus are loaded anew, and stores change. */
export function useShownCategory({ getParam }: Navigation): ShownCategory | undefined {
  const opened = getParam<ShownCategory | undefined>('category', undefined);
  const categories = useAppSelector(state => (hasMenuOfOrderStore(state) ? state.menu.categories : null)) ?? [];
  if (!opened || opened.isComboSlot) return opened;
  return (
    findCategory(categories, ({ categoryId }) => categoryId === opened.categoryId) ??
    findCategory(categories, ({ displayName }) => displayName === opened.displayName)
  );
}
