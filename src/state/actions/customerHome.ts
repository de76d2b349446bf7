/*
 * Defines the actions around the customer's home data and passes on the exports of
 * customerHomeRecord, so both can be imported from here.
 */
import type { ApiError } from '../../foundation/errors';
import type { CustomerHomeReply } from './customerHomeRecord';

export * from './customerHomeRecord';

export const LOAD_CUSTOMER_HOME = 'LOAD_CUSTOMER_HOME';
export const LOAD_CUSTOMER_HOME_SUCCESS = 'LOAD_CUSTOMER_HOME_SUCCESS';
export const LOAD_CUSTOMER_HOME_FAILURE = 'LOAD_CUSTOMER_HOME_FAILURE';
export const LOAD_RECENT_AND_FAVORITE_MENU_ITEMS = 'LOAD_RECENT_AND_FAVORITE_MENU_ITEMS';

/**
 * The flag is false unless the caller passes true, so a plain call doesn't ask for the recent and
 * favorite items to be updated.
 */
export const loadCustomerHomeAction = (shouldUpdateRecentFavorites = false) =>
  ({ type: LOAD_CUSTOMER_HOME, shouldUpdateRecentFavorites }) as const;
/** Without a reply nothing of the customer changes: there was no stored one to show. */
export const loadCustomerHomeSuccessAction = (response?: CustomerHomeReply) =>
  ({ type: LOAD_CUSTOMER_HOME_SUCCESS, response }) as const;
export const loadCustomerHomeFailureAction = (error: ApiError) =>
  ({ type: LOAD_CUSTOMER_HOME_FAILURE, error }) as const;
export const loadRecentAndFavoriteMenuItemsAction = () => ({ type: LOAD_RECENT_AND_FAVORITE_MENU_ITEMS }) as const;
