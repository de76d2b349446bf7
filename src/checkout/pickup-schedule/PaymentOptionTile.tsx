/*
 * Lists the saved ways to pay, then the tiles that add another, then a retry if the ways couldn't
 * be loaded. The rows come from listPaymentRows and work on the choice passed in, so no selection
 * is held here. Each adding tile has its own condition, and the headings depend on whether there
 * are saved rows.
 */
import { StyleSheet, View } from 'react-native';
import { AddCreditCardTile, AddGiftCardTile, SetUpApplePayTile } from '#/common/cards/AddTiles';
import { ListCard } from '#/common/cells/ListCard';
import { FailedPart } from '#/common/faces/FailedPart';
import { openCardForm } from '#/common/modal/firstCreditCard';
import { AddPhysicalGiftCardFlow, ScreenName } from '#/foundation/constants';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { navigateAction, to } from '#/router/actions';
import { addGiftCardFromAction } from '#/state/actions/giftCards/addGiftCard';
import { getPaymentMethodsAction } from '#/state/actions/pay/paymentMethod';
import { trackAddCreditCard, trackAddGiftCard } from '#/state/analytics/payment';
import { EventHeaderTags, PAYMENT_SCREEN, PICKUP_SCHEDULE_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { listPaymentRows } from './PaymentRows';
import type { PaymentChoice } from './usePayment';

function AddGiftCardRow() {
  const dispatch = useAppDispatch();
  function goToAddGiftCardScreen() {
    trackAddGiftCard({
      component_type: EventHeaderTags.BUTTON,
      component_label: 'add a gift card',
      app_screen_view: PAYMENT_SCREEN,
    });
    // Opens the form and then notes the pickup schedule as the flow that the new card is added
    // from.
    dispatch(navigateAction(to('AddNewCheckoutGiftCard', { from: ScreenName.CHECKOUT, slideUp: true })));
    dispatch(addGiftCardFromAction(AddPhysicalGiftCardFlow.PICKUP_SCHEDULE));
  }
  return <AddGiftCardTile onPress={goToAddGiftCardScreen} />;
}

/**
 * A falsy result from openCardForm ends this without an event. Otherwise one tap is tracked twice,
 * as a button and as a list option.
 */
function goToAddCreditCardScreen() {
  if (!openCardForm(true, ScreenName.CHECKOUT)) return;
  for (const component_type of [EventHeaderTags.BUTTON, EventHeaderTags.LIST_OPTION]) {
    trackAddCreditCard({ app_screen_view: PICKUP_SCHEDULE_SCREEN, component_type });
  }
}

const SectionTitle = ({ children }: { children: string }) => (
  <Text style={textStyles.heading} accessibilityRole="header">
    {children}
  </Text>
);

type Props = {
  choice: PaymentChoice;
  /** Gift cards don't pay for what only adults may buy. */
  canAddGiftCards: boolean;
};

/** What the order is paid with: the customer's own ways, and those that can be added. */
export function PaymentOptionTile({ choice, canAddGiftCards }: Props) {
  // Either ground is enough: payment in the app, or a store that takes gift cards in it. Comparing
  // with true makes a missing store or flag count as no.
  const isOffered = useAppSelector(
    ({ orderingSummary, currentOrder }) =>
      orderingSummary.allowedToPayInApp || currentOrder.currentOrder.store?.inAppPaymentByGiftCardAvailable === true,
  );
  // Until the details are known the limit is 0, and no gift card can be added, as 0 < 0 is false.
  const maxGiftCards = useAppSelector(state => state.checkout.details?.autoReloadProperties?.maxGiftCards ?? 0);
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector(state => state.paymentMethods.error !== null);
  const storeNumber = useAppSelector(state => state.orderingSummary.selectedStore?.storeNumber);
  const { means, wallet } = choice;
  if (!isOffered) return null;

  // Rows of no use are already filtered out, so the length tells whether there is anything to show
  // under the heading.
  const saved = listPaymentRows(choice);
  // With a limit of 5, four saved gift cards leave the tile and the fifth takes it away. A missing
  // list counts as no cards.
  const canAddGiftCard = canAddGiftCards && (means.methods.giftCard?.length ?? 0) < maxGiftCards;
  // Has to name the same conditions as the three tiles below, or a heading could stand over an
  // empty card.
  const canAdd = canAddGiftCard || means.hasInAppCards || wallet.canBeSetUp;
  return (
    <View style={styles.tile}>
      {saved.length > 0 && (
        <>
          <SectionTitle>Select Payment Method:</SectionTitle>
          <Text style={textStyles.small}>Your Saved Payments</Text>
          <ListCard style={styles.card} role="radiogroup" accessibilityLabel="Payment Method">
            {saved}
          </ListCard>
        </>
      )}
      {canAdd && (
        <>
          {saved.length > 0 ? (
            <Text style={textStyles.small}>Add a Payment Method</Text>
          ) : (
            <SectionTitle>Add a Payment Method:</SectionTitle>
          )}
          <ListCard style={styles.card}>
            {canAddGiftCard && <AddGiftCardRow />}
            {means.hasInAppCards && <AddCreditCardTile onPress={goToAddCreditCardScreen} />}
            {wallet.canBeSetUp && <SetUpApplePayTile onPress={wallet.setUp} />}
          </ListCard>
        </>
      )}
      {hasFailed && (
        <FailedPart
          text="We couldn’t update your ways to pay."
          onRetry={() => dispatch(getPaymentMethodsAction(storeNumber))}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { gap: 8, marginTop: gap },
  card: { marginBottom: 8 },
});
