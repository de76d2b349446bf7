import { createListeners } from '#/platform/listeners';

/** Product groups have no id as items. One item can be saved in several ways. */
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
