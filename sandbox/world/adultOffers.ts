/*
 * Makes the tobacco offers and extras of a new world, and decides whether a customer takes part.
 * Two small builders fill in what the entries have in common, and createAdultOffers runs them
 * again on each call, so end dates count from that moment. takesPart reads nothing but the
 * customer and knows nothing of the list, so neither narrows the other.
 */
import type { Customer } from './customers';
import { inDays } from './time';

type Maker = 'MFG_ALTRIA' | 'RUVO';

type AdultOffer = {
  offerId: string;
  rootOfferId: string;
  title: string;
  offerTerms: string;
  disclaimer: string;
  picture: string;
  offerOwner: Maker;
  /** Only for whom the outside service has looked at. */
  eaivRequired: boolean;
  couponRedemptionType: 'SINGLE_USE' | 'EVERGREEN';
  couponCode?: string;
  barcode: string;
  offerEndDate: string;
};

/**
 * The special fields are spread last and so replace any default: 6302 turns from EVERGREEN to
 * SINGLE_USE that way. The id should keep its four digits, which fill the last group of
 * rootOfferId up to twelve; 6301 also gives the barcode 99216301.
 */
const offer = (
  offerId: string,
  offerOwner: Maker,
  eaivRequired: boolean,
  [title, offerTerms, picture]: readonly [string, string, string],
  special: Partial<AdultOffer> = {},
): AdultOffer => ({
  offerId,
  rootOfferId: `7d2e9b40-18c6-4a3f-9b51-00000000${offerId}`,
  title,
  offerTerms,
  picture,
  offerOwner,
  eaivRequired,
  disclaimer: 'For adults 21 and older. One per day, at the register only. Not with other offers. No cash value.',
  couponRedemptionType: 'EVERGREEN',
  barcode: `9921${offerId}`,
  offerEndDate: inDays(45),
  ...special,
});

const extra = (campaignId: string, extrasType: string, [header, subheader, description]: [string, string, string]) => ({
  campaignId,
  extrasType,
  extrasCategory: 'tobacco',
  name: header,
  header,
  subheader,
  description,
  extrasDisplayName: `${header} ${subheader}`,
  extrasOverlayDescription: description,
  picture: 'leaf',
  fulfillmentChannel: ['INSTORE_REGISTER'],
  endDate: inDays(60),
});

/** Of the makers and of the chain, each with and without a proof of age. */
export const createAdultOffers = () => ({
  offers: [
    offer('6301', 'MFG_ALTRIA', false, ['$1 off two packs', 'Any two packs of the same brand.', 'cigarette']),
    offer('6302', 'RUVO', false, ['50¢ off a lighter', 'Any lighter at the register.', 'fire'], {
      couponRedemptionType: 'SINGLE_USE',
      couponCode: 'LGT-4P2Z',
    }),
    offer('6303', 'RUVO', true, ['$2 off a tin', 'Any tin, any flavor.', 'leaf']),
    offer('6304', 'RUVO', true, ['Free lighter with a pack', 'While they last.', 'fire']),
  ],
  extras: [
    extra('pack-savings', 'Savings', ['Save 25¢', 'on every pack', 'With your rewards card, every day of this month.']),
    extra('tin-points', 'Points', ['2x points', 'on every tin', 'Scan your rewards card before you pay.']),
    {
      ...extra('pack-card', 'PunchCard', ['Ten packs', 'Then $5 off', 'Each pack counts.']),
      totalCount: 10,
      currentCount: 3,
    },
  ],
});

const AGE = 21;

/** The law asks for the years, the chain for the wish. */
export function takesPart({ birthdate, preferences }: Customer) {
  // The latest birthday that is old enough: on 2025-06-10 it falls on 2004-06-10, and whoever was
  // born that day counts already. A missing or unreadable birthdate makes nobody an adult, since
  // the comparison with it is false.
  const grownUp = new Date();
  grownUp.setFullYear(grownUp.getFullYear() - AGE);
  const isAdult = birthdate !== undefined && new Date(birthdate) <= grownUp;
  // Both cases of "yes" count, and a missing preference is a no. hasProvedAge and hasClaimedAge
  // play no part here.
  return isAdult && preferences.TOBACCOLOYALTYPREFERENCE?.toUpperCase() === 'YES';
}
