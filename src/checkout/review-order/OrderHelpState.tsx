/*
 * Puts the state of a help request into a heading, or shows nothing.
 */
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';

const sayState = ({ helpStatus, refundAmount }: NonNullable<OrderRecord['orderHelp']>) => {
  if (helpStatus === 'processingRequest') return 'Processing Request';
  // A refund of 4.5 reads "Order Refunded $4.50". Without an amount, or with 0, the text is empty
  // and no heading appears.
  return helpStatus === 'refunded' && refundAmount ? `Order Refunded $${refundAmount.toFixed(2)}` : '';
};

/** How far the customer's call for help has come. */
export function OrderHelpState({ order: { orderHelp } }: { order: OrderRecord }) {
  const text = orderHelp && sayState(orderHelp);
  return text ? <Text style={[textStyles.heading, { paddingBottom: 14 }]}>{text}</Text> : null;
}
