/*
 * Shows the store, the way the order is handed over and the pickup time, one below the other. At
 * checkout the time comes from the customer's present choice and can be edited; afterwards it
 * comes from the order itself and is shown only while that is submitted.
 */
import { StyleSheet } from 'react-native';
import { useClock } from '#/common/hooks/useClock';
import { EditLink, nextSection, Section } from '#/common/order/Section';
import { DeliveryMethods, OrderStatus, PaymentType, ReviewType } from '#/foundation/constants';
import { storeBetweenHours } from '#/foundation/orderingHelpers';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import type { PickupSelection } from '#/state/actions/checkout/checkoutChoice';
import { useAppSelector } from '#/state/hooks';
import { PickupOption } from './PickupOption';
import { getPickupText } from './pickupText';
import { StoreSection } from './StoreSection';

type Props = {
  order: OrderRecord;
  reviewType: ReviewType;
  paymentType: PaymentType;
  /** What was chosen at checkout. */
  pickup?: PickupSelection | null;
  /**
   * True puts the store section on top and gives the pickup option no street; false leaves the
   * section out and passes the first line of the address instead.
   */
  hasStore: boolean;
  onDeliveryEditPress: () => void;
  onPickupEditPress: () => void;
};

function PickupTime({ order, reviewType, paymentType, pickup, onPickupEditPress }: Props) {
  useClock();
  const store = useAppSelector(state => state.orderingSummary.selectedStore);
  const isCheckout = reviewType === ReviewType.CHECKOUT;
  const isShown = isCheckout || order.orderStatus === OrderStatus.SUBMITTED;
  // Stays undefined for an order without time of day ordering, even if it carries a pickup time.
  const placedFor = order.isTimeOfDayOrderingEnable ? order.pickupDateTime : undefined;
  // At checkout the selected store's zone comes first and the order's store fills in; afterwards
  // only the order's store counts.
  const zone = (isCheckout && store?.timeZone) || order.store?.timeZone;
  const text = getPickupText(isCheckout ? pickup : placedFor, zone);
  // Stands below the hooks because React needs them called in the same order on each render.
  if (!isShown || !text) return null;
  // Can only be truthy with a store, which is why the message below is read without another check.
  const isPaidThere = paymentType === PaymentType.IN_STORE && store?.isInStoreTimeOfDayOrderingAvailable;
  return (
    <Section
      title="Your Pickup Time:"
      style={nextSection}
      edit={isCheckout && <EditLink what="pickup time" onPress={onPickupEditPress} testID="edit_pickup_time_bttn" />}
    >
      <Text style={textStyles.body}>{text}</Text>
      {isPaidThere && store.inStoreTimeOfDayMessage ? (
        <Text style={styles.note}>{store.inStoreTimeOfDayMessage}</Text>
      ) : null}
    </Section>
  );
}

/** How and when the customer collects the order, and where unless another card says it. */
export function OrderHandover(props: Props) {
  const { order, hasStore, onDeliveryEditPress } = props;
  // An order without a method is treated as UNDEFINED, for the hours as well as for the option.
  const method = order.deliveryMethod ?? DeliveryMethods.UNDEFINED;
  const hours = storeBetweenHours(method, order.store?.deliveryOptions, order.store?.timeZone);
  return (
    <>
      {hasStore && <StoreSection order={order} />}
      <PickupOption
        deliveryMethod={method}
        deliveryMethodHours={hours}
        editEnabled={order.orderStatus === OrderStatus.INCART}
        onPress={onDeliveryEditPress}
        customStyle={hasStore && nextSection}
        street={hasStore ? null : order.store?.addressLine1}
      />
      <PickupTime {...props} />
    </>
  );
}

const styles = StyleSheet.create({ note: { ...textStyles.small, marginTop: 2 } });
