/*
 * Draws the page on which a customer settles when the order is to be ready and how it is paid.
 * Hooks supply the pickup and the payment choice, and both go to `useNextStep`, which returns what
 * Next does. The screen also lays them out as plain facts for `findNextBlock`. The block that
 * comes back becomes the footer's reason why the customer can't go on. Paying in the store removes
 * the reward banner and the payment options from the page.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { InlineLink } from '#/common/buttons/InlineLink';
import { ErrorBanner } from '#/common/faces/ErrorBanner';
import { PageFooter } from '#/common/faces/PageFooter';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { colors } from '#/foundation/colors';
import { isGooglePayUatTestMode, webPage } from '#/foundation/commonUtils';
import { ExternalLinks } from '#/foundation/constants';
import { ErrorDisplayType } from '#/foundation/errors';
import { flex1 } from '#/foundation/layout';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { phone } from '#/platform/phone';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { PICKUP_SCHEDULE_SCREEN } from '#/state/analytics/vocabulary';
import { useAppSelector } from '#/state/hooks';
import { RewardBanner } from '../review-order/RewardBanner';
import { Destination } from './Destination';
import { type Block, findNextBlock } from './nextStep';
import { PaymentOptionTile } from './PaymentOptionTile';
import { getTimesText, Times } from './Times';
import { useNextStep } from './useNextStep';
import { type PaymentChoice, usePayment } from './usePayment';
import { usePickup } from './usePickup';
import { useScheduleVisit } from './useScheduleVisit';

/**
 * `noTimes` is left out because its words depend on whether the times are loading, failed or
 * absent; `getTimesText` finds them. The `Record` type makes a new kind of block fail to compile
 * until it has words here.
 */
const REASONS: Readonly<Record<Exclude<Block, 'noTimes'>, string>> = {
  noTime: 'Choose a pickup time.',
  noPayment: 'Choose how you’d like to pay.',
  walletRefused: 'This store doesn’t take your phone’s wallet. Choose another way to pay.',
  cardNeeded: 'Choose one of your cards.',
};

function StoredCredentials({ navigation }: ScreenProps) {
  const url = useAppSelector(state => state.session.links[ExternalLinks.storedCredentialsLink]);
  // Without an address for the policy, the whole sentence is left out instead of showing a link
  // that leads nowhere.
  if (!url) return null;
  const open = () => navigation.navigate(webPage(url, { shouldShowBackButton: true }));
  return (
    <Text style={styles.policy}>
      {'View our policy on '}
      <InlineLink onPress={open} testID="stored_credentials_link">
        Stored Credentials
      </InlineLink>
      .
    </Text>
  );
}

/**
 * On iOS the wallet must have been set up on this page; elsewhere only the test mode of Google Pay
 * counts. The answer matters to `findNextBlock`: a released wallet that the store accepts and the
 * customer has chosen skips all the rules once a time is set, even `hasTimes`.
 */
const isWalletReleased = ({ wallet }: PaymentChoice) =>
  phone.os === 'ios' ? wallet.wasSetUpHere : isGooglePayUatTestMode();

/** "Check Out": when the order is to be ready, and what pays for it. */
export function PickupScheduleScreen({ navigation }: ScreenProps) {
  useScheduleVisit(navigation);
  const pickup = usePickup(navigation);
  const choice = usePayment();
  const goOn = useNextStep({ navigation, pickup, choice });
  // Something age-restricted in the bag takes away the offer to add gift cards further down.
  const isForAdults = useAppSelector(state => state.currentOrder.currentOrder.hasAgeRestrictedMenuItems);
  const inStoreMessage = useAppSelector(state => state.orderingSummary.selectedStore?.inStoreTimeOfDayMessage);
  const allowedToPayInApp = useAppSelector(state => state.orderingSummary.allowedToPayInApp);
  const { isPaidInStore, timeOrdering, schedule, trouble } = pickup;

  // Worked out anew on each drawing, so the footer follows every change of time or payment.
  // `trouble` is absent when nothing is wrong with the time, and the rules read an undefined
  // `timeError` just so.
  const block = findNextBlock({
    isDelivery: pickup.isDelivery,
    isPaidInStore,
    payment: choice.payment,
    pickup: pickup.pickup,
    timeError: trouble?.kind,
    isTimeAsked: pickup.isTimeAsked,
    hasTimes: pickup.hasTimes,
    isTimeOrderingAvailable: timeOrdering.inApp,
    isInStoreTimeOrderingAvailable: timeOrdering.inStore,
    allowedToPayInApp,
    isWalletAccepted: choice.wallet.isAccepted,
    isWalletReleased: isWalletReleased(choice),
  });
  // Only a schedule error meant for a banner goes to the top, and there it comes before trouble
  // with the chosen time. Any other schedule error is left to `Times`, which words it in its own
  // section.
  const error = schedule.error?.displayType === ErrorDisplayType.BANNER ? schedule.error : trouble?.error;

  // The store's message for customers who pay there waits until nothing blocks the way. The
  // starred note belongs to the star in "Several minutes after you arrive*", which `Times` shows
  // under the same condition. In the footer `whyOff` is undefined when there is no block.
  return (
    <View style={flex1}>
      {error && <ErrorBanner error={error} imageSource={trouble?.kind === 'daypart' ? 'clock' : 'alert'} />}
      {!isPaidInStore && <RewardBanner />}
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.card}>
          <Destination navigation={navigation} />
          <Times pickup={pickup} />
        </View>
        {isPaidInStore ? (
          !block && inStoreMessage && <Text style={styles.note}>{inStoreMessage}</Text>
        ) : (
          <PaymentOptionTile choice={choice} canAddGiftCards={!isForAdults} />
        )}
        {!pickup.isTimeAsked && <Text style={styles.note}>*Store order volume could result in longer wait times.</Text>}
        <StoredCredentials navigation={navigation} />
      </ScrollView>
      <PageFooter
        main={{ text: 'Next', onPress: goOn, testID: 'place_order_bttn' }}
        whyOff={block === 'noTimes' ? getTimesText(schedule) : block && REASONS[block]}
      />
    </View>
  );
}

// Set on the function itself, so these options exist before the screen is drawn and can't depend
// on its state. `satisfies` checks them without widening their type.
PickupScheduleScreen.navigationOptions = {
  headerLeft: <BackButton appScreenName={PICKUP_SCHEDULE_SCREEN} />,
  headerTitle: <ToolbarTitle>Check Out</ToolbarTitle>,
} satisfies ScreenOptions;

/**
 * `flexGrow` lets a short page fill the height, while a long one can still scroll.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, gap, paddingBottom: 24, paddingHorizontal: sideMargin },
  card: { marginTop: 16, paddingHorizontal: 16, borderRadius: cardRadius, backgroundColor: colors.white },
  note: { ...textStyles.small, textAlign: 'center' },
  policy: { ...textStyles.small, paddingVertical: 8, textAlign: 'center' },
});
