/*
 * Draws a text as a barcode on white, with a width scaled to the device unless one is given.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { scaledSize, useDeviceWidth } from '#/foundation/layout';
import { Barcode } from '#/platform/barcode';

type Props = { text: string; height?: number; width?: number };

export function BarcodeView({ text, height = 60, width }: Props) {
  const usualWidth = scaledSize(240, true, useDeviceWidth());
  // The key mounts a new box for each text, so no earlier drawing is kept.
  return (
    <View key={text} style={styles.box}>
      <Barcode text={text} height={height} width={width ?? usualWidth} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', backgroundColor: colors.white } });
