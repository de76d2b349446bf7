import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';

/** An arched upper edge, which makes a sheet's outline. */
export const SheetCurve = ({ color, height }: { color: string; height: number }) => (
  <Svg viewBox="0 0 100 100" preserveAspectRatio="none" width="100%" height={height} style={styles.curve}>
    <Path d="M0 100 Q50 -100 100 100 Z" fill={color} />
  </Svg>
);

// Reaches into what follows: between two edges that fall between pixels a line would show.
const styles = StyleSheet.create({ curve: { flexShrink: 0, marginBottom: -1 } });
