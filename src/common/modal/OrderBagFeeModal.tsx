import { StyleSheet, View } from 'react-native';
import { colors } from '../../foundation/colors';
import { font, Weights } from '../../foundation/fonts';
import { Text } from '../../foundation/Text';
import { trackBagFeeModalOkPress } from '../../state/analytics/bag';
import { ButtonPair } from './ButtonPair';
import { DialogBody, DialogTitle } from './dialogParts';
import { useDialogEnd, useOwnBack } from './useDialogEnd';

type Charge = { orderChargeTitle: string; orderChargeValue: number; orderChargeDescription?: string };
type Fees = {
  deliveryFee?: number | string | null;
  deliveryFeeTitle?: string;
  deliveryFeeDescription?: string;
  tax?: number | string | null;
  orderCharge?: readonly Charge[];
};

const isGiven = (value: unknown) => value !== null && value !== undefined;

const linesOf = ({ deliveryFee, deliveryFeeTitle, deliveryFeeDescription, tax, orderCharge = [] }: Fees) => [
  ...(isGiven(deliveryFee)
    ? [{ text: `${deliveryFeeTitle || 'Service Fee'}: $${deliveryFee}`, note: deliveryFeeDescription }]
    : []),
  ...(isGiven(tax) ? [{ text: `Tax: $${tax}`, note: 'Finalized tax will be shown on your order receipt.' }] : []),
  ...orderCharge.map(({ orderChargeTitle, orderChargeValue, orderChargeDescription }) => ({
    text: `${orderChargeTitle}: $${orderChargeValue.toFixed(2)}`,
    note: orderChargeDescription,
  })),
];

/** What an order costs besides its items. */
export function OrderBagFeeModal({ params = {} }: { params?: Fees }) {
  const { close } = useDialogEnd();
  useOwnBack(close);
  const confirm = () => {
    close();
    trackBagFeeModalOkPress();
  };
  return (
    <DialogBody>
      <DialogTitle>Estimated Fees and Taxes</DialogTitle>
      <View style={styles.lines}>
        {linesOf(params).map(({ text, note }) => (
          <View key={text}>
            <Text style={styles.line}>{text}</Text>
            {note ? <Text style={styles.note}>{note}</Text> : null}
          </View>
        ))}
      </View>
      <ButtonPair main={{ text: 'OK', onPress: confirm }} />
    </DialogBody>
  );
}

const styles = StyleSheet.create({
  lines: { alignSelf: 'stretch', gap: 14, marginTop: 16 },
  line: { ...font(Weights.Bold), fontSize: 16, lineHeight: 22, color: colors.heavyMetal },
  note: { ...font(), fontSize: 14, lineHeight: 19, color: colors.gray },
});
