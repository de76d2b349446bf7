import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { getFormattedPoints } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { getAvailableBonusOffersCount, getRewardsAvailablePoints } from '#/state/reducers/rewards/rewards';
import type { RootState } from '#/state/storeRef';

type Rewards = Pick<RootState, 'network' | 'redeemedRewards' | 'rewards' | 'session'>;

/** What the customer can spend. As long as nobody has told the balance, it isn't 0 but unknown. */
export function pointsText({ redeemedRewards, rewards, session }: Rewards) {
  const points = getRewardsAvailablePoints(rewards.availablePoints, redeemedRewards.totalRedeemedNotSyncedPoints);
  // A failure may come without an error, but never with the null of a good answer.
  const isUnknown = points === 0 && (session.isLoading || rewards.isLoading || rewards.error !== null);
  return isUnknown ? '–' : getFormattedPoints(points);
}

export function offersText(state: Rewards) {
  const count = getAvailableBonusOffersCount(true, state);
  if (count === 0) return 'See what your points can do';
  return count === 1 ? '1 offer waits for you' : `${count} offers wait for you`;
}

type Props = { points: string; offers: string; onPress: () => void };

export const PointsCard = ({ points, offers, onPress }: Props) => (
  <Pressable
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    accessibilityRole="button"
    onPress={onPress}
  >
    <View style={styles.star}>
      <Icon name="rewards" size={150} color={colors.white} isFilled />
    </View>
    <Text style={styles.unit}>Your points</Text>
    <Text style={styles.count} numberOfLines={1} adjustsFontSizeToFit>
      {points}
    </Text>
    <View style={styles.offers}>
      <Text style={styles.text}>{offers}</Text>
      <Icon name="next" size={20} color={colors.white} />
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  card: { padding: 20, paddingBottom: 0, borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.red },
  pressed: { opacity: 0.9 },
  star: { position: 'absolute', right: -24, top: -28, opacity: 0.12, transform: [{ rotate: '14deg' }] },
  unit: { ...textStyles.body, ...font(Weights.Medium), color: colors.white },
  count: { ...textStyles.display, color: colors.white },
  offers: {
    minHeight: 48,
    marginTop: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: 'rgba(255, 255, 255, .3)',
  },
  text: { ...textStyles.body, ...font(Weights.SemiBold), color: colors.white },
});
