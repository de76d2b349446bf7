import type { ComboMenuItem } from '#/state/actions/bag/orderLine';
import type { RootState } from '#/state/storeRef';

const toChosen = (line: ComboMenuItem | undefined) => line && { ...line, condiments: line.menuItemDetails };

/** What is being chosen again: the line of the bag that is edited, or what fills the place of a combo so far. */
function findChosen({ item, comboDetails }: Pick<RootState, 'comboDetails' | 'item'>) {
  const { comboMenuItem, selectedComboCategory: place, comboSelection } = comboDetails;
  if (comboMenuItem) {
    const part = place ? comboSelection.get(place.categoryId) : undefined;
    if (part) return { ...part.menuItem, productGroupId: part.productGroupId, condiments: part.selectedCondiments };
    // A place is open where something of it has to be chosen anew; all else stays.
    return toChosen(
      item.menuItemForEdit?.comboMenuItems.find(one => one.menuItemParentCategoryId === place?.categoryId),
    );
  }
  return toChosen(item.menuItemForEdit);
}

type Wanted = { menuItemId?: string | null; productGroupId?: string | null };

/** How the customer had the item, or another of its group, before they began to choose it again. */
export function getEarlierChoice(state: Pick<RootState, 'comboDetails' | 'item'>, wanted: Wanted) {
  const chosen = findChosen(state);
  if (!chosen) return undefined;
  const isSameKind = chosen.productGroupId
    ? chosen.productGroupId === wanted.productGroupId
    : chosen.menuItemId === wanted.menuItemId;
  return isSameKind ? { menuItemId: chosen.menuItemId, condiments: chosen.condiments } : undefined;
}
