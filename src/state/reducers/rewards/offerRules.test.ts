/*
 * Checks what an offer can be used for, from its channels to the bag, the offline list and the
 * tiers of the store, and then how unanswered activations are settled from a later balance or
 * list. The store tests share one parsed set of tiers, and the last two groups build their open
 * activations with the same helper.
 */
import { describe, expect, it } from 'vitest';
import { type Offer, parseRewardStoreOffers, type RedeemedOffer } from '#/state/actions/rewards/rewards';
import {
  filterOfflineBonusOffers,
  getEligibleBagBonusOffers,
  getEligibleRewardStoreOffers,
  getRedemptionChannels,
} from './offerRules';
import { judgeRedemptions } from './openRedemptions';
import { getRewardStoreOffersCatagories, getRewardStoreOffersCustomData } from './rewardStore';

it.each([
  [['IN_STORE', 'IN_APP'], 'both'],
  [['IN_APP'], 'IN_APP'],
  [[], 'IN_STORE'],
  [null, 'IN_STORE'],
])('an offer for %j is used %s', (channels, way) => expect(getRedemptionChannels(channels)).toBe(way));

it('has for the bag what goes into an order and isn’t used yet', () => {
  const inApp = { redemptionChannels: ['IN_APP'] };
  // Each offer after the cookie fails exactly one condition, so a dropped check shows up as one
  // extra title.
  const offers: Offer[] = [
    { ...inApp, title: 'Cookie' },
    { ...inApp, title: 'In the bag', isOfferInBag: true },
    { ...inApp, title: 'Fuel', isFuelOffer: true },
    { ...inApp, title: 'At the register by now', isRedeemed: true },
    { title: 'Hot dog', redemptionChannels: ['IN_STORE'] },
  ];
  expect(getEligibleBagBonusOffers(offers).map(({ title }) => title)).toEqual(['Cookie']);
});

// An evergreen coupon needs only its barcode, a single-use one a code as well. The last row could
// be scanned but for its channel, which ties it to an order.
it.each([
  [{ barcode: '1', couponRedemptionType: 'EVERGREEN' }, true],
  [{ barcode: '1', couponRedemptionType: 'SINGLE_USE', couponCode: 'A' }, true],
  [{ barcode: '1', couponRedemptionType: 'SINGLE_USE', couponCode: '' }, false],
  [{ barcode: '', couponRedemptionType: 'EVERGREEN' }, false],
  [{ barcode: '1', couponRedemptionType: 'EVERGREEN', isFuelOffer: true }, false],
  [{ barcode: '1', couponRedemptionType: 'EVERGREEN', redemptionChannels: ['IN_APP'] }, false],
] as const)('without a network %j can be scanned: %s', (offer, isUsable) =>
  expect(filterOfflineBonusOffers([offer])).toHaveLength(isUsable ? 1 : 0),
);

describe('the rewards store', () => {
  const scanned = { barcode: '1', couponRedemptionType: 'EVERGREEN', isAvailableOffline: true };
  const inApp = { redemptionChannels: ['IN_APP'] };
  // The prices are out of order, so any sorting would show in the results. The tier whose price is
  // no number is expected in none of them.
  const store = parseRewardStoreOffers([
    { pointsCategory: 500, offer: [{ ...inApp, title: 'Bagel' }, { title: 'Fries' }] },
    { pointsCategory: 350, offer: [scanned] },
    { pointsCategory: 1200, offer: [{ ...inApp, ...scanned }] },
    { pointsCategory: 'soon', offer: [scanned] },
    { pointsCategory: 100, offer: [{ ...scanned, offerProductCategory: 'Fuel' }] },
  ]);

  it('keeps its order and knows what the points buy', () => {
    expect(
      getRewardStoreOffersCatagories(store, undefined, 600, true).map(tier => [
        tier.categoryName,
        tier.rewardAvailability,
        tier.numberOfOffers,
      ]),
    ).toEqual([
      ['500', true, 2],
      ['350', true, 1],
      ['1200', false, 1],
      ['100', true, 1],
    ]);
  });

  // The index counts the tiers of the whole store: 500 has position 0 and drops out, yet 350 keeps
  // 1 and 1200 keeps 2. Points don't matter here, as 1200 is listed with a balance of 600.
  it('has offline what can be scanned, at its place in the whole', () => {
    const sections = getRewardStoreOffersCustomData(store, 600, false);
    expect(sections.map(({ title, sectionIndex }) => [title, sectionIndex])).toEqual([
      ['350', 1],
      ['1200', 2],
    ]);
  });

  // Of the tiers within 600 points only the bagel names the app. Fries and the offers at 350 and
  // 100 name no channel, which means the register, and a tier left empty is dropped.
  it('gives the bag what the points buy for an order', () => {
    const tiers = [...getEligibleRewardStoreOffers(store, 600)];
    expect(tiers.map(([price, offers]) => [price, offers.map(({ title }) => title)])).toEqual([['500', ['Bagel']]]);
  });
});

describe('of activations that were never answered, the balance tells', () => {
  // The balance before is 1200 and the deadline a minute ahead. Until that has passed, an
  // activation without proof is reported neither as made nor as not made, which is why notMade
  // stays empty below.
  const wish = (title: string, points: number, fields: RedeemedOffer = {}) => ({
    title,
    points,
    pointsBefore: 1200,
    openUntil: Date.now() + 60_000,
    ...fields,
  });
  const isUnderWay = true;

  // The cheapest choice that covers the missing points wins. At 910 there are 290 missing, so 350
  // is enough and 500 isn't needed; at 850 with prices 100 and 350, the cheap one falls short. Of
  // two alike the earlier is taken, as the sort keeps the order of equals. In the last row an
  // offer under way has a price of its own, so the balance can't be read yet.
  it.each([
    ['one of two alike', 850, [wish('first', 350), wish('second', 350)], ['first']],
    ['both', 500, [wish('first', 350), wish('second', 350)], ['first', 'second']],
    ['one, though points have come since', 910, [wish('first', 350), wish('dear', 500)], ['first']],
    ['one, though more than half of its price has come since', 1050, [wish('first', 350)], ['first']],
    ['none', 1200, [wish('first', 350)], []],
    ['the dear one', 850, [wish('cheap', 100), wish('dear', 350)], ['dear']],
    ['nothing yet, while another is paid', 850, [wish('cheap', 100), wish('dear', 350, { isUnderWay })], []],
  ])('%s', (_, availablePoints, open, titles) => {
    const { made, notMade } = judgeRedemptions(open, { availablePoints });
    expect(made.map(({ title }) => title)).toEqual(titles);
    expect(notMade).toEqual([]);
  });

  // For a bonus offer the list decides and the balance plays no part. An empty list counts as
  // proof only if the customer had no more than one such offer before.
  it.each([
    ['gone', [{ userOfferId: 'other' }], 2, true],
    ['still there', [{ userOfferId: 'mine' }], 2, false],
    ['the only one, and gone', [], 1, true],
    // A list that has come without any tells nothing.
    ['gone with all the others', [], 2, false],
  ])('and the list of a bonus offer that is %s', (_, bonusOffers, offersBefore, isMade) => {
    const given = wish('mine', 0, { userOfferId: 'mine', isBonusOffer: true, offersBefore });
    expect(judgeRedemptions([given], { availablePoints: 1200, bonusOffers }).made).toHaveLength(isMade ? 1 : 0);
  });
});
