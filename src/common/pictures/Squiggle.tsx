/*
 * Draws two equal waves, one 7 units below the other. Each has four bends of 14 units, from x = 2
 * to x = 58, which leaves room for the round line ends.
 */
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors } from '#/foundation/colors';

/** A steaming line, like what rises from a pan. */
export const Squiggle = ({ color = colors.yellowMedium }: { color?: string }) => (
  <Svg width={63} height={16} viewBox="0 0 63 16" style={styles.squiggle} aria-hidden>
    <Path
      d="M2 5c5-5 9 5 14 0s9 5 14 0 9 5 14 0 9 5 14 0M2 12c5-5 9 5 14 0s9 5 14 0 9 5 14 0 9 5 14 0"
      fill="none"
      stroke={color}
      strokeWidth={2.5}
      strokeLinecap="round"
    />
  </Svg>
);

const styles = StyleSheet.create({ squiggle: { flexShrink: 0 } });
