/*
 * Lists the rewards that the customer can put on this fill-up and lets one be claimed or given
 * back with a tap. Offers, points and the state of the chosen station come from the store, and a
 * tap only dispatches, so a tick changes when the store does. Depending on these it draws nothing,
 * a hint about earning more, or the list.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { ListCard } from '#/common/cells/ListCard';
import { useNavigationPress } from '#/common/hooks/debounce';
import { CheckIcon } from '#/common/pictures/CheckIcon';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { getFormattedPoints, getTestID, isRewardsFuelBurnEnabled } from '#/foundation/commonUtils';
import { getBonusOfferUpdatedDateWithFormat } from '#/foundation/dateUtils';
import { font, Weights } from '#/foundation/fonts';
import { flex1 } from '#/foundation/layout';
import { cardRadius, gap, pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { type FuelOffer, findClaimedFuelOffer, getAvailableFuelRewards } from '#/state/actions/fuel/fuel';
import { deselectOfferFromFuelFlowAction } from '#/state/actions/rewards/fuelOffer';
import { selectOfferFromFuelFlowAction } from '#/state/actions/rewards/redeemedOffer';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getPointsText, getPointsToFuelReward, getSpendablePoints } from '#/state/reducers/rewards/spendablePoints';
import { KeepEarning } from '../KeepEarning';

type TileProps = { rewardOffer: FuelOffer; onRewardPress: (offer: FuelOffer) => void };

/** What it costs, or that it is a gift. */
const Badge = ({ offer }: { offer: FuelOffer }) => (
  <View style={styles.badge}>
    <Text style={styles.badgeText}>
      {offer.isBonusOffer ? 'BONUS' : `${getFormattedPoints(Number(offer.offerCategory) || 0)} PTS`}
    </Text>
  </View>
);

/**
 * The tile has no state: the tick and what a screen reader hears both come from the claimed flag
 * of the offer. An end date is shown for bonus offers only, and only where there is one.
 */
const FuelRewardTile = ({ rewardOffer, onRewardPress }: TileProps) => (
  <Pressable
    style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    accessibilityRole="checkbox"
    aria-checked={rewardOffer.isFuelOfferClaimed}
    onPress={() => onRewardPress(rewardOffer)}
    testID={getTestID('reward_fuel_tile_bttn')}
  >
    <View style={flex1}>
      <Text style={textStyles.body} numberOfLines={2}>
        {rewardOffer.title}
      </Text>
      {rewardOffer.isBonusOffer && rewardOffer.offerEndDate ? (
        <Text style={textStyles.small}>
          {`Expires ${getBonusOfferUpdatedDateWithFormat(rewardOffer.offerEndDate, 'MM/DD/YY')}`}
        </Text>
      ) : null}
    </View>
    <Badge offer={rewardOffer} />
    <CheckIcon isSelected={rewardOffer.isFuelOfferClaimed} testID="fuel_reward_selection_checkbox" />
  </Pressable>
);

/**
 * A number above zero names what is still to be earned. Zero stands for no sum that could be
 * named, for example while the balance isn't known, and gives the general invitation.
 */
const NoRewards = ({ pointsToNextFuelReward }: { pointsToNextFuelReward: number }) => (
  <View style={styles.none}>
    <Icon name="rewards" color={colors.blueLagoon} />
    <View style={flex1}>
      {pointsToNextFuelReward > 0 ? (
        <KeepEarning points={pointsToNextFuelReward} />
      ) : (
        <Text style={textStyles.body}>Start fueling in the app and use your rewards when you pay!</Text>
      )}
    </View>
  </View>
);

/** The rewards that can come off this fill-up. Where the law forbids one, there are none. */
export function FuelAllRewardsListView() {
  const dispatch = useAppDispatch();
  const { preferences, isRewardsAvailable } = useAppSelector(state => state.session);
  const rewards = useAppSelector(state => state.fuel.fuelRewards);
  const state = useAppSelector(({ fuel }) => fuel.currentFuelOrder?.selectedFuelStore?.storeLocationState ?? '');
  // The number is for reckoning and the text for showing. While the balance is unknown the text is
  // a dash, which the number alone couldn't tell.
  const points = useAppSelector(getSpendablePoints);
  const pointsText = useAppSelector(getPointsText);
  const missing = useAppSelector(getPointsToFuelReward);

  // One handler serves both ways, going by the flag on the offer as it was drawn: a claimed one is
  // given back, any other is claimed.
  const toggle = useNavigationPress((offer: FuelOffer) =>
    dispatch(offer.isFuelOfferClaimed ? deselectOfferFromFuelFlowAction(offer) : selectOfferFromFuelFlowAction(offer)),
  );

  // Stands below the hooks, which have to run in the same order on each draw. A return above them
  // would break that when the preferences arrive.
  if (!isRewardsFuelBurnEnabled(preferences) || !isRewardsAvailable) return null;
  // What a claimed offer has cost could be spent on another one.
  const claimed = findClaimedFuelOffer(rewards);
  // Not each kind of offer has a `points` field, hence the check. Nothing claimed, or a claimed
  // offer without points, adds 0.
  const claimedPoints = claimed && 'points' in claimed ? (claimed.points ?? 0) : 0;
  // With 300 points left and a reward for 500 claimed, the list is made for 800. Without the sum
  // the claimed reward itself would drop out of the list, and with it the way to give it back.
  const { availableFuelRewards, hasExcludedFuelOffer } = getAvailableFuelRewards(
    rewards?.bonusOffers,
    rewards?.rewardStoreOffers,
    points + claimedPoints,
    state,
  );
  // Comes before the check for an empty list: otherwise the hint would ask the customer to earn
  // points for something that can't be had at this station.
  if (hasExcludedFuelOffer) return null;
  if (availableFuelRewards.length === 0) {
    return <NoRewards pointsToNextFuelReward={missing} />;
  }
  // An offer without an id is keyed by its place in the list. The heading names the limit of one
  // reward only where there is more than one to pick from.
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <Text style={[textStyles.heading, flex1]} accessibilityRole="header">
          {availableFuelRewards.length === 1 ? 'Select a Reward:' : 'Select (1) Reward:'}
        </Text>
        <Text style={textStyles.small}>
          You have: <Text style={styles.points}>{`${pointsText} PTS`}</Text>
        </Text>
      </View>
      <ListCard>
        {availableFuelRewards.map((offer, place) => (
          <FuelRewardTile key={offer.offerId ?? place} rewardOffer={offer} onRewardPress={toggle} />
        ))}
      </ListCard>
    </View>
  );
}

/**
 * The tile has a least height and not a fixed one, so a title of two lines makes it grow instead
 * of being cut off.
 */
const styles = StyleSheet.create({
  box: { gap: 10 },
  head: { flexDirection: 'row', alignItems: 'baseline', gap },
  points: { ...textStyles.small, ...font(Weights.Bold) },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    minHeight: 60,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  pressed: { backgroundColor: colors.lightGrey },
  badge: {
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: pillRadius,
    backgroundColor: colors.lightblueshed,
  },
  badgeText: { ...textStyles.caption, color: colors.blueLagoon },
  none: {
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    padding: 16,
    borderRadius: cardRadius,
    backgroundColor: colors.lightblueshed,
  },
});
