import type { ResetAction } from '#/router/actions';

export const CLEAR_ITEM_DETAILS = 'CLEAR_ITEM_DETAILS';
export const CLEAR_COMBO_DETAILS = 'CLEAR_COMBO_DETAILS';
export const CLEAR_PRODUCT_GROUP_DETAILS = 'CLEAR_PRODUCT_GROUP_DETAILS';

/** What was chosen for an item is in the bag, or given up. */
export const clearItemDetailsAction = () => ({ type: CLEAR_ITEM_DETAILS }) as const;
/** Forgets the item that was chosen last, too. */
export const clearComboDetailsAction = () => ({ type: CLEAR_COMBO_DETAILS }) as const;
export const clearProductGroupDetailsAction = () => ({ type: CLEAR_PRODUCT_GROUP_DETAILS }) as const;

/** A message or a link has put other screens in the place of all, so nobody leaves an item by its own ways out. */
export const isLedAway = ({ stackKey }: ResetAction) => !stackKey;
