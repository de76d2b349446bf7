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
  const chosen = useAppSelector(state => {
    const method = state.fuel.currentFuelOrder?.selectedPaymentMethod;
    return method && getWayKey(entryWay(method));
  });
  const reload = useFuelWallet();
  const [updatedPaymentMethod, setUpdatedPaymentMethod] = useState<PaymentMethodEntry>();

  // A card that was just added is the choice.
  useChange(chosen, () => setUpdatedPaymentMethod(undefined));

  const confirm = () => {
    if (updatedPaymentMethod) dispatch(setFuelPaymentMethodAction(updatedPaymentMethod));
    navigation.goBack();
  };

  return (
    <FuelWallet>
      <View style={flex1}>
        <ScrollView contentContainerStyle={styles.page}>
          <FuelAllPaymentMethodsListView
            paymentMethods={resetSelectedPaymentMethod(paymentMethods, updatedPaymentMethod)}
            screen={FUEL_CHANGE_PAYMENT_SCREEN}
            onChoose={setUpdatedPaymentMethod}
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
