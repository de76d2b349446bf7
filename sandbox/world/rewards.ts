/**
 * Makes the rewards of two customers, the offers that points buy and the extras for members. An
 * offer starts in offer, which fills in what offers share; given then makes it one customer's own,
 * and priced puts a price in points on it. Dates are counted from the moment a factory runs, so
 * they keep their distance from that moment and aren't fixed in the code.
 */
const DAY_MS = 24 * 60 * 60 * 1000;
/**
 * Counts in blocks of 24 hours, not in calendar days, so the local hour can shift when the clocks
 * change. Negative days lie in the past. The result is in UTC and of a fixed layout, so two of
 * them compared as text come out in the order of time.
 */
const inDays = (days: number) => new Date(Date.now() + days * DAY_MS).toISOString();

/** Points run out a year after they were earned; the oldest come first. */
export type Points = { points: number; timeStamp: string };

export type Offer = {
  offerId: string;
  rootOfferId: string;
  title: string;
  description: string;
  offerTerms: string;
  barcode: string;
  redemptionChannels: string[];
  couponRedemptionType: string;
  couponCode?: string;
  offerProductCategory?: string;
  isAvailableOffline: boolean;
  offerStartDate: string;
  offerEndDate: string;
  picture: string;
};
/**
 * Two customers can hold the same offerId; userOfferId tells their copies apart.
 */
export type BonusOffer = Offer & { userOfferId: string };
export type StoreOffer = Offer & { points: number };

export type RewardsAccount = {
  /**
   * May hold lots that have run out, so a plain sum says too much: Ann's four lots come to 1,465,
   * but 180 of these ended 20 days before the account was made, which leaves 1,285.
   */
  points: Points[];
  bonusOffers: BonusOffer[];
  /** How far each punch card is, by its campaign. */
  punches: Record<string, number>;
};

type Texts = Pick<Offer, 'title' | 'description' | 'picture'>;

/**
 * The order of the spreads matters: special comes last, so it can replace a default. Barcode and
 * root id are derived from offerId: '4101' gives the barcode 99004101, and four digits also fill
 * the last group of the root id to twelve characters.
 */
const offer = (offerId: string, days: number, texts: Texts, special: Partial<Offer> = {}): Offer => ({
  offerId,
  rootOfferId: `5b0c7e1a-93d4-4f6e-8a27-00000000${offerId}`,
  offerTerms: 'One per visit. Not with other offers.',
  barcode: `9900${offerId}`,
  redemptionChannels: ['IN_STORE', 'IN_APP'],
  couponRedemptionType: 'EVERGREEN',
  isAvailableOffline: true,
  offerStartDate: inDays(-7),
  offerEndDate: inDays(days),
  ...texts,
  ...special,
});

/**
 * Offer 4101 of customer 100021 becomes '100021-4101'. The id has no other part, so giving a
 * customer the same offer twice would bring two equal ids.
 */
const given = (customerId: string, base: Offer): BonusOffer => ({
  ...base,
  userOfferId: `${customerId}-${base.offerId}`,
});

/**
 * A function, like the three after it, so that the dates are counted anew for each set of
 * accounts. A constant would keep the time at which the module was loaded.
 */
const refill = () =>
  offer('4101', 12, {
    title: 'Free refill',
    description: 'Bring your own cup, the coffee is on us.',
    picture: 'coffee',
  });
const bagel = () =>
  offer(
    '4102',
    30,
    { title: '$1 off a bagel', description: 'Any bagel before 11AM.', picture: 'bagel' },
    { couponRedemptionType: 'SINGLE_USE', couponCode: 'BAGEL-7Q4K' },
  );
/**
 * The channel list replaces the default one whole, since a spread doesn't merge arrays. That is
 * what takes the register away from this offer.
 */
const fuel = () =>
  offer(
    '4104',
    21,
    { title: '10¢ off a gallon', description: 'Up to 20 gallons on your next fill-up.', picture: 'fuel' },
    { offerProductCategory: 'Fuel', redemptionChannels: ['IN_APP'], isAvailableOffline: false },
  );
const welcome = () =>
  offer('4103', 30, { title: 'A cookie to say hello', description: 'Your first one is on us.', picture: 'cookie' });

/** By customer. Ann has been around; Ben has just joined. */
export const createRewardsAccounts = () =>
  new Map<string, RewardsAccount>([
    [
      '100021',
      {
        points: [
          { points: 180, timeStamp: inDays(-20) },
          { points: 240, timeStamp: inDays(24) },
          { points: 415, timeStamp: inDays(160) },
          { points: 630, timeStamp: inDays(330) },
        ],
        bonusOffers: [refill(), fuel(), bagel()].map(one => given('100021', one)),
        punches: { 'coffee-club': 4 },
      },
    ],
    ['100022', { points: [], bonusOffers: [given('100022', welcome())], punches: {} }],
  ]);

/**
 * Everything in the store ends 300 days after it is made, and gets the default terms and channels,
 * as no special fields are passed on.
 */
const priced = (points: number, offerId: string, title: string, description: string, picture: string): StoreOffer => ({
  ...offer(offerId, 300, { title, description, picture }),
  points,
});

/** What points buy. */
export const createRewardStore = (): StoreOffer[] => [
  priced(350, '5201', 'Any size coffee', 'Hot and as you like it.', 'coffee'),
  priced(350, '5202', 'Donut', 'Glazed this morning.', 'donut'),
  priced(350, '5203', 'Fountain drink', 'Any flavor, any size.', 'soda'),
  priced(500, '5204', 'Bagel', 'With butter or cream cheese.', 'bagel'),
  priced(500, '5205', 'Fries', 'Hot and salted.', 'fries'),
  priced(500, '5206', 'Hot dog', 'Built your way.', 'hotDog'),
  priced(1000, '5207', 'Burger', 'Built your way.', 'burger'),
  priced(1200, '5208', 'Burrito', 'Any filling, day or night.', 'burrito'),
  priced(1200, '5209', 'Whole pizza', 'One topping is on us.', 'pizza'),
];

/** What members get without spending points. */
export const createRewardExtras = () => [
  {
    campaignId: 'coffee-club',
    extrasType: 'PunchCard',
    extrasCategory: 'food_beverage',
    name: 'Coffee club',
    header: 'Coffee club',
    subheader: 'Your 7th coffee is free',
    description: 'Each coffee counts, whatever its size.',
    picture: 'coffee',
    fulfillmentChannel: ['RUVO_APP', 'INSTORE_REGISTER'],
    totalCount: 6,
    endDate: inDays(75),
  },
  {
    campaignId: 'sandwich-points',
    extrasType: 'Points',
    extrasCategory: 'food_beverage',
    name: 'Double points on sandwiches',
    header: '2x points',
    subheader: 'On every sandwich',
    description: 'All day, every day of this month.',
    picture: 'sandwich',
    fulfillmentChannel: ['RUVO_APP'],
  },
  {
    campaignId: 'member-fuel',
    extrasType: 'Savings',
    extrasCategory: 'fuel',
    name: 'Member price at the pump',
    header: 'Save 3¢',
    subheader: 'On every gallon',
    description: 'Scan your rewards card before you fill up.',
    picture: 'fuel',
    disclaimerType: 'fuel',
    fulfillmentChannel: ['INSTORE_REGISTER'],
  },
];
