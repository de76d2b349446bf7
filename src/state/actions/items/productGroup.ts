// A product group is one entry of the menu that stands for several items: a few answers tell which.

import { entriesOf } from '#/foundation/sent';
import { type CondimentSet, inDisplayOrder, parseCondimentSet } from './condiment';
import { setMenuItemCustomizationType } from './customizationType';
import type { ItemDetailsReply, SentAssociatedItem } from './itemRecord';

const toAssociatedItem = ({ id, definingCondimentSet }: SentAssociatedItem) => ({
  id: id ?? '',
  definingCondimentSet: entriesOf(definingCondimentSet).map(({ condimentSetUUID, condimentUUID }) => ({
    condimentSetId: condimentSetUUID ?? '',
    /** Each of them leads to the item. */
    condimentIds: [condimentUUID ?? []].flat(),
  })),
});

type AssociatedItem = Readonly<ReturnType<typeof toAssociatedItem>>;

/** Nothing without an id. */
export function parseMenuItemProductGroup({ menuItemUUID, menuItemJson }: ItemDetailsReply) {
  if (!menuItemUUID) return undefined;
  const sentSets = inDisplayOrder(menuItemJson?.condimentSets);
  const productGroupCondimentSets: readonly CondimentSet[] = sentSets.flatMap(set => parseCondimentSet(set) ?? []);
  return {
    productGroupId: menuItemUUID,
    displayName: menuItemJson?.displayName ?? '',
    subText: menuItemJson?.subText ?? '',
    imageUrl: menuItemJson?.imageUrl || undefined,
    customizationType: setMenuItemCustomizationType(menuItemJson?.customizableIndicator),
    /** They tell which item it is to be. */
    productGroupCondimentSets,
    productGroupAssociatedMenuItems: entriesOf(menuItemJson?.associatedMenuItems).map(toAssociatedItem),
    /** A question without answers leads to no item. */
    isValidProductGroup: productGroupCondimentSets.length === sentSets.length,
  };
}

export type ProductGroup = Readonly<NonNullable<ReturnType<typeof parseMenuItemProductGroup>>>;

/** The answer to one of the group's questions. */
export type GroupSelection = { readonly condimentSetId: string; readonly condimentId: string };

const leadsTo =
  ({ definingCondimentSet }: AssociatedItem) =>
  (selection: GroupSelection) =>
    definingCondimentSet.some(
      ({ condimentSetId, condimentIds }) =>
        condimentSetId === selection.condimentSetId && condimentIds.includes(selection.condimentId),
    );

export const findMenuItemId = (
  items: readonly AssociatedItem[],
  selections: readonly GroupSelection[],
): string | null => items.find(item => selections.every(leadsTo(item)))?.id ?? null;

/** For crash reports. */
export const productGroupSelections = (selections: readonly GroupSelection[]) =>
  selections
    .map(({ condimentSetId, condimentId }) => `condimentSetId:${condimentSetId} condimentId:${condimentId}`)
    .join(', ');
