import { getPaymentType } from '#/foundation/commonUtils';
import { PaymentType, ReviewType } from '#/foundation/constants';
import type { Navigation } from '#/router/types';
import { trackLinkListOption } from '#/state/analytics/payment';
import { REVIEW_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { goToPickupSchedule } from './orderErrorStep';
import { useCheckout } from './useCheckout';
import type { useOrderPricing } from './useReviewedOrder';

export type ReviewPageProps = {
  navigation: Navigation;
  reviewType: ReviewType;
  pricing: ReturnType<typeof useOrderPricing>;
};

/** What the cards of the page and the bar below them have in common. */
export function useReviewPage({ navigation, reviewType, pricing }: ReviewPageProps) {
  const dispatch = useAppDispatch();
  const decided = useCheckout(navigation, reviewType, pricing.order);
  const { paymentType } = decided.checkout;
  const isPaidInApp = paymentType !== PaymentType.IN_STORE;
  const hasRewards = useAppSelector(state => state.currentOrder.inBagOffers.length > 0) && isPaidInApp;

  const editSchedule = (label: string, detail?: string) => () => {
    trackLinkListOption({
      app_screen_view: REVIEW_ORDER_SCREEN,
      component_container_label: label,
      component_container_label_2: detail,
      component_label: 'edit',
    });
    dispatch(goToPickupSchedule());
  };

  return {
    navigation,
    reviewType,
    pricing,
    order: pricing.order,
    ...decided,
    isCheckout: reviewType === ReviewType.CHECKOUT,
    isPaidInApp,
    hasRewards,
    editPickupTime: editSchedule('your pick-up time'),
    editPaymentType: editSchedule('pay using', getPaymentType(paymentType)),
  };
}

export type ReviewPage = ReturnType<typeof useReviewPage>;
