/*
 * Builds the analytics calls for viewing and changing the bag, for what stands in the way of an
 * order, and for the fee dialog and the suggestions before checkout. Events about the bag's
 * contents pass the caller's typed fields on as they are, while taps and views add component names
 * of their own.
 */
import { event, type Id, tap, view } from './event';
import type { PricedItem } from './item';
import {
  EventHeaderTags,
  GET_PREPARED_FOR_21_DELIVERY,
  LAST_MINUTE_SUGGESTIONS_SCREEN,
  type ORDER_BAG_SCREEN,
} from './vocabulary';

/** The lines come as JSON texts in numbered groups, since the service cuts long texts. */
type Cart = {
  screen_view: typeof ORDER_BAG_SCREEN;
  fulfillment_method: string;
  store_id?: Id;
} & { [group: `menu_item_data_${number}`]: string };

type RemovedItems = {
  app_screen_view: string;
  fulfillment_method: string;
  store_number?: Id;
  /**
   * The items go without a screen, because the removal names it once for all of them.
   */
  items: readonly Omit<PricedItem, 'app_screen_view'>[];
};

/**
 * The groups arrive ready-made under keys such as menu_item_data_1 and menu_item_data_2; splitting
 * the lines is up to the caller.
 */
export const trackViewCart = event('view_cart', (cart: Cart) => cart);
export const trackBagEditItem = event(
  'bag_edit_item',
  (line: { product_1_name: string; app_screen_view: string; store_id?: number }) => line,
);
export const trackRemoveBagItem = event('remove_from_cart', (removed: RemovedItems) => removed);

type BagIssue = {
  app_screen_view: string;
  bag_issue: 'item_limit_reached' | 'item_unavailable' | 'pay_in_app_unavailable' | 'ingredient_unavailable';
  /** Whether the customer can go on all the same. */
  continue: 'yes' | 'no';
  store_id?: Id;
};

export const trackBagIssue = event('bag_issues', (issue: BagIssue) => issue);

/**
 * Used as the label of the dialog and as the modal_name of both its view and its ok button, which
 * ties the two events together.
 */
const BAG_FEE = 'bag fee compliance: estimated fees and taxes';

export const trackBagFeeModal = view(EventHeaderTags.MODAL, BAG_FEE, { modal_name: BAG_FEE });
export const trackBagFeeModalOkPress = tap(EventHeaderTags.BUTTON, 'ok', { modal_name: BAG_FEE });

export const trackWhenUserTapOnRecommendedProduct = event(EventHeaderTags.COMPONENT_TAP, (label: string) => ({
  component_type: EventHeaderTags.RECOMMENDED_PRODUCT_CARD,
  component_label: label,
}));
/**
 * Takes a function because the store is known only at the press. Without a store number the field
 * is undefined, which sanitizeAnalyticsPayload leaves out.
 */
export const trackLastMinuteSuggestionsContinueToCheckoutPress = tap(
  EventHeaderTags.BUTTON,
  'continue to checkout',
  (storeNumber?: Id) => ({ store_number: storeNumber, firebasescreen: LAST_MINUTE_SUGGESTIONS_SCREEN }),
);
export const trackBackToBagTap = tap(EventHeaderTags.BUTTON, 'back to bag', {
  firebaseScreen: GET_PREPARED_FOR_21_DELIVERY,
});
