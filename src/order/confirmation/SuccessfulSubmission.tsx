/*
 * Shows what to do after an order is placed, records the purchase and clears the order away on
 * leaving. Curbside orders get steps of their own. The others get three steps chosen by the
 * route's parameters. One close function serves the footer button, the header button, the back
 * button and the closing timer, so each way out does the same work. The header is built outside
 * the component and gets that function through the route's parameters.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CloseButton } from '#/common/buttons/CloseButton';
import { PageFooter } from '#/common/faces/PageFooter';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import type { IconName } from '#/common/pictures/Icon';
import { IconDisc } from '#/common/pictures/IconDisc';
import { colors } from '#/foundation/colors';
import { getPaymentType } from '#/foundation/commonUtils';
import { DeliveryMethods, PaymentType } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { goToHomeAction } from '#/state/actions/tracking/curbsideCheckIn';
import { trackOrderConfirmationPress } from '#/state/analytics/pickup';
import { SUCCESSFUL_SUBMISSION_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { CurbsideNextSteps } from './CurbsideNextSteps';
import { forgetPlacedOrder, useClosing } from './closing';
import { usePurchaseRecord } from './usePurchaseRecord';

type Step = { icon: IconName; text: string };

/** What is left to do depends on whether the order is paid, and where it will be. */
function listSteps(isPaid: boolean, isPayingAtStore: boolean): Step[] {
  // An unpaid order with a time still to be set gives "Set your pickup time.", "Grab additional
  // items…", "Pay and go!". A paid one gives "Head to the Store…", "Grab your order…", "Enjoy!".
  // The texts also serve as list keys, so the three must differ.
  return [
    isPayingAtStore ? { icon: 'clock', text: 'Set your pickup time.' } : { icon: 'car', text: 'Head to the Store…' },
    { icon: 'bag', text: isPaid ? 'Grab your order…' : 'Grab additional items…' },
    isPaid ? { icon: 'food', text: 'Enjoy!' } : { icon: 'creditCard', text: 'Pay and go!' },
  ];
}

const StepView = ({ icon, text }: Step) => (
  <View style={styles.step}>
    <IconDisc name={icon} size={64} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

function NextSteps({ navigation }: ScreenProps) {
  // Relies on the numeric order of the payment types: whatever is above IN_STORE counts as paid.
  // Type 0 ends with "Pay and go!" and type 1 with "Enjoy!".
  const isPaid = navigation.getParam<number>('paymentType', PaymentType.INVALID) > PaymentType.IN_STORE;
  const isPayingAtStore = navigation.getParam('isPayingAtStore', false);
  return (
    <View style={styles.steps}>
      <Text style={styles.title} accessibilityRole="header" aria-level={1}>
        {isPayingAtStore ? 'Paying at the store?' : 'Thanks for your order!'}
      </Text>
      {isPayingAtStore && (
        <Text style={styles.text}>{'Now you can pick the time,\nand we’ll have it ready for you!'}</Text>
      )}
      {listSteps(isPaid, isPayingAtStore).map(step => (
        <StepView key={step.text} {...step} />
      ))}
    </View>
  );
}

/** "Your Next Steps", for orders that have no confirmation of their own. */
export function OrderSuccessfulSubmissionScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const deliveryMethod = useAppSelector(state => state.orderSetup.deliveryMethod);
  const storeId = useAppSelector(state => state.orderingSummary.selectedStore?.storeId);
  // The values named here take precedence over those of the stored order. A missing store id is
  // recorded as "-1".
  usePurchaseRecord({
    isNew: true,
    paymentType: getPaymentType(navigation.getParam<number>('paymentType', PaymentType.IN_STORE)) ?? '',
    storeNumber: String(storeId || -1),
    promoCode: navigation.getParam('promoCode', ''),
  });
  // Going home comes last, after the actions that clear the order and its setup.
  const close = useClosing(navigation, () => {
    trackOrderConfirmationPress();
    for (const action of [...forgetPlacedOrder(), goToHomeAction()]) dispatch(action);
  });
  const { setParams } = navigation;
  // Setting parameters makes the screen render again. This settles only because close keeps its
  // identity; a new function each time would set them again without end.
  useEffect(() => setParams({ setCloseButtonAction: close }), [setParams, close]);
  return (
    <View style={flex1}>
      <ScrollView contentContainerStyle={styles.page} tabIndex={0}>
        {deliveryMethod === DeliveryMethods.CURBSIDE ? <CurbsideNextSteps /> : <NextSteps navigation={navigation} />}
      </ScrollView>
      <PageFooter main={{ text: 'OK, Got It!', onPress: close, testID: 'got_it_bttn' }} />
    </View>
  );
}

// Until the screen's effect has set the close function, the header button falls back to plain
// going back, which clears nothing.
OrderSuccessfulSubmissionScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  headerLeft: null,
  headerTitle: <ToolbarTitle>Your Next Steps</ToolbarTitle>,
  headerRight: (
    <CloseButton
      appScreenName={SUCCESSFUL_SUBMISSION_SCREEN}
      onPress={navigation.getParam('setCloseButtonAction', () => navigation.goBack())}
    />
  ),
});

/**
 * With flexGrow a short list of steps fills the page and spreads out, and a long one can still
 * scroll.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, padding: sideMargin },
  steps: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap,
    padding: 20,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  title: { ...textStyles.title, textAlign: 'center' },
  step: { alignItems: 'center', gap: 8 },
  text: { ...textStyles.body, textAlign: 'center' },
});
