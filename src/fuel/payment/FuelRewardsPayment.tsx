/*
 * Brings together the rewards, the amount and the way to pay for a fill-up, and switches the pump
 * on from its footer. The sections write to the order in the store, and the footer reads the same
 * order to sum it up and to say what is still missing. `loadWallet` is shared: the page calls it
 * on arrival and after a failure, and the part that adds payment methods gets it as well.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { CardName } from '#/common/cards/CardName';
import { entryWay } from '#/common/cards/payWays';
import { Bubble } from '#/common/faces/Bubble';
import { PageFooter } from '#/common/faces/PageFooter';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useChange } from '#/common/hooks/useChange';
import { formatCurrency } from '#/foundation/formatters';
import { flex1, isLowPhone } from '#/foundation/layout';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { useVisit } from '#/router/useVisit';
import type { CurrentFuelOrder } from '#/state/actions/fuel/fuel';
import { setFuelingDollarAmountAction, setFuelPaymentMethodAction } from '#/state/actions/fuel/fuelPayment';
import { FUEL_SELECT_PAYMENT_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { AddPaymentMethodListScreen } from './AddPaymentMethods';
import { FuelAmountSelector } from './AmountSelector';
import { FuelAllPaymentMethodsListView, SelectedPaymentMethodTile } from './FuelPaymentMethods';
import { FuelAllRewardsListView } from './FuelRewards';
import { FuelWallet } from './FuelWallet';
import { findMostToPump, findPaymentTrouble } from './paymentMethods';
import { useFuelWallet } from './useFuelWallet';
import { usePumpActivation } from './usePumpActivation';

type SectionProps = ScreenProps & { reloadPaymentMethods: ReturnType<typeof useFuelWallet> };

function PaymentSection({ navigation, reloadPaymentMethods }: SectionProps) {
  const dispatch = useAppDispatch();
  const paymentMethods = useAppSelector(state => state.fuel.paymentMethods);
  const selected = useAppSelector(state => state.fuel.currentFuelOrder?.selectedPaymentMethod);
  // A chosen card that can't pay isn't shown alone: the customer gets the whole list and the ways
  // to add a card, right on this page.
  if (selected && !findPaymentTrouble(selected)) {
    return (
      <SelectedPaymentMethodTile
        method={selected}
        screen={FUEL_SELECT_PAYMENT_SCREEN}
        onChange={() => navigation.navigate(to('FuelChangePaymentMethod'))}
      />
    );
  }
  // A choice in this list goes on the order at once, unlike on the page behind CHANGE, which waits
  // for its button. With no methods at all only the ways to add one are left.
  return (
    <>
      {paymentMethods.length > 0 && (
        <FuelAllPaymentMethodsListView
          paymentMethods={paymentMethods}
          screen={FUEL_SELECT_PAYMENT_SCREEN}
          onChoose={method => dispatch(setFuelPaymentMethodAction(method))}
        />
      )}
      <AddPaymentMethodListScreen reloadPaymentMethods={reloadPaymentMethods} />
    </>
  );
}

/** All that the next press does, also where the page above is longer than the phone. */
function Summary({ order }: { order: CurrentFuelOrder }) {
  const { pumpNumber, selectedFuelStore, selectedPaymentMethod } = order;
  // Not simply the chosen amount: with $20 chosen and a gift card that holds $10 it is 10. Where
  // it is undefined, the line names the pump alone.
  const most = findMostToPump(order);
  return (
    <View>
      <View style={styles.summary}>
        <Text style={[textStyles.heading, flex1]}>{`Pump ${pumpNumber}`}</Text>
        {most !== undefined && <Text style={textStyles.heading}>{`Up to ${formatCurrency(most)}`}</Text>}
      </View>
      <Text style={textStyles.small}>{selectedFuelStore?.address?.streetAddress}</Text>
      {selectedPaymentMethod && <CardName name={entryWay(selectedPaymentMethod).name} style={textStyles.small} />}
    </View>
  );
}

/**
 * Gives the first reason that keeps the button off, in the order pump number, way to pay, amount,
 * or false when nothing is missing.
 */
function findTrouble(order: CurrentFuelOrder | undefined, hasAmounts: boolean) {
  // The way back from a card's own pages leads here, also when another station was chosen meanwhile.
  if (!order?.pumpNumber) return 'Go back and enter the number of the pump first.';
  // An amount is asked for only where the page offers some. Otherwise the customer would be told
  // to choose from buttons that aren't there.
  const isOpen = hasAmounts && order.fuelingDollarAmount === undefined;
  return findPaymentTrouble(order.selectedPaymentMethod) ?? (isOpen && 'Choose an amount first.');
}

/** "Payment": the last page before the pump is on. */
export function FuelRewardsPaymentScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const {
    currentFuelOrder: order,
    fuelProperties,
    isLoading,
    isActivating,
    failedRequest,
  } = useAppSelector(state => state.fuel);
  const loadWallet = useFuelWallet();
  // Gets the navigation because the wallet may answer late: by then the customer can have left,
  // and the pump must stay off.
  const activate = usePumpActivation(navigation);
  // Each answer brings the amount back to the most there is: who has lost the network for a moment keeps the chosen one.
  useVisit(navigation, {
    begin: loadWallet,
    // Other failed requests don't count here, since loading the methods again would cost the
    // chosen amount for nothing.
    resume: () => failedRequest === 'paymentMethods' && loadWallet(),
  });
  // Also for the pages above this one, which stays mounted below them.
  const canPayByPhone = useAppSelector(state => state.deviceSettings.deviceCanMakeMobilePayment);
  // Only the change to "can't pay" asks for the methods again. A phone that becomes able to pay
  // sends no request from here.
  useChange(canPayByPhone, canPay => {
    if (!canPay) loadWallet();
  });

  // Both are needed, a maximum and at least one preset. If either is missing, the selector is left
  // out and `findTrouble` doesn't ask for an amount.
  const hasAmounts = fuelProperties?.maxFillup !== undefined && fuelProperties.presets.length > 0;
  // While something is loading or the pump is being switched on, the waiting text goes before any
  // other reason and keeps a second press from starting over. The press hands over the order as it
  // was drawn, so a later change in the store doesn't alter what was agreed to.
  return (
    <FuelWallet>
      <View style={flex1}>
        <ScrollView contentContainerStyle={styles.page}>
          <FuelAllRewardsListView />
          {hasAmounts && (
            <FuelAmountSelector
              label="Select Fuel Amount:"
              fuelProperties={fuelProperties}
              fuelingAmount={order?.fuelingDollarAmount}
              onFuelingAmountChange={amount => dispatch(setFuelingDollarAmountAction(amount))}
            />
          )}
          <PaymentSection navigation={navigation} reloadPaymentMethods={loadWallet} />
        </ScrollView>
        <PageFooter
          main={{ text: 'Activate Pump', onPress: () => order && activate(order), testID: 'activate_pump_bttn' }}
          whyOff={isLoading || isActivating ? 'One moment, please.' : findTrouble(order, hasAmounts)}
          bubble={!isLowPhone() && <Bubble icon="fuel" text="Don’t lift the nozzle yet." />}
        >
          {order && <Summary order={order} />}
        </PageFooter>
      </View>
    </FuelWallet>
  );
}

FuelRewardsPaymentScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Payment</ToolbarTitle>,
  headerLeft: <BackButton />,
};

const styles = StyleSheet.create({
  page: { gap: 24, paddingHorizontal: sideMargin, paddingVertical: 20 },
  summary: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
});
