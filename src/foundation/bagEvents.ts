import { createListeners } from '#/platform/listeners';

/** A product group has no `menuItemId`. One item can be saved in several ways, so a saved one has an id of its own. */
export type AddedItem = {
  menuItemId?: string | null;
  productGroupId?: string | null;
  savedId?: string | number | null;
};

/**
 * An item that was added without asking for recommendations is in the bag. The sheet over the bag hears of it at once, before
 * the store does.
 */
export const itemAddedToBag = createListeners<[added: AddedItem]>();
