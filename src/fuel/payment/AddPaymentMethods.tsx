import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GiftCardPicture } from '#/common/cards/GiftCardPicture';
import { GiftCardTile } from '#/common/cards/GiftCardTile';
import { WalletPicture } from '#/common/cards/PayWayRow';
import { useChange } from '#/common/hooks/useChange';
import { openCardForm } from '#/common/modal/firstCreditCard';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { canAddGiftCard } from '#/foundation/commonUtils';
import {
  AddPhysicalGiftCardFlow,
  PaymentMethodsType,
  PaymentTypeText,
  RuvoAppState,
  ScreenName,
} from '#/foundation/constants';
import { cardRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { phone } from '#/platform/phone';
import { wallets } from '#/platform/wallets';
import { navigateAction } from '#/router/actions';
import { getDevicePaymentSettingsAction } from '#/state/actions/app/deviceSettings';
import { addGiftCardFromAction } from '#/state/actions/giftCards/addGiftCard';
import { getTotalNumberOfPaymentMethodsByType, type PaymentMethodKey } from '#/state/actions/pay/paymentMethod';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

const { APPLE_PAY, GIFT_CARD } = PaymentMethodsType;

type Reload = (added?: PaymentMethodKey) => void;

/** Cards are added to an iPhone's wallet outside the app. Whoever comes back with one pays with it. */
function useApplePaySetup(reloadPaymentMethods: Reload) {
  const dispatch = useAppDispatch();
  const { deviceSupportMobilePay, deviceCanMakeMobilePayment } = useAppSelector(state => state.deviceSettings);
  const ruvoAppState = useAppSelector(state => state.session.ruvoAppState);
  const hasLeftToSetUp = useRef(false);
  useChange(ruvoAppState, now => {
    if (now !== RuvoAppState.ACTIVE || !hasLeftToSetUp.current) return;
    hasLeftToSetUp.current = false;
    dispatch(getDevicePaymentSettingsAction());
  });
  useChange(deviceCanMakeMobilePayment, canPay => {
    if (!canPay) return;
    const wallet = { paymentMethodId: APPLE_PAY, paymentMethodServerId: APPLE_PAY };
    reloadPaymentMethods(phone.os === 'ios' ? wallet : undefined);
  });
  return {
    canBeSetUp: phone.os === 'ios' && deviceSupportMobilePay && !deviceCanMakeMobilePayment,
    setUp() {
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
  const hasRoom = canAddGiftCard(preferences, getTotalNumberOfPaymentMethodsByType(paymentMethods, GIFT_CARD));

  const addGiftCard = () => {
    const params = { from: ScreenName.FUEL, slideUp: true };
    dispatch(navigateAction({ routeName: 'AddNewCheckoutGiftCard', key: 'AddNewCheckoutGiftCard', params }));
    dispatch(addGiftCardFromAction(AddPhysicalGiftCardFlow.FUEL_PAYMENT));
  };

  if (!hasRoom && !payByCreditCard && !applePay.canBeSetUp) return null;
  return (
    <View style={styles.section}>
      <Text style={textStyles.heading} accessibilityRole="header">
        Add a Payment Method:
      </Text>
      <View style={styles.card}>
        {hasRoom && (
          <GiftCardTile
            picture={<GiftCardPicture />}
            title="Add a Gift Card"
            subtitle="Keep all your cards in one spot"
            showBottomLine={applePay.canBeSetUp || payByCreditCard}
            onPress={addGiftCard}
            testID="add_gift_card_bttn"
          />
        )}
        {applePay.canBeSetUp && (
          <GiftCardTile
            picture={<WalletPicture />}
            title={PaymentTypeText.SETUP_APPLE_PAY}
            showBottomLine={payByCreditCard}
            onPress={applePay.setUp}
            testID="set_up_apple_pay_bttn"
          />
        )}
        {payByCreditCard && (
          <GiftCardTile
            picture={<Icon name="creditCard" color={colors.heavyMetal} />}
            title="Add a Credit Card"
            showBottomLine={false}
            onPress={() => openCardForm(true, ScreenName.FUEL)}
            testID="add_credit_card_bttn"
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  card: { borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.white },
});
