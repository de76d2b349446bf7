/*
 * Draws a green pill with a ticket and a short text. `SavingTile` holds the whole look, and the
 * other two tiles only give it their words: a total of 3.5 reads "You're saving $3.50!".
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { Icon } from '../pictures/Icon';

type Props = { style?: StyleProp<ViewStyle> };

/**
 * The caller's style comes last, so it can override the tile's own, such as its place at the end
 * of the line.
 */
export const SavingTile = ({ style, text }: Props & { text: string }) => (
  <View style={[styles.tile, style]}>
    <Icon name="ticket" size={16} color={colors.darkGreen} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

/** All that the customer saves with the order. */
export const DiscountSavingTile = ({ totalDiscount, style }: Props & { totalDiscount: number }) => (
  <SavingTile style={style} text={`You're saving $${totalDiscount.toFixed(2)}!`} />
);

export const DiscountBanner = ({ style }: Props) => <SavingTile style={style} text="Discount applied" />;

/**
 * `alignSelf` keeps the pill as wide as its text instead of stretching it across the parent.
 */
const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignSelf: 'flex-end',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: pillRadius,
    borderColor: colors.pastelGreen,
    backgroundColor: colors.iceGreen,
  },
  text: { ...textStyles.caption, color: colors.darkGreen },
});
