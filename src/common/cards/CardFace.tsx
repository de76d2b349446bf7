import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDeviceWidth } from '#/foundation/layout';
import { cardRadius, gap } from '#/foundation/scale';
import { BarcodeView } from '../pictures/BarcodeView';

type Props = { color: string; testID?: string; children: ReactNode };

/** What the neighbours of a card take of the window. */
export const CAROUSEL_PADDING = 55;

const PADDING = 24;

function useFaceWidth() {
  const room = useDeviceWidth();
  return Math.min(Math.round(room * 0.82), room - CAROUSEL_PADDING - gap);
}

/** What all cards that a register scans have in common. */
export const CardFace = ({ color, testID, children }: Props) => (
  <View style={[styles.face, { width: useFaceWidth(), backgroundColor: color }]} testID={testID}>
    {children}
  </View>
);

/** Wide enough for a scanner, and never wider than the face that it stands on. */
export const FaceBarcode = (props: { text: string; height: number }) => (
  <BarcodeView {...props} width={useFaceWidth() - 2 * PADDING} />
);

const styles = StyleSheet.create({
  face: {
    height: 187,
    paddingHorizontal: PADDING,
    paddingVertical: 16,
    alignSelf: 'center',
    justifyContent: 'space-between',
    borderRadius: cardRadius,
  },
});
