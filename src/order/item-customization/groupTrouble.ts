// A product group that leads to no item.

import { captureException, OH_CRUMBS_SELECTION_NOT_FOUND } from '#/foundation/crashReport';
import { openModalAction } from '#/state/actions/app/modal';
import { type GroupSelection, type ProductGroup, productGroupSelections } from '#/state/actions/items/productGroup';
import { findInMenu } from '#/state/actions/menu/menuPaths';
import type { RootState } from '#/state/storeRef';

/** Whether the customer confirms the dialog or closes it, the same follows. */
export const ohCrumbsAction = (content: string, action: () => void) =>
  openModalAction('CONFIRMATION_MODAL', {
    title: 'Oh, Crumbs!',
    content,
    isConfirmationModal: false,
    action,
    dismissAction: action,
  });

/**
 * Every report must carry a description; further facts are free, and one with the name of a
 * standard field replaces it.
 */
type Details = { description: string; [fact: string]: string };

/**
 * `details` is spread last, so a caller can overrule the name and category taken from the group.
 * The store number falls back from the selected store to that of the menu, then to an empty
 * string, and a group that isn't found in the menu merely leaves its parent category empty.
 */
function report(message: string, group: ProductGroup, { menu, orderingSummary }: RootState, details: Details) {
  const found = findInMenu(group, menu.categories);
  captureException(new Error(message), {
    extra: {
      custom_screen_name: 'oh crumbs product group modal',
      store_number: orderingSummary.selectedStore?.storeNumber ?? menu.storeNumber ?? '',
      menu_item_id: group.productGroupId,
      menu_item_name: group.displayName,
      menu_item_category: menu.parentSelectedCategoryName ?? '',
      parent_category: found?.item.parentCategoryName ?? '',
      ...details,
    },
  });
}

/** Whether its questions can lead to an item at all. */
export const isUsable = ({ isValidProductGroup, productGroupCondimentSets }: ProductGroup) =>
  isValidProductGroup && productGroupCondimentSets.length > 0;

/**
 * Meant for a group that `isUsable` has turned down. Only the flag is looked at here, not the
 * number of sets, so a usable group would be reported as well.
 */
export function reportUnusable(group: ProductGroup, state: RootState) {
  if (group.isValidProductGroup) {
    const description = 'Product group returned without condimentSet.';
    return report('oh-crumbs-condiment-set-not-found', group, state, { description });
  }
  const description = 'Product group returned with empty condimentSet.';
  report('oh-crumbs-condiment-set-empty', group, state, { description });
}

/**
 * Here the item name is the last answer and the category is the name of the group, both in place
 * of the values that `report` fills in. The full list of answers goes along as one more fact.
 */
export const reportNotFound = (
  group: ProductGroup,
  state: RootState,
  selections: readonly GroupSelection[],
  lastAnswer: string,
) =>
  report(OH_CRUMBS_SELECTION_NOT_FOUND, group, state, {
    description: 'Product group selections did not find a associated menu item match.',
    menu_item_name: lastAnswer,
    menu_item_category: group.displayName,
    productGroupSelections: productGroupSelections(selections),
  });
