/*
 * Loads one purchase by the ID in the navigation parameters and draws it as a receipt. The request
 * writes to the `transactionDetails` state, from which the screen takes the receipt, the loading
 * flag and the error; a retry dispatches the same request again. Small helpers work out the
 * payment and the place, the line and total rows come from `receiptRows`, and the receipt puts
 * them in order. A support footer follows only where the delivery details allow help, and it
 * passes the order on to the review screen.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { CloseButton } from '#/common/buttons/CloseButton';
import { WordLink } from '#/common/buttons/WordLink';
import { getPaidCardText } from '#/common/cards/cardTexts';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageArea } from '#/common/faces/PageArea';
import { PageFooter } from '#/common/faces/PageFooter';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import {
  Receipt,
  ReceiptHead,
  ReceiptPoints,
  ReceiptRow,
  ReceiptRule,
  ReceiptSavings,
  ReceiptThanks,
} from '#/common/history/Receipt';
import { nameStore } from '#/common/stores/storeLabel';
import { cityLine } from '#/foundation/cityLine';
import { getRewardsDisclaimer, getRoundOfNumber, webPage } from '#/foundation/commonUtils';
import { ExternalLinks, MenuDefaultLink, PaymentType, ReviewType, RewardStatuses } from '#/foundation/constants';
import { getCCExpiryDateFormat } from '#/foundation/dateUtils';
import { formatCurrency, formatDateTime } from '#/foundation/formatters';
import { isDelivery } from '#/foundation/isDelivery';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { phone } from '#/platform/phone';
import { to } from '#/router/actions';
import type { Navigation, ScreenOptions, ScreenProps } from '#/router/types';
import { loadTransactionDetailsAction, type TransactionDetails } from '#/state/actions/rewards/transactionDetails';
import { trackButtonTap } from '#/state/analytics/interactions';
import { trackRewardAcceleratorPendingReceipt } from '#/state/analytics/rewardScreens';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getLineRows, getTotalRows } from './receiptRows';

type Props = { receipt: TransactionDetails };

/**
 * Returns the payment text for the head of the receipt, or undefined if there is nothing to say
 * about it.
 */
function getPayment(receipt: TransactionDetails) {
  const { customerHubPaymentMethod, totalPurchaseAmount, ccCardType, ccLastFourDigits, ccExpiry } = receipt;
  // A purchase that cost exactly 0 shows no payment method. A missing total is not 0, so it goes
  // on to the switch.
  if (totalPurchaseAmount === 0) return undefined;
  switch (customerHubPaymentMethod) {
    case PaymentType.INAPP_CREDIT_CARD:
      // A missing expiry drops out in the filter, so no empty second line remains. Visa with 1234
      // and 39/07 gives "Visa: Ends in xx1234" and, on the next line, "Exp: 07/2039".
      return [getPaidCardText(ccCardType, ccLastFourDigits), ccExpiry && `Exp: ${getCCExpiryDateFormat(ccExpiry)}`]
        .filter(Boolean)
        .join('\n');
    case PaymentType.APPLE_PAY:
      return 'Apple Pay';
    case PaymentType.GOOGLE_PAY:
      return 'Google Pay';
    case PaymentType.GIFT_CARD:
      return 'Gift card';
    // Any other payment method, or none, leaves the payment out.
    default:
      return undefined;
  }
}

/**
 * Tells where the purchase went or was made. A delivery uses its own address text, and anything
 * else the store's number and address.
 */
function getPlace(receipt: TransactionDetails) {
  if (isDelivery(receipt)) {
    return { place: 'Delivered To', address: receipt.deliveryDetails?.deliveryAddress ?? undefined };
  }
  // Only the first address counts. With an empty list `store` is undefined, and so is the address;
  // parts that are missing are filtered out, so a store with just a city reads "Larkmoor".
  const [store] = receipt.addresses;
  return {
    place: nameStore(receipt.storeLocationID),
    address: store && [store.address, cityLine(store)].filter(Boolean).join(' '),
  };
}

/** What was spent towards a reward, once it has counted. */
function AcceleratedRewards({ receipt: { qualifyingReward, acceleratedReward } }: Props) {
  const isPending = qualifyingReward?.spendTowardsRewardStatus === RewardStatuses.PENDING;
  // The effect stands before the early return because hooks may not be skipped between renders. It
  // reports when the component mounts as pending or becomes pending, not on every redraw.
  useEffect(() => {
    if (isPending) trackRewardAcceleratorPendingReceipt();
  }, [isPending]);
  // While the spending is pending, no reward rows appear, even if the receipt carries some.
  if (isPending) return null;
  return acceleratedReward.map(({ offerName, value }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: one offer can count twice
    <ReceiptRow key={place} label={offerName ?? ''} value={formatCurrency(value ?? 0)} isBold />
  ));
}

