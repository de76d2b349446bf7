/*
 * Shows where the order is handed over and how, from what the state holds of the order, its store
 * and the chosen method. Delivery ends early with the address tile; other methods get the store's
 * tile and the pickup option below it, whose edit handler goes back to an earlier screen.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { DeliveryMethods, OrderStatus } from '#/foundation/constants';
import { storeBetweenHours } from '#/foundation/orderingHelpers';
import type { ScreenProps } from '#/router/types';
import { useAppSelector } from '#/state/hooks';
import { PickupOption } from '../review-order/PickupOption';
import { SelectedAddressTile, SelectedStoreTile } from './SelectedTiles';

/** Where the order is handed over. */
export function Destination({ navigation }: ScreenProps) {
  const order = useAppSelector(state => state.currentOrder.currentOrder);
  const { selectedStore, delivery } = useAppSelector(state => state.orderingSummary);
  const deliveryMethod = useAppSelector(state => state.orderSetup.deliveryMethod);
  const deliveryOptions = useAppSelector(state => state.storeDetails.deliveryOptions);
  // The order's own store steps in while none is selected. If both are missing, the store's tile
  // and the line under it are left out.
  const store = selectedStore ?? order.store;
  // This return stands below the hooks because React needs the same ones called on each render.
  if (deliveryMethod === DeliveryMethods.IN_APP_DELIVERY) {
    return <SelectedAddressTile deliveryAddress={delivery?.deliveryAddress} eta={delivery?.eta} />;
  }

  /** Who fetches the order in the store was asked how to pay on the way here. */
  const editPickupOption = () =>
    deliveryMethod === DeliveryMethods.IN_STORE_PICKUP
      ? navigation.goBack('CheckoutPaymentOptions')
      : navigation.goBack();
  return (
    <>
      {store && (
        <>
          <SelectedStoreTile order={{ ...order, store, deliveryMethod }} />
          <View style={styles.line} />
        </>
      )}
      <PickupOption
        deliveryMethod={deliveryMethod}
        deliveryMethodHours={storeBetweenHours(deliveryMethod, deliveryOptions, store?.timeZone)}
        editEnabled={order.orderStatus === OrderStatus.INCART}
        onPress={editPickupOption}
      />
    </>
  );
}

const styles = StyleSheet.create({ line: { height: 1, backgroundColor: colors.separator } });
