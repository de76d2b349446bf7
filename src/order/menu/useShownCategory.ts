import type { Navigation } from '#/router/types';
import { findInMenu } from '#/state/actions/menu/menuPaths';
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

/** What the star beside the entries means. A combo doesn't say, but the categories that they are from do. */
function explainStars(entries: readonly MenuEntry[], categories: readonly MenuCategory[]) {
  const texts = entries.flatMap(entry => {
    if (isMenuCategory(entry) || !entry.hasAllergenDisclaimer) return [];
    const path = findInMenu(entry, categories)?.path;
    return path?.findLast(({ allergenDisclaimer }) => allergenDisclaimer)?.allergenDisclaimer ?? [];
  });
  return [...new Set(texts)].join(' ');
}

/** The category that a page was opened for, as the menu has it now: menus are loaded anew, and stores change. */
export function useShownCategory({ getParam }: Navigation): ShownCategory | undefined {
  const opened = getParam<ShownCategory | undefined>('category', undefined);
  const categories = useAppSelector(state => (hasMenuOfOrderStore(state) ? state.menu.categories : null)) ?? [];
  if (!opened) return undefined;
  if (opened.isComboSlot) return { ...opened, allergenDisclaimer: explainStars(opened.menuItems, categories) };
  return (
    findCategory(categories, ({ categoryId }) => categoryId === opened.categoryId) ??
    findCategory(categories, ({ displayName }) => displayName === opened.displayName)
  );
}
