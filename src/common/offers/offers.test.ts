/*
 * Checks rules that need no rendering: tile heights, punch rows, offline pictures and the
 * destinations of extras. Three of the tests are tables for `it.each`, where the first entry of a
 * case fills the `%s` or `%j` in its name.
 */
import { expect, it } from 'vitest';
import { OFFLINE_REWARDS_IMAGES } from '#/foundation/constants';
import { parseRewardsExtras } from '#/state/actions/rewards/rewards';
import imageUnavailable from '../../images/imageUnavailable.png';
import { getExtraDestination } from './extraDestination';
import { getOfflineImagePath } from './offlineImages';
import { getPunchRows } from './PunchTracker';
import { getBonusOfferTileHeightForRow, getCommonBonusOfferTileHeight } from './tileRules';

const plain = {};
const inBag = { isOfferInBag: true };
const fuel = { isFuelOffer: true };
const claimed = { isFuelOffer: true, isFuelOfferClaimed: true };

// A strip takes 202 without a band, 222 once an offer has one, and 242 as soon as one fuel offer
// is claimed.
it.each([
  ['plain ones', [plain, plain], 202],
  ['one in the bag', [plain, inBag], 222],
  ['one for fuel', [fuel], 222],
  ['one that is claimed for fuel', [plain, inBag, claimed], 242],
  ['none', [], 202],
])('gives all offers of a strip the room that %s need', (_, offers, height) => {
  expect(getCommonBonusOfferTileHeight(offers)).toBe(height);
});

it('measures each row of the grid by itself, and an odd last tile alone', () => {
  const offers = [plain, claimed, inBag, plain, plain];
  // Indexes 0 and 1 share a row with `claimed`, 2 and 3 one with `inBag`; index 4 stands alone and
  // plain, hence 202.
  expect(offers.map((_, index) => getBonusOfferTileHeightForRow(offers, index))).toEqual([242, 242, 222, 222, 202]);
});

it('knows the pictures of the best-known offers by ids in small letters and in capitals', () => {
  const id = '5b0c7e1a-93d4-4f6e-8a27-000000005202';
  const donut = OFFLINE_REWARDS_IMAGES.reward.Rewards_Store_Donut_350;
  // The extra `0` shows that only a whole ID matches.
  expect([id, id.toUpperCase(), `${id}0`, undefined].map(known => getOfflineImagePath(known))).toEqual([
    donut,
    donut,
    imageUnavailable,
    imageUnavailable,
  ]);
});

// Twelve punches with 11 earned are capped at ten on both counts, and -2 earned counts as none.
it.each([
  ['a long card', 12, 11, [5, 5], 10],
  ['a short one', 7, 3, [5, 2], 3],
  ['one without punches', 0, 4, [], 0],
  ['an odd answer', 5, -2, [5], 0],
])('draws the punches of %s', (_, total, earned, rows, completed) => {
  const drawn = getPunchRows(total, earned);
  expect(drawn.map(row => row.length)).toEqual(rows);
  expect(drawn.flat().filter(({ isCompleted }) => isCompleted)).toHaveLength(completed);
});

it.each([
  [
    { deeplinkType: 'menuitem', catalogDeeplink: 'The Club' },
    { base: 'campaign', query: { menuItem: 'The Club' } },
  ],
  [
    { deeplinkType: 'category', catalogDeeplink: 'Donuts' },
    { base: 'campaign', query: { category: 'Donuts' } },
  ],
  [{ deeplinkType: 'campaign' }, { base: 'campaign' }],
  [{ extrasCategory: 'FOOD_BEVERAGE', fulfillmentChannel: ['INAPP_DELIVERY'] }, { base: 'startdelivery' }],
  [{ extrasCategory: 'food_beverage' }, { base: 'startorder' }],
  [{ extrasCategory: 'fuel' }, { base: 'fuel' }],
  [{ extrasCategory: 'tobacco' }, undefined],
])('leads from the extra %j to where it can be used', (sent, destination) => {
  // Runs through `parseRewardsExtras`, so the sent shape is tested too: `fulfillmentChannel` has
  // to arrive as `redemptionChannels`, and a category in capitals has to count like one in small
  // letters.
  expect(parseRewardsExtras([sent]).map(getExtraDestination)).toEqual([destination]);
});
