/*
 * Lays out the whole review page, for checkout and for a placed order alike. useReviewPage gathers
 * everything into one page object, which is handed to the cards and to the bar, so they all work
 * from the same order, prices and checkout choices. The cards scroll, while the bar with the sum
 * and the buttons stays below them. From the bar, control goes to placing the order, to the deeds
 * for a placed one, back to the bag, or to asking for the price again.
 */
import { StyleSheet, View } from 'react-native';
import { CustomKeyboardAwareScrollView } from '#/common/fields/CustomKeyboardAwareScrollView';
import { OrderNotes } from '#/common/order/OrderNotes';
import { formatCurrency } from '#/foundation/formatters';
import { isDelivery } from '#/foundation/isDelivery';
import { flex1, isLowPhone } from '#/foundation/layout';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { backToBag } from '#/state/actions/bag/ways';
import { trackEditOrder } from '#/state/analytics/checkout';
import { trackAction } from '#/state/analytics/interactions';
import { REVIEW_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { isRewardApplied } from '#/state/reducers/bag/rewardsInBag';
import { OrderButtonContainerView } from './OrderButtonContainerView';
import { OrderErrorHeaders } from './OrderErrorHeaders';
import { OrderLines } from './OrderLines';
import { OrderMap } from './OrderMap';
import { Card, GivingCards, HandoverCard, RewardsCard, StoreCard, SumCard } from './ReviewCards';
import { DiscountAppliedBanner, RewardBanner } from './RewardBanner';
import { usePlacedOrderDeeds } from './usePlacedOrderDeeds';
import { usePlaceOrder } from './usePlaceOrder';
import { type ReviewPage, type ReviewPageProps, useReviewPage } from './useReviewPage';

/** Beside the button at all times, however long the order is. */
const Sum = ({ total, isPaidInApp }: { total: number; isPaidInApp: boolean }) => (
  <View style={styles.sum} accessible accessibilityLabel={`You pay ${formatCurrency(total)}`}>
    <Text style={textStyles.small}>{isPaidInApp ? 'You pay' : 'You pay in the store'}</Text>
    <Text style={textStyles.heading}>{formatCurrency(total)}</Text>
  </View>
);

function Bar({ page }: { page: ReviewPage }) {
  const { navigation, reviewType, pricing, order, checkout, isCheckout, isPaidInApp } = page;
  const { isLoading, isPriced, error, priceWith, appliedCodes } = pricing;
  const dispatch = useAppDispatch();
  // This hook and the next run in both modes, since hooks can't be called conditionally; which of
  // their results is used depends on the review type and on the button pressed.
  const placeOrder = usePlaceOrder({
    balance: page.cards.giftCard?.balance,
    editPaymentType: page.editPaymentType,
  });
  const placed = usePlacedOrderDeeds(order, navigation, checkout.callback);

  // Serves checkout only, by going back to the bag; a placed order is edited through placed.edit
  // instead.
  function editBag() {
    trackEditOrder({ app_screen_view: REVIEW_ORDER_SCREEN, component_label: 'edit order' });
    trackAction('review_order_edit_order', { action: 'edit_order', app_screen_view: REVIEW_ORDER_SCREEN });
    dispatch(backToBag);
  }

  // An order without a price counts as still pricing even after the request has ended. With
  // isPriced false, isLoading false and an error, isPricing stays true and a retry is offered;
  // while a request is running, the retry is withheld. The retry passes the codes already applied,
  // so they aren't dropped from the new price.
  return (
    <OrderButtonContainerView
      order={order}
      reviewType={reviewType}
      paymentType={checkout.paymentType}
      isPricing={isLoading || !isPriced}
      onPriceAgain={!isPriced && !isLoading && error ? () => priceWith(appliedCodes) : undefined}
      onSubmitOrderPress={() => placeOrder(checkout)}
      onEditOrderPress={isCheckout ? editBag : placed.edit}
      placed={placed}
    >
      <Sum total={checkout.bill.total} isPaidInApp={isPaidInApp} />
    </OrderButtonContainerView>
  );
}

/** The whole order on one page, with all that can still be decided. */
export function ReviewedOrder(props: ReviewPageProps) {
  const page = useReviewPage(props);
  const { order, isCheckout, isPaidInApp } = page;
  // Time, payment and the first item come first there.
  const isLow = isLowPhone() && isCheckout && !isDelivery(order);
  // The selector has to stay on the left of the &&. On the right it would be skipped whenever
  // isPaidInApp is false, and the order of hooks would change between renders.
  const hasReward = useAppSelector(isRewardApplied) && isPaidInApp;
  // On a low phone the map moves below the order lines and brings StoreCard with it; hasStore is
  // then false, which tells HandoverCard that the store has its place elsewhere. RewardBanner
  // stands outside the scroll view and stays in sight, while the discount banner scrolls away and
  // gives way to a reward.
  return (
    <View style={flex1}>
      {isCheckout && isPaidInApp && <RewardBanner />}
      <CustomKeyboardAwareScrollView style={flex1} contentContainerStyle={styles.page}>
        {!isCheckout && <OrderErrorHeaders order={order} />}
        {isCheckout && !hasReward && Boolean(order.totalDiscount) && <DiscountAppliedBanner />}
        {!isLow && <OrderMap order={order} />}
        <HandoverCard page={page} hasStore={!isLow} />
        <Card>
          <OrderLines order={order} reviewType={page.reviewType} />
        </Card>
        {isLow && (
          <View style={styles.place}>
            <OrderMap order={order} />
            <StoreCard page={page} />
          </View>
        )}
        <GivingCards page={page} />
        <RewardsCard page={page} />
        <SumCard page={page} />
        <OrderNotes order={order} />
      </CustomKeyboardAwareScrollView>
      <Bar page={page} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: gap },
  place: { marginTop: gap },
  sum: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
});
