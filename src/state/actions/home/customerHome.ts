/*
 * Builds the actions of the home screen: loading the customer's data, loading recent and favourite
 * items, tracking a survey and checking the store of an order. The two loads each have a request,
 * a success and a failure. They differ in what a success carries: the customer's data travels as
 * the gateway's reply, still to be parsed, while the items have been parsed already. The record's
 * types and parsers are exported again from here, so importers can take them from this path.
 */
import type { ApiError } from '#/foundation/errors';
import type { RecentsAndFavorites } from './customerHomeItems';
import type { CustomerHomeReply } from './customerHomeRecord';

export * from './customerHomeRecord';

export const LOAD_CUSTOMER_HOME = 'LOAD_CUSTOMER_HOME';
export const LOAD_CUSTOMER_HOME_SUCCESS = 'LOAD_CUSTOMER_HOME_SUCCESS';
export const LOAD_CUSTOMER_HOME_FAILURE = 'LOAD_CUSTOMER_HOME_FAILURE';
export const CLEAR_CUSTOMER_HOME = 'CLEAR_CUSTOMER_HOME';
export const CLEAR_SURVEY_FORM_ID = 'CLEAR_SURVEY_FORM_ID';
export const TRACK_SURVEY = 'TRACK_SURVEY';
export const TRACK_SURVEY_SUCCESS = 'TRACK_SURVEY_SUCCESS';
export const VERIFY_ORDER_STORE_LOCATION = 'VERIFY_ORDER_STORE_LOCATION';
export const LOAD_RECENT_AND_FAVORITE_MENU_ITEMS = 'LOAD_RECENT_AND_FAVORITE_MENU_ITEMS';
export const LOAD_RECENT_AND_FAVORITE_MENU_ITEMS_SUCCESS = 'LOAD_RECENT_AND_FAVORITE_MENU_ITEMS_SUCCESS';
export const LOAD_RECENT_AND_FAVORITE_MENU_ITEMS_FAILURE = 'LOAD_RECENT_AND_FAVORITE_MENU_ITEMS_FAILURE';

/**
 * The flag is in the action even when the caller leaves it out, and is then false.
 */
export const loadCustomerHomeAction = (shouldUpdateRecentFavorites = false) =>
  ({ type: LOAD_CUSTOMER_HOME, shouldUpdateRecentFavorites }) as const;
/** Without a reply nothing of the customer changes: there was no stored one to show. */
export const loadCustomerHomeSuccessAction = (response?: CustomerHomeReply) =>
  ({ type: LOAD_CUSTOMER_HOME_SUCCESS, response }) as const;
export const loadCustomerHomeFailureAction = (error: ApiError) =>
  ({ type: LOAD_CUSTOMER_HOME_FAILURE, error }) as const;
/**
 * Carries no data, unlike a success without a reply, which is a separate action and leaves the
 * customer as they were.
 */
export const clearCustomerHomeAction = () => ({ type: CLEAR_CUSTOMER_HOME }) as const;
export const clearSurveyFormIdAction = () => ({ type: CLEAR_SURVEY_FORM_ID }) as const;

/** Asks for the customer's word on the app, or on an order. */
export const trackSurveyAction = (surveyFormId: string, altCustomerId: string) =>
  ({ type: TRACK_SURVEY, surveyFormId, altCustomerId }) as const;
export const trackSurveySuccessAction = () => ({ type: TRACK_SURVEY_SUCCESS }) as const;

/** Asks whether the customer stands at the store of an order that is about to be picked up. */
export const verifyOrderStoreLocationAction = (storeNumber: string) =>
  ({ type: VERIFY_ORDER_STORE_LOCATION, storeNumber }) as const;

export const loadRecentAndFavoriteMenuItemsAction = () => ({ type: LOAD_RECENT_AND_FAVORITE_MENU_ITEMS }) as const;
/**
 * Takes both lists at once in the form that `parseRecentsAndFavorites` returns, not the sent
 * reply.
 */
export const loadRecentAndFavoriteMenuItemsSuccessAction = (items: RecentsAndFavorites) =>
  ({ type: LOAD_RECENT_AND_FAVORITE_MENU_ITEMS_SUCCESS, items }) as const;
export const loadRecentAndFavoriteMenuItemsFailureAction = (error: ApiError) =>
  ({ type: LOAD_RECENT_AND_FAVORITE_MENU_ITEMS_FAILURE, error }) as const;
