/*
 * Draws one entry of a history as a card: title and amount on the first line, detail and note on a
 * second one that is there only if either has text. With `onPress` the whole card is a button;
 * without it the card is disabled and announced as text. The arrow stands for a screen behind the
 * row, so a row that opens nothing can be pressed but has no arrow.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { flex1 } from '#/foundation/layout';
import { cardRadius, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { Icon } from '../pictures/Icon';

type Props = {
  title: string;
  /** Where, or what kind. */
  detail?: string;
  /**
   * An empty text counts as none, so nothing blank takes up the gap beside the title.
   */
  amount?: string;
  /** What else came of it, such as points. */
  note?: string;
  onPress?: () => void;
  /** The tap is only counted. */
  opensNothing?: boolean;
  testID?: string;
};

/** One thing that happened to the customer's money or points. */
export const HistoryRow = ({ title, detail, amount, note, onPress, opensNothing = false, testID }: Props) => (
  <Pressable
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    accessible
    accessibilityRole={onPress ? 'button' : 'text'}
    disabled={!onPress}
    onPress={onPress}
    testID={testID}
  >
    <View style={styles.lines}>
      <View style={styles.line}>
        <Text style={[textStyles.heading, flex1]}>{title}</Text>
        {amount ? <Text style={textStyles.heading}>{amount}</Text> : null}
      </View>
      {detail || note ? (
        <View style={styles.line}>
          <Text style={[textStyles.small, flex1]} numberOfLines={1}>
            {detail}
          </Text>
          {note ? <Text style={textStyles.small}>{note}</Text> : null}
        </View>
      ) : null}
    </View>
    {onPress && !opensNothing && <Icon name="next" size={20} color={colors.boulder} />}
  </Pressable>
);

/**
 * The height is only a lower limit: a long title wraps and the card grows with it, whereas the
 * detail is cut after one line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: touchSize,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  pressed: { backgroundColor: colors.lightGrey },
  lines: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', gap: 8 },
});
