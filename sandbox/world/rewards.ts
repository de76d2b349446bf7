const DAY_MS = 24 * 60 * 60 * 1000;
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
  isAvailableOffline: boolean;
  offerStartDate: string;
  offerEndDate: string;
  picture: string;
};
export type BonusOffer = Offer & { userOfferId: string };
export type StoreOffer = Offer & { points: number };

export type RewardsAccount = { points: Points[]; bonusOffers: BonusOffer[] };

const offer = (offerId: string, title: string, description: string, picture: string, days: number): Offer => ({
  offerId,
  rootOfferId: `root-${offerId}`,
  title,
  description,
  picture,
  offerTerms: 'One per visit. Not with other offers.',
  barcode: `9900${offerId}`,
  redemptionChannels: ['IN_STORE', 'IN_APP'],
  couponRedemptionType: 'EVERGREEN',
  isAvailableOffline: true,
  offerStartDate: inDays(-7),
  offerEndDate: inDays(days),
});

const bonusOffer = (customerId: string, base: Offer): BonusOffer => ({
  ...base,
  userOfferId: `${customerId}-${base.offerId}`,
});

const refill = () => offer('4101', 'Free refill', 'Bring your own cup, the coffee is on us.', 'coffee', 12);
const bagel = () => offer('4102', '$1 off a bagel', 'Any bagel before 11AM.', 'bagel', 30);
const welcome = () => offer('4103', 'A cookie to say hello', 'Your first one is on us.', 'cookie', 30);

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
        bonusOffers: [bonusOffer('100021', refill()), bonusOffer('100021', bagel())],
      },
    ],
    ['100022', { points: [], bonusOffers: [bonusOffer('100022', welcome())] }],
  ]);

/** What points buy. */
export const createRewardStore = (): StoreOffer[] => [
  { ...offer('5201', 'Any size coffee', 'Hot or iced.', 'coffee', 300), points: 350 },
  { ...offer('5202', 'Donut', 'Glazed this morning.', 'donut', 300), points: 350 },
  { ...offer('5203', 'Breakfast sandwich', 'Egg, cheese and what you like.', 'sandwich', 300), points: 800 },
  { ...offer('5204', 'Burger and fries', 'Built your way.', 'burger', 300), points: 1400 },
];
