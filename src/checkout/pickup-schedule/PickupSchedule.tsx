import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '../../common/BackButton';
import { ErrorBanner } from '../../common/ErrorBanner';
import { PageFooter } from '../../common/PageFooter';
import { TextButton } from '../../common/TextButton';
import { ToolbarTitle } from '../../common/ToolbarTitle';
import { useChange } from '../../common/useChange';
import { colors } from '../../foundation/colors';
import { isGooglePayUatTestMode } from '../../foundation/commonUtils';
import { DeliveryMethods, ExternalLinks, OrderStatus } from '../../foundation/constants';
import { ErrorDisplayType } from '../../foundation/errors';
import { font, Weights } from '../../foundation/fonts';
import { flex1 } from '../../foundation/layout';
import { storeBetweenHours } from '../../foundation/orderingHelpers';
import { cardRadius, gap, sideMargin, textStyles, touchSize } from '../../foundation/scale';
import { Text } from '../../foundation/Text';
import { phone } from '../../platform/phone';
import type { ScreenOptions, ScreenProps } from '../../router/types';
import { getCheckoutDetailsAction } from '../../state/actions/checkoutDetails';
import { resetInAppCreditCardAction } from '../../state/actions/creditCard';
import { analyticResetAction } from '../../state/actions/modal';
import { getPaymentMethodsAction } from '../../state/actions/paymentMethod';
import { getDeliveryMethod, STEP_CHECK_OUT_OPTIONS_SELECTION } from '../../state/analytics/customerData';
import { segmentCheckoutStepViewed } from '../../state/analytics/customerDataOrder';
import { trackUserPaymentSetupAction } from '../../state/analytics/payment';
import { PICKUP_SCHEDULE_SCREEN } from '../../state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import type { RootState } from '../../state/storeRef';
import { PickupOption } from '../review-order/PickupOption';
import { RewardBanner } from '../review-order/RewardBanner';
import { Section } from '../review-order/Section';
import { usePhonePlace } from '../review-order/usePhonePlace';
import { type Block, findNextBlock } from './nextStep';
import { PaymentOptionTile } from './PaymentOptionTile';
import { PickupOptionTile } from './PickupOptionTile';
import { SelectedAddressTile, SelectedStoreTile } from './SelectedTiles';
import { useNextStep } from './useNextStep';
import { type PaymentChoice, usePayment } from './usePayment';
import { usePickup } from './usePickup';

const REASONS: Readonly<Record<Exclude<Block, 'noTimes'>, string>> = {
  noTime: 'Choose a pickup time.',
  noPayment: 'Choose how you’d like to pay.',
  walletRefused: 'This store doesn’t take your phone’s wallet. Choose another way to pay.',
  cardNeeded: 'Choose one of your cards.',
};

/** What the page needs to know, and tells, when it opens. */
function useOpening({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const order = useAppSelector(state => state.currentOrder.currentOrder);
  const deliveryMethod = useAppSelector(state => state.orderSetup.deliveryMethod);
  const storeNumber = useAppSelector(state => state.orderingSummary.selectedStore?.storeNumber);
  const hasMethods = useAppSelector(state => state.paymentMethods.paymentMethodResponse !== null);
  usePhonePlace();

  const open = useEffectEvent(() => {
    if (navigation.getParam('resetInAppCard', false)) dispatch(resetInAppCreditCardAction());
    if (!hasMethods) dispatch(getPaymentMethodsAction(storeNumber));
    dispatch(getCheckoutDetailsAction());
    segmentCheckoutStepViewed({
      fulfillmentMethod: getDeliveryMethod(deliveryMethod),
      storeNumber: order.storeNumber ?? undefined,
      orderId: order.orderId ?? undefined,
      step: STEP_CHECK_OUT_OPTIONS_SELECTION,
      screen: PICKUP_SCHEDULE_SCREEN,
    });
  });
  useEffect(() => open(), []);

  const hasGiftCards = useAppSelector(
    state => (state.paymentMethods.paymentMethodResponse?.paymentMethods.giftCard?.length ?? 0) > 0,
  );
  useChange(
    useAppSelector(state => state.analytics.isDismissed),
    wasCardAdded => {
      if (!wasCardAdded) return;
      trackUserPaymentSetupAction({
        app_screen_view: PICKUP_SCHEDULE_SCREEN,
        action: 'complete',
        payment_method_setup: 'gift card',
        gift_card_setup: hasGiftCards,
      });
      dispatch(analyticResetAction());
    },
  );
}

/** Where the order is handed over. */
function Destination({ navigation }: ScreenProps) {
  const order = useAppSelector(state => state.currentOrder.currentOrder);
  const { selectedStore, delivery } = useAppSelector(state => state.orderingSummary);
  const deliveryMethod = useAppSelector(state => state.orderSetup.deliveryMethod);
  const deliveryOptions = useAppSelector(state => state.storeDetails.deliveryOptions);
  const store = selectedStore ?? order.store;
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
      <SelectedStoreTile order={{ ...order, store, deliveryMethod }} />
      <View style={styles.line} />
      <PickupOption
        deliveryMethod={deliveryMethod}
        deliveryMethodHours={storeBetweenHours(deliveryMethod, deliveryOptions, store?.timeZone)}
        editEnabled={order.orderStatus === OrderStatus.INCART}
        onPress={editPickupOption}
      />
    </>
  );
}

