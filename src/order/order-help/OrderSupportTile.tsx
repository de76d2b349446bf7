/*
 * Draws one delivery as a card whose look follows from its refund status. An order still open for
 * a refund is drawn at full strength and can have buttons; any other is dimmed and gets a label
 * with an icon. Presses go back to the parent together with the order, so the tile itself
 * navigates nowhere.
 */
import { StyleSheet, View } from 'react-native';
import { writeWhole } from '#/common/order/orderRow';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { OrderRefundStatusType } from '#/foundation/constants';
import { cardRadius, gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { RecentOrder } from '#/state/actions/support/recentOrders';
import { DeliveryDeeds, OrderContents } from '../recent-orders/OrderContents';

/**
 * The open status has no entry, since the tile asks for a label only when the order is not open.
 * Another status without an entry would be dimmed but unlabelled.
 */
const LABELS = {
  [OrderRefundStatusType.PROCESSING_REQUEST]: { text: 'Processing Request', icon: 'clock' },
  [OrderRefundStatusType.REFUNDED]: { text: 'Refunded', icon: 'done' },
} as const;

type Props = {
  order: RecentOrder;
  refundStatus: OrderRefundStatusType;
  /**
   * Leaving this out counts as false, so no buttons are drawn.
   */
  isAvailableForHelp?: boolean;
  /**
   * The order is handed back, so one handler can serve all the tiles of a list.
   */
  onTrackPress: (order: RecentOrder) => void;
  onViewPress: (order: RecentOrder) => void;
};

/** A delivery, and what the chain has done about it. */
export function OrderSupportTile({ order, refundStatus, isAvailableForHelp, onTrackPress, onViewPress }: Props) {
  const isOpen = refundStatus === OrderRefundStatusType.AVAILABLE_FOR_REFUND;
  const label = isOpen ? undefined : LABELS[refundStatus];
  // Without a text for the time its line is left out. The ternary below yields null rather than an
  // empty string, which React Native does not accept outside a Text.
  const time = writeWhole(order.submittedTime);
  return (
    <View style={styles.card} testID="order_support_cell">
      <View style={styles.head}>
        <Text style={[styles.title, !isOpen && styles.dimmed]}>Order #{order.transactionIdToDisplay}</Text>
        {label && (
          <View style={styles.label}>
            <Icon name={label.icon} size={16} color={colors.gray} />
            <Text style={textStyles.small}>{label.text}</Text>
          </View>
        )}
      </View>
      <View style={[styles.about, !isOpen && styles.dimmed]}>
        {time ? <Text style={textStyles.small}>{time}</Text> : null}
        <OrderContents order={order} />
      </View>
      {isOpen && isAvailableForHelp && (
        <DeliveryDeeds onTrackPress={() => onTrackPress(order)} onViewPress={() => onViewPress(order)} />
      )}
    </View>
  );
}

/**
 * `dimmed` is put on the title and the contents separately, not on the card, so that the status
 * label keeps its full strength.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: cardRadius, backgroundColor: colors.white },
  head: { flexDirection: 'row', alignItems: 'center', gap },
  title: { ...textStyles.heading, flex: 1 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  about: { gap: 8 },
  dimmed: { opacity: 0.4 },
});
