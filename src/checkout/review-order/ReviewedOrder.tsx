import { StyleSheet, View } from 'react-native';
import { CustomKeyboardAwareScrollView } from '#/common/fields/CustomKeyboardAwareScrollView';
import { OrderNotes } from '#/common/order/OrderNotes';
import { formatCurrency } from '#/foundation/formatters';
import { flex1 } from '#/foundation/layout';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { backToBag } from '#/state/actions/bag/ways';
import { trackEditOrder } from '#/state/analytics/checkout';
import { trackAction } from '#/state/analytics/interactions';
import { REVIEW_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import { OrderButtonContainerView } from './OrderButtonContainerView';
import { OrderErrorHeaders } from './OrderErrorHeaders';
import { OrderLines } from './OrderLines';
import { OrderMap } from './OrderMap';
import { Card, GivingCards, HandoverCard, RewardsCard, SumCard } from './ReviewCards';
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
  const placeOrder = usePlaceOrder({
    balance: page.cards.giftCard?.balance ?? 0,
    editPaymentType: page.editPaymentType,
  });
  const placed = usePlacedOrderDeeds(order, navigation, checkout.callback);

  function editBag() {
    trackEditOrder({ app_screen_view: REVIEW_ORDER_SCREEN, component_label: 'edit order' });
    trackAction('review_order_edit_order', { action: 'edit_order', app_screen_view: REVIEW_ORDER_SCREEN });
    dispatch(backToBag);
  }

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
  const { order, isCheckout, hasRewards } = page;
  return (
    <View style={flex1}>
      {isCheckout && hasRewards && <RewardBanner />}
      <CustomKeyboardAwareScrollView style={flex1} contentContainerStyle={styles.page}>
        {!isCheckout && <OrderErrorHeaders order={order} />}
        {isCheckout && !hasRewards && Boolean(order.totalDiscount) && <DiscountAppliedBanner />}
        <OrderMap order={order} />
        <HandoverCard page={page} />
        <Card>
          <OrderLines order={order} reviewType={page.reviewType} />
        </Card>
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
  sum: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
});