function SmallPrint({ navigation }: { navigation: Navigation }) {
  const disclaimer = useAppSelector(state => getRewardsDisclaimer(state.session.preferences));
  const links = useAppSelector(state => state.session.links);
  const isIPhone = phone.os === 'ios';
  const openTerms = () => {
    const { externalRewardPrgTnCIosPageLink: ios, externalRewardPrgTnCAndroidPageLink: android } = ExternalLinks;
    // A link from the session state, looked up by the key for the platform, comes first. `||` also
    // replaces an empty string with the constant, not just a missing link.
    const url = links[isIPhone ? ios : android] || MenuDefaultLink.EXTERNAL_REWARD_PRG_TNC_IOS_PAGELINK;
    navigation.navigate(webPage(url, { shouldShowBackButton: true, shouldHideCloseButton: true }));
  };
  return (
    <>
      {disclaimer ? <Text style={styles.smallPrint}>{disclaimer}</Text> : null}
      <WordLink style={styles.terms} onPress={openTerms} testID="rewards_terms_bttn">
        Learn more.
      </WordLink>
    </>
  );
}

/**
 * One bought line can give several rows, so their keys join both positions: "0 1" is the second
 * row of the first line. The savings use a ternary because a bare `&&` would pass on a discount of
 * 0 as a number for React to draw.
 */
const PurchaseReceipt = ({ receipt, navigation }: Props & { navigation: Navigation }) => (
  <Receipt>
    <ReceiptHead
      number={receipt.transactionID ?? ''}
      dateTime={formatDateTime(receipt.receiptDateTime ?? null)}
      {...getPlace(receipt)}
      payment={getPayment(receipt)}
    />
    <ReceiptRule />
    {receipt.itemLine.flatMap((line, place) =>
      // biome-ignore lint/suspicious/noArrayIndexKey: the same thing can be bought twice, and a receipt never changes
      getLineRows(line).map((row, part) => <ReceiptRow key={`${place} ${part}`} {...row} />),
    )}
    <ReceiptRule />
    {getTotalRows(receipt).map((row, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two charges can have one name
      <ReceiptRow key={place} {...row} />
    ))}
    <AcceleratedRewards receipt={receipt} />
    {receipt.totalDiscount && receipt.totalDiscount > 0 ? (
      <ReceiptSavings text={`You saved $${getRoundOfNumber(receipt.totalDiscount)} on this order!`} />
    ) : null}
    <ReceiptPoints info={receipt.loyaltyInfo} />
    <ReceiptThanks text="Thank you for shopping at Ruvo!" />
    <SmallPrint navigation={navigation} />
  </Receipt>
);

/** For what was delivered there is somebody to ask. */
function SupportFooter({ receipt, navigation }: Props & { navigation: Navigation }) {
  const { deliveryDetails, deliveryMethod, storeLocationID, transactionID, receiptDateTime } = receipt;
  // Without delivery details, or without help for them, there is no footer at all.
  if (!deliveryDetails?.isHelpAvailable) return null;
  const askForHelp = () => {
    // The tap is reported before the order is checked, so it counts even when no page opens.
    trackButtonTap({
      app_screen_view: RECEIPT_SCREEN,
      custom_screen_name: 'order receipt - help',
      component_type: 'button',
      component_label: 'help for this order',
    });
    const { orderId } = deliveryDetails;
    // The review screen is opened only with both an order ID and a delivery method; empty or zero
    // values count as missing.
    if (!orderId || !deliveryMethod) return;
    navigation.navigate(
      to('ReceiptReviewOrder', {
        orderId,
        storeNumber: storeLocationID,
        displayOrderId: transactionID,
        orderDate: receiptDateTime,
        deliveryMethod,
        reviewType: ReviewType.RECENT,
      }),
    );
  };
  return (
    <PageFooter main={{ text: 'Delivery Order Support', onPress: askForHelp, testID: 'delivery_order_support_bttn' }} />
  );
}

/** The receipt of one purchase. */
export function RewardsTransactionsDetailsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { receipt, isLoading, error } = useAppSelector(state => state.transactionDetails);
  // Without a parameter the ID becomes "NO-ID", so the request always carries a string.
  const id = String(navigation.getParam('transactionId') ?? 'NO-ID');
  const load = () => dispatch(loadTransactionDetailsAction(id));
  // Runs on mount and again when the ID changes. `void` keeps the result of the dispatch from
  // being returned, since React would take it for a cleanup function.
  useEffect(() => void dispatch(loadTransactionDetailsAction(id)), [dispatch, id]);

  return (
    <PageArea
      isLoading={isLoading}
      face={error && <FailedFace title="We couldn’t load this receipt" error={error} onRetry={load} />}
    >
      {receipt && (
        <>
          <PurchaseReceipt receipt={receipt} navigation={navigation} />
          <SupportFooter receipt={receipt} navigation={navigation} />
        </>
      )}
    </PageArea>
  );
}

/**
 * Must stay above the `navigationOptions` below, which read it as soon as the module loads. The
 * support footer can use it from further up because it reads it only on a tap.
 */
const RECEIPT_SCREEN = 'ReceiptScreen';

RewardsTransactionsDetailsScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Transaction Details</ToolbarTitle>,
  headerRight: <CloseButton appScreenName={RECEIPT_SCREEN} />,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  smallPrint: { ...textStyles.small, textAlign: 'center' },
  terms: { alignSelf: 'center' },
});
