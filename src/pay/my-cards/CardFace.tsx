import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getDeviceWidth } from '../../foundation/layout';
import { cardRadius } from '../../foundation/scale';

type Props = { color: string; style?: StyleProp<ViewStyle>; testID?: string; children: ReactNode };

/** What all cards that a register scans have in common. */
export const CardFace = ({ color, style, testID, children }: Props) => (
  <View style={[styles.face, { backgroundColor: color }, style]} testID={testID}>
    {children}
  </View>
);

/** On a face: wide enough for a scanner, and never wider than the card. */
export const barcodeWidth = Math.round(getDeviceWidth() * 0.82) - 2 * 24;

const styles = StyleSheet.create({
  face: {
    width: Math.round(getDeviceWidth() * 0.82),
    height: 187,
    paddingHorizontal: 24,
    paddingVertical: 16,
    alignSelf: 'center',
    justifyContent: 'space-between',
    borderRadius: cardRadius,
  },
});
