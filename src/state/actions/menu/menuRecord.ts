import { isValidCitrusAdImage } from '#/foundation/commonUtils';
import { unreadableReply } from '#/foundation/errors';
import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';
import { type MenuBadge, parseBadge, type SentBadge } from './menuBadge';
import { mergeAndSortItems } from './menuSorting';

export { sortByDisplayOrder } from './menuSorting';

export type SentMenuItem = Sent<{
  /** The id of an item, of a combo or of a product group. */
  menuItemUUID: string;
  displayName: string;
  subText: string;
  imageUrl: string;
  price: number;
  hasAllergenDisclaimer: boolean;
  isCombo: boolean;
  isProductGroup: boolean;
  isSelected: boolean;
  isAvailable: boolean;
  requiresUserAction: boolean;
  isPackagedItem: boolean;
  isSponsoredItem: boolean;
  sponsoredItemAdId: string;
  badges: readonly (SentBadge | null)[];
  displayOrder: string;
}>;

export type SentCategory = Sent<{
  categoryUUID: string;
  displayName: string;
  subText: string;
  imageUrl: string;
  allergenDisclaimer: string;
  headerText: string;
  headerSubText: string;
  badges: readonly (SentBadge | null)[];
  subCategories: readonly (SentCategory | null)[];
  menuItems: readonly (SentMenuItem | SentCategory | null)[];
  displayOrder: string;
}>;

/** The menu of one store. */
export type MenuReply = Sent<{
  storeNumber: string;
  jsonMenu: Sent<{ categories: readonly (SentCategory | null)[] }>;
}>;

const toImageUrl = (sent: string | null | undefined) => (isValidCitrusAdImage(sent) ? sent : undefined);

const toMenuItem = (sent: SentMenuItem, parentCategoryName: string) => ({
  /** A combo's id stands here too; a product group has none. */
  menuItemId: sent.isProductGroup ? '' : (sent.menuItemUUID ?? ''),
  productGroupId: sent.isProductGroup ? (sent.menuItemUUID ?? '') : '',
  isProductGroup: Boolean(sent.isProductGroup),
  isCombo: Boolean(sent.isCombo),
  displayName: sent.displayName?.trim(),
  subText: sent.subText?.trim(),
  menuItemExtraInfo: sent.subText ?? '',
  price: sent.price ?? undefined,
  imageUrl: toImageUrl(sent.imageUrl),
  hasAllergenDisclaimer: Boolean(sent.hasAllergenDisclaimer),
  // Nobody says of most items that they are available; a null says that they are not.
  isAvailable: sent.isAvailable === undefined || Boolean(sent.isAvailable),
  isSelected: Boolean(sent.isSelected),
  requiresUserAction: Boolean(sent.requiresUserAction),
  /** Sold as it is, so that it can go into the bag at once. */
  isPackagedItem: Boolean(sent.isPackagedItem),
  /** Placed by an advertiser, who is told of its views and taps under the id. */
  isSponsoredItem: Boolean(sent.isSponsoredItem),
  sponsoredItemAdId: sent.sponsoredItemAdId ?? undefined,
  parentCategoryName,
  badgesList: parseBadge(sent.badges),
});

export type MenuItem = Readonly<ReturnType<typeof toMenuItem>>;

/** Holds subcategories, or a list with an item in it, or nothing; never both. */
export type MenuCategory = {
  readonly categoryId: string;
  readonly displayName: string;
  readonly headerText?: string;
  readonly headerSubText?: string;
  readonly categoryExtraInfo: string;
  readonly allergenDisclaimer: string;
  readonly imageUrl?: string;
  readonly subcategories: readonly MenuCategory[];
  readonly menuItems: readonly MenuEntry[];
  readonly badgesList: readonly MenuBadge[];
};

/** What a tile stands for. */
export type MenuEntry = MenuItem | MenuCategory;

export const isMenuCategory = (entry: MenuEntry): entry is MenuCategory => 'categoryId' in entry;

export const parseMenuItem = (
  sent: SentMenuItem | null | undefined,
  parentCategoryName: string,
): MenuItem | undefined => (sent ? toMenuItem(sent, parentCategoryName) : undefined);

type SentChild = SentMenuItem | SentCategory;

const isSentCategory = (child: SentChild): child is SentCategory => 'categoryUUID' in child;
const isSentItem = (child: SentChild): child is SentMenuItem => !isSentCategory(child) && 'menuItemUUID' in child;

let categoriesWithoutId = 0;

function createCategoryId() {
  categoriesWithoutId += 1;
  return `category-${categoriesWithoutId}`;
}

const isRestricted = ({ displayName }: SentCategory, restricted: readonly string[]) =>
  restricted.includes(displayName?.trim() ?? '');

/** Nothing for a category whose name is restricted, at whatever depth. */
export function parseCategory(
  sent: SentCategory | null | undefined,
  restricted: readonly string[] = [],
): Parsed<MenuCategory> | undefined {
  if (!sent || isRestricted(sent, restricted)) return undefined;
  const children = mergeAndSortItems<SentChild>(entriesOf(sent.subCategories), entriesOf(sent.menuItems));
  const entries = children.flatMap((child): MenuEntry | [] => {
    if (isSentCategory(child)) return parseCategory(child, restricted) ?? [];
    return isSentItem(child) ? toMenuItem(child, sent.displayName ?? '') : [];
  });
  const hasItems = children.some(isSentItem);
  return {
    categoryId: sent.categoryUUID || createCategoryId(),
    displayName: sent.displayName?.trim() ?? '',
    headerText: sent.headerText?.trim(),
    headerSubText: sent.headerSubText?.trim(),
    categoryExtraInfo: sent.subText ?? '',
    allergenDisclaimer: sent.allergenDisclaimer ?? '',
    imageUrl: toImageUrl(sent.imageUrl),
    subcategories: hasItems ? [] : entries.filter(isMenuCategory),
    menuItems: hasItems ? entries : [],
    badgesList: parseBadge(sent.badges),
  };
}

/** A store can have nothing to offer; an answer that doesn't speak of a menu is another thing. */
export function parseMenu({ storeNumber, jsonMenu }: MenuReply, restricted?: readonly string[]) {
  if (!jsonMenu) throw unreadableReply;
  return {
    storeNumber: storeNumber ?? null,
    categories: entriesOf(jsonMenu.categories).flatMap(category => parseCategory(category, restricted) ?? []),
  };
}

export type Menu = ReturnType<typeof parseMenu>;
