import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { TextButton } from '#/common/buttons/TextButton';
import { LoadingCircle } from '#/common/faces/LoadingCircle';
import { useRowPress } from '#/common/hooks/debounce';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/** A row as wide as the list, which leads to the form for one more card. */
function AddRow({ onPress, testID }: { onPress: () => void; testID: string }) {
  const add = useRowPress(onPress);
  return (
    <Pressable
      style={({ pressed }) => [styles.add, pressed && styles.pressed]}
      accessibilityRole="button"
      onPress={add}
      testID={getTestID(testID)}
    >
      <View style={styles.plus}>
        <Icon name="more" size={18} color={colors.red} />
      </View>
      <Text style={styles.addText}>Add a Credit Card</Text>
      <Icon name="next" size={20} color={colors.boulder} />
    </Pressable>
  );
}

type Props = {
  title: string;
  note?: string;
  list: 'awaited' | 'known' | 'missing';
  onRetry: () => void;
  /** Absent where the customer can have no more cards. */
  onAdd?: () => void;
  addID: string;
  /** One for each card. */
  children: readonly ReactNode[];
};

/** The cards of one kind. */
export const CardSection = ({ title, note, list, onRetry, onAdd, addID, children }: Props) => (
  <View style={styles.section}>
    <Text style={styles.title} accessibilityRole="header">
      {title}
    </Text>
    {note && <Text style={styles.note}>{note}</Text>}
    <View style={styles.card}>
      {list === 'awaited' && (
        <View style={styles.plain}>
          <LoadingCircle />
        </View>
      )}
      {list === 'missing' && (
        <View style={[styles.plain, styles.missing]}>
          <Text style={styles.plainText}>We couldn’t load these cards.</Text>
          <TextButton containerStyle={styles.retry} contentStyle={styles.retryText} onPress={onRetry}>
            Try Again
          </TextButton>
        </View>
      )}
      {list === 'known' && children.length === 0 && (
        <View style={styles.plain}>
          <Text style={styles.plainText}>You have no cards.</Text>
        </View>
      )}
      <View style={!onAdd && styles.last}>{children}</View>
      {onAdd && <AddRow onPress={onAdd} testID={addID} />}
    </View>
  </View>
);

const styles = StyleSheet.create({
  section: { marginTop: 24, marginHorizontal: sideMargin },
  title: textStyles.heading,
  note: { ...textStyles.small, marginTop: 4 },
  card: {
    marginTop: 12,
    paddingHorizontal: 16,
    borderRadius: cardRadius,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  // Takes the line below the last card out of sight.
  last: { marginBottom: -1 },
  plain: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  missing: { justifyContent: 'space-between' },
  plainText: { ...textStyles.body, flexShrink: 1 },
  retry: { height: touchSize, justifyContent: 'center' },
  retryText: font(Weights.SemiBold),
  add: { minHeight: 60, flexDirection: 'row', alignItems: 'center', marginHorizontal: -16, paddingHorizontal: 16 },
  pressed: { backgroundColor: colors.lightGrey },
  plus: { width: 46, alignItems: 'center' },
  addText: { ...textStyles.body, ...font(Weights.Medium), flex: 1, marginLeft: 12 },
});
