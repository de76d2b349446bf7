/*
 * Draws the red card with the customer's points, the points about to expire and a line about
 * waiting offers. The number is drawn in one of two ways: useCountUp says when it should run up,
 * and at other times the plain text from the store stands there. When the running number arrives,
 * endCount switches to the plain text and lets the star leap, so the star stays still if nothing
 * was counted. A tap anywhere on the card calls onPress.
 */
import { useRef } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useNavigationPress } from '#/common/hooks/debounce';
import { useBonusOffers } from '#/common/offers/useBonusOffers';
import { AnimatedCounter } from '#/common/pictures/AnimatedCounter';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { hasNativeDriver } from '#/platform/animation';
import type { Offer } from '#/state/actions/rewards/rewards';
import { useAppSelector } from '#/state/hooks';
import { getExpiringPointsText, getPointsText } from '#/state/reducers/rewards/spendablePoints';
import { useCountUp } from './useCountUp';

/**
 * Redeemed offers don't count as waiting. Of three offers with one redeemed, the line says "2
 * offers wait for you"; with one left it takes the singular. An empty list and one with everything
 * redeemed both give the general invitation.
 */
function describeOffers(offers: readonly Offer[]) {
  const count = offers.filter(({ isRedeemed }) => !isRedeemed).length;
  if (count === 0) return 'See what your points can do';
  return count === 1 ? '1 offer waits for you' : `${count} offers wait for you`;
}

/** Lets the star jump for joy. */
function useLeap() {
  // The ref keeps one value across renders. With a new value for each render, the star would lose
  // its movement as soon as the card is drawn again.
  const leap = useRef(new Animated.Value(0)).current;
  // A friction of 4 is below the default of 7, so the spring swings past its target before it
  // settles. The interpolations below aren't clamped, so the star briefly turns and grows beyond
  // their end values.
  const move = (toValue: number) => Animated.spring(leap, { toValue, friction: 4, useNativeDriver: hasNativeDriver });
  // At 0 the star has its normal size and a tilt of 14 degrees, at 1 it is a quarter larger and
  // tilted by 50. Halfway, at 0.5, that makes 1.125 and 32 degrees.
  const scale = leap.interpolate({ inputRange: [0, 1], outputRange: [1, 1.25] });
  const rotate = leap.interpolate({ inputRange: [0, 1], outputRange: ['14deg', '50deg'] });
  return {
    style: { transform: [{ rotate }, { scale }] },
    // The way back begins when the first spring has come to rest. It ends at 0, where the leap
    // began, so it can be played again.
    play: () => Animated.sequence([move(1), move(0)]).start(),
  };
}

/** What there is to spend, and how much waits beside it. */
export function PointsCard({ onPress }: { onPress: () => void }) {
  const points = useAppSelector(getPointsText);
  const offers = describeOffers(useBonusOffers());
  const expiring = useAppSelector(state => getExpiringPointsText(state.rewards.rewardsPointsExpiration));
  const counter = useCountUp();
  const leap = useLeap();
  // Ending the count takes AnimatedCounter off the card and puts the plain text in its place.
  const endCount = () => {
    counter.end();
    leap.play();
  };
  // useNavigationPress is a hook although it is called within the JSX, so no early return may be
  // put before this one.
  return (
    <Pressable
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      accessibilityRole="button"
      onPress={useNavigationPress(onPress)}
    >
      <Animated.View style={[styles.star, leap.style]}>
        <Icon name="rewards" size={150} color={colors.white} isFilled />
      </Animated.View>
      <Text style={styles.title}>Your points</Text>
      <View style={styles.line}>
        {counter.isCounting ? (
          <AnimatedCounter
            initialNumber={counter.from}
            targetNumber={counter.to}
            isLocalFormattedNumber
            onAnimationCompletion={endCount}
            style={styles.count}
          />
        ) : (
          <Text style={styles.count} numberOfLines={1} adjustsFontSizeToFit>
            {points}
          </Text>
        )}
        <Text style={styles.unit}>PTS</Text>
      </View>
      {expiring && <Text style={styles.expiring}>{expiring}</Text>}
      <View style={styles.offers}>
        <Text style={styles.text}>{offers}</Text>
        <Icon name="next" size={20} color={colors.white} />
      </View>
    </Pressable>
  );
}

/**
 * The star hangs over the top right corner, and the hidden overflow trims it to the card. The card
 * has no padding at the bottom because the row of offers brings its own height of at least 48.
 */
const styles = StyleSheet.create({
  card: { padding: 20, paddingBottom: 0, borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.red },
  pressed: { opacity: 0.9 },
  star: { position: 'absolute', right: -24, top: -28, opacity: 0.12 },
  title: { ...textStyles.body, ...font(Weights.Medium), color: colors.white },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  count: { ...textStyles.display, color: colors.white },
  unit: { ...textStyles.heading, color: colors.white },
  expiring: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.white },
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
