/*
 * Turns replies about ads into ad sets, each holding the ads for one place of the app. Banners,
 * campaigns and menu promotions arrive in different shapes; a parser for each makes the common ad,
 * and `toAdSet` wraps the list with its place, category and time. Banners and campaigns without a
 * valid picture are filtered out on the way, and on Home the two are first woven into one order.
 * The helpers at the end build the key for a set, look up its ads and tell which ids count.
 */
import { getRetailMedialAdsConfiguredCatagories, type PreferenceList, validImageUri } from '#/foundation/commonUtils';
import {
  RetailMediaAdNavigationDestination as Destination,
  InternalRetailMediaAdType,
  RetailMediaAdPlacementSpot,
  RetailMediaAdType,
} from '#/foundation/constants';
import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';

type SentBanner = Sent<{
  id: string;
  imageUrl: string;
  type: string;
  ctaLink: string;
  position: number;
  imageText: string;
}>;
type SentCampaign = Sent<{
  /**
   * May come as a number; the parser makes it a text, so that ads of different sources share one
   * type of id.
   */
  campaignId: string | number;
  imageUrl: string;
  type: string;
  tapName: string;
  sortOrder: number;
  title: string;
}>;
type SentPromotion = Sent<{ imageUrl: string; type: string; tapName: string }>;
type Banners = readonly (SentBanner | null)[] | null | undefined;

export type HomeAdsReply = Sent<{ campaigns: readonly (SentCampaign | null)[]; banners: Banners }>;
export type AdSearchReply = Sent<{
  placement: string;
  category: string;
  banners: Banners;
  promotionalBanners: readonly (SentPromotion | null)[];
}>;
export type AdBlockReply = Sent<{ appDefaults: readonly (Sent<{ values: Banners }> | null)[] }>;

export type RetailMediaAd = {
  /** Empty for ads that nobody counts. */
  readonly id: string;
  readonly imageUrl: string;
  /**
   * Can be false within a set, because promotions of the menu are not filtered by their picture.
   */
  readonly isValidImageUrl: boolean;
  /**
   * Tells which source the ad came from, and with it how `actionDestination` is to be read.
   */
  readonly internalRetailMediaAdType: InternalRetailMediaAdType;
  readonly retailMediaAdType: RetailMediaAdType;
  /** The name of a category or an item, a route, a link or the id of an item, depending on type and source. */
  readonly actionDestination: string;
  /**
   * For a banner the place it asks for, counted from 0; for a campaign its sort order, which the
   * arranging for Home does not use.
   */
  readonly index?: number;
  readonly title?: string;
};

/** The ads of one place of the app. */
export type RetailMediaAdSet = {
  readonly retailMediaAdCategory: string;
  readonly retailMediaAdPlacement: string;
  /** When it was made. */
  readonly retailMediaAdStorageId: number;
  readonly retailMediaAds: readonly RetailMediaAd[];
};

/**
 * Look sets up with a key from `getRetailMediaAdReduxStoreKey`; a place without a set gives
 * undefined.
 */
export type RetailMediaAdsMap = Readonly<Record<string, RetailMediaAdSet | undefined>>;

const TYPES: readonly RetailMediaAdType[] = Object.values(RetailMediaAdType);

/**
 * Ignores case on both sides and returns the enum's own spelling, so 'PRODUCTGROUP' gives
 * 'productGroup'. A missing or unfamiliar type gives `UNKNOWN`.
 */
export const getRetailMediaAdType = (sent?: string | null): RetailMediaAdType =>
  TYPES.find(type => type.toLowerCase() === sent?.toLowerCase()) ?? RetailMediaAdType.UNKNOWN;

/**
 * A Map rather than a plain object, so that a sent type such as 'constructor' finds nothing
 * instead of an inherited property. The keys must match the sent type exactly.
 */
