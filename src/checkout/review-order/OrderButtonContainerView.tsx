/*
 * Chooses the buttons that stand below an order. listOrderDeeds says what can be done with the
 * order in this kind of review, and the first branch that fits decides the whole footer: tracking,
 * then a new try at the price, then placing, then editing, cancelling or help. The presses
 * themselves are handled by the caller's callbacks and by the placed deeds.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { OutlinedButton } from '#/common/buttons/OutlinedButton';
import { PageFooter } from '#/common/faces/PageFooter';
import { colors } from '#/foundation/colors';
import { getWalletName } from '#/foundation/commonUtils';
import { PaymentType, type ReviewType } from '#/foundation/constants';
import { getDeviceWidth } from '#/foundation/layout';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import { listOrderDeeds } from './orderBar';
import type { PlacedOrderDeeds } from './usePlacedOrderDeeds';

type Props = {
  order: OrderRecord;
  reviewType: ReviewType;
  paymentType: PaymentType;
  /** The sum on the page is being worked out anew. */
  isPricing: boolean;
  /** Only set when the price couldn't be worked out. */
  onPriceAgain?: () => void;
  onSubmitOrderPress: () => void;
  onEditOrderPress: () => void;
  placed: PlacedOrderDeeds;
  /** Stands above the buttons. */
  children?: ReactNode;
};

/** The narrowest phones on which all of "Buy with …" stands in one line beside another button. */
const ROOM: Partial<Record<PaymentType, number>> = { [PaymentType.APPLE_PAY]: 360, [PaymentType.GOOGLE_PAY]: 384 };

/**
 * A payment type without a wallet name gets "Place Order" and no colour of its own; a wallet gets
 * a black button.
 */
function getPlaceButton(paymentType: PaymentType, onPress: () => void) {
  const wallet = getWalletName(paymentType);
  const button = { onPress, testID: 'place_order_bttn' };
  if (!wallet) return { ...button, text: 'Place Order' };
  // On a phone 375 wide, Apple Pay has its 360 and reads "Buy with …", while Google Pay lacks its
  // 384 and shows the name alone. A wallet that isn't in ROOM needs 0 and so gets the long text.
  const text = getDeviceWidth() < (ROOM[paymentType] ?? 0) ? wallet : `Buy with ${wallet}`;
  return { ...button, text, color: colors.black };
}

/** The bar below the order: at checkout it is placed here, afterwards cancelled, taken back or followed. */
export function OrderButtonContainerView(props: Props) {
  const { order, reviewType, paymentType, isPricing, onPriceAgain, placed, children } = props;
  const deeds = listOrderDeeds(reviewType, order);
  const edit = { text: 'Edit Order', onPress: props.onEditOrderPress, testID: 'edit_order_bttn' };
  const cancel = { text: 'Cancel Order', onPress: placed.cancel, testID: 'cancel_order_bttn' };

  // Kept as plain data because help can be a small outlined button among others or, with nothing
  // else to offer, the main one.
  const help = { text: 'Get Help For This Order', onPress: placed.askForHelp, testID: 'order_help_recent_bttn' };
  const helpButton = deeds.includes('help') && (
    <OutlinedButton onPress={help.onPress} testID={help.testID}>
      {help.text}
    </OutlinedButton>
  );

  if (deeds.includes('track')) {
    // A missing or empty address gives the footer a reason why tracking is off; otherwise whyOff
    // is false.
    const isTracked = Boolean(order.delivery?.deliveryTrackingUrl);
    return (
      <PageFooter
        main={{ text: 'Track My Order', onPress: placed.track, testID: 'cancel_order_bttn' }}
        whyOff={!isTracked && 'You can follow your order as soon as a driver has it.'}
      >
        {helpButton}
      </PageFooter>
    );
  }
  // Has to come before the next branch, which also asks for "place" and would offer to order
  // without a total. The children are left out here.
  if (deeds.includes('place') && onPriceAgain) {
    return (
      <PageFooter main={{ text: 'Try Again', onPress: onPriceAgain, testID: 'try_again_bttn' }}>
        <Text style={styles.note}>We couldn’t work out your total. Nothing was ordered.</Text>
      </PageFooter>
    );
  }
  if (deeds.includes('place')) {
    return (
      <PageFooter
        main={getPlaceButton(paymentType, props.onSubmitOrderPress)}
        whyOff={isPricing && 'One moment, we’re working out your total.'}
        other={deeds.includes('edit') ? edit : undefined}
      >
        {children}
      </PageFooter>
    );
  }
  // Without "cancel", help moves up to be the main button, and without help either there is no
  // bar. An "edit" in the list is not looked at on this path.
  if (!deeds.includes('cancel')) return helpButton ? <PageFooter main={help} /> : null;
  // Edit takes the main place if it is there and pushes cancel to the second; otherwise cancel is
  // the main button.
  return (
    <PageFooter main={deeds.includes('edit') ? edit : cancel} other={deeds.includes('edit') ? cancel : undefined}>
      {helpButton}
    </PageFooter>
  );
}

const styles = StyleSheet.create({ note: { ...textStyles.small, textAlign: 'center' } });
