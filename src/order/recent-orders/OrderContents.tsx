/*
 * Holds the two rows that the support tile and the recent order tile have in common: the items
 * with their total, and the pair of buttons for a delivery. Neither keeps state; what they show
 * and do comes in through props. The total is drawn for any number, so a price of 0 is written out
 * while a missing one leaves no gap.
 */
import { StyleSheet, View } from 'react-native';
import { OutlinedButton } from '#/common/buttons/OutlinedButton';
import { PanelButton } from '#/common/buttons/PanelButton';
import { listItems } from '#/common/order/orderRow';
import { formatCurrency } from '#/foundation/formatters';
import { scaledSize } from '#/foundation/layout';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { RecentOrder } from '#/state/actions/support/recentOrders';

/** What was ordered, and what it came to. */
export const OrderContents = ({ order }: { order: RecentOrder }) => (
  <View style={styles.row}>
    <Text style={styles.items}>{listItems(order)}</Text>
    {typeof order.totalPrice === 'number' && <Text style={styles.total}>{formatCurrency(order.totalPrice)}</Text>}
  </View>
);

/**
 * The handlers take no order: the tile that draws the buttons binds its own order before passing
 * them in.
 */
type Props = { onTrackPress: () => void; onViewPress: () => void };

/** For a delivery that can still be followed. */
export const DeliveryDeeds = ({ onTrackPress, onViewPress }: Props) => (
  <View style={[styles.row, styles.deeds]}>
    <OutlinedButton
      style={styles.button}
      contentStyle={styles.label}
      onPress={onTrackPress}
      testID="track_my_order_bttn"
    >
      Track My Order
    </OutlinedButton>
    <PanelButton style={styles.button} contentStyle={styles.label} onPress={onViewPress} testID="view_order_bttn">
      View Order
    </PanelButton>
  </View>
);

/**
 * `flexGrow` shares out just the spare width. Buttons that need 110 and 90 with 40 to spare become
 * 130 and 110, where `flex: 1` would make them equal.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap },
  deeds: { marginTop: 4 },
  items: { ...textStyles.body, flex: 1 },
  total: textStyles.heading,
  // The longer label gets the wider one.
  button: { flexGrow: 1 },
  label: { fontSize: scaledSize(textStyles.heading.fontSize) },
});