const DESTINATIONS = new Map<string, string>([
  ['menu', Destination.MENU_LANDING_SCREEN],
  ['startorder', Destination.MENU_LANDING_SCREEN],
  ['delivery', Destination.MENU_LANDING_SCREEN],
  ['startdelivery', Destination.MENU_LANDING_SCREEN],
  ['startinstore', Destination.MENU_LANDING_SCREEN],
  ['fuel', Destination.FUEL_LANDING_SCREEN],
  ['rewards', Destination.REWARDS_LANDING_SCREEN],
  ['paycards', Destination.SCAN_CARDS_LANDING_SCREEN],
  ['rewardsstore', Destination.REWARDS_STORE_SCREEN],
  ['associatevalidation', Destination.ASSOCIATE_VALIDATION_SCREEN],
  ['ordersupport', Destination.ORDER_SUPPORT_SCREEN],
]);
/**
 * The empty text stands for a campaign without a type, which leads to its tap name as well.
 */
const LEADS_TO_TAP_NAME = ['', RetailMediaAdType.CATEGORY, RetailMediaAdType.EXTERNAL_LINK];

/** Campaigns write their type in lower case; with any other spelling they lead nowhere. */
export function getCampaignAdActionDestinationType({ type, tapName }: Pick<SentCampaign, 'type' | 'tapName'>): string {
  const sent = type ?? '';
  // The tap name counts only for the types listed above: 'category' with 'Subs' leads to 'Subs',
  // but 'rewardsstore' with 'Subs' leads to the rewards store screen.
  return LEADS_TO_TAP_NAME.includes(sent) ? (tapName ?? '') : (DESTINATIONS.get(sent) ?? '');
}

/**
 * The check gets the address as it was sent, before a missing one becomes an empty text.
 */
const pictureOf = ({ imageUrl }: Pick<SentBanner, 'imageUrl'>) => ({
  imageUrl: imageUrl ?? '',
  isValidImageUrl: validImageUri(imageUrl),
});

/** Ads of the outside network. */
export const parseBanners = (sent: Banners): Parsed<RetailMediaAd>[] =>
  entriesOf(sent).map(banner => ({
    ...pictureOf(banner),
    id: banner.id ?? '',
    internalRetailMediaAdType: InternalRetailMediaAdType.CITRUS_AD,
    retailMediaAdType: getRetailMediaAdType(banner.type),
    actionDestination: banner.ctaLink ?? '',
    index: banner.position ?? 0,
    title: banner.imageText ?? '',
  }));

/** The chain's own ads. */
export const parseCampaigns = (sent: HomeAdsReply['campaigns']): Parsed<RetailMediaAd>[] =>
  entriesOf(sent).map(campaign => ({
    ...pictureOf(campaign),
    id: String(campaign.campaignId ?? ''),
    internalRetailMediaAdType: InternalRetailMediaAdType.RUVO_CAMPAIGN,
    retailMediaAdType: getRetailMediaAdType(campaign.type),
    actionDestination: getCampaignAdActionDestinationType(campaign),
    index: campaign.sortOrder ?? undefined,
    title: campaign.title ?? '',
  }));

/** An ad that only shows its picture. */
export const getDefaultRetailMediaAd = (imageUrl: string): RetailMediaAd => ({
  ...pictureOf({ imageUrl }),
  id: '',
  internalRetailMediaAdType: InternalRetailMediaAdType.DEFAULT_AD,
  retailMediaAdType: RetailMediaAdType.UNKNOWN,
  actionDestination: '',
  index: 0,
});

/**
 * For these promotions the tap name is kept as the destination; for others it is dropped.
 */
const LEADS_INTO_MENU: readonly RetailMediaAdType[] = [RetailMediaAdType.MENU_ITEM, RetailMediaAdType.CATEGORY];

/**
 * Starts from the default ad and replaces its type and destination, so the id stays empty and
 * nobody counts it. The type is matched without regard to case, so 'Category' with 'Subs' leads to
 * 'subs'.
 */
function parseMenuDefaultRetailMediaAd({ imageUrl, type, tapName }: SentPromotion): RetailMediaAd {
  const retailMediaAdType = getRetailMediaAdType(type);
  return {
    ...getDefaultRetailMediaAd(imageUrl ?? ''),
    retailMediaAdType,
    actionDestination: LEADS_INTO_MENU.includes(retailMediaAdType) ? (tapName ?? '').toLowerCase() : '',
  };
}

const hasPicture = ({ isValidImageUrl }: RetailMediaAd) => isValidImageUrl;

/**
 * The time is taken anew at each call, so parsing the same reply later gives a set with another
 * storage id.
 */
