/*
 * Lists an order's fee, tax and further charges, each as a line with an optional note. linesOf
 * flattens the params into one list, and the component only draws it. The OK button and the
 * handler given to useOwnBack both end the dialog through close, but only the button is tracked.
 */
import { StyleSheet, View } from 'react-native';
import { isNullOrUndefined } from '#/foundation/commonUtils/values';
import { font, Weights } from '#/foundation/fonts';
import { formatCurrency } from '#/foundation/formatters';
import { textStyles } from '#/foundation/scale';
import type { Sent } from '#/foundation/sent';
import { Text } from '#/foundation/Text';
import { trackBagFeeModalOkPress } from '#/state/analytics/bag';
import { ButtonPair } from './ButtonPair';
import { DialogBody, DialogTitle } from './dialogParts';
import { useDialogEnd, useOwnBack } from './useDialogEnd';

type Charge = Sent<{ orderChargeTitle: string; orderChargeValue: number; orderChargeDescription: string }>;
type Fees = Sent<{
  deliveryFee: number | string;
  deliveryFeeTitle: string;
  deliveryFeeDescription: string;
  tax: number | string;
  orderCharge: readonly Charge[];
}>;

type Amount = number | string | null | undefined;

/**
 * Returns a list of one or none, so that callers can spread it and a missing amount leaves no gap.
 * Null and undefined drop the line; an amount of 0 keeps it.
 */
const toLine = (title: string, amount: Amount, note?: string | null) =>
  isNullOrUndefined(amount) ? [] : [{ text: `${title}: ${formatCurrency(amount)}`, note }];

/**
 * The order here is the order on screen: fee, tax, then the charges as they were sent. With || an
 * empty fee title becomes "Service Fee" too, and the empty list stands in when there are no
 * charges. A fee of 2, no tax and two charges with values give 1 + 0 + 2 = 3 lines.
 */
const linesOf = ({ deliveryFee, deliveryFeeTitle, deliveryFeeDescription, tax, orderCharge }: Fees) => [
  ...toLine(deliveryFeeTitle || 'Service Fee', deliveryFee, deliveryFeeDescription),
  ...toLine('Tax', tax, 'Finalized tax will be shown on your order receipt.'),
  ...(orderCharge ?? []).flatMap(({ orderChargeTitle, orderChargeValue, orderChargeDescription }) =>
    toLine(orderChargeTitle ?? '', orderChargeValue, orderChargeDescription),
  ),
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
    <>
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
      </DialogBody>
      <ButtonPair main={{ text: 'OK', onPress: confirm }} />
    </>
  );
}

const styles = StyleSheet.create({
  lines: { alignSelf: 'stretch', gap: 14, marginTop: 16 },
  line: { ...textStyles.body, ...font(Weights.SemiBold) },
  note: textStyles.small,
});
