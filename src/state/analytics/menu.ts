/*
 * Reports movement through the menu, searches, and the ads and campaigns shown along the way. Most
 * trackers spread the caller's fields and then set the component type. The ad trackers share
 * helpers that build their fields from positional arguments, so a banner and a carousel tile
 * describe an image in the same way.
 */
import { getImageFileName } from '#/foundation/homeOrderHelpers';
import { trackEvent } from './analytics';
import { type ComponentFields, event, tap } from './event';
import { EventHeaderTags, HAMBURGER_MENU, HOME_ROOT, MENU_SUB_CATEGORY_SCREEN } from './vocabulary';

type MenuTile = {
  component_label: string;
  menu_tile_name: string;
  menu_tile_index?: number;
  /** The section that holds the tile. */
  menu_group?: string;
  menu_screen?: string;
};

export const trackMenuSelection = event(EventHeaderTags.COMPONENT_TAP, (tile: MenuTile) => ({
  ...tile,
  component_type: 'menu tile',
}));
/** Told with the names on the way to the tile, the outermost first. */
export const trackMenuItemTileTap = event('menu_tile_tap', (path: Record<`menu_sub_category_${number}`, string>) => ({
  ...path,
  app_screen_view: MENU_SUB_CATEGORY_SCREEN,
}));
export const trackComponentViewProductList = event(
  EventHeaderTags.COMPONENT_VIEW,
  (list: { component_label: string; app_screen_view: string }) => ({
    ...list,
    component_type: EventHeaderTags.PRODUCT_LIST,
  }),
);
export const trackAllergenLearnMoreLink = tap(
  EventHeaderTags.LINK,
  'allergens learn more',
  (allergenData: { app_screen_view: string }) => ({ allergenData }),
);
/**
 * The caller's buttonName is sent as component_label, not under its own name.
 */
export const trackWhenUserTapOnMenuButton = event(
  EventHeaderTags.COMPONENT_TAP,
  ({ buttonName }: { buttonName: string }) => ({
    component_type: EventHeaderTags.MENU_BUTTON,
    component_label: buttonName,
    custom_screen_name: HAMBURGER_MENU,
  }),
);

type Search = { app_screen_view: string; search_term?: string; search_item_selected?: string };

/**
 * The event name carries whether the search found something; the fields have the same shape for
 * both.
 */
export function trackSearchMenuItem(name: 'order_search' | 'order_search_no_results', search: Search) {
  trackEvent(name, search);
}

// Ads and campaigns

const adFields = (imageUrl?: string, title?: string, adType?: string) => ({
  component_label: title ?? '',
  media_ad_type: adType ?? '',
  image: getImageFileName(imageUrl),
});

/**
 * Serves both the view and the tap of a carousel tile, so the two can be compared field by field.
 * Callers must keep the order of image, title, ad type and index: the first three are all texts,
 * and the compiler would not notice a swap. A missing title or ad type becomes an empty text,
 * while a missing index stays undefined.
 */
const carouselTileFields = (
  imageUrl: string | undefined,
  title: string | undefined,
  adType: string | undefined,
  index: number | undefined,
) => ({ ...adFields(imageUrl, title, adType), component_type: 'carousel tile', index });

export const trackMenuBannerTap = event(
  EventHeaderTags.COMPONENT_TAP,
  (imageUrl?: string, title?: string, adType?: string) => ({
    ...adFields(imageUrl, title, adType),
    component_type: 'menu banner',
  }),
);
export const trackCarouselTileView = event(EventHeaderTags.COMPONENT_VIEW, carouselTileFields);
export const trackCarouselTileTap = event(EventHeaderTags.COMPONENT_TAP, carouselTileFields);
/**
 * Sends the full address as image_url, unlike the ad trackers above, which send the result of
 * getImageFileName as image.
 */
export const trackPromoTileTapHomeRoot = event(
  EventHeaderTags.COMPONENT_TAP,
  (index: number, imageUrl: string | undefined) => ({
    component_type: EventHeaderTags.PROMO_TILE,
    index,
    image_url: imageUrl,
    firebaseScreen: HOME_ROOT,
  }),
);
/**
 * Type and label come from the caller, and nothing is added.
 */
export const trackPromotionComponentTap = event(EventHeaderTags.COMPONENT_TAP, (tile: ComponentFields) => tile);
