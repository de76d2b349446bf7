/*
 * Draws the two banners of checkout on one shared strip. RewardBanner looks in the store itself
 * and shows nothing unless a reward is applied, whereas DiscountAppliedBanner leaves that decision
 * to whoever renders it.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useAppSelector } from '#/state/hooks';
import { isRewardApplied } from '#/state/reducers/bag/rewardsInBag';

const Strip = ({ text }: { text: string }) => (
  <View style={styles.strip}>
    <Text style={styles.text}>{text}</Text>
    <Icon name="rewards" size={18} color={colors.yellowMedium} isFilled />
  </View>
);

/** Stands at the top of every page of checkout while a reward counts. */
export const RewardBanner = () =>
  useAppSelector(isRewardApplied) && <Strip text="A reward has been applied to this order!" />;

/**
 * Has no condition of its own, so rendering it without checking for a discount would announce one
 * that isn't there.
 */
export const DiscountAppliedBanner = () => <Strip text="A Discount has been applied to this order!" />;

/**
 * A minimum height lets the strip grow when the text wraps, and flexShrink on the text leaves room
 * for the icon beside it.
 */
const styles = StyleSheet.create({
  strip: {
    minHeight: 41,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingVertical: 8,
    paddingHorizontal: sideMargin,
    backgroundColor: colors.lightBlue,
  },
  text: { ...textStyles.small, ...font(Weights.SemiBold), flexShrink: 1, color: colors.heavyMetal },
});
