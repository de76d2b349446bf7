/*
 * Draws a titled row of saved items that scrolls sideways, for either favorites or recent orders.
 * The title does more than stand above the row: it also decides how the items are told apart and
 * what useSavedItemCards is asked for. One set of deeds from that hook serves the cards of the
 * whole row.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { SECTION } from '#/foundation/constants';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { FavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import { SavedItemCard } from './SavedItemCard';
import { useSavedItemCards } from './useSavedItemCards';

type Props = { title: (typeof SECTION)[keyof typeof SECTION]; dataSource: readonly FavoriteRecentMenuItem[] };

/** A row of what the customer had before, each a tap away from the bag. */
export function RecentsFavoritesHomeTile({ title, dataSource }: Props) {
  const isFavorites = title === SECTION.FAVORITES;
  // Must stay above the early return for an empty list, since hooks have to run in every render.
  const deeds = useSavedItemCards(isFavorites);
  // The id that makes a good key differs between the two kinds. An item without that id falls back
  // to its position in the row.
  const idName = isFavorites ? 'favoriteId' : 'orderMenuItemId';
  if (dataSource.length === 0) return null;
  return (
    <View style={styles.section}>
      <Text style={styles.title} accessibilityRole="header">
        {title}
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {dataSource.map((item, index) => (
          <SavedItemCard key={String(item[idName] ?? index)} item={item} index={index} deeds={deeds} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  title: { ...textStyles.heading, marginHorizontal: sideMargin },
  row: { gap, paddingHorizontal: sideMargin },
});
