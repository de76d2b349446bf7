/*
 * Draws one order in one of two forms: a followed order is a plain card with two buttons, any
 * other is a card that can be pressed as a whole. Both use the same heading part and the same
 * `open` handler. The tile is memoised, so it redraws when its order or handlers change, and the
 * parent has to keep those handlers stable for that to help.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useClock } from '#/common/hooks/useClock';
import { describeRowDate, getRowDate, getRowTitle, isFollowed } from '#/common/order/orderRow';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import type { DateInput } from '#/foundation/dates';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { RecentOrder } from '#/state/actions/support/recentOrders';
import { trackTrackMyOrderTap, trackViewOrderTap } from '#/state/analytics/pickup';
import { MOBILE_ORDERS } from '#/state/analytics/vocabulary';
import { DeliveryDeeds, OrderContents } from './OrderContents';

type RowProps = { order: RecentOrder };

function Head({ order }: RowProps) {
  // Called for the redraw, not for a value. The text of the date depends on the current day:
  // 'Today @ 10:15 pm' reads 'March 10, 2026 10:15 pm' a day later, though the order is the same
  // and `memo` would leave the row alone.
  useClock();
  // May yield nothing, in which case the line is left out. For a time still to come, a lead-in
  // ending in a line break goes before the text.
  const date = describeRowDate(order);
  return (
    <>
      <View style={styles.head}>
        {order.hasMissingIngredients && <Icon name="alert" size={20} color={colors.red} />}
        <Text style={textStyles.heading}>{getRowTitle(order)}</Text>
      </View>
      {date && (
        <Text style={styles.date}>
          {date.isToCome && <Text style={textStyles.small}>{'Your order will be ready:\n'}</Text>}
          {date.text}
        </Text>
      )}
      <OrderContents order={order} />
    </>
  );
}

type Props = RowProps & {
  /**
   * The date travels with the order, so the receiver need not work out again which of its dates
   * counts.
   */
  onViewOrderPressed: (order: RecentOrder, orderDate: DateInput) => void;
  onTrackOrderPress: (order: RecentOrder) => void;
};

/** An order in the list of all orders. */
export const RecentOrderTile = memo(function RecentOrderTile(props: Props) {
  const { order, onViewOrderPressed, onTrackOrderPress } = props;
  // This one value decides whether the order can be opened: it guards `open`, disables the
  // pressable card and hides the words VIEW ORDER.
  const date = getRowDate(order);
  // The View Order button of a followed order is not disabled when the date is missing, so the
  // check has to be here too. It comes before the tracking call, so a press that opens nothing is
  // not counted.
  const open = () => {
    if (!date) return;
    trackViewOrderTap(MOBILE_ORDERS);
    onViewOrderPressed(order, date);
  };

  // A followed order has two actions, so its card is a plain View and the presses belong to the
  // buttons inside it.
  if (isFollowed(order)) {
    const track = () => {
      trackTrackMyOrderTap(MOBILE_ORDERS);
      onTrackOrderPress(order);
    };
    return (
      <View style={styles.tile} testID="order_cell">
        <Head order={order} />
        <DeliveryDeeds onTrackPress={track} onViewPress={open} />
      </View>
    );
  }
  return (
    <Pressable
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
      accessibilityRole="button"
      disabled={!date}
      onPress={open}
      testID="order_cell"
    >
      <Head order={order} />
      {date ? <Text style={styles.view}>VIEW ORDER</Text> : null}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  tile: { gap: 8, padding: 16, borderRadius: cardRadius, backgroundColor: colors.white },
  pressed: { backgroundColor: colors.lightGrey },
  head: { flexDirection: 'row', alignItems: 'center', gap: gap / 2 },
  date: { ...textStyles.small, ...font(Weights.SemiBold) },
  view: { ...textStyles.small, ...font(Weights.Bold), color: colors.red, textAlign: 'right' },
});
