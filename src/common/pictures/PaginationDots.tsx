/*
 * Draws a row of equal dots, one for each slide, and fades all but the active one. It holds no
 * state: the owner passes the position in, and screen readers pass over the row.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { scaledSize } from '#/foundation/layout';
import { pillRadius } from '#/foundation/scale';

/**
 * `activeSlide` counts from 0: with a length of 3, 1 leaves the middle dot full. An index outside
 * the row fades every dot.
 */
type Props = { length: number; activeSlide: number; containerStyle?: StyleProp<ViewStyle> };

export const PaginationDots = ({ length, activeSlide, containerStyle }: Props) => (
  <View style={[styles.row, containerStyle]} aria-hidden>
    {Array.from({ length }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its place
      <View key={index} style={[styles.dot, index !== activeSlide && styles.inactive]} />
    ))}
  </View>
);

const dot = scaledSize(8);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', paddingTop: scaledSize(18), paddingBottom: scaledSize(2) },
  dot: {
    width: dot,
    height: dot,
    borderRadius: pillRadius,
    marginHorizontal: scaledSize(4),
    backgroundColor: colors.mediumGray,
  },
  inactive: { opacity: 0.3 },
});
