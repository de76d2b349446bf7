import { createListeners } from '../platform/listeners';

/**
 * An item that was added without asking for recommendations is in the bag. The sheet over the bag hears of it at once, before
 * the store does.
 */
export const itemAddedToBag = createListeners<[added: { menuItemId?: string | null }]>();