const toAdSet = (
  retailMediaAds: readonly RetailMediaAd[],
  retailMediaAdPlacement: string,
  retailMediaAdCategory = '',
): RetailMediaAdSet => ({
  retailMediaAdCategory,
  retailMediaAdPlacement,
  retailMediaAdStorageId: Date.now(),
  retailMediaAds,
});

/** The answer names the place that it is for. Only the menu has promotions of the chain, and shows them first. */
export function parseAdSearch({ placement, category, banners, promotionalBanners }: AdSearchReply): RetailMediaAdSet {
  const promotions = placement === RetailMediaAdPlacementSpot.MENU ? entriesOf(promotionalBanners) : [];
  // Only the banners are filtered; promotions keep their place even without a valid picture.
  const found = parseBanners(banners).filter(hasPicture);
  return toAdSet([...promotions.map(parseMenuDefaultRetailMediaAd), ...found], placement ?? '', category ?? '');
}

/** Banners stand where the network wants them, campaigns fill the places between. */
function arrange(campaigns: readonly RetailMediaAd[], banners: readonly RetailMediaAd[]): RetailMediaAd[] {
  // There are as many places as ads, numbered from 0, so each ad ends up in exactly one.
  const places = Array.from({ length: campaigns.length + banners.length }, (_, place) => place);
  // Refuses a missing, negative, fractional or too high index; such a banner waits among the
  // others.
  const isPlace = (index?: number) => index !== undefined && places.includes(index);
  // Of two for one place the later has it.
  const placed = new Map(banners.filter(({ index }) => isPlace(index)).map(banner => [banner.index, banner]));
  // Campaigns come first, then the banners that got no place, either out of range or displaced by
  // a later one. A single iterator serves the whole pass below, so no ad is handed out twice.
  const others = [...campaigns, ...banners.filter(banner => placed.get(banner.index) !== banner)].values();
  // With campaigns A and B and banners X at 1 and Y at 9, X is placed and A, B and Y remain, which
  // gives A, X, B, Y.
  return places.flatMap(place => placed.get(place) ?? others.next().value ?? []);
}

/**
 * The filter must come after the arranging: an ad without a picture still takes up its place, and
 * the later ones then close the gap. Filtering first would change the number of places and could
 * move banners.
 */
export const parseHomeAds = ({ campaigns, banners }: HomeAdsReply): RetailMediaAdSet =>
  toAdSet(
    arrange(parseCampaigns(campaigns), parseBanners(banners)).filter(hasPicture),
    RetailMediaAdPlacementSpot.HOME_SCREEN,
  );

/**
 * Only the first entry of `appDefaults` is read; if it is missing or null, the parser gets
 * undefined in place of a list.
 */
export const parseAdBlock = ({ appDefaults }: AdBlockReply): RetailMediaAdSet =>
  toAdSet(parseBanners(appDefaults?.[0]?.values).filter(hasPicture), RetailMediaAdPlacementSpot.HOME_AD_BLOCK);

/** What the ads of a place are kept under. */
export const getRetailMediaAdReduxStoreKey = (placement?: string | null, category?: string | null): string =>
  `${placement ?? ''}${(category ?? '').replace(/\s+/g, '')}`;

/**
 * One shared list, so repeated lookups without ads return the same reference and don't look like a
 * change.
 */
const noAds: readonly RetailMediaAd[] = [];

/**
 * Gives the same empty list whether the map, the set or its key is missing, so callers can't tell
 * a place not yet loaded from one without a set.
 */
export const getRetailMediaAdsForPlacement = (key: string, ads?: RetailMediaAdsMap | null): readonly RetailMediaAd[] =>
  ads?.[key]?.retailMediaAds ?? noAds;

/** Only these are counted by the network. */
export const isValidRetailMediaId = (id?: string | null): id is string =>
  id !== null && id !== undefined && ['display_', 'banner_', 'shotgun_'].some(start => id.startsWith(start));

/**
 * Only the given name is put in lower case, so a configured name matches only if the list has it
 * in lower case.
 */
export const categoryHasRetailMediaAdsConfigured = (categoryName: string, preferences: PreferenceList): boolean =>
  getRetailMedialAdsConfiguredCatagories(preferences).includes(categoryName.toLowerCase());
