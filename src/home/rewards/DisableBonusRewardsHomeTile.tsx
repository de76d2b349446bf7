/*
 * Stands in for the rewards tile while the programme is unavailable. It shows the points text that
 * the store still holds, fixed words about the offers, and a bar about tobacco offers. The whole
 * card is one button, and a tap dispatches the action that opens the explaining modal; nothing in
 * here navigates or loads.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { font, Styles, Weights } from '#/foundation/fonts';
import { cardRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { openRewardsUnavailableModalAction } from '#/state/actions/rewards/rewards';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getPointsText } from '#/state/reducers/rewards/spendablePoints';

/** While the programme is out of order: what was there is safe, and a touch anywhere tells more. */
export function DisableBonusRewardsHomeTile() {
  const dispatch = useAppDispatch();
  // The same selector feeds PointsCard, so the customer reads the points here in the same form as
  // on the working card.
  const points = useAppSelector(getPointsText);
  return (
    <Pressable
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      accessibilityRole="button"
      onPress={() => dispatch(openRewardsUnavailableModalAction())}
    >
      <View style={styles.points}>
        <Text style={styles.count}>{points}</Text>
        <Text style={styles.unit}>PTS</Text>
        <View style={styles.info}>
          <Icon name="info" color={colors.boulder} />
        </View>
      </View>
      <Text style={textStyles.heading}>BONUS OFFERS</Text>
      <Text style={textStyles.small}>
        Ruvo Rewards is temporarily unavailable. Your Bonus Offers are safe and will reappear once the system is back
        online. Thanks for your patience!
      </Text>
      <View style={styles.bar}>
        <Text style={styles.barText}>
          TOBACCO BONUS OFFERS <Text style={styles.soon}>Check back soon!</Text>
        </Text>
      </View>
    </Pressable>
  );
}

/**
 * Shared by the number and its unit. Both spread it after their text style, so that its font and
 * colour win over those of the style.
 */
const gray = { ...font(Weights.Bold, Styles.Italic), color: colors.boulder };

/**
 * The bar reaches the edges of the card because its margin of -20 takes back the card's padding of
 * 20 at the sides and the bottom, while marginTop keeps it 10 away from the text. Change the
 * padding and that margin together. The card's hidden overflow cuts the corners of the bar to the
 * card's radius.
 */
const styles = StyleSheet.create({
  card: {
    gap: 6,
    marginHorizontal: sideMargin,
    padding: 20,
    borderRadius: cardRadius,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.8 },
  points: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  count: { ...textStyles.display, ...gray },
  unit: { ...textStyles.heading, ...gray },
  info: { alignSelf: 'center' },
  bar: { margin: -20, marginTop: 10, paddingVertical: 12, paddingHorizontal: 20, backgroundColor: colors.easternBlue },
  barText: { ...textStyles.caption, ...font(Weights.Bold), color: colors.white, textAlign: 'center' },
  soon: { ...font() },
});
