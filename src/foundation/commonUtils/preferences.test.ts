/*
 * Checks the preference getters through the folder's index, from missing lists and odd entries to
 * the defaults and the search for age warnings. A small helper builds lists in the server's shape.
 * The getters keep their last answer between tests, but a freshly built list is a new object and
 * so is worked out anew.
 */
import { expect, it } from 'vitest';
import {
  canAddGiftCard,
  fuelDisclaimer,
  getAgeRestrictedCategories,
  getAgeRestrictedWarningCategory,
  getAgeRestrictionWarnings,
  getInAppCreditCardNoteText,
  getInStoreOrderingEnabled,
  getMaxRecentOrFavourites,
  getOrderEachItemLimit,
  getOrderLimitQuantity,
  getPreference,
  getRetailMedialAdsConfiguredCatagories,
  isInAppDeliveryEnabled,
  isTobaccoLoyaltyEnabled,
  type PreferenceList,
} from './index';

/**
 * Turns pairs of key and value into entries. A pair without a value gives an undefined
 * description, which is still an entry and so doesn't bring in the fallback.
 */
const sent = (...entries: [key: string, value?: string | null][]): PreferenceList =>
  entries.map(([preferenceCategory, description]) => ({ preferenceCategory, description }));

it.each([
  ['an empty list', []],
  ['no list', undefined],
])('answers sensibly from %s', (_, list) => {
  expect(isTobaccoLoyaltyEnabled(list)).toBe(true);
  expect(getInStoreOrderingEnabled(list)).toBe(true);
  expect(isInAppDeliveryEnabled(list)).toBe(false);
  // The defaults are numbers, while a sent limit stays a text, as the '12' in the next test shows.
  expect([getOrderLimitQuantity(list), getOrderEachItemLimit(list)]).toEqual([10, 9]);
  // Without an entry the limit is 5: with 4 cards held a fifth may be added, with 5 held none.
  expect([canAddGiftCard(list, 4), canAddGiftCard(list, 5)]).toEqual([true, false]);
  expect(getAgeRestrictedCategories(list)).toEqual(['Alcohol & Tobacco', 'Alcohol', 'Tobacco', 'Nicotine']);
});

it('reads the first entry of a key, and a key exactly as written', () => {
  // The first entry differs in its capitals and is passed over; '12' is the first exact match, so
  // '20' is never reached.
  const list = sent(['Orders.Limit.Quantity', '7'], ['orders.limit.quantity', '12'], ['orders.limit.quantity', '20']);
  expect(getOrderLimitQuantity(list)).toBe('12');
});

it.each([
  ['on', isInAppDeliveryEnabled, 'in.app.delivery.enabled', 'ON', true],
  ['on, not true', isInAppDeliveryEnabled, 'in.app.delivery.enabled', 'true', false],
  ['yes', isTobaccoLoyaltyEnabled, 'tobaccoLoyaltyPreference', 'Yes', true],
  ['yes, not an empty text', isTobaccoLoyaltyEnabled, 'tobaccoLoyaltyPreference', '', false],
  ['yes, not a missing value', isTobaccoLoyaltyEnabled, 'tobaccoLoyaltyPreference', null, false],
])('gives each switch its own word: %s', (_, isEnabled, key, value, expected) => {
  expect(isEnabled(sent([key, value]))).toBe(expected);
});

it('stops in-store ordering only when all three switches are there and off', () => {
  // The cast keeps the rows as pairs, which the spread into the helper needs; otherwise they would
  // be plain arrays of texts.
  const off = [
    ['in.store.payment.enable', 'off'],
    ['in.store.time.of.day.enable', 'off'],
    ['Time.Of.Day.Ordering.enable', 'off'],
  ] as [string, string][];
  expect(getInStoreOrderingEnabled(sent(...off))).toBe(false);
  // Without its first row the payment switch has no entry, falls back to 'On', and that one switch
  // is enough.
  expect(getInStoreOrderingEnabled(sent(...off.slice(1)))).toBe(true);
});

it('keeps an empty text unless the text must not be empty', () => {
  // Both entries exist with an empty text. The fuel text stays empty, while the card note replaces
  // any empty result with its own sentence.
  const list = sent(['fuel.disclaimer', ''], ['creditcard.provision.disclaimer.text', '']);
  expect(getPreference(list, 'fuel.disclaimer', 'fallback')).toBe('');
  expect(fuelDisclaimer(list)).toBe('');
  expect(getInAppCreditCardNoteText(list)).toBe('You can always manage your saved cards in your Profile.');
});

it('goes by the others where some entries are none, or no texts', () => {
  const entries = [null, { preferenceCategory: 'fuel.disclaimer', description: 'Fuel' }];
  // JSON.parse returns an untyped value, so the null entry and the numeric description get past
  // the PreferenceList type as they would in a server's answer.
  const list = JSON.parse(JSON.stringify([...entries, { preferenceCategory: 'limit', description: 5 }]));
  expect([fuelDisclaimer(list), getPreference(list, 'limit'), getPreference(list, 'no')]).toEqual(['Fuel', '5', null]);
  // An error object in place of the list counts as having no entries, instead of failing in the
  // search.
  expect(getPreference(JSON.parse('{"error":"SE500"}'), 'limit')).toBeNull();
});

it('takes a gift-card limit that is no number as 5', () => {
  // 'many' parses to NaN and gives way to 5, so 4 held is below the limit; '2' is a real limit,
  // and 2 held is not below 2.
  expect([canAddGiftCard(sent(['total.limit', 'many']), 4), canAddGiftCard(sent(['total.limit', '2']), 2)]).toEqual([
    true,
    false,
  ]);
});

it('keeps two keys of one getter apart', () => {
  const list = sent(['ordering.max.favorites', '3'], ['ordering.max.recents', '8']);
  // The list is the same object in all three calls, so the key alone tells them apart. The third
  // call asks for the first key again after another answer has taken its place.
  const ask = (key: string) => getMaxRecentOrFavourites(list, key);
  expect([ask('ordering.max.favorites'), ask('ordering.max.recents'), ask('ordering.max.favorites')]).toEqual([
    '3',
    '8',
    '3',
  ]);
});

// The texts fail at different steps: the empty one is replaced before parsing, '{}' and 'null'
// parse to something other than a list, '[1, null]' has no usable element, and the last doesn't
// parse.
it.each(['', '[]', '{}', 'null', '[1, null]', 'not JSON'])('reads %j as no list', text => {
  const list = sent(['ordering.menu.age.restricted.warning', text], ['rmn.enabled.subcategories', text]);
  expect(getAgeRestrictionWarnings(list)).toEqual([]);
  expect(getRetailMedialAdsConfiguredCatagories(list)).toEqual([]);
});

it("finds the sub-category's warning, else the category's, in any case", () => {
  const warnings = [
    { menuSubCategory: 'BEER', imageUrl: 'beer.png' },
    { menuSubCategory: 'alcohol', imageUrl: 'alcohol.png' },
  ];
  const list = sent(['ordering.menu.age.restricted.warning', JSON.stringify(warnings)]);
  expect(getAgeRestrictedWarningCategory(list, 'Beer', 'Alcohol')?.imageUrl).toBe('beer.png');
  // No warning is named for cider, so the search goes on with the category and finds 'alcohol' in
  // spite of the capital.
  expect(getAgeRestrictedWarningCategory(list, 'Cider', 'Alcohol')?.imageUrl).toBe('alcohol.png');
  // The empty sub-category is skipped and 'Snacks' matches nothing, which leaves undefined.
  expect(getAgeRestrictedWarningCategory(list, '', 'Snacks')).toBeUndefined();
});
