/*
 * Ties the pickup schedule page's loading and analytics to its visits. When a visit begins, old
 * card news is cleared, payment methods and checkout details are loaded, and the checkout step is
 * reported; when it resumes, only the loading runs again. While the page is up, a change of the
 * dismissed flag in the analytics state is taken as a gift card added, which is reported and then
 * cleared for the next one.
 */
import { useChange } from '#/common/hooks/useChange';
import { usePhonePlace } from '#/common/hooks/usePhonePlace';
import type { Navigation } from '#/router/types';
import { useVisit } from '#/router/useVisit';
import { unseen } from '#/state/actions/app/common';
import { analyticResetAction } from '#/state/actions/app/modal';
import { getCheckoutDetailsAction } from '#/state/actions/pay/checkoutDetails';
import { resetInAppCreditCardAction } from '#/state/actions/pay/creditCard';
import { getPaymentMethodsAction } from '#/state/actions/pay/paymentMethod';
import { getDeliveryMethod, STEP_CHECK_OUT_OPTIONS_SELECTION } from '#/state/analytics/customerData';
import { segmentCheckoutStepViewed } from '#/state/analytics/customerDataOrder';
import { trackUserPaymentSetupAction } from '#/state/analytics/payment';
import { PICKUP_SCHEDULE_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** What the page needs to know, and tells, when it opens. */
export function useScheduleVisit(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const order = useAppSelector(state => state.currentOrder.currentOrder);
  const deliveryMethod = useAppSelector(state => state.orderSetup.deliveryMethod);
  const storeNumber = useAppSelector(state => state.orderingSummary.selectedStore?.storeNumber);
  const { paymentMethodResponse, error } = useAppSelector(state => state.paymentMethods);
  usePhonePlace(PICKUP_SCHEDULE_SCREEN);

  // After a failed load, a card that was just added may be missing.
  const hasMethods = paymentMethodResponse !== null && error === null;
  // Only built here; load and the change handler below each dispatch it, for the store number of
  // the current render.
  const loadMethods = getPaymentMethodsAction(storeNumber);

  // Payment methods are skipped while a good response is held, but the checkout details are asked
  // for on each call.
  function load() {
    if (!hasMethods) dispatch(loadMethods);
    dispatch(getCheckoutDetailsAction());
  }
  function open() {
    // Only a card that is added from here on is news.
    dispatch(analyticResetAction());
    // Without the parameter the default is false, and a card entered in the app stays.
    if (navigation.getParam('resetInAppCard', false)) dispatch(resetInAppCreditCardAction());
    load();
    segmentCheckoutStepViewed({
      fulfillmentMethod: getDeliveryMethod(deliveryMethod),
      storeNumber: order.storeNumber ?? undefined,
      orderId: order.orderId ?? undefined,
      step: STEP_CHECK_OUT_OPTIONS_SELECTION,
      screen: PICKUP_SCHEDULE_SCREEN,
    });
  }
  useVisit(navigation, { begin: open, resume: load });

  // No response, no gift card list and an empty list all count as false.
  const hasGiftCards = useAppSelector(
    state => (state.paymentMethods.paymentMethodResponse?.paymentMethods.giftCard?.length ?? 0) > 0,
  );
  useChange(
    useAppSelector(state => state.analytics.isDismissed),
    wasCardAdded => {
      // A change back to false ends here, so clearing the flag is not reported as another card.
      if (!wasCardAdded) return;
      trackUserPaymentSetupAction({
        app_screen_view: PICKUP_SCHEDULE_SCREEN,
        action: 'complete',
        payment_method_setup: 'gift card',
        gift_card_setup: hasGiftCards,
      });
      dispatch(analyticResetAction());
      if (!hasMethods) dispatch(unseen(loadMethods));
    },
  );
}
