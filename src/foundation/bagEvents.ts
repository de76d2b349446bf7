// What the sheets over the bag tell and hear at once, before the store does.

import { createListeners } from '../platform/listeners';

/** An item that was added without asking for recommendations is in the bag. */
export const itemAddedToBag = createListeners<[added: { menuItemId?: string | null }]>();

/** The item that the session remembers is to be chosen in the menu. */
export const complexItemChosen = createListeners();
