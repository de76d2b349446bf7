/*
 * Holds the action types and creators for searching the menu, and the parser that turns a reply
 * into found items. The parser fills the gaps in each entry, and its result is what the success
 * action carries. A search starts with a text and a store number, and ends in success, failure or
 * a reset.
 */
import type { ApiError } from '#/foundation/errors';
import { entriesOf, type Sent } from '#/foundation/sent';
import type { MenuBadge } from './menuBadge';

export const SEARCH_MENU_ITEMS = 'SEARCH_MENU_ITEMS';
export const SEARCH_MENU_ITEMS_SUCCESS = 'SEARCH_MENU_ITEMS_SUCCESS';
export const SEARCH_MENU_ITEMS_FAILURE = 'SEARCH_MENU_ITEMS_FAILURE';
export const RESET_MENU_ITEM_SEARCH = 'RESET_MENU_ITEM_SEARCH';

type SentFoundItem = Sent<{
  displayName: string;
  longFriendlyName: string;
  categoryName: string;
  menuItemUUID: string;
  imageUrl: string;
  isProductGroup: boolean;
  isCombo: boolean;
}>;

export type MenuSearchReply = Sent<{ menuItems: readonly (SentFoundItem | null)[] }>;

/**
 * One list shared by the found items, so its reference stays the same from search to search.
 */
const noBadges: readonly MenuBadge[] = [];

/**
 * The one sent id goes into `productGroupId` for a product group and into `menuItemId` otherwise;
 * the other stays empty. An empty `longFriendlyName` also falls back to the name. The price is a
 * fixed 0, not one that was sent.
 */
export const parseSearchMenuItems = (sent: MenuSearchReply['menuItems']) =>
  entriesOf(sent).map(item => ({
    displayName: item.displayName ?? '',
    description: item.longFriendlyName || item.displayName || '',
    categoryName: item.categoryName ?? '',
    menuItemId: item.isProductGroup ? '' : (item.menuItemUUID ?? ''),
    productGroupId: item.isProductGroup ? (item.menuItemUUID ?? '') : '',
    imageUrl: item.imageUrl ?? '',
    badgesList: noBadges,
    isProductGroup: item.isProductGroup ?? false,
    isCombo: item.isCombo ?? false,
    price: 0,
  }));

export type MenuSearchItem = Readonly<ReturnType<typeof parseSearchMenuItems>[number]>;

export const searchMenuItemsAction = (searchText: string, storeNumber: string) =>
  ({ type: SEARCH_MENU_ITEMS, searchText, storeNumber }) as const;
export const searchMenuItemsSuccessAction = (menuItems: readonly MenuSearchItem[]) =>
  ({ type: SEARCH_MENU_ITEMS_SUCCESS, menuItems }) as const;
export const searchMenuItemsFailureAction = (error: ApiError) => ({ type: SEARCH_MENU_ITEMS_FAILURE, error }) as const;
/** Forgets what was found, and what a running search would still find. */
export const resetMenuItemSearchAction = () => ({ type: RESET_MENU_ITEM_SEARCH }) as const;
