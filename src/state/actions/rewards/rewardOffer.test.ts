/*
 * Checks how gateway answers are turned into offers, store categories and extras. Small hand-made
 * answers go through the exported parsers, and the results are compared with what the app relies
 * on: even letter case, defaults for gaps, and the order of prices. No state is shared but
 * constant samples, so the tests can run in any order.
 */
import { describe, expect, it } from 'vitest';
import { parseRewardsExtras } from './rewardExtra';
import { extractRewardsCategoryImages, parseBonusOffers, parseRewardStoreOffers } from './rewardOffer';

describe('an offer', () => {
  it.each([
    [{ offerProductCategory: 'Fuel' }, { isFuelOffer: true, offerSubType: 'FUEL' }],
    [{ offerProductCategory: 'tobacco' }, { isFuelOffer: false, offerSubType: 'TOBACCO' }],
    [{ couponRedemptionType: 'single_use' }, { couponRedemptionType: 'SINGLE_USE' }],
    [{ couponRedemptionType: 'weekly' }, { couponRedemptionType: 'UNSPECIFIED' }],
    [{ offerExclusionStates: ['KS', 'Nj'] }, { excludedStatesForOffer: ['ks', 'nj'] }],
    [{}, { isFuelOffer: false, offerSubType: 'UNSPECIFIED', excludedStatesForOffer: [], isFuelOfferClaimed: false }],
    [{ isOfferInFuelWallet: true }, { isFuelOfferClaimed: true }],
  ])('sent with %j is read as %j', (sent, read) => {
    // `toMatchObject` compares just the fields named in a row, so a row can leave out the others
    // that the parser fills in.
    expect(parseBonusOffers([sent])).toMatchObject([read]);
  });

  // The field's presence decides, not its value: neither offer here was sent a `userOfferId` or
  // `points`, yet each parser writes its own key, with undefined in it. Leaving the key out when
  // it is empty would break `isBonusOffer()` for fresh offers.
  it('is a bonus offer or one of the rewards store by what it carries, with or without a value', () => {
    const [bonus] = parseBonusOffers([{ offerId: 1 }]);
    // The price is sent as the number 350 but looked up as '350', since the map's keys are made
    // into strings.
    const [bought] = parseRewardStoreOffers([{ pointsCategory: 350, offer: [{ offerId: 1 }] }]).get('350') ?? [];
    expect([bonus, bought].map(offer => ['userOfferId', 'points'].filter(name => offer && name in offer))).toEqual([
      ['userOfferId'],
      ['points'],
    ]);
  });
});

describe('the rewards store', () => {
  const image = 'https://ruvo.example/coffee.png';
  const categories = [
    { pointsCategory: 500, pointsCategoryImage: image, offer: [{ offerId: 'a' }, { offerId: 'b' }] },
    { pointsCategory: '350', pointsCategoryImage: 'coffee' },
  ];

  // 500 stands before 350 on purpose: a plain object would list such whole-number keys in rising
  // order and turn them round. The price without offers keeps its key, and 'coffee', which is no
  // valid image address, gives undefined.
  it('keeps the gateway’s order of prices, also of one without offers', () => {
    expect([...parseRewardStoreOffers(categories).keys()]).toEqual(['500', '350']);
    expect([...extractRewardsCategoryImages(categories)]).toEqual([
      ['500', image],
      ['350', undefined],
    ]);
    expect(parseRewardStoreOffers(undefined).size).toBe(0);
  });

  it('reads what there is of an answer with gaps', () => {
    const offers = parseRewardStoreOffers([null, { pointsCategory: 500, offer: [null, { offerId: 'a' }] }]);
    expect([...offers].map(([price, tier]) => [price, tier?.map(({ offerId }) => offerId)])).toEqual([['500', ['a']]]);
    expect([parseBonusOffers([null]), parseRewardsExtras([null])]).toEqual([[], []]);
  });

  it('marks what the customer has activated', () => {
    const offers = parseRewardStoreOffers(categories, [{ offerId: 'b' }]).get('500');
    expect(offers?.map(({ isRedeemed }) => isRedeemed)).toEqual([false, true]);
  });
});

describe('a member’s extra', () => {
  // The mixed case of 'PunchCard' matters too: the type is put in lower case before it is
  // compared.
  const card = { extrasType: 'PunchCard', totalCount: 8, currentCount: 5, endDate: '2026-10-01' };

  it.each([
    [
      { ...card, punchcardState: 'live' },
      { currentPunchesCount: 5, endDate: '2026-10-01', punchCardComplete: false },
    ],
    [
      { ...card, punchcardState: 'COMPLETED' },
      { currentPunchesCount: 8, endDate: null, punchCardComplete: true },
    ],
    [
      { ...card, extrasType: 'savings', punchcardState: 'completed' },
      { isPunchedCard: false, punchcardState: 'unknown' },
    ],
    [{}, { totalPunchesCount: 0, optedIn: false, redemptionChannels: [], disclaimerType: 'noDisclaimer' }],
  ])('sent as %j is read as %j', (sent, read) => {
    expect(parseRewardsExtras([sent])).toMatchObject([read]);
  });
});
