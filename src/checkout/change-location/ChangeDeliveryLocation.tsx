import { ScrollView, StyleSheet, View } from 'react-native';
import { CloseButton } from '#/common/buttons/CloseButton';
import { OutlinedButton } from '#/common/buttons/OutlinedButton';
import { PanelButton } from '#/common/buttons/PanelButton';
import { useOnce } from '#/common/hooks/useOnce';
import { OrderTitle } from '#/common/order/OrderTitle';
import { colors } from '#/foundation/colors';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { formatPhoneNumber } from '#/foundation/formatters';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { OrderSetupEdit, setTemporaryOrderSetupConfigurationsAction } from '#/state/actions/bag/orderSetup';
import { setFromOrderFlowAction } from '#/state/actions/stores/stores';
import {
  trackChangeDeliveryButtonPress,
  trackDeliveryChangeOverlayScreen,
  trackEditDeliveryAddress,
  trackStartPickupOrderPress,
} from '#/state/analytics/delivery';
import { DELIVERY_CHANGEOVERLAY_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** Where an order is brought, and the two ways to change that. */
export function ChangeDeliveryLocationScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const delivery = useAppSelector(state => state.orderingSummary.delivery);
  const { deliveryMethod, orderSelectedStore } = useAppSelector(state => state.orderSetup);
  useOnce(() => {
    trackDeliveryChangeOverlayScreen();
    captureSentryBreadcrumb('Change Delivery Location Screen: display', APPLICATION_ACTION);
  });

  /** What is set up now stays, until the customer has chosen something else. */
  function open(routeName: 'DeliveryLocation' | 'DeliveryOption') {
    const isFromBag = navigation.getParam('routeBack') === 'OrderBag';
    const edit = isFromBag ? OrderSetupEdit.RESET_ONLY : OrderSetupEdit.RESET_NAVIGATE;
    dispatch(setFromOrderFlowAction(true));
    dispatch(setTemporaryOrderSetupConfigurationsAction(deliveryMethod, orderSelectedStore, edit));
    navigation.navigate(to(routeName, { slideUp: true }));
  }
  function editDeliveryLocation() {
    trackEditDeliveryAddress();
    open('DeliveryLocation');
  }
  function changeOrderToPickupAtStore() {
    trackChangeDeliveryButtonPress();
    trackStartPickupOrderPress();
    open('DeliveryOption');
  }

  const phoneNumber = formatPhoneNumber(delivery?.deliveryPhoneNumber ?? '');
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text style={textStyles.title} accessibilityRole="header">
        Need to change your delivery order?
      </Text>
      <View style={styles.card}>
        <Text style={textStyles.heading}>Delivery To:</Text>
        {delivery?.deliveryAddress && <Text style={textStyles.body}>{delivery.deliveryAddress}</Text>}
        {phoneNumber ? <Text style={textStyles.body}>{phoneNumber}</Text> : null}
      </View>
      <OutlinedButton onPress={editDeliveryLocation} testID="edit_address_bttn">
        Edit Address
      </OutlinedButton>
      <PanelButton onPress={changeOrderToPickupAtStore} testID="change_order_type_bttn">
        Change Order Type
      </PanelButton>
    </ScrollView>
  );
}

ChangeDeliveryLocationScreen.navigationOptions = {
  headerLeft: null,
  headerTitle: <OrderTitle goBackOnClick />,
  headerRight: <CloseButton appScreenName={DELIVERY_CHANGEOVERLAY_SCREEN} />,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap, paddingHorizontal: sideMargin, paddingVertical: 24 },
  card: { gap: 4, marginVertical: 8, padding: 16, borderRadius: cardRadius, backgroundColor: colors.white },
});
