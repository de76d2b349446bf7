/*
 * Follows an offer through its use: the question before activation, the barcode while it is good,
 * and the state afterwards, plus the two sheets that show details. Raw offers pass through the
 * app's parsers at import, and the results feed both the drawn samples and the opening actions.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { InViewBarcodeContent } from '#/common/offers/InViewBarcodeContent';
import { InViewConfirmationContent } from '#/common/offers/InViewConfirmationContent';
import { colors } from '#/foundation/colors';
import { type FeatureSamples, openSample } from '#/gallery/samples';
import { parseBonusOffers, parseRewardsExtras, type RedeemedOffer } from '#/state/actions/rewards/rewards';
import {
  extrasOfferDetailsActionSheetModalAction,
  offerDetailsActionSheetModalAction,
} from '#/state/actions/rewards/sheets';

const nothing = () => {};
const photo = (name: string) => `${globalThis.location?.origin}/images/${name}.png`;
/**
 * Dates are reckoned from the moment of import, so the offers are current whenever the gallery is
 * opened. toISOString writes UTC, which keeps the instant the same in every time zone; 20,000
 * minutes is just under 14 days.
 */
const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();

const [offer] = parseBonusOffers([
  {
    offerId: 'refill',
    userOfferId: 'refill-1',
    title: 'Free refill',
    description: 'Bring your own cup, the coffee is on us.',
    disclaimer: 'One per visit. Not with other offers. No cash value.',
    imageUrl: photo('coffee'),
    barcode: '99004101',
    redemptionChannels: ['IN_STORE', 'IN_APP'],
    offerEndDate: inMinutes(20_000),
  },
]);
const [extra] = parseRewardsExtras([
  {
    extrasType: 'Savings',
    extrasCategory: 'fuel',
    extrasDisplayName: 'Save 3¢ on every gallon',
    extrasOverlayDescription: 'Scan your rewards card before you fill up.',
    description: 'At participating stores, up to 20 gallons.',
    imageUrl: photo('fuel'),
    endDate: inMinutes(20_000),
    fulfillmentChannel: ['RUVO_APP', 'INSTORE_REGISTER'],
  },
]);

/**
 * Redeemed and good for 30 minutes from import, not from the moment it is drawn, so a page left
 * open longer shows it run out. Spreading an undefined offer is allowed and would leave just these
 * two fields.
 */
const activated: RedeemedOffer = { ...offer, isRedeemed: true, redemptionExpirationTime: inMinutes(30) };

const Ground = ({ children }: { children: ReactNode }) => <View style={styles.ground}>{children}</View>;

/**
 * The conditional spreads add an entry only when the parser gave something back, so a rejected
 * sample shortens the list and doesn't put undefined into it.
 */
export const offerSheetSamples: FeatureSamples = {
  title: 'Offers in use',
  samples: [
    {
      name: 'Before an offer is activated',
      draw: () => (
        <Ground>
          <InViewConfirmationContent onYesPress={nothing} onNoPress={nothing} />
        </Ground>
      ),
    },
    {
      name: 'Its barcode, for as long as it is good',
      draw: () => (
        <Ground>
          <InViewBarcodeContent redeemedOffer={activated} redeemedRewardExpired={nothing} />
        </Ground>
      ),
    },
    {
      name: 'And afterwards',
      // Leaving out redeemedOffer is what makes this the state after the barcode.
      draw: () => (
        <Ground>
          <InViewBarcodeContent redeemedRewardExpired={nothing} />
        </Ground>
      ),
    },
  ],
  opens: [
    ...(offer ? [openSample(offerDetailsActionSheetModalAction({ offer, quickRedemptionEnabled: true }))] : []),
    ...(extra ? [openSample(extrasOfferDetailsActionSheetModalAction({ rewardExtra: extra }))] : []),
  ],
};

/**
 * The negative margin widens the ground by 16 on each side, past the padding of whatever holds the
 * sample.
 */
const styles = StyleSheet.create({ ground: { marginHorizontal: -16, backgroundColor: colors.blizzardBlue } });
