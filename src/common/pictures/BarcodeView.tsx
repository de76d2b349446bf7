import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { scaledSize } from '#/foundation/layout';
import { Barcode } from '#/platform/barcode';

type Props = { text: string; height?: number; width?: number };

export const BarcodeView = ({ text, height = 60, width = scaledSize(240, true) }: Props) => (
  <View key={text} style={styles.box}>
    <Barcode text={text} height={height} width={width} />
  </View>
);

const styles = StyleSheet.create({ box: { alignItems: 'center', backgroundColor: colors.white } });
