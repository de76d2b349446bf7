import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors } from '#/foundation/colors';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/** A steaming line, like what rises from a pan. */
const Squiggle = () => (
  <Svg width={63} height={16} viewBox="0 0 63 16" style={styles.squiggle} aria-hidden>
    <Path
      d="M2 5c5-5 9 5 14 0s9 5 14 0 9 5 14 0 9 5 14 0M2 12c5-5 9 5 14 0s9 5 14 0 9 5 14 0"
      fill="none"
      stroke={colors.yellowMedium}
      strokeWidth={2.5}
      strokeLinecap="round"
    />
  </Svg>
);

/** Names a page of the menu. */
export const Heading = ({ text, note }: { text: string; note?: string }) => (
  <View style={styles.heading}>
    <View style={styles.line}>
      <Text style={styles.text} accessibilityRole="header">
        {text}
      </Text>
      <Squiggle />
    </View>
    {note ? <Text style={textStyles.body}>{note}</Text> : null}
  </View>
);

const styles = StyleSheet.create({
  heading: { gap: 4, paddingHorizontal: sideMargin, paddingTop: 20 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { ...textStyles.title, flexShrink: 1 },
  squiggle: { flexShrink: 0 },
});
