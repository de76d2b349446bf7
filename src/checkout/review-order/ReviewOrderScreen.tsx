/*
 * Decides from the navigation params whether an order is being checked out or was already placed,
 * then shows the order, a loading state or a page that says why there is none. The hooks supply
 * the order with its prices, the loading flag and the error, and these choose among the three. The
 * title takes a detour: it is worked out from the order, written into the params, and read from
 * there by the static navigationOptions.
 */
import { useEffect } from 'react';
import { BackButton } from '#/common/buttons/BackButton';
import { PageArea } from '#/common/faces/PageArea';
import { PageFace } from '#/common/faces/PageFace';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { DeliveryMethods, ReviewType } from '#/foundation/constants';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { unseen } from '#/state/actions/app/common';
import { backToBag } from '#/state/actions/bag/ways';
import { getPaymentMethodsAction } from '#/state/actions/pay/paymentMethod';
import { trackCurbsideBackPress } from '#/state/analytics/pickup';
import { REVIEW_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getOrderTitle } from './orderTitle';
import { ReviewedOrder } from './ReviewedOrder';
import { getShownPaymentType } from './useCheckout';
import { isOrderOf, useOrderPricing, usePlacedOrder } from './useReviewedOrder';

/**
 * Only an explicit RECENT counts as a placed order; a missing or unknown param falls back to
 * checkout.
 */
const getReviewType = (navigation: ScreenProps['navigation']) =>
  navigation.getParam('reviewType') === ReviewType.RECENT ? ReviewType.RECENT : ReviewType.CHECKOUT;

/** The last step of checkout, where the order is placed; and what became of one that was. */
export function ReviewOrderScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const reviewType = getReviewType(navigation);
  const isRecent = reviewType === ReviewType.RECENT;
  // Read from the store ahead of pricing, because the payment type is an argument of
  // useOrderPricing and that hook's own order isn't available yet.
  const known = useAppSelector(state => state.currentOrder.currentOrder);
  const load = usePlacedOrder(navigation, isRecent);
  const pricing = useOrderPricing(navigation, reviewType, getShownPaymentType(navigation, reviewType, known));
  const { order, isLoading, error } = pricing;
  const isShown = isRecent ? isOrderOf(navigation, order) : Boolean(order.orderId);

  // Null is the mark for not loaded, so a response without any methods still counts as loaded and
  // isn't requested again.
  const hasMethods = useAppSelector(state => state.paymentMethods.paymentMethodResponse !== null);
  useEffect(() => {
    // Of a placed order they only tell the card's number.
    if (!hasMethods) dispatch(isRecent ? unseen(getPaymentMethodsAction()) : getPaymentMethodsAction());
  }, [dispatch, hasMethods, isRecent]);

  const title = getOrderTitle(reviewType, order);
  const { setParams } = navigation;
  // navigationOptions is a static function and can't see this component's state, so the params are
  // the only way for the title to reach the header.
  useEffect(() => {
    setParams({ title });
  }, [setParams, title]);

  const face = isRecent ? (
    <PageFace
      picture="warning"
      title="We couldn’t load this order"
      text="It is safe with us. Please try again in a moment."
      button={{ text: 'Try Again', onPress: load, testID: 'try_again_bttn' }}
    />
  ) : (
    <PageFace
      picture="bag"
      title="There’s nothing to review"
      text="This order is no longer in your bag."
      button={{ text: 'Go to Your Bag', onPress: () => dispatch(backToBag), testID: 'go_to_bag_bttn' }}
    />
  );

  // A placed order counts as loading until it is shown or an error arrives, even while isLoading
  // is still false, so the warning doesn't flash up before the request has begun. Checkout goes by
  // isLoading alone.
  return (
    <PageArea isLoading={!isShown && (isLoading || (isRecent && !error))} face={!isShown && face}>
      {isShown && <ReviewedOrder navigation={navigation} reviewType={reviewType} pricing={pricing} />}
    </PageArea>
  );
}

// Runs outside the component and has only the params to go by. Until the effect above has set a
// title, the empty default makes it fall back to the title of an order with no details.
ReviewOrderScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => {
  const isCurbside = navigation.getParam('deliveryMethod') === DeliveryMethods.CURBSIDE;
  return {
    headerTitle: (
      <ToolbarTitle>{navigation.getParam('title', '') || getOrderTitle(getReviewType(navigation), {})}</ToolbarTitle>
    ),
    headerLeft: (
      <BackButton
        appScreenName={REVIEW_ORDER_SCREEN}
        extendBackButtonPress={
          isCurbside ? trackCurbsideBackPress({ app_screen_view: REVIEW_ORDER_SCREEN }) : undefined
        }
      />
    ),
  };
};
