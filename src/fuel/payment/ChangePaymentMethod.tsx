/*
 * Lets the customer tick another payment method and puts it on the fuel order only when the button
 * in the footer is pressed. Until then the tick lives in the page's own state and is laid over the
 * list from the store. A change of the order's own method, such as a newly added card, throws that
 * state away.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { entryWay, getWayKey } from '#/common/cards/payWays';
import { PageFooter } from '#/common/faces/PageFooter';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useChange } from '#/common/hooks/useChange';
import { flex1 } from '#/foundation/layout';
import { sideMargin } from '#/foundation/scale';
import type { ScreenProps } from '#/router/types';
import { setFuelPaymentMethodAction } from '#/state/actions/fuel/fuelPayment';
import { type PaymentMethodEntry, resetSelectedPaymentMethod } from '#/state/actions/pay/paymentMethod';
import { FUEL_CHANGE_PAYMENT_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { AddPaymentMethodListScreen } from './AddPaymentMethods';
import { FuelAllPaymentMethodsListView } from './FuelPaymentMethods';
import { FuelWallet } from './FuelWallet';
import { useFuelWallet } from './useFuelWallet';

/** "Payment Methods": another one for this fill-up. Nothing counts before "Select Payment". */
export function FuelChangePaymentMethodScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const paymentMethods = useAppSelector(state => state.fuel.paymentMethods);
  const chosen = useAppSelector(state => state.fuel.currentFuelOrder?.selectedPaymentMethod);
  const reload = useFuelWallet();
  // Undefined means that nothing was tapped since the page opened or since the order's method last
  // changed. The list then shows the choice of the order.
  const [updatedPaymentMethod, setUpdatedPaymentMethod] = useState<PaymentMethodEntry>();

  // A card that was just added has become the chosen one, and stands for the last choice on this page.
  useChange(chosen && getWayKey(entryWay(chosen)), () => setUpdatedPaymentMethod(undefined));

  // Choosing the old method again leaves its key as it was, so the reset above doesn't fire and
  // the tick just set survives.
  const choose = (method: PaymentMethodEntry) => {
    setUpdatedPaymentMethod(method);
    // The old one is chosen once more: otherwise a card that is still being saved would take the place of this choice.
    if (chosen) dispatch(setFuelPaymentMethodAction(chosen));
  };

  const confirm = () => {
    // Without a tap the order is left as it stands and the press only leads back. This also holds
    // after a new card took over, since the order already has it.
    if (updatedPaymentMethod) dispatch(setFuelPaymentMethodAction(updatedPaymentMethod));
    navigation.goBack();
  };

  // The list is worked out anew on each draw from the stored methods and the tick of this page.
  // The store's own list stays untouched until `confirm`.
  return (
    <FuelWallet>
      <View style={flex1}>
        <ScrollView contentContainerStyle={styles.page}>
          <FuelAllPaymentMethodsListView
            paymentMethods={resetSelectedPaymentMethod(paymentMethods, updatedPaymentMethod)}
            screen={FUEL_CHANGE_PAYMENT_SCREEN}
            onChoose={choose}
          />
          <AddPaymentMethodListScreen reloadPaymentMethods={reload} />
        </ScrollView>
        <PageFooter main={{ text: 'Select Payment', onPress: confirm, testID: 'select_payment_bttn' }} />
      </View>
    </FuelWallet>
  );
}

FuelChangePaymentMethodScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Payment Methods</ToolbarTitle>,
  headerLeft: <BackButton />,
};

const styles = StyleSheet.create({ page: { gap: 24, paddingHorizontal: sideMargin, paddingVertical: 20 } });
