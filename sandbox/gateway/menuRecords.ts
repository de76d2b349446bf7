/*
 * Describes the menu in the gateway's form, from categories down to entries and their badges.
 * describeMenu takes the top categories that have something for the place, and describeCategory
 * calls itself for those nested inside, handing down a displayOrder that grows by one part at each
 * level. The functions for entries and badges also serve the details of items and combos, so a
 * tile and its details agree.
 */
import type { FastifyRequest } from 'fastify';
import type { SentBadge } from '../../src/state/actions/menu/menuBadge';
import type { SentCategory, SentMenuItem } from '../../src/state/actions/menu/menuRecord';
import { pictureOf, type Reached } from '../addresses';
import {
  type Badge,
  type Category,
  hasCategory,
  isAvailable,
  isCategory,
  isOnMenu,
  isStarred,
  type MenuEntry,
  menu,
  type Place,
  priceAt,
} from '../world/kitchen';

const BADGE_TYPES = {
  primary: 'PrimaryBadge',
  banner: 'BannerBadge',
  daypart: 'DaypartBadge',
  partner: 'CobrandedBadge',
} as const;

/**
 * Hours are numbers with a fraction: 10.5 is 10:30 today in the server's own time zone, sent as
 * UTC. An hour of 24 rolls over to the next midnight.
 */
const todayAt = (hour: number) => new Date(new Date().setHours(Math.floor(hour), (hour % 1) * 60, 0, 0)).toISOString();

/** Like "10:30 AM". */
function timeOf(hour: number) {
  const minutes = String((hour % 1) * 60).padStart(2, '0');
  // Hours 0 and 12 both leave 0 after the division and are shown as 12: 0 gives 12:00 AM, 12 gives
  // 12:00 PM and 13.5 gives 1:30 PM. The hour 24 counts as AM again.
  return `${Math.floor(hour) % 12 || 12}:${minutes} ${hour % 24 < 12 ? 'AM' : 'PM'}`;
}

/**
 * shown and made are pairs of hours, start and end. A badge without them goes out without those
 * keys.
 */
const describeBadge = (request: Reached, { kind, text, color, shown, made, picture }: Badge): SentBadge => ({
  badgeText: text,
  type: BADGE_TYPES[kind],
  backgroundColor: color,
  foregroundColor: 'ffffff',
  imageUrl: picture && pictureOf(request, `marks/${picture}`),
  ...(shown && { beginDisplayDate: todayAt(shown[0]), endDisplayDate: todayAt(shown[1]) }),
  ...(made && { daypartStarttime: timeOf(made[0]), daypartEndtime: timeOf(made[1]) }),
});

export const describeBadges = (request: Reached, badges: readonly Badge[]) =>
  badges.map(badge => describeBadge(request, badge));

/** A line of an order has room for one: the hours in which it is made matter most. */
export const describeMainBadge = (request: Reached, badges: readonly Badge[]) =>
  describeBadges(
    request,
    badges.toSorted((one, other) => Number(!one.made) - Number(!other.made)),
  )[0];

/** Anything with a tile of its own, as menus, combos and suggestions tell of it. */
export const describeEntry = (request: FastifyRequest, entry: MenuEntry, place: Place): SentMenuItem => ({
  menuItemUUID: entry.id,
  displayName: entry.name,
  subText: entry.note,
  imageUrl: pictureOf(request, entry.picture),
  price: priceAt(entry, place.storeNumber),
  hasAllergenDisclaimer: isStarred(entry),
  isCombo: entry.kind === 'combo',
  isProductGroup: entry.kind === 'group',
  isPackagedItem: entry.kind === 'item' && entry.isPackaged,
  isAvailable: isAvailable(request.world, entry, place),
  isSponsoredItem: Boolean(entry.adId),
  sponsoredItemAdId: entry.adId,
  badges: describeBadges(request, entry.badges),
});

type Orders = { displayOrder: string };

function describeCategory(
  request: FastifyRequest,
  category: Category,
  place: Place,
  { displayOrder }: Orders,
): SentCategory {
  // Subcategories and entries are numbered together after the filter, so there are no gaps. In
  // category 2, an item, a subcategory and another item get 2.1, 2.2 and 2.3; as they are sent in
  // two lists, only these numbers tell how they were mixed. Sold-out entries can stay, marked by
  // isAvailable.
  const content = category.content
    .filter(one => (isCategory(one) ? hasCategory(one, place) : isOnMenu(one, place)))
    .map((one, index) => ({ one, displayOrder: `${displayOrder}.${index + 1}` }));
  return {
    categoryUUID: category.id,
    displayName: category.name,
    subText: category.note,
    headerText: category.heading?.text,
    headerSubText: category.heading?.note,
    allergenDisclaimer: category.allergens,
    imageUrl: pictureOf(request, category.picture),
    badges: describeBadges(request, category.badges),
    displayOrder,
    subCategories: content.flatMap(({ one, ...order }) =>
      isCategory(one) ? describeCategory(request, one, place, order) : [],
    ),
    menuItems: content.flatMap(({ one, ...order }) =>
      isCategory(one) ? [] : { ...describeEntry(request, one, place), ...order },
    ),
  };
}

export const describeMenu = (request: FastifyRequest, place: Place): SentCategory[] =>
  menu
    .filter(category => hasCategory(category, place))
    .map((category, index) => describeCategory(request, category, place, { displayOrder: String(index + 1) }));
