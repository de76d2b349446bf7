/*
 * Checks how replies become ad sets: the order of ads on Home and in the menu, the kind and
 * destination of a campaign, the storage key, and which ids count.
 */
import { expect, it } from 'vitest';
import {
  getCampaignAdActionDestinationType,
  getRetailMediaAdReduxStoreKey,
  getRetailMediaAdType,
  isValidRetailMediaId,
  parseAdSearch,
  parseHomeAds,
} from './retailMediaRecord';

const imageUrl = 'https://ads.example.com/latte.png';
const banner = (id: string, position?: number) => ({ id, position, imageUrl });
const campaign = (campaignId: string) => ({ campaignId, imageUrl });

// In the first row there are four ads, so the places are 0 to 3. X takes 1, Y's 9 is out of range,
// and A, B and Y fill the rest in turn. In the last row X holds place 0 until its missing picture
// removes it, which moves Y to the front.
it.each([
  ['banners where the network wants them', [banner('X', 1), banner('Y', 9)], ['A', 'X', 'B', 'Y']],
  ['a banner before all campaigns', [banner('X', 0)], ['X', 'A', 'B']],
  ['of two banners for one place the later', [banner('X'), banner('Y')], ['Y', 'A', 'B', 'X']],
  ['only ads with a picture', [{ id: 'X', position: 0 }, banner('Y', 1)], ['Y', 'A', 'B']],
])('shows on Home %s', (_, banners, ids) => {
  const { retailMediaAds } = parseHomeAds({ campaigns: [campaign('A'), campaign('B')], banners });
  expect(retailMediaAds.map(({ id }) => id)).toEqual(ids);
});

it('shows promotions of the menu first, and nowhere else', () => {
  // The second promotion has no picture and is still kept, unlike a banner. The first has its
  // destination in lower case.
  const promotionalBanners = [
    { imageUrl, type: 'Category', tapName: 'Subs' },
    { type: 'external', tapName: 'x' },
  ];
  const adsAt = (placement: string) =>
    parseAdSearch({ placement, banners: [banner('X')], promotionalBanners }).retailMediaAds;
  expect(adsAt('menu').map(({ id, actionDestination }) => [id, actionDestination])).toEqual([
    ['', 'subs'],
    ['', ''],
    ['X', ''],
  ]);
  expect(adsAt('fuelreceipt')).toHaveLength(1);
});

// The kind ignores case but the destination does not, so 'Fuel' is of the kind fuel and leads
// nowhere. 'constructor' makes sure that no built-in property passes for a destination.
it.each([
  ['category', 'Subs', 'category', 'Subs'],
  ['rewardsstore', 'Subs', 'rewardsstore', 'RewardStore'],
  ['Fuel', 'Subs', 'fuel', ''],
  ['PRODUCTGROUP', 'Subs', 'productGroup', ''],
  ['constructor', 'Subs', 'unknown', ''],
  [null, 'Subs', 'unknown', 'Subs'],
])(
  'a campaign of the type %s that names %s is of the kind %s and leads to "%s"',
  (type, tapName, kind, destination) => {
    expect(getRetailMediaAdType(type)).toBe(kind);
    expect(getCampaignAdActionDestinationType({ type, tapName })).toBe(destination);
  },
);

it('keeps ads by place and category, whatever blanks the category has', () => {
  expect(getRetailMediaAdReduxStoreKey('menusubcategory', 'Hot  Breakfast ')).toBe('menusubcategoryHotBreakfast');
  expect(getRetailMediaAdReduxStoreKey('menu')).toBe('menu');
});

it('counts only what the network placed', () => {
  // The start of the id must match in case as well, so 'Display_1' does not count.
  expect(['display_1', 'banner_1', 'shotgun_1', 'Display_1', '7', '', null].map(isValidRetailMediaId)).toEqual([
    true,
    true,
    true,
    false,
    false,
    false,
    false,
  ]);
});
