/*
 * Draws one order as a white slip: its name, store and time, and a barcode of the transaction when
 * there is one. The payment type decides between a stamp for orders already paid and a line asking
 * the customer to pay at the register. Parts whose data is missing are left out, so a sparse order
 * still gives a slip.
 */
import { StyleSheet, View } from 'react-native';
import { nameOrder } from '#/common/order/orderRow';
import { BarcodeView } from '#/common/pictures/BarcodeView';
import { Icon } from '#/common/pictures/Icon';
import { nameStore } from '#/common/stores/storeLabel';
import { colors } from '#/foundation/colors';
import { PaymentType } from '#/foundation/constants';
import { getDateTimeWithFormattedTimeZone } from '#/foundation/dateUtils';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, innerRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { SlipOrder } from '#/state/actions/pay/checkoutDetails';

const PaidStamp = () => (
  <View style={styles.stamp}>
    <Icon name="done" size={18} color={colors.darkGreen} />
    <Text style={styles.stampText}>PAID IN APP</Text>
  </View>
);

/** An order's proof for the register. */
export function OrderSlip({ order }: { order: SlipOrder }) {
  const { paymentType, transactionId, transactionIdToDisplay, store } = order;
  // A missing type becomes INVALID. A type that isn't numeric becomes NaN, which fails both
  // comparisons below, so such a slip claims neither that it is paid nor that it must be.
  const payment = Number(paymentType ?? PaymentType.INVALID);
  // The pickup time wins, and an empty one falls through to the receipt's. With neither, the line
  // is left out.
  const time = order.pickupDateTime || order.receiptDateTime;
  // Any type above IN_STORE counts as paid, and IN_STORE itself asks for payment, so the stamp and
  // the request can't both appear. A type added above IN_STORE would get the stamp without a
  // change here.
  return (
    <View style={styles.slip}>
      {payment > PaymentType.IN_STORE && <PaidStamp />}
      <Text style={styles.number} accessibilityRole="header">
        {nameOrder(transactionIdToDisplay)}
      </Text>
      <Text style={styles.text}>{nameStore(store?.storeNumber)}</Text>
      {time ? <Text style={styles.text}>{getDateTimeWithFormattedTimeZone(time, 'MMMM D, YYYY h:mm A')}</Text> : null}
      {payment === PaymentType.IN_STORE && <Text style={styles.pay}>Present at the register and pay</Text>}
      {transactionId ? (
        <View style={styles.barcode}>
          <BarcodeView text={String(transactionId)} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * OrderSlips subtracts the slip's side margin of 6 from its own, so change the two together.
 */
const styles = StyleSheet.create({
  slip: {
    alignItems: 'center',
    marginHorizontal: 6,
    paddingHorizontal: 16,
    paddingVertical: 24,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  stamp: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginBottom: 12,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 2,
    borderRadius: innerRadius,
    borderColor: colors.darkGreen,
  },
  stampText: { ...textStyles.caption, color: colors.darkGreen },
  number: { ...textStyles.title, marginBottom: 4, textAlign: 'center' },
  text: { ...textStyles.body, textAlign: 'center' },
  pay: { ...textStyles.body, ...font(Weights.SemiBold), marginTop: 8, textAlign: 'center' },
  barcode: { marginTop: 20 },
});
