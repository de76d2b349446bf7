import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { CustomCell } from '#/common/cells/CustomCell';
import { ErrorBanner } from '#/common/faces/ErrorBanner';
import { PageFooter } from '#/common/faces/PageFooter';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { CheckoutPaymentOption } from '#/foundation/constants';
import { getErrorMessage } from '#/foundation/errorMessages';
import { ErrorDisplayType } from '#/foundation/errors';
import { isDelivery } from '#/foundation/isDelivery';
import { flex1 } from '#/foundation/layout';
import { gap } from '#/foundation/scale';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { getCheckoutDetailsAction } from '#/state/actions/pay/checkoutDetails';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import payInApp from '../../images/checkout/Payment.png';
import payInStore from '../../images/pickup-types/inStorePickupNoColor.png';
import { RewardBanner } from '../review-order/RewardBanner';
import { isPayInStoreAvailable, isPayNowAvailable, listOpenWays } from './openWays';
import { usePayWays, usePayWaysReports } from './usePayWays';

const { PAY_NOW, PAY_AT_STORE } = CheckoutPaymentOption;

const Notice = ({ text }: { text?: string | null }) => (
  <ErrorBanner error={{ displayType: ErrorDisplayType.BANNER, messageDescription: text || undefined }} />
);

/** What the store doesn't take right now, and why. */
function StoreNotices() {
  const summary = useAppSelector(state => state.orderingSummary);
  const store = summary.selectedStore;
  return (
    <>
      {store?.isStoreOpen ? (
        !isPayNowAvailable(summary) && <Notice text={getErrorMessage('inAppPaymentNotAvailable')} />
      ) : (
        <Notice text={store?.storeClosedMessage} />
      )}
      {!store?.isInStorePaymentAvailable && <Notice text={store?.inStorePaymentMessage} />}
    </>
  );
}

/** Why nothing is chosen yet. */
function useReason(openWays: readonly CheckoutPaymentOption[]) {
  // Who comes to the store anyway may as well come in.
  const canComeIn = useAppSelector(
    ({ orderSetup, orderingSummary }) => !isDelivery(orderSetup) && isPayInStoreAvailable(orderingSummary),
  );
  if (openWays.length > 0) return 'Choose how you’d like to pay.';
  return canComeIn ? 'To pay in the store, choose In-store Pickup.' : 'This store can’t take payments right now.';
}

const TITLE = 'How would you like to pay?';

/** In the app, or at the register. */
export function CheckoutPaymentOptionsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const openWays = listOpenWays({
    orderingSummary: useAppSelector(state => state.orderingSummary),
    deliveryMethod: useAppSelector(state => state.orderSetup.deliveryMethod),
    order: useAppSelector(state => state.currentOrder.currentOrder),
  });
  const earlier = useAppSelector(state => state.orderCheckoutStorage.orderCheckoutUserSelection.paymentMethod);
  const [picked = earlier, setPicked] = useState<CheckoutPaymentOption>();
  const chosen = openWays.find(way => way === picked);
  const reason = useReason(openWays);
  const pay = usePayWays(navigation);
  usePayWaysReports();
  useEffect(() => {
    dispatch(getCheckoutDetailsAction());
  }, [dispatch]);

  const tile = (way: typeof PAY_NOW | typeof PAY_AT_STORE) => ({
    data: way,
    selected: way === chosen,
    disabled: !openWays.includes(way),
    onPress: setPicked,
  });

  return (
    <View style={flex1}>
      <ScrollView>
        <RewardBanner />
        <StoreNotices />
        <View style={styles.tiles} role="radiogroup" accessibilityLabel={TITLE}>
          <CustomCell
            {...tile(PAY_NOW)}
            title="Pay In App"
            description="Save time and skip the line with secure, in-app payment."
            mainIconUrl={payInApp}
            testID="pay_now_option"
          />
          <CustomCell
            {...tile(PAY_AT_STORE)}
            title="Pay In Store"
            description="Grab additional items and pay how you want to at the register."
            mainIconUrl={payInStore}
            testID="pay_at_store_option"
          />
        </View>
      </ScrollView>
      <PageFooter
        main={{
          text: 'Next',
          onPress: () => chosen !== undefined && chosen !== CheckoutPaymentOption.UNDEFINED && pay[chosen](),
          testID: 'payment_option_next_bttn',
        }}
        whyOff={chosen === undefined && reason}
      />
    </View>
  );
}

CheckoutPaymentOptionsScreen.navigationOptions = {
  headerLeft: <BackButton />,
  headerTitle: <ToolbarTitle>{TITLE}</ToolbarTitle>,
} satisfies ScreenOptions;

const styles = StyleSheet.create({ tiles: { gap, paddingVertical: 20 } });
