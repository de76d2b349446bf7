/*
 * Offers further ways to pay for fuel: a gift card, Apple Pay or a credit card, each only where it
 * can be added. Gift and credit cards lead to their own forms. Apple Pay is set up outside the
 * app, so a hook watches for the return, has the device's payment settings read again and, once
 * they allow payment, calls the reload handed in by the parent.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddCreditCardTile, AddGiftCardTile, SetUpApplePayTile } from '#/common/cards/AddTiles';
import { ListCard } from '#/common/cells/ListCard';
import { useChange } from '#/common/hooks/useChange';
import { openCardForm } from '#/common/modal/firstCreditCard';
import { canAddGiftCard } from '#/foundation/commonUtils';
import { AddPhysicalGiftCardFlow, PaymentMethodsType, RuvoAppState, ScreenName } from '#/foundation/constants';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { phone } from '#/platform/phone';
import { wallets } from '#/platform/wallets';
import { navigateAction, to } from '#/router/actions';
import { getDevicePaymentSettingsAction } from '#/state/actions/app/deviceSettings';
import { addGiftCardFromAction } from '#/state/actions/giftCards/addGiftCard';
import { getTotalNumberOfPaymentMethodsByType, type PaymentMethodKey } from '#/state/actions/pay/paymentMethod';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

const { APPLE_PAY, GIFT_CARD } = PaymentMethodsType;

/**
 * The key names the method just added; without it the methods are merely reloaded.
 */
type Reload = (added?: PaymentMethodKey) => void;

/** Cards are added to an iPhone's wallet outside the app. Whoever comes back with one pays with it. */
function useApplePaySetup(reloadPaymentMethods: Reload) {
  const dispatch = useAppDispatch();
  const { deviceSupportMobilePay, deviceCanMakeMobilePayment } = useAppSelector(state => state.deviceSettings);
  const ruvoAppState = useAppSelector(state => state.session.ruvoAppState);
  // A ref, because it must outlast redraws while the customer is away but changes nothing on the
  // screen.
  const hasLeftToSetUp = useRef(false);
  useChange(ruvoAppState, now => {
    // Ignores returns to the app that don't follow a press on the setup tile, and clears the mark
    // so that one setup causes one reading.
    if (now !== RuvoAppState.ACTIVE || !hasLeftToSetUp.current) return;
    hasLeftToSetUp.current = false;
    dispatch(getDevicePaymentSettingsAction());
  });
  // Second half of the way back: the settings read above change this value. It reacts to a change
  // to true from whatever cause.
  useChange(deviceCanMakeMobilePayment, canPay => {
    if (!canPay) return;
    const wallet = { paymentMethodId: APPLE_PAY, paymentMethodServerId: APPLE_PAY };
    // Only on iOS is the wallet passed on as the method just added.
    reloadPaymentMethods(phone.os === 'ios' ? wallet : undefined);
  });
  return {
    canBeSetUp: phone.os === 'ios' && deviceSupportMobilePay && !deviceCanMakeMobilePayment,
    setUp() {
      // Marked before the wallet opens, so that the return can't come before the mark.
      hasLeftToSetUp.current = true;
      wallets.applePay.setupApplePay();
    },
  };
}

/** Another way to pay, added between the pump and the payment. */
export function AddPaymentMethodListScreen({ reloadPaymentMethods }: { reloadPaymentMethods: Reload }) {
  const dispatch = useAppDispatch();
  const preferences = useAppSelector(state => state.session.preferences);
  const { paymentMethods, payByCreditCard } = useAppSelector(state => state.fuel);
  const applePay = useApplePaySetup(reloadPaymentMethods);
  // Weighs the gift cards already among the fuel payment methods against what the preferences
  // allow.
  const hasRoom = canAddGiftCard(preferences, getTotalNumberOfPaymentMethodsByType(paymentMethods, GIFT_CARD));

  const addGiftCard = () => {
    dispatch(navigateAction(to('AddNewCheckoutGiftCard', { from: ScreenName.FUEL, slideUp: true })));
    dispatch(addGiftCardFromAction(AddPhysicalGiftCardFlow.FUEL_PAYMENT));
  };

  // Stands after the hooks, which go on watching for the wallet even while there is nothing to
  // offer.
  if (!hasRoom && !payByCreditCard && !applePay.canBeSetUp) return null;
  return (
    <View style={styles.section}>
      <Text style={textStyles.heading} accessibilityRole="header">
        Add a Payment Method:
      </Text>
      <ListCard>
        {hasRoom && <AddGiftCardTile onPress={addGiftCard} />}
        {applePay.canBeSetUp && <SetUpApplePayTile onPress={applePay.setUp} />}
        {payByCreditCard && <AddCreditCardTile onPress={() => openCardForm(true, ScreenName.FUEL)} />}
      </ListCard>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
});
