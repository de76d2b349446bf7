/*
 * Shows what points and offers do for the next fill-up, as one of three rows: a notice that
 * rewards are unavailable, the claimed offer, or the balance of points. The claimed offer is
 * worked out from the fuel rewards in the state on each draw and not kept here. Removing it
 * dispatches an action, and the tile falls back to the balance once the state no longer holds a
 * claim.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { WordLink } from '#/common/buttons/WordLink';
import { OfferPicture } from '#/common/offers/OfferPicture';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { getFormattedPoints, isInAppFuelActivationEnabled, isRewardsFuelBurnEnabled } from '#/foundation/commonUtils';
import { getBonusOfferUpdatedDateWithFormat } from '#/foundation/dateUtils';
import { flex1 } from '#/foundation/layout';
import { cardRadius, gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { type FuelOffer, findClaimedFuelOffer } from '#/state/actions/fuel/fuel';
import { deselectOfferFromFuelFlowAction } from '#/state/actions/rewards/fuelOffer';
import { openRewardsUnavailableModalAction } from '#/state/actions/rewards/rewards';
import { trackWhenUserTapOnRewardsTile } from '#/state/analytics/rewards';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getPointsText, getPointsToFuelReward } from '#/state/reducers/rewards/spendablePoints';
import { KEEP_EARNING, KeepEarning } from '../KeepEarning';

/**
 * The full-width row is pressable and opens the dialog about the outage.
 */
function Unavailable() {
  const dispatch = useAppDispatch();
  return (
    <Pressable
      style={styles.row}
      accessibilityRole="button"
      onPress={() => dispatch(openRewardsUnavailableModalAction())}
    >
      <Text style={[textStyles.body, flex1]}>
        Ruvo Rewards is temporarily unavailable. We’re working on a quick fix. Your earned points will be available
        again soon.
      </Text>
      <Icon name="warning" color={colors.red} />
    </Pressable>
  );
}

/** How far the customer is from paying for fuel with points. */
function Progress() {
  const preferences = useAppSelector(state => state.session.preferences);
  const rewards = useAppSelector(state => state.fuel.fuelRewards);
  const missing = useAppSelector(getPointsToFuelReward);
  // Both preferences are needed: one for paying at the pump in the app, one for spending points on
  // fuel. With either off, the customer reads only the general words about earning.
  const canBurn = isInAppFuelActivationEnabled(preferences) && isRewardsFuelBurnEnabled(preferences);
  if (!canBurn) return <Text style={textStyles.body}>{KEEP_EARNING}</Text>;
  // Missing points matter only to someone without a bonus offer. With 300 points missing and no
  // offers the text counts down from 300; with one offer, or with 0 missing, it invites to start
  // fueling. Rewards that haven't loaded count as no offers.
  if (missing > 0 && !rewards?.bonusOffers.length) return <KeepEarning points={missing} />;
  return (
    <Text style={textStyles.body}>Start fueling in the app and use your rewards at select stores when you pay!</Text>
  );
}

/** "99,999" */
const LONGEST_IN_FULL_SIZE = 6;

function Balance() {
  // Already formatted text, whose length sets the type size: "99,999" has 6 characters and keeps
  // the display style, "100,000" has 7 and takes the title style.
  const points = useAppSelector(getPointsText);
  return (
    // The tap is recorded, but leads nowhere: for a screen reader and the keyboard this is text.
    <Pressable style={styles.row} accessible={false} tabIndex={-1} onPress={trackWhenUserTapOnRewardsTile}>
      <View style={flex1}>
        <Progress />
      </View>
      <View style={styles.points}>
        <Text style={points.length > LONGEST_IN_FULL_SIZE ? textStyles.title : textStyles.display}>{points}</Text>
        <Text style={textStyles.caption}>PTS</Text>
      </View>
    </Pressable>
  );
}

/**
 * Only a bonus offer with an end date gets this line, for example "Expires 03/05". For others the
 * result is undefined and nothing is drawn.
 */
const getExpiry = (offer: FuelOffer) =>
  offer.isBonusOffer && offer.offerEndDate
    ? `Expires ${getBonusOfferUpdatedDateWithFormat(offer.offerEndDate, 'MM/DD')}`
    : undefined;

function Claimed({ offer }: { offer: FuelOffer }) {
  const dispatch = useAppDispatch();
  const expiry = getExpiry(offer);
  // The points column depends on whether the offer has a points field at all, which also tells the
  // kinds of offer apart for the type checker. A field that is there but undefined reads as 0.
  return (
    <View style={styles.row}>
      <OfferPicture offer={offer} height={56} />
      <View style={flex1}>
        <Text style={textStyles.heading} numberOfLines={2}>
          {offer.title}
        </Text>
        {expiry && <Text style={textStyles.small}>{expiry}</Text>}
        <View style={styles.remove}>
          <WordLink onPress={() => dispatch(deselectOfferFromFuelFlowAction(offer))}>REMOVE</WordLink>
        </View>
      </View>
      {'points' in offer && (
        <View style={styles.points}>
          <Text style={textStyles.heading}>{getFormattedPoints(offer.points ?? 0)}</Text>
          <Text style={textStyles.caption}>PTS</Text>
        </View>
      )}
    </View>
  );
}

/** What the customer's points and offers do for the next fill-up. */
export function FuelScreenRewardsTileView() {
  const isRewardsAvailable = useAppSelector(state => state.session.isRewardsAvailable);
  // One lookup serves both the choice of row and the note on availability, so they can't disagree
  // about whether there is a claim.
  const claimed = useAppSelector(state => findClaimedFuelOffer(state.fuel.fuelRewards));
  // Availability is tested first: during an outage the notice takes the place of even a claimed
  // offer.
  return (
    <View style={styles.tile}>
      <View style={styles.title}>
        <Icon name="rewards" size={18} color={colors.blueLagoon} />
        <Text style={textStyles.heading}>Rewards</Text>
      </View>
      {!isRewardsAvailable ? <Unavailable /> : claimed ? <Claimed offer={claimed} /> : <Balance />}
      {claimed && <Text style={styles.note}>Availability Varies by Location</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { gap: 8, padding: 16, borderRadius: cardRadius, backgroundColor: colors.lightblueshed },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap },
  points: { alignItems: 'flex-end' },
  remove: { alignItems: 'flex-start' },
  note: { ...textStyles.small, textAlign: 'center' },
});
