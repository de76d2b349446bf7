/*
 * Draws a titled block of cards with whatever its loading state calls for: a spinner, a message
 * with a retry, or a note that there are none. The parent owns the loading and passes its state as
 * `list`, the finished rows as `children` and the callbacks. Rows are drawn in every state, so
 * cards that are already there stay visible while others are awaited or after a failure.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextButton } from '#/common/buttons/TextButton';
import { AddCreditCardTile } from '#/common/cards/AddTiles';
import { ListCard } from '#/common/cells/ListCard';
import { LoadingCircle } from '#/common/faces/LoadingCircle';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

type Props = {
  title: string;
  note?: string;
  /**
   * Having no cards is only claimed for 'known' with no children. The count is that of the array,
   * so an entry of null would still count as a card and hide that note.
   */
  list: 'awaited' | 'known' | 'missing';
  onRetry: () => void;
  /** Absent where the customer can have no more cards. */
  onAdd?: () => void;
  /**
   * Only reaches the tile for adding a card, so it has no effect without `onAdd`.
   */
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
    <ListCard style={styles.card}>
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
      {children}
      {onAdd && <AddCreditCardTile onPress={onAdd} testID={addID} />}
    </ListCard>
  </View>
);

/**
 * `plain` has the least height, side padding and bottom border of a `CardRow`, so the spinner and
 * the messages take up the place of one row.
 */
const styles = StyleSheet.create({
  section: { marginTop: 24, marginHorizontal: sideMargin },
  title: textStyles.heading,
  note: { ...textStyles.small, marginTop: 4 },
  card: { marginTop: 12 },
  plain: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  missing: { justifyContent: 'space-between' },
  plainText: { ...textStyles.body, flexShrink: 1 },
  retry: { height: touchSize, justifyContent: 'center' },
  retryText: font(Weights.SemiBold),
});
