/*
 * Lists the lines of an order, with quantities, and marks missing ingredients unless the order is
 * a recent one that is completed and paid.
 */
import { StyleSheet, View } from 'react-native';
import { getLineKey, OrderBagItemCell } from '#/common/order/OrderBagItemCell';
import { colors } from '#/foundation/colors';
import { OrderStatus, ReviewType } from '#/foundation/constants';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';

type Props = { order: OrderRecord; reviewType: ReviewType };

/** What was ordered. */
export function OrderLines({ order: { menuItems, orderStatus }, reviewType }: Props) {
  // Whoever has eaten it need not hear that it can't be had today.
  const isOver = reviewType === ReviewType.RECENT && orderStatus?.includes(OrderStatus.COMPLETED_AND_PAID);
  // An order without a status doesn't count as over, so its missing ingredients are still shown.
  // The first line, at place 0, gets no rule above it.
  return menuItems.map((line, place) => (
    <View key={getLineKey(line)} style={place > 0 && styles.next}>
      <OrderBagItemCell line={line} shouldDisplayQuantity shouldDisplayMissingIngredients={!isOver} />
    </View>
  ));
}

const styles = StyleSheet.create({ next: { borderTopWidth: 1, borderTopColor: colors.separator } });
