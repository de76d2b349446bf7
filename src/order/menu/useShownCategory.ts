import { RetailMediaAdType } from '../../foundation/constants';
import type { Navigation } from '../../router/types';
import { getMenuDisplayPath, getPath } from '../../state/actions/menuPaths';
import type { MenuCategory } from '../../state/actions/menuRecord';
import { useAppSelector } from '../../state/hooks';
import { hasMenuOfOrderStore } from '../../state/reducers/menuSelectors';

const { CATEGORY } = RetailMediaAdType;

/** A place in a combo shows what can fill it like a category. */
type Shown = MenuCategory & { readonly isComboSlot?: boolean };

/** The category that a page was opened for, as the menu has it now: menus are loaded anew, and stores change. */
export function useShownCategory({ getParam }: Navigation): Shown | undefined {
  const opened = getParam<Shown | undefined>('category', undefined);
  const categories = useAppSelector(state => (hasMenuOfOrderStore(state) ? state.menu.categories : null));
  if (!opened || opened.isComboSlot) return opened;
  const path =
    getPath(CATEGORY, opened.categoryId, categories) ?? getMenuDisplayPath(opened.displayName, categories, CATEGORY);
  return path?.at(-1);
}
