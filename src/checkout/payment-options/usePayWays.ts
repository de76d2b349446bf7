import { useEffect, useEffectEvent } from 'react';
import { useOnce } from '#/common/hooks/useOnce';
import { CheckoutPaymentOption, PaymentType, ReviewType } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { calculateTotalTax } from '#/foundation/orderItemHelpers';
import { getPromoCode } from '#/foundation/orderingHelpers';
import { to } from '#/router/actions';
import type { Navigation } from '#/router/types';
import { openModalAction } from '#/state/actions/app/modal';
import { clearCheckoutCachedDataAction, setOrderCheckoutUserSelectionAction } from '#/state/actions/bag/order';
import { isTaxKnown } from '#/state/actions/bag/orderRecord';
import { checkoutPayNowAction } from '#/state/actions/checkout/checkoutFlow';
import { getCreditCardsAction } from '#/state/actions/pay/creditCard';
import { trackBagIssue } from '#/state/analytics/bag';
import { DeliverySegmentOptions, STEP_HOW_WOULD_YOU_LIKE_TO_PAY } from '#/state/analytics/customerData';
import { segmentCheckoutStepViewed } from '#/state/analytics/customerDataOrder';
import { trackHowToPayActivity, trackUserPaymentMethodActivity } from '#/state/analytics/payment';
import { CHECKOUT_PAYMENT_OPTIONS_SCREEN, PAYMENT_METHOD } from '#/state/analytics/vocabulary';
import { navigateToPickupScheduleScreen } from '#/state/epics/checkout/checkoutSteps';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { choosesTimeInStore, isPayNowAvailable } from './openWays';

const { PAY_NOW, PAY_AT_STORE } = CheckoutPaymentOption;

const useOrder = () => useAppSelector(state => state.currentOrder.currentOrder);

function useStoreDetails() {
  const store = useAppSelector(state => state.orderingSummary.selectedStore);
  const { storeId, isInStorePaymentAvailable = false, isTimeOfDayOrderingAvailable = false } = store ?? {};
  return `stid:${storeId}|pist:${isInStorePaymentAvailable}|todt:${isTimeOfDayOrderingAvailable}`;
}

/** Tells of the visit, and of the reason when the app can't take the money. */
export function usePayWaysReports() {
  const order = useOrder();
  const store_details = useStoreDetails();
  const storeId = useAppSelector(state => state.orderingSummary.selectedStore?.storeId);
  const isPayNowRuledOut = !useAppSelector(state => isPayNowAvailable(state.orderingSummary)) || !isTaxKnown(order);

  useOnce(() => {
    const app_screen_view = CHECKOUT_PAYMENT_OPTIONS_SCREEN;
    trackHowToPayActivity({ action: 'start', app_screen_view, store_details }, order.menuItems);
    segmentCheckoutStepViewed({
      fulfillmentMethod: DeliverySegmentOptions.INSTORE,
      storeNumber: order.storeNumber ?? undefined,
      orderId: order.orderId ?? undefined,
      step: STEP_HOW_WOULD_YOU_LIKE_TO_PAY,
      screen: CHECKOUT_PAYMENT_OPTIONS_SCREEN,
    });
  });

  const tellOfIssue = useEffectEvent(() =>
    trackBagIssue({
      bag_issue: 'pay_in_app_unavailable',
      store_id: storeId ?? undefined,
      app_screen_view: PAYMENT_METHOD,
      continue: 'yes',
    }),
  );
  useEffect(() => {
    if (isPayNowRuledOut) tellOfIssue();
  }, [isPayNowRuledOut]);
}

/** Leads on, by the way that the customer wants to pay. */
export function usePayWays(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const order = useOrder();
  const store_details = useStoreDetails();
  const summary = useAppSelector(state => state.orderingSummary);
  const deliveryMethod = useAppSelector(state => state.orderSetup.deliveryMethod);
  const hasRewards = useAppSelector(state => state.currentOrder.inBagOffers.length > 0);

  const tellOfChoice = (payment_location: 'in app' | 'in store') =>
    trackUserPaymentMethodActivity(
      'how_to_pay',
      {
        payment_location,
        action: 'complete',
        app_screen_view: PAYMENT_METHOD,
        store_details,
        discount_total: order.totalDiscount ?? undefined,
        fee_total: calculateTotalTax(order),
        promo_code: getPromoCode(order),
      },
      order.menuItems,
    );

  function payNow() {
    tellOfChoice('in app');
    captureSentryBreadcrumb('Checkout with Pay in app', USER_ACTION_BUTTON_CLICK);
    dispatch(setOrderCheckoutUserSelectionAction({ paymentMethod: PAY_NOW }));
    dispatch(getCreditCardsAction());
    dispatch(checkoutPayNowAction({ deliveryMethod, isPayNow: true, resetInAppCard: true }));
  }

  /** What was chosen for a payment in the app no longer counts. */
  function payAtStore() {
    tellOfChoice('in store');
    captureSentryBreadcrumb('async_action_onPayWhenIGetTherePress', APPLICATION_ACTION);
    dispatch(clearCheckoutCachedDataAction());
    dispatch(setOrderCheckoutUserSelectionAction({ paymentMethod: PAY_AT_STORE }));
    const paymentType = PaymentType.IN_STORE;
    if (choosesTimeInStore(summary)) {
      dispatch(navigateToPickupScheduleScreen({ paymentType }));
      return;
    }
    const { orderId, storeNumber, transactionIdToDisplay: displayOrderId } = order;
    const params = { orderId, storeNumber, displayOrderId, paymentType, reviewType: ReviewType.CHECKOUT };
    navigation.navigate(to('ReviewOrder', params));
  }

  /** Rewards and discounts are only taken off in the app. */
  function askBeforePayingAtStore() {
    const losesRewards = (isPayNowAvailable(summary) && hasRewards) || (order.totalDiscount ?? 0) > 0;
    if (!losesRewards) return payAtStore();
    dispatch(
      openModalAction(
        'CHECKOUT_REWARD_REDEMPTION_WARNING_MODAL',
        { continueAction: payAtStore, payNowAction: payNow },
        { hasBlurredBackground: false },
      ),
    );
  }

  return { [PAY_NOW]: payNow, [PAY_AT_STORE]: askBeforePayingAtStore };
}
