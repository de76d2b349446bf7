// What a row says of a saved item, beside its name.

import {
  getDiscontinuedComboItems,
  getMissingComboItems,
  isItemDiscontinued,
  isItemUnavailable,
} from '#/foundation/discontinuedItemRules';
import {
  getComboCondiments,
  getMissingIngredients,
  getOptionalDiscontinuedIngredients,
  getRequiredDiscontinuedIngredients,
} from '#/foundation/orderItemHelpers';
import type { FavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';

/** Of an item one line, of a combo one for each of its components. */
export function listIngredients({ isCombo, comboMenuItems, condiments }: FavoriteRecentMenuItem): string[] {
  if (!isCombo) return condiments.length > 0 ? [getComboCondiments(condiments)] : [];
  return comboMenuItems.map(component =>
    component.condiments.length > 0
      ? `${component.displayName}: ${getComboCondiments(component.condiments)}`
      : component.displayName,
  );
}

/** What was taken off the menu for good, the dispensable first. */
export const findDiscontinued = (item: FavoriteRecentMenuItem): string[] =>
  [...getOptionalDiscontinuedIngredients(item), ...getRequiredDiscontinuedIngredients(item)].flat();

const tell = (names: readonly string[] | undefined, what: string) =>
  names?.length ? [`${names.join(', ')} ${what}`] : [];

export function listWarnings(item: FavoriteRecentMenuItem): string[] {
  const isGone = isItemDiscontinued(item);
  const isUnavailable = isItemUnavailable(item);
  return [
    ...(isUnavailable || isGone ? [] : tell(findDiscontinued(item), 'discontinued')),
    ...(isUnavailable ? [] : tell(getMissingIngredients(item).flat(), 'unavailable')),
    ...(isGone ? tell(item.isCombo ? getDiscontinuedComboItems(item) : ['Item'], 'discontinued') : []),
    ...(item.isCombo && !isGone && isUnavailable ? tell(getMissingComboItems(item), 'unavailable') : []),
  ];
}
