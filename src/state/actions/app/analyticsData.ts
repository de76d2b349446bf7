export const SET_TAPPED_MENU_ITEM = 'SET_TAPPED_MENU_ITEM';

/** A tile of the menu or the target of an advertisement. */
export type TrackedMenuItem = { parentCategoryName?: string };

/** Without an item it forgets the last one. */
export const setTappedMenuItemAction = (trackedMenuItem?: TrackedMenuItem) =>
  ({ type: SET_TAPPED_MENU_ITEM, trackedMenuItem }) as const;
