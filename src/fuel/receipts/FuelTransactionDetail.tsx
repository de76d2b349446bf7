/*
 * Loads one fuel transaction by the id in the route and draws it as a receipt. The screen
 * dispatches the load, reads the result from the store, and gives PageArea the loading flag and a
 * failure face with a retry. The receipt itself is built from small helpers that each turn one
 * section of the data into text, and each has its own answer for missing values: undefined for an
 * address or a payment, a dash for a number.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BackButton } from '#/common/buttons/BackButton';
import { getPaidCardText } from '#/common/cards/cardTexts';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageArea } from '#/common/faces/PageArea';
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
import { ApplicationAdView } from '#/common/pictures/ApplicationAd';
import { nameStore } from '#/common/stores/storeLabel';
import { getRoundOfNumber } from '#/foundation/commonUtils';
import { PaymentTypeText, RetailMediaAdPlacementSpot } from '#/foundation/constants';
import { formatCurrency, formatDateTime } from '#/foundation/formatters';
import { flex1 } from '#/foundation/layout';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ScreenProps } from '#/router/types';
import {
  type FuelTransactionDetail,
  loadFuelTransactionDetailsAction,
} from '#/state/actions/fuel/fuelTransactionDetail';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/**
 * Takes the type of one section from the receipt, so the helpers below follow any change to the
 * data's shape.
 */
type Shown<Name extends keyof FuelTransactionDetail> = FuelTransactionDetail[Name];

/**
 * Empty parts are dropped at both levels, so no stray comma or space is left. With only a city
 * 'Austin' and a state 'TX' the inner join gives 'TX' and the whole 'Austin, TX'.
 */
function getAddress({ storeAddress }: Shown<'store'>) {
  if (!storeAddress) return undefined;
  const { streetAddress, city, stateCode, postalCode } = storeAddress;
  return [streetAddress, city, [stateCode, postalCode].filter(Boolean).join(' ')].filter(Boolean).join(', ');
}

/**
 * Only cards have last digits to show; the phone wallets are written by their own name. An unknown
 * or missing method gives undefined instead of a guess.
 */
function getPayment({ paymentMethod, cardType, lastFour }: Shown<'payment'>) {
  switch (paymentMethod) {
    case PaymentTypeText.CREDIT_CARD:
      return getPaidCardText(cardType, lastFour);
    case PaymentTypeText.GIFT_CARD:
      return getPaidCardText('Gift card', lastFour);
    case PaymentTypeText.APPLE_PAY:
    case PaymentTypeText.GOOGLE_PAY:
      return paymentMethod;
    default:
      return undefined;
  }
}

/** As on the price sign: the tenth of a cent stands raised behind the others. */
function UnitPrice({ price }: { price: number }) {
  // Three decimals are fixed first, so the last character is always the tenth of a cent: 3.3
  // becomes '3.300', drawn as '$3.30' with a raised '0'. The label on the row lets a screen reader
  // say the price as one number instead of two texts.
  const text = price.toFixed(3);
  return (
    <View style={styles.price} accessible accessibilityLabel={`$${text}`}>
      <Text style={textStyles.small}>{`$${text.slice(0, -1)}`}</Text>
      <Text style={styles.tenth}>{text.slice(-1)}</Text>
    </View>
  );
}

/**
 * Tests the type and not the truth of the value, so that a real 0 is written as 0 and only null or
 * undefined becomes a dash.
 */
const orUnknown = (value: number | null | undefined, write: (value: number) => string) =>
  typeof value === 'number' ? write(value) : '–';

/**
 * Rows with an unknown number stay, with a dash, so the receipt keeps its form. The savings line
 * is different: it appears only for a discount above zero, so null, 0 and a negative one all leave
 * it out.
 */
const FuelReceipt = ({ receipt }: { receipt: FuelTransactionDetail }) => {
  const { store, payment, itemDetail, loyaltyInfo } = receipt;
  const { itemDescription, fuelQuantityTitle, quantity, unitPrice, totalAmount, totalDiscount } = itemDetail;
  return (
    <Receipt>
      <ReceiptHead
        number={receipt.transactionId}
        dateTime={formatDateTime(receipt.transactionDate)}
        place={nameStore(store.storeNumber)}
        address={getAddress(store)}
        payment={getPayment(payment)}
      />
      <ReceiptRule />
      <ReceiptRow
        label={[itemDescription, fuelQuantityTitle].filter(Boolean).join(' ') || 'Fuel'}
        value={orUnknown(quantity, gallons => `${gallons} gal`)}
      />
      <ReceiptRow
        label="Price Paid Per Gallon"
        value={typeof unitPrice === 'number' ? <UnitPrice price={unitPrice} /> : '–'}
        isIndented
      />
      <ReceiptRule />
      <ReceiptRow label="Total" value={orUnknown(totalAmount, formatCurrency)} isBold />
      {totalDiscount && totalDiscount > 0 ? (
        <ReceiptSavings text={`You saved $${getRoundOfNumber(totalDiscount)} on this transaction!`} />
      ) : null}
      <ReceiptPoints info={loyaltyInfo} />
      <ReceiptThanks text="Thank you for fueling at Ruvo!" />
    </Receipt>
  );
};

/** The receipt of one fill-up, opened from the list or by a message. */
export function ViewFuelTransactionDetailScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // The receipt's fields lie in the same slice as the loading flag and the error; what remains
  // after taking those two out is the receipt.
  const { isLoading, error, ...receipt } = useAppSelector(state => state.fuelTransactionDetails);
  // The parameter may be a number or a string, and the action gets a string either way. Without
  // one, 'NO-ID' is requested.
  const transactionId = String(navigation.getParam('transactionId') ?? 'NO-ID');
  const load = () => dispatch(loadFuelTransactionDetailsAction(transactionId));
  // Loads again when the id changes. It dispatches by itself instead of calling load, which is a
  // new function on every render and would make the effect run each time. The void keeps the
  // effect from returning the dispatch result, which React would take for a cleanup.
  useEffect(() => void dispatch(loadFuelTransactionDetailsAction(transactionId)), [dispatch, transactionId]);

  return (
    <View style={flex1}>
      <PageArea
        isLoading={isLoading}
        face={error && <FailedFace title="We couldn’t load this receipt" error={error} onRetry={load} />}
      >
        <FuelReceipt receipt={receipt} />
        <SafeAreaView style={styles.ad} edges={{ bottom: 'maximum' }}>
          <ApplicationAdView retailMediaAdPlacement={RetailMediaAdPlacementSpot.FUEL_RECEIPT} showWithAnimation />
        </SafeAreaView>
      </PageArea>
    </View>
  );
}

ViewFuelTransactionDetailScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Transaction Details</ToolbarTitle>,
  headerLeft: <BackButton />,
};

/**
 * In tenth the size and line height must come after the spread, or the small text style would
 * override them. The shorter line, at the top of the row, is what raises the digit.
 */
const styles = StyleSheet.create({
  price: { flexDirection: 'row' },
  tenth: { ...textStyles.small, fontSize: 10, lineHeight: 12 },
  ad: { paddingHorizontal: sideMargin, paddingBottom: 8 },
});
