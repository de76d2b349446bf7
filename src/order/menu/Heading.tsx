/*
 * Draws a page title with a squiggle beside it and, if there is one, a note below.
 */
import { StyleSheet, View } from 'react-native';
import { Squiggle } from '#/common/pictures/Squiggle';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/** Names a page of the menu. */
export const Heading = ({ text, note }: { text: string; note?: string }) => (
  <View style={styles.heading}>
    <View style={styles.line}>
      <Text style={styles.text} accessibilityRole="header" aria-level={1}>
        {text}
      </Text>
      <Squiggle />
    </View>
    {note ? <Text style={textStyles.body}>{note}</Text> : null}
  </View>
);

/**
 * The title may shrink, so a long name wraps within the row instead of pushing the squiggle off
 * the side.
 */
const styles = StyleSheet.create({
  heading: { gap: 4, paddingHorizontal: sideMargin, paddingTop: 20 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { ...textStyles.title, flexShrink: 1 },
});
