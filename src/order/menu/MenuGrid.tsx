/*
 * Lays out menu entries as a list of tiles in two columns, with an optional header and footer that
 * scroll along. An odd number of entries is padded with one blank cell before it reaches the list,
 * and the renderer turns that cell into an empty view.
 */
import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { ImageSize } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import { gap, sideMargin } from '#/foundation/scale';
import type { MenuEntry, MenuItem } from '#/state/actions/menu/menuRecord';
import { useAppSelector } from '#/state/hooks';
import { getTileKey } from './entryId';
import { MenuTile } from './MenuTile';
import type { useMenuScroll } from './menuScroll';

type Props = {
  entries: readonly MenuEntry[];
  imageSize: ImageSize;
  /**
   * The index matches the position in the entries, as the blank cell comes last and shifts
   * nothing.
   */
  onPress: (entry: MenuEntry, index: number) => void;
  /**
   * Left out where items can't be added directly.
   */
  onQuickAdd?: (item: MenuItem, index: number) => void;
  header?: ReactElement;
  footer?: ReactElement;
  scroll: ReturnType<typeof useMenuScroll>;
  testIDOf?: (entry: MenuEntry) => string;
};

/** Fills the last row, so that a single tile is no wider than the others. */
const EMPTY_CELL = 'empty cell';

type Cell = MenuEntry | typeof EMPTY_CELL;

/**
 * Three entries become four cells; four stay as they are, in the same array. None gives no cells,
 * so just the header and footer remain. The given array is never changed.
 */
const toCells = (entries: readonly MenuEntry[]): readonly Cell[] =>
  entries.length % 2 === 0 ? entries : [...entries, EMPTY_CELL];

/**
 * The blank cell can use its own text as key, since there is at most one.
 */
const keyOf = (cell: Cell, index: number) => (cell === EMPTY_CELL ? cell : getTileKey(cell, index));

/** A page of tiles, two in a row. Only those near the screen are drawn, however many there are. */
export function MenuGrid({ entries, imageSize, onPress, onQuickAdd, header, footer, scroll, testIDOf }: Props) {
  const preferences = useAppSelector(state => state.session.preferences);
  // The scroll props are spread first, so the ones named here win if both set the same.
  return (
    <FlatList
      {...scroll}
      data={toCells(entries)}
      numColumns={2}
      keyExtractor={keyOf}
      renderItem={({ item: entry, index }) =>
        entry === EMPTY_CELL ? (
          <View style={flex1} />
        ) : (
          <MenuTile
            entry={entry}
            index={index}
            imageSize={imageSize}
            preferences={preferences}
            onPress={onPress}
            onQuickAdd={onQuickAdd}
            style={flex1}
            testID={testIDOf?.(entry)}
          />
        )
      }
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      columnWrapperStyle={styles.row}
      initialNumToRender={4}
      windowSize={5}
    />
  );
}

const styles = StyleSheet.create({ row: { gap, marginBottom: gap, paddingHorizontal: sideMargin } });
