/*
 * Draws a pink pill with a text and an optional icon, and a tip at its lower edge. The tip is a
 * turned square in the pill's own colour, so that the two look like one shape; a strip across the
 * full width centres it.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { Icon, type IconName } from '../pictures/Icon';

type Props = { icon?: IconName; text: string };

/** A hint that points at the button below it. */
export const Bubble = ({ icon, text }: Props) => (
  <View style={styles.bubble}>
    {icon && <Icon name={icon} size={18} color={colors.red} />}
    <Text style={styles.text}>{text}</Text>
    <View style={styles.edge}>
      <View style={styles.tip} />
    </View>
  </View>
);

/**
 * The tip's 12-point square is about 17 from corner to corner once turned. With the strip at -5
 * its middle lies 1 above the pill's edge, so the lower corner reaches about 7.5 below it.
 */
const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: pillRadius,
    backgroundColor: colors.faintPink,
  },
  text: { ...textStyles.body, ...font(Weights.Medium), flexShrink: 1 },
  // A phone would take "50%" of the room around the bubble.
  edge: { position: 'absolute', bottom: -5, left: 0, right: 0, alignItems: 'center' },
  tip: {
    width: 12,
    height: 12,
    transform: [{ rotate: '45deg' }],
    backgroundColor: colors.faintPink,
  },
});
