import { Pressable, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { Counter } from '#/common/buttons/Counter';
import { useNavigationPress } from '#/common/hooks/debounce';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { getBonusOfferUpdatedDateWithFormat, getFirstExpiringOffer } from '#/foundation/dateUtils';
import { font, Weights } from '#/foundation/fonts';
import { scaledSize } from '#/foundation/layout';
import { cardRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { Offer } from '#/state/actions/rewards/rewards';
import { filterOfflineBonusOffers } from '#/state/reducers/rewards/offerRules';
import { getAvailableBonusOffersCount } from '#/state/reducers/rewards/rewards';
import { getExpiringPointsText, getPointsText } from '#/state/reducers/rewards/spendablePoints';
import type { RootState } from '#/state/storeRef';

const mapState = (state: Pick<RootState, 'network' | 'redeemedRewards' | 'rewards'>) => ({
  rewards: state.rewards,
  points: getPointsText(state),
  bonusCount: getAvailableBonusOffersCount(false, state),
});

type Props = ReturnType<typeof mapState> & { onRewardTilePress: () => void };

type Rewards = Props['rewards'];

/** Only of offers that count here: the gateway's own date may be that of an offer that is of no use without a network. */
function firstExpiryText({ bonusOffers, firstExpiringBonusOfferEndDate }: Rewards) {
  const counted = filterOfflineBonusOffers<Offer>(bonusOffers).filter(({ isRedeemed }) => !isRedeemed);
  const end = getFirstExpiringOffer(counted)?.offerEndDate ?? firstExpiringBonusOfferEndDate;
  return end ? `  |  1ST EXPIRES ${getBonusOfferUpdatedDateWithFormat(end, 'MM/DD')}` : '';
}

/** The customer's points and offers as the phone last knew them. */
export function CustomerRewards({ rewards, points, bonusCount, onRewardTilePress }: Props) {
  const press = useNavigationPress(onRewardTilePress);
  const expiring = getExpiringPointsText(rewards.rewardsPointsExpiration);
  return (
    <Pressable
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
      accessibilityRole="button"
      onPress={press}
    >
      <View style={styles.points}>
        <Icon name="rewards" size={scaledSize(30)} color={colors.yellowMedium} isFilled />
        <Text style={styles.have}>YOU HAVE </Text>
        <Text style={[styles.number, rewards.isLoading && styles.loading]} numberOfLines={1} adjustsFontSizeToFit>
          {points}
        </Text>
        <Text style={styles.have}> PTS</Text>
      </View>
      {expiring && <Text style={styles.expiring}>{expiring}</Text>}
      {bonusCount > 0 && (
        <View style={styles.strip}>
          <Text style={styles.bonus}>YOU HAVE </Text>
          <Counter count={bonusCount} color={colors.white} textStyle={styles.count} />
          <Text style={styles.bonus}>
            {bonusCount > 1 ? ' BONUS OFFERS' : ' BONUS OFFER'}
            {firstExpiryText(rewards)}
          </Text>
        </View>
      )}
    </Pressable>
  );
}

export const CustomerRewardsTile = connect(mapState)(CustomerRewards);

const styles = StyleSheet.create({
  tile: {
    width: '90%',
    maxWidth: 370,
    marginTop: 24,
    alignSelf: 'center',
    borderRadius: cardRadius,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.separator,
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.8 },
  points: {
    minHeight: 92,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  have: { ...textStyles.body, ...font(Weights.SemiBold) },
  number: { ...textStyles.display, flexShrink: 1 },
  loading: { color: colors.blizzardBlue },
  expiring: {
    ...textStyles.small,
    ...font(Weights.SemiBold),
    marginTop: -10,
    paddingBottom: 12,
    color: colors.heavyMetal,
    textAlign: 'center',
  },
  strip: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
  },
  bonus: { ...textStyles.caption, color: colors.white },
  count: { color: colors.red },
});
