/*
 * Turns the customer's favourite and recent items from their sent form into records. Both lists go
 * through the same parser, which marks each item with the list it came from and parses its
 * condiments and, for a combo, its parts. The record types are derived from what the parsers
 * return, so a change to a returned object changes the type for its users too.
 */
import { replaceHttpWithHttps } from '#/foundation/commonUtils/texts';
import { entriesOf, type Sent } from '#/foundation/sent';
import type { MenuBadge } from '#/state/actions/menu/menuBadge';

type SentCondiment = Sent<{ displayName: string; isAvailable: boolean; isRequired: boolean; condimentUUID: string }>;

type SentComponent = Sent<{
  displayName: string;
  menuItemUUID: string;
  productGroupUUID: string;
  isProductGroup: boolean;
  isCombo: boolean;
  imageUrl: string;
  condiments: readonly (SentCondiment | null)[];
  isAvailable: boolean;
  /** The place in the combo that it fills. */
  comboGroupUUID: string;
}>;

export type SentSavedItem = Sent<{
  alias: string;
  displayName: string;
  condiments: readonly (SentCondiment | null)[];
  isCombo: boolean;
  imageUrl: string;
  isReadyForBag: boolean;
  isAvailable: boolean;
  isDiscontinued: boolean;
  menuItemUUID: string;
  /**
   * `getSavedId` takes this id first and `orderMenuItemId` only when this one is null or missing.
   */
  favoriteId: string | number;
  orderMenuItemId: string | number;
  productGroupUUID: string;
  /**
   * For a combo this becomes `menuItemId`, which `orderSavedCombo` then passes on as the order's
   * `comboId`; the `comboId` below isn't used there.
   */
  comboUUID: string;
  comboId: string | number;
  comboMenuItems: readonly (SentComponent | null)[];
  price: number;
  totalCalories: number;
}>;

export type RecentsAndFavoritesReply = Sent<{
  favoriteMenuItems: readonly (SentSavedItem | null)[];
  recentMenuItems: readonly (SentSavedItem | null)[];
}>;

/**
 * Items and parts share this one array, so it must not be changed in place.
 */
const noBadges: readonly MenuBadge[] = [];

/**
 * `||` turns an empty address into null as well, so a saved item without a picture has null,
 * whereas a combo's part has an empty string.
 */
const toSecureUrl = (url: string | null | undefined) => replaceHttpWithHttps(url) || null;

/**
 * Values pass through without defaults and may be null or undefined. `orderSavedItem` relies on
 * `isRequired` to leave out what the store adds by itself.
 */
export const parseCondiments = (sent: SentSavedItem['condiments']) =>
  entriesOf(sent).map(({ displayName, isAvailable, isRequired, condimentUUID }) => ({
    displayName,
    isAvailable,
    isRequired,
    condimentId: condimentUUID,
  }));

export type CondimentSummary = Readonly<ReturnType<typeof parseCondiments>[number]>;

/** The parts of a combo. */
export const parseComboMenuItems = (sent: SentSavedItem['comboMenuItems']) =>
  entriesOf(sent).map(component => ({
    displayName: component.displayName ?? '',
    description: component.displayName ?? '',
    menuItemId: component.isProductGroup ? '' : (component.menuItemUUID ?? ''),
    productGroupId: component.productGroupUUID ?? '',
    imageUrl: component.imageUrl ?? '',
    badgesList: noBadges,
    isProductGroup: component.isProductGroup === true,
    isCombo: component.isCombo === true,
    price: 0,
    condiments: parseCondiments(component.condiments),
    isAvailable: component.isAvailable,
    menuItemParentCategoryId: component.comboGroupUUID ?? '',
  }));

/**
 * A part's price is 0, as its sent form has none. `menuItemParentCategoryId` is the place it
 * fills, and `selectComboParts` uses it as the key.
 */
export type FavoriteComboMenuItem = Readonly<ReturnType<typeof parseComboMenuItems>[number]>;

/**
 * Name and alias stand in for each other, even when one is empty: alias '' with name 'Latte' gives
 * 'Latte' for both. A group id with `isReadyForBag` missing makes a product group; with true it
 * doesn't. A `comboId` of 0 becomes undefined, but a price of 0 stays, because `??` passes over
 * only null and undefined.
 */
const parseSavedItem = (sent: SentSavedItem, isFavorite: boolean) => ({
  isFavorite,
  isCombo: sent.isCombo === true,
  isDiscontinued: sent.isDiscontinued,
  isAvailable: sent.isAvailable,
  /** Whether the item can go into the bag as it was saved. */
  isReadyForBag: sent.isReadyForBag,
  favoriteId: sent.favoriteId,
  orderMenuItemId: sent.orderMenuItemId,
  productGroupId: sent.productGroupUUID ?? '',
  alias: sent.alias || sent.displayName || '',
  displayName: sent.displayName || sent.alias || '',
  /** For a combo, the id of the combo itself. */
  menuItemId: sent.isCombo ? sent.comboUUID : sent.menuItemUUID,
  comboId: sent.comboId || undefined,
  condiments: parseCondiments(sent.condiments),
  imageUrl: toSecureUrl(sent.imageUrl),
  badgesList: noBadges,
  comboMenuItems: sent.isCombo ? parseComboMenuItems(sent.comboMenuItems) : [],
  /** The customer must still say which item of the group it is to be. */
  isProductGroup: Boolean(sent.productGroupUUID) && sent.isReadyForBag !== true,
  price: sent.price ?? undefined,
  totalCalories: sent.totalCalories ?? undefined,
});

/** An item or a combo that the customer saved or ordered before. */
export type FavoriteRecentMenuItem = Readonly<ReturnType<typeof parseSavedItem>>;

/**
 * Gaps in the list are dropped, so an index here may differ from the one in the reply.
 */
export const parseFavoriteRecentMenuItem = (
  sent: RecentsAndFavoritesReply['recentMenuItems'],
  isFavorite: boolean,
): FavoriteRecentMenuItem[] => entriesOf(sent).map(item => parseSavedItem(item, isFavorite));

/**
 * A missing list comes out empty, so the result doesn't tell it from a list without items.
 */
export const parseRecentsAndFavorites = ({ favoriteMenuItems, recentMenuItems }: RecentsAndFavoritesReply) => ({
  favoriteMenuItems: parseFavoriteRecentMenuItem(favoriteMenuItems, true),
  recentMenuItems: parseFavoriteRecentMenuItem(recentMenuItems, false),
});

export type RecentsAndFavorites = ReturnType<typeof parseRecentsAndFavorites>;
