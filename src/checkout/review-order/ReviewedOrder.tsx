import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomKeyboardAwareScrollView } from '../../common/CustomKeyboardAwareScrollView';
import { colors } from '../../foundation/colors';
import { getPaymentType } from '../../foundation/commonUtils';
import { DeliveryMethods, PaymentType, ReviewType } from '../../foundation/constants';
import { formatCurrency } from '../../foundation/formatters';
import { flex1 } from '../../foundation/layout';
import { cardRadius, gap, sideMargin, textStyles } from '../../foundation/scale';
import { Text } from '../../foundation/Text';
import type { Navigation } from '../../router/types';
import { deselectOfferFromReviewOrderAction } from '../../state/actions/orderRewards';
import { trackEditOrder } from '../../state/analytics/checkout';
import { trackAction } from '../../state/analytics/interactions';
import { trackLinkListOption } from '../../state/analytics/payment';
import { REVIEW_ORDER_SCREEN } from '../../state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { isDelivery } from './bill';
import { OrderBagRewardsSection } from './OrderBagRewardsSection';
import { OrderButtonContainerView } from './OrderButtonContainerView';
import { OrderErrorHeaders } from './OrderErrorHeaders';
import { OrderHandover } from './OrderHandover';
import { OrderHelpState } from './OrderHelpState';
import { OrderLines } from './OrderLines';
import { OrderMap } from './OrderMap';
import { OrderNotes } from './OrderNotes';
import { goToBag, goToPickupSchedule } from './orderErrorStep';
import { PaymentSection } from './PaymentSection';
import { PriceSummary } from './PriceSummary';
import { PromoCodeArea } from './PromoCodeArea';
import { ReviewOrderDeliveryTile } from './ReviewOrderDeliveryTile';
import { ReviewOrderDonationSelectorView } from './ReviewOrderDonationSelectorView';
import { ReviewOrderTipTile } from './ReviewOrderTipTile';
import { DiscountAppliedBanner, RewardBanner } from './RewardBanner';
import { nextSection } from './Section';
import { TripOptionsList } from './TripOptionsList';
import { useCheckout } from './useCheckout';
import { usePlacedOrderDeeds } from './usePlacedOrderDeeds';
import { usePlaceOrder } from './usePlaceOrder';
import { usePromoCode } from './usePromoCode';
import type { useOrderPricing } from './useReviewedOrder';

const Card = ({ children }: { children: ReactNode }) => <View style={styles.card}>{children}</View>;

type Props = { navigation: Navigation; reviewType: ReviewType; pricing: ReturnType<typeof useOrderPricing> };

