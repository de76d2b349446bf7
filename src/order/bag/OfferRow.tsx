/*
 * Draws recommended items as a row that scrolls sideways under a heading, or nothing at all when
 * there are none. A tap on a tile and a tap on its quick-add button end in the same callback, so
 * the parent alone decides what happens to the item.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ImageSize } from '#/foundation/constants';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { MenuEntry, MenuItem } from '#/state/actions/menu/menuRecord';
import { useAppSelector } from '#/state/hooks';
import { MenuTile } from '../menu/MenuTile';

type Props = { items: readonly MenuItem[]; onPress: (entry: MenuEntry) => void; testID: string };

/** What else there is, in a row from edge to edge. */
export function OfferRow({ items, onPress, testID }: Props) {
  // Stays above the early return, because hooks have to run in the same order at every render,
  // also when the list turns empty.
  const preferences = useAppSelector(state => state.session.preferences);
  if (items.length === 0) return null;
  return (
    <View style={styles.section}>
      <Text style={styles.title} accessibilityRole="header">
        YOU MAY ALSO LIKE
      </Text>
      <ScrollView horizontal bounces={false} showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {items.map((item, index) => (
          <MenuTile
            key={item.menuItemId || item.productGroupId}
            entry={item}
            index={index}
            imageSize={ImageSize.SUBCATEGORY}
            preferences={preferences}
            isOffer
            onPress={onPress}
            onQuickAdd={onPress}
            nameLines={4}
            style={styles.tile}
            testID={testID}
          />
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The negative margin cancels the side padding of the parent, so the row reaches both edges; a
 * parent without that padding would be overrun. Title and row content add the same margin again,
 * which lines the first tile up with the rest of the page while scrolling still runs to the edge.
 */
const styles = StyleSheet.create({
  section: { marginHorizontal: -sideMargin },
  title: { ...textStyles.caption, marginHorizontal: sideMargin, marginBottom: 10 },
  row: { gap: 10, paddingHorizontal: sideMargin, paddingBottom: 6 },
  tile: { width: 150 },
});
