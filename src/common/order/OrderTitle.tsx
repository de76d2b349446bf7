/*
 * Shows in a header where the order goes, as a button to change it. Delivery or pickup decides the
 * label, the place and the page that opens. A tap reports itself, marks the change as coming from
 * the order flow, and then either goes back or opens the page for a new address or store.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { DeliveryMethods } from '#/foundation/constants';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { backAction, navigateAction, to } from '#/router/actions';
import { OrderSetupEdit, setTemporaryOrderSetupConfigurationsAction } from '#/state/actions/bag/orderSetup';
import { setFromOrderFlowAction } from '#/state/actions/stores/stores';
import { trackDeliveryChangesView } from '#/state/analytics/delivery';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { useButtonPress } from '../hooks/debounce';
import { Icon } from '../pictures/Icon';

type Props = {
  /** On the page where the place is changed, it leads back. */
  goBackOnClick?: boolean;
  /** The page that it stands on, where a new store must not lead away from it. */
  routeBack?: 'OrderBag';
};

/** Where the order goes, in a header. A tap changes it. */
export function OrderTitle({ goBackOnClick, routeBack }: Props) {
  const dispatch = useAppDispatch();
  const { deliveryMethod, orderSelectedStore: store } = useAppSelector(state => state.orderSetup);
  const deliveryAddress = useAppSelector(state => state.orderingSummary.delivery?.deliveryAddress);
  const isDelivery = deliveryMethod === DeliveryMethods.IN_APP_DELIVERY;
  const label = isDelivery ? 'DELIVERING TO:' : 'ORDERING FROM';
  // "Select a Store" appears only when no store is chosen. A chosen store without an address
  // leaves the place blank, as does a delivery whose address isn't known.
  const place = isDelivery ? (deliveryAddress ?? '') : store ? (store.address?.address ?? '') : 'Select a Store';

  // `useButtonPress` lets one of two quick taps through, so the page isn't opened twice.
  const change = useButtonPress(() => {
    trackDeliveryChangesView();
    // Set before the branches, so it holds for every way out, going back included.
    dispatch(setFromOrderFlowAction(true));
    // Comes first because on the page for changing the place, neither a delivery nor a pickup
    // should open another one.
    if (goBackOnClick) return dispatch(backAction());
    if (isDelivery) {
      return dispatch(navigateAction(to('ChangeDeliveryLocation', { routeBack, slideUp: true })));
    }
    // From the bag only the store is changed and the customer stays there; elsewhere the edit also
    // resets the navigation.
    const edit = routeBack === 'OrderBag' ? OrderSetupEdit.SELECTED_STORE_ONLY : OrderSetupEdit.RESET_NAVIGATE;
    // Stored before navigating, so the method, the store and the kind of edit are in place when
    // the page opens.
    dispatch(setTemporaryOrderSetupConfigurationsAction(deliveryMethod, store, edit));
    // `routeBack` is the same for both kinds of edit; they differ only in the type stored above.
    dispatch(navigateAction(to('SelectStore', { routeBack: 'OrderBag', slideUp: true })));
  });

  return (
    <Pressable
      style={styles.title}
      accessibilityRole="button"
      accessibilityHint="Changes where the order goes"
      onPress={change}
      testID="order_title_bttn"
    >
      <Text style={textStyles.caption}>{label}</Text>
      <View style={styles.place}>
        <Text style={styles.address} numberOfLines={1}>
          {place}
        </Text>
        <Icon name={goBackOnClick === undefined ? 'down' : 'up'} size={18} color={colors.red} />
      </View>
    </Pressable>
  );
}

/**
 * The address shrinks within the full width, so a long one is cut to one line and the arrow keeps
 * its room.
 */
const styles = StyleSheet.create({
  title: { flexShrink: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  place: { flexDirection: 'row', alignItems: 'center', gap: 2, maxWidth: '100%' },
  address: { ...textStyles.heading, flexShrink: 1 },
});
