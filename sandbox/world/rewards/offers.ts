/*
 * Makes the offers that customers are given and those that they buy with points. Both kinds come
 * out of offer, which lays defaults under the special fields; given then adds the customer's id
 * for them, and priced the price. atThePump and once are bundles of special fields for offers that
 * behave alike. The exported factories count their dates when they are called, so each call gives
 * new offers.
 */
import { inDays, tonight } from '../time';

export type Offer = {
  offerId: string;
  rootOfferId: string;
  title: string;
  description: string;
  disclaimer: string;
  offerTerms: string;
  offerCategory: string;
  /** Without one, the register scans what the redemption brings. */
  barcode?: string;
  redemptionChannels: string[];
  couponRedemptionType: string;
  couponCode?: string;
  offerProductCategory?: string;
  /** Where the law forbids it. */
  offerExclusionStates?: string[];
  /**
   * Follows from the channels unless it is set: offers with 'IN_STORE' among them get true, those
   * for 'IN_APP' alone get false.
   */
  isAvailableOffline: boolean;
  offerStartDate: string;
  offerEndDate: string;
  picture: string;
  /** How the ids of what it buys end. */
  buys: readonly string[];
  /** Taken off, in dollars; without it one is free. */
  off?: number;
};
export type BonusOffer = Offer & { userOfferId: string };
export type StoreOffer = Offer & { points: number };

/**
 * The channels are taken out of special because isAvailableOffline is derived from them. The rest
 * is spread last, so it wins over each default, and a key that is present with undefined wins too:
 * barcode: undefined removes the barcode that was made from offerId.
 */
const offer = (
  offerId: string,
  [title, description, picture]: [string, string, string],
  buys: readonly string[],
  { redemptionChannels = ['IN_STORE', 'IN_APP'], ...special }: Partial<Offer> = {},
): Offer => ({
  offerId,
  rootOfferId: `5b0c7e1a-93d4-4f6e-8a27-00000000${offerId}`,
  title,
  description,
  picture,
  buys,
  disclaimer: 'One per visit. Not with other offers.',
  offerTerms: 'One per visit. Not with other offers.',
  offerCategory: 'food_beverage',
  barcode: `9900${offerId}`,
  redemptionChannels,
  couponRedemptionType: 'EVERGREEN',
  // An order needs a network.
  isAvailableOffline: redemptionChannels.includes('IN_STORE'),
  offerStartDate: inDays(-7),
  offerEndDate: inDays(300),
  ...special,
});

/**
 * Copies each offer before it adds the id, so 4101 becomes '100021-4101' for Ann. An offerId may
 * stand only once in a customer's list, or two userOfferIds would be equal.
 */
const given = (customerId: string, offers: Offer[]): BonusOffer[] =>
  offers.map(one => ({ ...one, userOfferId: `${customerId}-${one.offerId}` }));

/**
 * Spreading copies the references, so all the fuel offers share these two arrays, across calls as
 * well. Replace an array to change one offer; pushing to it would change them all.
 */
const atThePump: Partial<Offer> = {
  offerCategory: 'fuel',
  offerProductCategory: 'Fuel',
  offerExclusionStates: ['NJ'],
  redemptionChannels: ['IN_APP'],
  isAvailableOffline: false,
};
const FILL_UP = 'Up to 20 gallons on your next fill-up.';

/** One of every kind: for a register, an order or a pump, to be used once or again, with and without a network. */
export const createBonusOffers = (customerId: string) =>
  given(customerId, [
    offer('4101', ['Free refill', 'Bring your own cup, the coffee is on us.', 'coffee'], ['coffee'], {
      offerEndDate: inDays(12),
    }),
    offer('4104', ['10¢ off a gallon', FILL_UP, 'fuel'], [], { ...atThePump, offerEndDate: inDays(21) }),
    offer('4102', ['$1 off a bagel', 'Any bagel before 11AM.', 'bagel'], ['bagel'], {
      couponRedemptionType: 'SINGLE_USE',
      couponCode: 'BAGEL-7Q4K',
      offerEndDate: inDays(30),
      off: 1,
    }),
    offer('4105', ['Half a hot dog', 'Today you pay half.', 'hotDog'], ['hot-dog'], {
      barcode: undefined,
      redemptionChannels: ['IN_STORE'],
      couponRedemptionType: 'SINGLE_USE',
      isAvailableOffline: false,
      offerEndDate: tonight(),
    }),
    offer('4106', ['A cookie with your order', 'Order in the app, and it comes along.', 'cookie'], ['cookie'], {
      redemptionChannels: ['IN_APP'],
      offerEndDate: inDays(5),
    }),
  ]);

/**
 * Gives no end date, so the cookie lasts the default 300 days.
 */
export const createWelcomeOffers = (customerId: string) =>
  given(customerId, [offer('4103', ['A cookie to say hello', 'Your first one is on us.', 'cookie'], ['cookie'])]);

/**
 * Takes its arguments from the signature of offer, so a new parameter there is accepted here
 * without a change.
 */
const priced = (points: number, ...args: Parameters<typeof offer>): StoreOffer => ({ ...offer(...args), points });

/**
 * These can still be used in a store, so the derived value would be true; isAvailableOffline has
 * to be set to false here. With no barcode of their own, they depend on what the redemption
 * brings.
 */
const once: Partial<Offer> = { barcode: undefined, couponRedemptionType: 'SINGLE_USE', isAvailableOffline: false };

/** What points buy. The prices come in the order in which the chain wants to sell. */
export const createRewardStore = (): StoreOffer[] => [
  priced(350, '5201', ['Any size coffee', 'Hot and as you like it.', 'coffee'], ['coffee']),
  priced(350, '5202', ['Donut', 'Glazed this morning.', 'donut'], ['donut']),
  priced(500, '5204', ['Bagel', 'With butter or cream cheese.', 'bagel'], ['bagel']),
  priced(500, '5205', ['Fries', 'Hot and salted.', 'fries'], ['fries']),
  priced(500, '5206', ['Hot dog', 'Built your way.', 'hotDog'], ['hot-dog'], once),
  priced(500, '5210', ['15¢ off a gallon', FILL_UP, 'fuel'], [], atThePump),
  priced(1200, '5208', ['Burrito', 'Any filling, day or night.', 'burrito'], ['burrito']),
  priced(1200, '5209', ['Whole pizza', 'One topping is on us.', 'pizza'], ['pizza'], {
    redemptionChannels: ['IN_APP'],
  }),
  priced(1000, '5207', ['Burger', 'Built your way.', 'burger'], ['burger']),
  priced(1000, '5203', ['Two fountain drinks', 'Any flavor, any size.', 'soda'], [], {
    redemptionChannels: ['IN_STORE'],
  }),
  priced(1000, '5211', ['35¢ off a gallon', FILL_UP, 'fuel'], [], atThePump),
];