/** Why there are none. */
function getTimesText({ isLoading, error }: RootState['pickupSchedule']) {
  if (isLoading) return 'Looking up times…';
  const hasFailed = error !== null && error.displayType !== ErrorDisplayType.BANNER;
  return hasFailed ? 'We couldn’t load the pickup times.' : 'There are no times for this order right now.';
}

/** The times, or the way to try for them again. */
function Times({ pickup }: { pickup: ReturnType<typeof usePickup> }) {
  const { isLoading, error, intervals } = pickup.schedule;
  if (pickup.isDelivery) return null;
  if (intervals?.length) {
    return (
      <>
        <View style={styles.line} />
        <PickupOptionTile {...pickup.tile} />
      </>
    );
  }
  // A banner at the top says why the store has none.
  const isToldAbove = error?.displayType === ErrorDisplayType.BANNER;
  return (
    <>
      <View style={styles.line} />
      <Section title="Set a Pickup Time:">
        {!isToldAbove && (
          <Text style={textStyles.body} aria-live="polite">
            {getTimesText(pickup.schedule)}
          </Text>
        )}
        {!isLoading && pickup.timeOrdering.isAvailable && (
          <TextButton
            style={styles.retry}
            containerStyle={styles.retryContent}
            contentStyle={styles.link}
            onPress={pickup.load}
          >
            TRY AGAIN
          </TextButton>
        )}
      </Section>
    </>
  );
}

function StoredCredentials({ navigation }: ScreenProps) {
  const url = useAppSelector(state => state.session.links[ExternalLinks.storedCredentialsLink]);
  if (!url) return null;
  const open = () =>
    navigation.navigate({ routeName: 'WebView', key: `WebView-${url}`, params: { url, shouldShowBackButton: true } });
  return (
    <Text style={styles.policy}>
      {'View our policy on '}
      <Text style={styles.policyLink} accessibilityRole="link" onPress={open} testID="stored_credentials_link">
        Stored Credentials
      </Text>
      .
    </Text>
  );
}

const isWalletReleased = ({ wallet }: PaymentChoice) =>
  phone.os === 'ios' ? wallet.wasSetUpHere : isGooglePayUatTestMode();

/** "Check Out": when the order is to be ready, and what pays for it. */
export function PickupScheduleScreen({ navigation }: ScreenProps) {
  useOpening({ navigation });
  const pickup = usePickup(navigation);
  const choice = usePayment();
  const goOn = useNextStep({ navigation, pickup, choice });
  const hasRewards = useAppSelector(state => state.currentOrder.inBagOffers.length > 0);
  const isForAdults = useAppSelector(state => state.currentOrder.currentOrder.hasAgeRestrictedMenuItems);
  const inStoreMessage = useAppSelector(state => state.orderingSummary.selectedStore?.inStoreTimeOfDayMessage);
  const allowedToPayInApp = useAppSelector(state => state.orderingSummary.allowedToPayInApp);
  const { isPaidInStore, timeOrdering, schedule, trouble } = pickup;

  const block = findNextBlock({
    isDelivery: pickup.isDelivery,
    isPaidInStore,
    payment: choice.payment,
    pickup: pickup.pickup,
    timeError: trouble?.kind,
    hasTimes: (schedule.intervals?.length ?? 0) > 0,
    isTimeOrderingAvailable: timeOrdering.inApp,
    isInStoreTimeOrderingAvailable: timeOrdering.inStore,
    allowedToPayInApp,
    isWalletAccepted: choice.wallet.isAccepted,
    isWalletReleased: isWalletReleased(choice),
  });
  const error = schedule.error?.displayType === ErrorDisplayType.BANNER ? schedule.error : trouble?.error;

  return (
    <View style={flex1}>
      {error && <ErrorBanner error={error} imageSource={trouble?.kind === 'daypart' ? 'clock' : 'alert'} />}
      <ScrollView contentContainerStyle={styles.page}>
        {!isPaidInStore && hasRewards && <RewardBanner />}
        <View style={styles.card}>
          <Destination navigation={navigation} />
          <Times pickup={pickup} />
        </View>
        {isPaidInStore ? (
          !block && inStoreMessage && <Text style={styles.note}>{inStoreMessage}</Text>
        ) : (
          <PaymentOptionTile choice={choice} canAddGiftCards={!isForAdults} />
        )}
        <StoredCredentials navigation={navigation} />
      </ScrollView>
      <PageFooter
        main={{ text: 'Next', onPress: goOn, testID: 'place_order_bttn' }}
        whyOff={block === 'noTimes' ? getTimesText(schedule) : block && REASONS[block]}
      />
    </View>
  );
}

PickupScheduleScreen.navigationOptions = {
  headerLeft: <BackButton appScreenName={PICKUP_SCHEDULE_SCREEN} />,
  headerTitle: <ToolbarTitle>Check Out</ToolbarTitle>,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap, paddingBottom: 24, paddingHorizontal: sideMargin },
  card: { marginTop: 16, paddingHorizontal: 16, borderRadius: cardRadius, backgroundColor: colors.white },
  line: { height: 1, backgroundColor: colors.separator },
  retry: { alignSelf: 'flex-start', height: touchSize },
  retryContent: { flex: 1, justifyContent: 'center' },
  link: { ...textStyles.small, ...font(Weights.Bold) },
  note: { ...textStyles.small, textAlign: 'center' },
  policy: { ...textStyles.small, paddingVertical: 8, textAlign: 'center' },
  policyLink: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.red, textDecorationLine: 'underline' },
});
