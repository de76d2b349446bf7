/*
 * Turns a press on the button into the way to the review. The press may first meet an age warning
 * or a dialog about a gift card's balance, and both lead back to the same last step. That step
 * checks the pickup time again, fixes the payment, reports the choices and opens either the trip
 * options or the review. Time and payment come from the hooks that the screen already uses, and
 * one config made from them serves both the report and the next screen.
 */
import { useLeadingEdge } from '#/common/hooks/debounce';
import { getPaymentMethodText } from '#/foundation/commonUtils';
import { ASAP, DelayValue, DeliveryMethods, InsufficientFund, PaymentType } from '#/foundation/constants';
import { getPromoCode } from '#/foundation/orderingHelpers';
import { to } from '#/router/actions';
import type { Navigation } from '#/router/types';
import { openModalAction } from '#/state/actions/app/modal';
import { setOrderCheckoutUserSelectionAction } from '#/state/actions/bag/order';
import type { ReviewOrderConfig } from '#/state/actions/checkout/checkoutChoice';
import { trackAddPaymentInfo } from '#/state/analytics/checkout';
import { createAddPaymentInfoEventObject } from '#/state/analytics/checkoutEventObjects';
import { getDeliveryMethod, STEP_CHECK_OUT_OPTIONS_SELECTION } from '#/state/analytics/customerData';
import { segmentCheckoutStepCompleted } from '#/state/analytics/customerDataOrder';
import { trackNextPress } from '#/state/analytics/interactions';
import { getPickupMethod } from '#/state/analytics/pickup';
import { CURRENCY, PICKUP_SCHEDULE_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { DELIVERY_TIME, getTimeLabel } from '../getTimeLabel';
import { openReviewAction } from '../openReview';
import { askToReload, mayTipExceedBalance } from './payments';
import type { PaymentChoice } from './usePayment';
import type { usePickup } from './usePickup';

/** Records what was chosen. */
function useReport() {
  // Hooks can't run inside a press, so the values are read while rendering, and the function below
  // reports them as they were then.
  const { currentOrder: order, inBagOffers } = useAppSelector(state => state.currentOrder);
  const storeId = useAppSelector(state => state.orderingSummary.selectedStore?.storeId);
  const category = useAppSelector(state => state.menu.parentSelectedCategoryName);

  return (config: ReviewOrderConfig) => {
    trackNextPress({ app_screen_view: PICKUP_SCHEDULE_SCREEN });
    segmentCheckoutStepCompleted(
      {
        fulfillmentMethod: getDeliveryMethod(config.deliveryMethod),
        storeNumber: storeId ?? undefined,
        orderId: order.orderId ?? undefined,
        step: STEP_CHECK_OUT_OPTIONS_SELECTION,
        screen: PICKUP_SCHEDULE_SCREEN,
      },
      { paymentMethod: getPaymentMethodText(config.paymentType), timeOfDay: getTimeLabel(config) },
    );
    // Several offers become one text with commas between them, and none an empty one.
    trackAddPaymentInfo(
      {
        store_number: order.storeNumber ?? '',
        fulfillment_method: getDeliveryMethod(order.deliveryMethod),
        pickup_option: getPickupMethod(config.deliveryMethod),
        value: order.totalPrice ?? 0,
        currency: CURRENCY,
        reward_offer: inBagOffers.map(({ description }) => description).join(','),
        coupon: getPromoCode(order),
        payment_type: Number(order.paymentType ?? PaymentType.INVALID),
        parent_caterogy: category ?? '',
      },
      createAddPaymentInfoEventObject(order.menuItems),
    );
  };
}

/**
 * The results are handed in because each hook keeps its choice in its own state: a second call
 * here would know nothing of the customer's taps.
 */
type Options = { navigation: Navigation; pickup: ReturnType<typeof usePickup>; choice: PaymentChoice };

/** Leads from time and payment to the review, past what a customer should know before. */
export function useNextStep({ navigation, pickup: { pickup, time, check, isPaidInStore }, choice }: Options) {
  const dispatch = useAppDispatch();
  const order = useAppSelector(state => state.currentOrder.currentOrder);
  const deliveryMethod = useAppSelector(state => state.orderSetup.deliveryMethod);
  const report = useReport();
  // A default that nobody has chosen for this order has no part in it.
  const payment = isPaidInStore ? undefined : choice.payment;

  // -1 means no such card, so a wallet has -1 in both places. Without a payment the type is
  // `IN_STORE`, and a pickup without a time of its own is sent as "ASAP".
  const getConfig = (): ReviewOrderConfig => ({
    giftCardID: payment?.paymentType === PaymentType.GIFT_CARD ? payment.card.giftCardID : -1,
    userPaymentSourceId: payment?.paymentType === PaymentType.INAPP_CREDIT_CARD ? payment.card.userPaymentSourceId : -1,
    paymentType: payment?.paymentType ?? PaymentType.IN_STORE,
    pickup,
    deliveryMethod,
    isPayNow: navigation.getParam('isPayNow', false),
    deliveryDateTime: time?.format(DELIVERY_TIME) ?? ASAP,
  });

  function goOn() {
    // Comes first, since a warning may have stayed open until the chosen time had passed. On a
    // failure `check` itself shows the trouble and loads the times anew; nothing is settled,
    // reported or opened.
    if (!check()) return;
    // From here on the payment is a choice, so a card added later doesn't put the default in
    // doubt.
    choice.settle();
    const config = getConfig();
    report(config);
    // Curbside has a step in between, which gets the config to carry on. The pickup is also
    // stored, so that it is found again when the customer comes back.
    if (deliveryMethod === DeliveryMethods.CURBSIDE) {
      dispatch(setOrderCheckoutUserSelectionAction({ pickup: config.pickup }));
      navigation.navigate(to('TripOptions', { config }));
      return;
    }
    dispatch(openReviewAction(order, config));
  }

  // The first press acts at once; a quick second one must not open the next screen twice.
  return useLeadingEdge(() => {
    // Nothing is checked or reported yet. That happens in `goOn`, once the warning is dismissed.
    if (deliveryMethod === DeliveryMethods.IN_APP_DELIVERY && order.hasAgeRestrictedMenuItems) {
      navigation.navigate(to('AgeRestrictionWarning', { onDismiss: goOn, slideUp: true }));
      return;
    }
    // Only a gift card can run short. If the order is paid in the store there is no payment here,
    // and so no dialog.
    const card = payment?.paymentType === PaymentType.GIFT_CARD ? payment.card : undefined;
    // With a delivery of 20.00 and tips of 10, 15, 20 and 0 percent, the last but one gives 4.00:
    // a card with 23.00 brings up the dialog, one with 24.00 doesn't. Nor does an unknown balance.
    if (!card || !mayTipExceedBalance(card, order)) return goOn();
    // The customer may go on with too little, as the tip isn't settled yet. `goOn` is handed over
    // uncalled and runs only if they choose to check out.
    dispatch(
      openModalAction(
        'CONFIRMATION_MODAL',
        {
          title: InsufficientFund.insufficientFundTitle,
          content: InsufficientFund.insufficientFundDescription,
          closeText: 'Reload',
          dismissText: 'Check Out',
          action: askToReload(card),
          // The back button only closes the dialog.
          onDismissFunction: goOn,
        },
        { hasBlurredBackground: false },
      ),
    );
  }, DelayValue.TWO_SECOND);
}
