import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { cardRadius, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { Icon } from '../pictures/Icon';

type Props = {
  title: string;
  /** Where, or what kind. */
  detail?: string;
  amount?: string;
  /** What else came of it, such as points. */
  note?: string;
  onPress?: () => void;
  testID?: string;
};

/** One thing that happened to the customer's money or points. */
export const HistoryRow = ({ title, detail, amount, note, onPress, testID }: Props) => (
  <Pressable
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    accessible
    accessibilityRole={onPress ? 'button' : 'text'}
    disabled={!onPress}
    onPress={onPress}
    testID={testID}
  >
    <View style={styles.left}>
      <Text style={textStyles.heading}>{title}</Text>
      {detail ? (
        <Text style={textStyles.small} numberOfLines={1}>
          {detail}
        </Text>
      ) : null}
    </View>
    <View style={styles.right}>
      {amount ? <Text style={textStyles.heading}>{amount}</Text> : null}
      {note ? <Text style={textStyles.small}>{note}</Text> : null}
    </View>
    {onPress && <Icon name="next" size={20} color={colors.boulder} />}
  </Pressable>
);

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
  left: { flex: 1, gap: 2 },
  right: { alignItems: 'flex-end', gap: 2 },
});
