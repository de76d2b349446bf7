/*
 * Lays out extras in a horizontal list that draws just those near the visible part, while the host
 * decides through draw what each looks like.
 */
import type { ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { gap, sideMargin } from '#/foundation/scale';
import type { RewardExtra } from '#/state/actions/rewards/rewards';
import { extraTileWidth } from './ExtraTile';

/**
 * Spares the list from measuring. With tiles of 300, a gap of 12 and a margin of 16, index 2
 * starts at 16 + 2 * 312 = 640. It must agree with styles.row.
 */
const place = (_: unknown, index: number) => ({
  index,
  length: extraTileWidth,
  offset: sideMargin + index * (extraTileWidth + gap),
});

/**
 * What draw returns has to be extraTileWidth wide, or the offsets are wrong.
 */
type Props = { extras: readonly RewardExtra[]; draw: (extra: RewardExtra) => ReactElement };

/** Members may have hundreds of extras. */
export const ExtrasRow = ({ extras, draw }: Props) => (
  <FlatList
    horizontal
    data={extras}
    keyExtractor={({ campaignId }, index) => String(campaignId ?? index)}
    getItemLayout={place}
    renderItem={({ item }) => draw(item)}
    contentContainerStyle={styles.row}
    showsHorizontalScrollIndicator={false}
    initialNumToRender={3}
    windowSize={5}
  />
);

const styles = StyleSheet.create({ row: { gap, paddingHorizontal: sideMargin } });
