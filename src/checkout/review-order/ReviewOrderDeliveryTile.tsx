/*
 * Draws the delivery part of an order: the address under a title that follows the order's state, a
 * line about its arrival, and the instructions for the door. One tile serves both checkout and a
 * placed order, and isInCheckoutMode decides between the instructions that report changes and the
 * text saved with the order. The wishes belong to the parent: they come in as a prop and go back
 * through onChangeDeliveryInstructions, so the tile holds no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { useOnce } from '#/common/hooks/useOnce';
import { isDeliveryOver } from '#/common/order/orderRow';
import { nextSection, Section } from '#/common/order/Section';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { InAppDeliveryOrderStatus, OrderStatus } from '#/foundation/constants';
import { getDateTimeWithFormattedTimeZone } from '#/foundation/dateUtils';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import type { DeliveryWishes } from '#/state/actions/checkout/checkoutChoice';
import { trackDeliveryReviewOrderScreen } from '#/state/analytics/delivery';
import { DeliveryInstructions } from './DeliveryInstructions';
import { hasDeliveryFailed } from './OrderMap';

/**
 * An order without a delivery record counts as not delivered, because the optional chain yields
 * undefined.
 */
const isDelivered = ({ delivery }: Pick<OrderRecord, 'delivery'>) =>
  delivery?.deliveryStatus === InAppDeliveryOrderStatus.DELIVERED;

/**
 * The mode is tested first, so 'Delivered To:' can't appear at checkout, while the failure title
 * can appear in both modes.
 */
function getTitle(order: OrderRecord, isInCheckoutMode: boolean) {
  if (!isInCheckoutMode && isDelivered(order)) return 'Delivered To:';
  return hasDeliveryFailed(order) ? 'Delivery Failed:' : 'Delivery To:';
}

const { ARCHIVED, CANCELLED, DELIVERY_ORDER_DENIED, FAILED } = OrderStatus;
/**
 * Typed as unknown so that includes takes any orderStatus, undefined too, without a cast.
 */
const GIVEN_UP: readonly unknown[] = [ARCHIVED, CANCELLED, DELIVERY_ORDER_DENIED, FAILED];

function Arrival({ order }: { order: OrderRecord }) {
  const { deliveryTime, eta } = order.delivery ?? {};
  // Answered before the estimate is looked at, so an eta left on a delivered order isn't shown as
  // time still to wait.
  if (isDelivered(order)) {
    const time = deliveryTime ? ` at ${getDateTimeWithFormattedTimeZone(deliveryTime, 'h:mm a')}` : '';
    return (
      <View style={styles.arrival}>
        <Text style={styles.text}>{`Order Delivered${time}`}</Text>
        <Icon name="done" size={20} color={colors.Mantis} />
      </View>
    );
  }
  // The time isn't known yet, or the order isn't coming: better no estimate than an empty one.
  if (!eta || isDeliveryOver(order) || GIVEN_UP.includes(order.orderStatus)) return null;
  // The no-break space keeps the number on the same line as the end of its label. An eta of 25
  // ends in '25 min'; a numeric 0 is falsy and has already returned null above.
  return <Text style={styles.text}>{`Estimated Delivery Time:\u00a0${eta} min`}</Text>;
}

type Props = {
  order: OrderRecord;
  isInCheckoutMode: boolean;
  wishes: DeliveryWishes;
  onChangeDeliveryInstructions: (wishes: DeliveryWishes) => void;
};

/** Where the order goes, who brings it, when, and what they are to do at the door. */
export function ReviewOrderDeliveryTile({ order, isInCheckoutMode, wishes, onChangeDeliveryInstructions }: Props) {
  useOnce(() => trackDeliveryReviewOrderScreen());
  const { unit, deliveryAddress, deliveryInstructions } = order.delivery ?? {};
  // Missing parts are dropped before joining: '4B' and '12 Main St' give '4B, 12 Main St', one
  // alone gets no comma, and none gives an empty string, for which no address line is drawn.
  const address = [unit, deliveryAddress].filter(Boolean).join(', ');
  return (
    <>
      <Section title={getTitle(order, isInCheckoutMode)}>
        <View style={styles.row}>
          <Icon name="delivery" color={colors.red} />
          <View style={styles.texts}>
            {address ? (
              <Text style={textStyles.body} numberOfLines={3}>
                {address}
              </Text>
            ) : null}
            <Text style={textStyles.small}>Delivered by DoorDash</Text>
            <Arrival order={order} />
          </View>
        </View>
      </Section>
      {isInCheckoutMode && (
        <DeliveryInstructions
          wishes={wishes}
          isAgeRestricted={order.hasAgeRestrictedMenuItems}
          onChange={onChangeDeliveryInstructions}
        />
      )}
      {!isInCheckoutMode && Boolean(deliveryInstructions) && (
        <Section title="Delivery Instructions:" style={nextSection}>
          <Text style={textStyles.body}>{deliveryInstructions}</Text>
        </Section>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap, marginTop: 6 },
  texts: { flex: 1, gap: 4 },
  arrival: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: textStyles.body,
});
