/*
 * Builds the analytics events for starting an order and for finding a store. Fixed words such as
 * the tag, the label and the screen are bound here, so that a caller passes just what varies, for
 * example a search term. Where a payload function is given instead of an object, it turns the
 * caller's argument into the fields.
 */
import { event, tap } from './event';
import { trackComponentTap } from './interactions';
import {
  EventHeaderTags,
  HOME_ROOT,
  START_ORDER,
  START_ORDER_SCREEN,
  type STORE_SEARCH_LIST_SCREEN,
  type STORE_SEARCH_MAP_SCREEN,
  UNAUTHORIZED_FLOW_LANDING,
} from './vocabulary';

// Starting an order

export const trackStartOrderScreenView = event(
  EventHeaderTags.APP_SCREEN_VIEW,
  (screen: { app_screen_view?: string; alt_customer_id?: string }) => ({
    ...screen,
    firebasescreen: START_ORDER_SCREEN,
  }),
);
export const trackStartOrderViewStores = tap(EventHeaderTags.LINK, 'view all stores', {
  app_screen_view: START_ORDER_SCREEN,
});
/**
 * The shared tracker under a second name: a change to `trackComponentTap` changes these events
 * too.
 */
export const trackStartOrderComponentTap = trackComponentTap;
export const trackStartOrderTap = tap(EventHeaderTags.BUTTON, START_ORDER, { firebasescreen: 'RewardsTransactions' });

// Finding a store

type SearchScreen = typeof STORE_SEARCH_LIST_SCREEN | typeof STORE_SEARCH_MAP_SCREEN;

/**
 * The literal types let the compiler refuse other wording; `search_term` and `component_value` are
 * the free text.
 */
type Suggestion = {
  app_screen_view: SearchScreen;
  custom_screen_name: SearchScreen;
  search_term: string;
  component_type: typeof EventHeaderTags.LIST_OPTION;
  component_label: 'location search autocomplete suggestion';
  component_value: string;
};

/**
 * The fields go out as they come in, so `Suggestion` alone decides their names.
 */
export const trackSelectStoreComponentTap = event(
  EventHeaderTags.COMPONENT_TAP,
  (suggestion: Suggestion) => suggestion,
);
export const trackFindAStoreLinkTap = tap(EventHeaderTags.LINK, 'find a store', {
  custom_screen_name: 'unauthorized flow landing',
  firebasescreen: UNAUTHORIZED_FLOW_LANDING,
});
export const trackFindAStoreLinkTapHomeRoot = tap(EventHeaderTags.LINK, 'find a store', { firebaseScreen: HOME_ROOT });
export const trackWhenUserTapGetDirectionsLink = tap(EventHeaderTags.LINK, 'get directions', {
  custom_screen_name: 'tobacco bonus offers',
});
