/*
 * Reports how customers look at menu items, add them to the bag, mark them and change them.
 * Trackers with a fixed event name are built with event, while two functions take the name from
 * the caller and go straight to trackEvent. Many pass the caller's object through and then write
 * their own fields after it, so the definition wins. Item is the common base from which the other
 * item types are derived.
 */
import type { AnalyticsFields } from '#/platform/phoneAnalytics';
import { trackEvent } from './analytics';
import { event, type Id } from './event';
import { EventHeaderTags, MENU_ITEM_EXTRA_SCREEN } from './vocabulary';

type Item = {
  store_number?: Id;
  item_id?: Id;
  item_name?: string;
  item_category?: string;
  parent_category?: string;
};

/** An item as it is looked at, or put into the bag. */
export type PricedItem = Item & {
  app_screen_view: string;
  fulfillment_method?: string;
  currency: string;
  price?: number;
  quantity: number;
  index?: number;
  badge_type?: string;
  badge_text?: string;
  recommendation_uuid?: string;
  add_type?: 'regular' | 'combo';
};

/**
 * The item is passed on as it is, so extra properties on the object would be sent too.
 */
export const trackViewItem = event('view_item', (item: PricedItem) => item);
export const trackAddToCart = event('add_to_cart', (item: PricedItem) => item);
export const trackItemQuantityChange = event(
  EventHeaderTags.COMPONENT_CHANGE,
  (screen: string, quantity: number, productId?: Id) => ({
    app_screen_view: screen,
    component_type: EventHeaderTags.SELECTOR,
    component_label: 'product quantity',
    component_value: quantity,
    product_id: productId,
  }),
);

type UnavailableItem = Omit<Item, 'store_number'> & { productGroupSelections?: unknown };

/**
 * Lists its fields one by one, unlike the pass-through trackers, so a new field of the type must
 * be added in both the parameter and the result.
 */
export const trackUserSelectionUnavailableItem = event(
  EventHeaderTags.COMPONENT_VIEW,
  ({ item_id, item_name, item_category, parent_category, productGroupSelections }: UnavailableItem) => ({
    component_container_type: EventHeaderTags.MODAL,
    custom_screen_name: 'oh crumbs product group',
    item_id,
    item_name,
    item_category,
    parent_category,
    productGroupSelections,
  }),
);

// Items added without a look at their details

type Badge = { type?: string; displayName?: string };

/**
 * Turns badge types into the words that are reported. A type without an entry here is reported as
 * no badge.
 */
const BADGE_TYPES: Readonly<Record<string, string>> = {
  DaypartBadge: 'daypart',
  PrimaryBadge: 'primary',
  CobrandedBadge: 'cobranded',
  BannerBadge: 'banner',
};

/**
 * Takes the first badge whose type is set and not 'UNSPECIFIED', then looks it up. An
 * 'UNSPECIFIED' badge followed by a 'DaypartBadge' named 'Breakfast' gives 'daypart' and
 * 'Breakfast'. If the chosen type has no entry, both fields are empty texts and later badges are
 * not tried; a known type without a display name keeps its type.
 */
export function getQuickAddBadgeData(badges?: readonly Badge[]) {
  const badge = badges?.find(({ type }) => type && type !== 'UNSPECIFIED');
  const type = BADGE_TYPES[badge?.type ?? ''];
  return { badge_type: type ?? '', badge_text: (type && badge?.displayName) ?? '' };
}

type QuickAddItem = Item & { index: number; firebaseScreen: string; badgesList?: readonly Badge[] };

/**
 * badgesList is taken out before the spread, so the list itself is not sent, just the two fields
 * made from it. The screen goes out twice, as firebaseScreen and as app_screen_view.
 */
export const trackQuickAddMenuItemTap = event(
  EventHeaderTags.COMPONENT_TAP,
  ({ badgesList, ...item }: QuickAddItem) => ({
    ...item,
    ...getQuickAddBadgeData(badgesList),
    component_type: 'quick add',
    component_label: 'quick add menu item',
    app_screen_view: item.firebaseScreen,
  }),
);

type ListedItem = Omit<PricedItem, 'app_screen_view' | 'currency'> & { firebaseScreen: string };

export function trackRecentAndFavoriteEvent(name: 'add_favorite' | 'add_recent', item: ListedItem) {
  trackEvent(name, item);
}
export function trackAddToFavorite(name: string, item: AnalyticsFields) {
  trackEvent(name, item);
}

// What can be changed about an item

type Customization = {
  app_screen_view: string;
  action: 'complete';
  customize_category: string;
  customize_selection: string;
  product_1_name: string;
};

export const trackCustomizeItem = event('customize_item', (choice: Customization) => choice);
/**
 * The same function under a second name, so both send 'customize_item'.
 */
export const trackCustomizeSelection = trackCustomizeItem;

export const trackComponentViewCutomizationDetail = event(
  EventHeaderTags.COMPONENT_VIEW,
  (fields: AnalyticsFields) => ({ ...fields, component_type: EventHeaderTags.ITEM_CUSTOMIZATION }),
);
/**
 * Here the customization is the container and the pressed option the component, whereas the view
 * above reports the customization as the component.
 */
export const trackComponentViewCutomizationDetailComplete = event(
  EventHeaderTags.COMPONENT_TAP,
  (fields: AnalyticsFields) => ({
    ...fields,
    component_type: EventHeaderTags.LIST_OPTION,
    component_container_type: EventHeaderTags.ITEM_CUSTOMIZATION,
  }),
);

/**
 * The screen follows the spread, so it replaces an app_screen_view given by the caller.
 */
const extraFields = (fields: AnalyticsFields) => ({ ...fields, app_screen_view: MENU_ITEM_EXTRA_SCREEN });

export const trackReviewExtra = event('review_extras', extraFields);
export const trackReviewExtraEditItem = event('review_extras_edit_item', extraFields);
