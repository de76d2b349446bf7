export const LOAD_CUSTOMER_HOME = 'LOAD_CUSTOMER_HOME';
export const LOAD_CUSTOMER_HOME_SUCCESS = 'LOAD_CUSTOMER_HOME_SUCCESS';
export const LOAD_RECENT_AND_FAVORITE_MENU_ITEMS = 'LOAD_RECENT_AND_FAVORITE_MENU_ITEMS';

/** The gateway's answer with all that Home shows. */
export type CustomerHomeReply = Readonly<Record<string, unknown>>;

export const loadCustomerHomeAction = (shouldUpdateRecentFavorites = false) =>
  ({ type: LOAD_CUSTOMER_HOME, shouldUpdateRecentFavorites }) as const;
export const loadCustomerHomeSuccessAction = (response?: CustomerHomeReply) =>
  ({ type: LOAD_CUSTOMER_HOME_SUCCESS, response }) as const;
export const loadRecentAndFavoriteMenuItemsAction = () => ({ type: LOAD_RECENT_AND_FAVORITE_MENU_ITEMS }) as const;
