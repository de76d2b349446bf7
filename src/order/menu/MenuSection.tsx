/*
 * Draws one category as a title and a horizontal row of tiles, and reports taps, quick adds and
 * seen tiles to its parent. The row holds the subcategories, or the menu items when there are no
 * subcategories, never a mix. Taps are passed up with the section's name added, since a tile knows
 * only its entry and its place in the row.
 */
import { memo } from 'react';
import { FlatList, StyleSheet, View, type ViewToken } from 'react-native';
import { useStable } from '#/common/hooks/useStable';
import type { PreferenceList } from '#/foundation/commonUtils';
import { ImageSize } from '#/foundation/constants';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { MenuCategory, MenuEntry, MenuItem } from '#/state/actions/menu/menuRecord';
import { getTileKey } from './entryId';
import { MenuTile } from './MenuTile';

type Props = {
  section: MenuCategory;
  preferences: PreferenceList;
  onTilePress: (entry: MenuEntry, section: string, index: number) => void;
  onQuickAdd: (item: MenuItem, index: number) => void;
  /**
   * Receives whatever is in view after each change, tiles told of before included, so the receiver
   * has to sort out repeats.
   */
  onSeen: (entries: readonly MenuEntry[]) => void;
};

const TILE_WIDTH = 152;
/**
 * The width of a tile plus its right margin. getItemLayout computes offsets from it instead of
 * measuring, so it must change together with styles.tile.
 */
const STEP = TILE_WIDTH + gap;

/** Whole tiles count, and those that fill the row. */
const viewability = { viewAreaCoveragePercentThreshold: 95 };

/** A category within a category: its name, and a row of what it holds. */
export const MenuSection = memo(function MenuSection({ section, preferences, onTilePress, onQuickAdd, onSeen }: Props) {
  const { displayName, categoryExtraInfo, subcategories, menuItems } = section;
  const press = useStable((entry: MenuEntry, index: number) => onTilePress(entry, displayName, index));
  // FlatList expects this handler and the viewability config to stay the same while the list is
  // mounted, hence the stable wrapper here and the config at module level.
  const tellSeen = useStable(({ viewableItems }: { viewableItems: ViewToken<MenuEntry>[] }) =>
    onSeen(viewableItems.map(({ item }) => item)),
  );
  return (
    <View style={styles.section}>
      <View style={styles.title}>
        <Text style={textStyles.heading} accessibilityRole="header">
          {displayName}
        </Text>
        {categoryExtraInfo ? <Text style={textStyles.small}>{categoryExtraInfo}</Text> : null}
      </View>
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        data={subcategories.length > 0 ? subcategories : menuItems}
        keyExtractor={getTileKey}
        renderItem={({ item: entry, index }) => (
          <MenuTile
            entry={entry}
            index={index}
            imageSize={ImageSize.SUBCATEGORY}
            preferences={preferences}
            onPress={press}
            onQuickAdd={onQuickAdd}
            style={styles.tile}
          />
        )}
        getItemLayout={(_, index) => ({ index, length: STEP, offset: sideMargin + STEP * index })}
        contentContainerStyle={styles.row}
        onViewableItemsChanged={tellSeen}
        viewabilityConfig={viewability}
        initialNumToRender={3}
        windowSize={5}
      />
    </View>
  );
});

/**
 * The row's left padding is the first term of each offset: the tile at index 2 begins at
 * sideMargin + 2 * (152 + gap).
 */
const styles = StyleSheet.create({
  section: { gap: 8, paddingTop: 20 },
  title: { paddingHorizontal: sideMargin },
  row: { paddingHorizontal: sideMargin },
  tile: { width: TILE_WIDTH, marginRight: gap },
});
