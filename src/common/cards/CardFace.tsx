import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getDeviceWidth } from '#/foundation/layout';
import { cardRadius, gap } from '#/foundation/scale';

type Props = { color: string; testID?: string; children: ReactNode };

/** What the neighbours of a card take of the window. */
export const CAROUSEL_PADDING = 55;

const width = Math.min(Math.round(getDeviceWidth() * 0.82), getDeviceWidth() - CAROUSEL_PADDING - gap);

/** What all cards that a register scans have in common. */
export const CardFace = ({ color, testID, children }: Props) => (
  <View style={[styles.face, { backgroundColor: color }]} testID={testID}>
    {children}
  </View>
);

/** On a face: wide enough for a scanner, and never wider than the card. */
export const barcodeWidth = width - 2 * 24;

const styles = StyleSheet.create({
  face: {
    width,
    height: 187,
    paddingHorizontal: 24,
    paddingVertical: 16,
    alignSelf: 'center',
    justifyContent: 'space-between',
    borderRadius: cardRadius,
  },
});
