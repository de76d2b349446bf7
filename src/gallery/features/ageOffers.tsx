/*
 * Samples the offers for adults: a panel drawn in place and a details sheet opened by an action.
 * The sheet's offer goes through the real parser, so the sample has the shape that the rest of the
 * app works with.
 */
import { type FeatureSamples, openSample } from '#/gallery/samples';
import { parseBonusOffers } from '#/state/actions/rewards/rewards';
import { tobaccoOfferDetailsActionSheetModalAction } from '#/state/actions/tobacco/sheets';
import { UnlockMore } from '#/tobacco-loyalty/UnlockMore';

const nothing = () => {};

/**
 * Taking the first element may give undefined if the parser returns an empty list, which is why
 * opens checks the offer before building its action.
 */
const [offer] = parseBonusOffers([
  {
    offerId: '6304',
    userOfferId: '100021-6304',
    title: 'Free lighter with a pack',
    offerTerms: 'While they last.',
    disclaimer: 'For adults 21 and older. One per day, at the register only.',
    imageUrl: `${globalThis.location?.origin}/images/fire.png`,
    offerEndDate: '2030-01-01T12:00:00',
  },
]);

export const ageOfferSamples: FeatureSamples = {
  title: 'Offers for adults',
  samples: [{ name: 'What a proof of age opens', draw: () => <UnlockMore onVerify={nothing} /> }],
  opens: offer ? [openSample(tobaccoOfferDetailsActionSheetModalAction({ offer, storeNumber: '01204' }))] : [],
};
