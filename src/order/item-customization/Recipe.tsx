/*
 * Lists what an item comes with on a card with a check mark for each ingredient, followed by the
 * general notes on ingredients. With an empty list the card is left out and the notes remain.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { IngredientNotes } from '#/common/order/menuDisclaimers';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { ItemScroll } from './ItemPage';

/** What an item is made of as it comes. */
export function Recipe({ ingredients }: { ingredients: readonly string[] }) {
  // The empty dependency list ties the breadcrumb to the card appearing, so a new list of
  // ingredients doesn't record it again.
  useEffect(() => captureSentryBreadcrumb('Display Recipe Card', APPLICATION_ACTION), []);
  // Each name is also the key of its row, so the list relies on names that differ from each other.
  return (
    <ItemScroll isReadOnly>
      {ingredients.length > 0 && (
        <View style={styles.card}>
          <Text style={textStyles.heading} accessibilityRole="header">
            Comes with:
          </Text>
          {ingredients.map(name => (
            <View key={name} style={styles.row}>
              <Icon name="check" size={18} color={colors.green} />
              <Text style={styles.name}>{name}</Text>
            </View>
          ))}
        </View>
      )}
      <IngredientNotes />
    </ItemScroll>
  );
}

/**
 * The name takes the width that the icon leaves, so a long one wraps beside the check mark instead
 * of running out of the card.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: sideMargin,
    marginTop: 20,
    padding: 16,
    gap,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { ...textStyles.body, flex: 1 },
});
