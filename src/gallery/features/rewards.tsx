/*
 * Samples the rewards pages from tiles to sweepstakes. Extras, punch cards and games are given in
 * raw form and parsed at import, while the tiles get their props directly. The one opening action
 * goes with a success action that carries points and offers, as the bag sheet's own action is
 * given no data.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { ExtraTile } from '#/common/offers/ExtraTile';
import { OffersHeading } from '#/common/offers/OffersHeading';
import { OfferBand, OfferTile } from '#/common/offers/OfferTile';
import { PunchTracker } from '#/common/offers/PunchTracker';
import { colors } from '#/foundation/colors';
import { BONUS_OFFER_TOOLTIP_INFO } from '#/foundation/constants';
import { gap } from '#/foundation/scale';
import { type FeatureSamples, openSample } from '#/gallery/samples';
import { ExtrasPunchCardTile } from '#/rewards/extras/ExtrasPunchCardTile';
import { SweepstakesViewList } from '#/rewards/store/SweepstakesViewList';
import { parseRewardsGames } from '#/state/actions/rewards/games';
import { getRewardsSuccessAction, parseRewardsExtras } from '#/state/actions/rewards/rewards';
import { offerBagDetailsActionSheetModalAction } from '#/state/actions/rewards/sheets';

const nothing = () => {};
/**
 * One end date serves all the offers, extras and cards here, so moving it keeps them in step.
 */
const end = '2027-01-31T12:00:00Z';

const [saving] = parseRewardsExtras([
  {
    extrasType: 'Savings',
    header: 'Save 3¢',
    subheader: 'On every gallon',
    endDate: end,
    disclaimerType: 'fuel',
    fulfillmentChannel: ['INSTORE_REGISTER'],
  },
]);
/**
 * What the punch cards have in common: 4 punches of 6. The entries below spread it first, so that
 * a field of their own would win.
 */
const card = {
  extrasType: 'PunchCard',
  extrasDisplayName: 'Coffee club',
  totalCount: 6,
  currentCount: 4,
  endDate: end,
};
/**
 * Three situations of one card: running, waiting for the customer to opt in, and completed. Each
 * campaignId has to be unique, as it becomes the React key of its tile.
 */
const cards = parseRewardsExtras([
  { ...card, campaignId: 'live', punchcardState: 'live', fulfillmentChannel: ['INSTORE_REGISTER'] },
  { ...card, campaignId: 'locked', punchcardState: 'live', optinRequired: true },
  { ...card, campaignId: 'full', punchcardState: 'completed' },
]);
const gameUrl = 'https://rewards.ruvo.example/games';
/**
 * The prices lie on both sides of the 500 points given to the list below: 100 is within reach and
 * 900 isn't. Only the second game has entries already, so both forms of a row appear.
 */
const games = parseRewardsGames([
  { campaignId: 1, header: 'A week on the road', subheader: 'The tank is on us', gamePointsRequired: 100, gameUrl },
  {
    campaignId: 2,
    header: 'A year of coffee',
    subheader: 'One cup a day',
    gamePointsRequired: 900,
    gameEntryCount: 2,
    gameUrl,
  },
]);

const redemptionChannels = ['IN_APP'];
/**
 * This is the raw form, before any parsing, with numbers for ids. 1200 points cover either the 350
 * or the 1000 category but not both together, since 1200 less 350 leaves 850.
 */
const rewards = {
  availablePoints: 1200,
  bonusOffers: [{ offerId: 1, userOfferId: 1, title: 'Free refill', offerEndDate: end, redemptionChannels }],
  rewardStoreOffers: [
    { pointsCategory: 350, offer: [{ offerId: 2, title: 'Any size coffee', redemptionChannels }] },
    { pointsCategory: 1000, offer: [{ offerId: 3, title: 'Burger', redemptionChannels }] },
  ],
};

export const rewardsSamples: FeatureSamples = {
  title: 'Rewards',
  samples: [
    {
      name: 'Offer tiles',
      // Each tile shows one variation: an end date, two bands at once, a price in points, and a
      // gray price. The gray is passed in and not worked out from a balance, so the tiles don't
      // depend on the points above.
      draw: () => (
        <ScrollView horizontal contentContainerStyle={styles.row}>
          <OfferTile title="Free refill" end={end} onPress={nothing} style={styles.tile} />
          <OfferTile
            title="10¢ off a gallon"
            bands={
              <>
                <OfferBand text="Availability Varies by Location" />
                <OfferBand look="ready" text="Ready to Use" />
              </>
            }
            onPress={nothing}
            style={styles.tile}
          />
          <OfferTile title="Burger" price={{ points: 1000 }} onPress={nothing} style={styles.tile} />
          <OfferTile title="Pizza" price={{ points: 1200, isGray: true }} onPress={nothing} style={styles.tile} />
        </ScrollView>
      ),
    },
    {
      name: 'Heading of a section of offers',
      draw: () => <OffersHeading title="Bonus Offers" info={BONUS_OFFER_TOOLTIP_INFO} count={2} />,
    },
    {
      name: 'Extras and punch cards',
      // The saving is drawn only if its parser gave one. The punch cards need no such check,
      // because mapping an empty list draws nothing.
      draw: () => (
        <ScrollView horizontal contentContainerStyle={styles.row}>
          {saving && <ExtraTile extra={saving} onPress={nothing} style={styles.extra} />}
          {cards.map(extra => (
            <ExtrasPunchCardTile
              key={extra.campaignId}
              extra={extra}
              onPress={nothing}
              onActivate={nothing}
              style={styles.extra}
            />
          ))}
        </ScrollView>
      ),
    },
    {
      name: 'Punches',
      // An odd total with fewer than half done shows filled and open punches together: 3 done, 4
      // to go.
      draw: () => <PunchTracker totalPunches={7} completedPunches={3} itemSize={33} color={colors.everydayTeal} />,
    },
    {
      name: 'Sweepstakes',
      draw: () => <SweepstakesViewList rewardsGames={games} availablePoints={500} onSweepstakesPress={nothing} />,
    },
  ],
  opens: [openSample(offerBagDetailsActionSheetModalAction(), getRewardsSuccessAction(rewards, [], [], false, true))],
};

/**
 * In a horizontal scroll the content sets its own width, so a tile needs a fixed one. The shared
 * height of 214 keeps the saving level with the punch cards, whose contents differ.
 */
const styles = StyleSheet.create({ row: { gap }, tile: { width: 164 }, extra: { height: 214 } });