/** The whole order on one page, with all that can still be decided. */
export function ReviewedOrder({ navigation, reviewType, pricing }: Props) {
  const dispatch = useAppDispatch();
  const { order, isLoading, isPriced, error, priceWith, appliedCodes, getPricing } = pricing;
  const isCheckout = reviewType === ReviewType.CHECKOUT;
  const { checkout, choices, cards, always } = useCheckout(navigation, reviewType, order);
  const { bill, paymentType, wishes } = checkout;
  const isPaidInApp = paymentType !== PaymentType.IN_STORE;

  const hasRewards = useAppSelector(state => state.currentOrder.inBagOffers.length > 0) && isPaidInApp;
  const promo = usePromoCode(priceWith);

  const editSchedule = (label: string, detail?: string) => () => {
    trackLinkListOption({
      app_screen_view: REVIEW_ORDER_SCREEN,
      component_container_label: label,
      component_container_label_2: detail,
      component_label: 'edit',
    });
    dispatch(goToPickupSchedule());
  };
  const editPaymentType = editSchedule('pay using', getPaymentType(paymentType));

  const placeOrder = usePlaceOrder({ balance: cards.giftCard?.balance ?? 0, editPaymentType });
  const placed = usePlacedOrderDeeds(order, navigation, checkout.callback);

  function editBag() {
    trackEditOrder({ app_screen_view: REVIEW_ORDER_SCREEN, component_label: 'edit order' });
    trackAction('review_order_edit_order', { action: 'edit_order', app_screen_view: REVIEW_ORDER_SCREEN });
    dispatch(goToBag());
  }

  const tripOptions = isCheckout && checkout.curbsideOptions ? checkout.curbsideOptions.tripOptions : order.tripOptions;
  return (
    <View style={flex1}>
      {isCheckout && hasRewards && <RewardBanner />}
      <CustomKeyboardAwareScrollView style={flex1} contentContainerStyle={styles.page}>
        {!isCheckout && <OrderErrorHeaders order={order} />}
        {isCheckout && !hasRewards && Boolean(order.totalDiscount) && <DiscountAppliedBanner />}
        <OrderMap order={order} />
        <Card>
          {isDelivery(order) ? (
            <ReviewOrderDeliveryTile
              order={order}
              isInCheckoutMode={isCheckout}
              wishes={wishes}
              onChangeDeliveryInstructions={choices.setWishes}
            />
          ) : (
            <OrderHandover
              order={order}
              reviewType={reviewType}
              paymentType={paymentType}
              pickup={checkout.pickup}
              onDeliveryEditPress={() =>
                navigation.navigate({ routeName: 'OrderStorePickupCheckout', key: 'OrderStorePickupCheckout' })
              }
              onPickupEditPress={editSchedule('your pick-up time')}
            />
          )}
          <PaymentSection
            paymentType={paymentType}
            reviewType={reviewType}
            order={order}
            cards={cards}
            always={always}
            onEditPress={isCheckout ? editPaymentType : undefined}
          />
          {order.deliveryMethod === DeliveryMethods.CURBSIDE && (
            <TripOptionsList
              style={nextSection}
              tripOptions={tripOptions}
              onEditPress={isCheckout ? () => navigation.goBack() : undefined}
            />
          )}
        </Card>
        <Card>
          <OrderLines order={order} reviewType={reviewType} />
        </Card>
        {isCheckout && isDelivery(order) && order.suggestedTipsPercentage.length > 0 && (
          <Card>
            <ReviewOrderTipTile order={order} selectedTip={choices.tip} onChangeSelectedTip={choices.setTip} />
          </Card>
        )}
        {bill.isDonationOffered && (
          <Card>
            <ReviewOrderDonationSelectorView
              donationAmount={bill.offeredDonation}
              isDonating={bill.donation > 0}
              onDonationSelectionChange={choices.setIsDonating}
            />
          </Card>
        )}
        {hasRewards && (
          <View style={styles.rewards}>
            <OrderBagRewardsSection
              flow={reviewType}
              onRemovePress={offer => dispatch(deselectOfferFromReviewOrderAction(offer, getPricing(appliedCodes)))}
            />
          </View>
        )}
        <Card>
          <PromoCodeArea
            order={order}
            onRemovePromoCodePress={isCheckout ? promo.remove : undefined}
            onHavePromoCodePress={isCheckout && isPaidInApp ? promo.enter : undefined}
          />
          <PriceSummary order={order} bill={bill} />
          {!isCheckout && <OrderHelpState order={order} />}
        </Card>
        <OrderNotes order={order} />
      </CustomKeyboardAwareScrollView>
      <OrderButtonContainerView
        order={order}
        reviewType={reviewType}
        paymentType={paymentType}
        isPricing={isLoading || !isPriced}
        onPriceAgain={!isPriced && !isLoading && error ? () => priceWith(appliedCodes) : undefined}
        onSubmitOrderPress={() => placeOrder(checkout)}
        onEditOrderPress={isCheckout ? editBag : placed.edit}
        placed={placed}
      >
        <View style={styles.total} accessible accessibilityLabel={`You pay ${formatCurrency(bill.total)}`}>
          <Text style={textStyles.small}>{isPaidInApp ? 'You pay' : 'You pay in the store'}</Text>
          <Text style={textStyles.heading}>{formatCurrency(bill.total)}</Text>
        </View>
      </OrderButtonContainerView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: gap },
  total: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  rewards: { marginHorizontal: sideMargin, marginTop: gap },
  card: {
    marginHorizontal: sideMargin,
    marginTop: gap,
    paddingHorizontal: 16,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
});
