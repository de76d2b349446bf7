import { StyleSheet } from 'react-native';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { BarcodeView } from '../pictures/BarcodeView';

type Props = { barcode?: string | null; width: number; height: number };

/** What a register scans. Where none came with the offer, or was lost on the way, a cashier can still read its name. */
export const OfferBarcode = ({ barcode, ...size }: Props) =>
  barcode ? (
    <BarcodeView text={barcode} {...size} />
  ) : (
    <Text style={styles.text}>This reward came without a barcode. Please show this page to the cashier.</Text>
  );

const styles = StyleSheet.create({ text: { ...textStyles.body, marginHorizontal: 16, textAlign: 'center' } });
