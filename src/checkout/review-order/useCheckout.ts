/*
 * Gathers what the order page shows and what is sent when the order is placed, so that both come
 * from one Checkout. Navigation parameters say how the customer wants to pay and when to pick up,
 * the store holds the saved cards and the location, and useCheckoutChoices holds what is decided
 * on the page. A recent order brings its own payment type, and outside checkout the bill is read
 * from the order, not made anew.
 */
import { usePhonePlace } from '#/common/hooks/usePhonePlace';
import { makeBill, readBill } from '#/common/order/bill';
import { readDeliveryWishes } from '#/common/order/deliveryWishes';
import { getPaymentType } from '#/foundation/commonUtils';
import { PaymentType, ReviewType } from '#/foundation/constants';
import type { Navigation } from '#/router/types';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import { NOT_CHOSEN } from '#/state/actions/checkout/checkoutChoice';
import { trackToggleListOption } from '#/state/analytics/payment';
import { REVIEW_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { useAppSelector } from '#/state/hooks';
import { getOrderErrorStep } from './orderErrorStep';
import { findCards, isDefaultPayment, readPaymentType } from './payment';
import type { Checkout } from './submission';
import { useCheckoutChoices } from './useCheckoutChoices';
import { useWalletCard } from './useWalletCard';

/** At checkout the page is told; a placed order knows it by itself. */
export const getShownPaymentType = (navigation: Navigation, reviewType: ReviewType, order: OrderRecord) =>
  readPaymentType(reviewType === ReviewType.RECENT ? order.paymentType : navigation.getParam('paymentType'));

/** The order with all that the customer has chosen for it: what the page shows, and what is sent. */
export function useCheckout(navigation: Navigation, reviewType: ReviewType, order: OrderRecord) {
  const choices = useCheckoutChoices();
  const isCheckout = reviewType === ReviewType.CHECKOUT;
  const paymentType = getShownPaymentType(navigation, reviewType, order);

  const methods = useAppSelector(state => state.paymentMethods.paymentMethodResponse?.paymentMethods);
  // Without parameters the ids are 0 and -1, not undefined, and they go into the checkout like
  // that. For the gift card, findCards then tries the order's tenderId.
  const ids = {
    giftCardId: navigation.getParam('giftCardId', 0),
    userPaymentSourceId: navigation.getParam('userPaymentSourceId', -1),
  };
  const cards = findCards(methods, ids, order.tenderId);
  // The stored default is compared at checkout only; on other review types this is false.
  const isDefault = isCheckout && isDefaultPayment(paymentType, order, cards);

  const isMobilePayEnabled = useAppSelector(state => state.orderingSummary.isMobilePayEnabled);
  const hasWalletCard = useWalletCard();
  const cardCount = (methods?.giftCard?.length ?? 0) + (methods?.creditCards?.length ?? 0);
  // Paying the same way every time is worth offering only where there is a choice. One gift card
  // and one credit card make a cardCount of 2, which is enough; a single saved card needs a usable
  // wallet card beside it.
  const hasChoice = (isMobilePayEnabled && hasWalletCard) || cardCount > 1;

  const { isDefaultPaymentSelected: isWanted, setIsDefaultPaymentSelected } = choices;
  // isWanted still holds the state before the tap, so a tap that switches the option off is
  // tracked as 'off'.
  function toggleDefault() {
    trackToggleListOption({
      app_screen_view: REVIEW_ORDER_SCREEN,
      component_container_label: 'pay using',
      component_container_label_2: getPaymentType(paymentType),
      component_label: 'use this payment every time',
      component_value: isWanted ? 'off' : 'on',
    });
    setIsDefaultPaymentSelected(!isWanted);
  }

  // Several fields call hooks right in this literal, so it has to be built on each render and
  // can't move behind a condition or an early return. For the time zone, the selected store goes
  // before the order's own. A payment that is already the default is marked as such even if the
  // customer taps nothing.
  const checkout: Checkout = {
    order,
    bill: isCheckout ? makeBill(order, { ...choices, paymentType }) : readBill(order),
    paymentType,
    ...ids,
    pickup: navigation.getParam('pickup', NOT_CHOSEN),
    timeZone: useAppSelector(state => state.orderingSummary.selectedStore?.timeZone) ?? order.store?.timeZone,
    wishes: readDeliveryWishes(order, choices.wishes),
    curbsideOptions: useAppSelector(state => state.actionedOrder.curbsideOptions),
    markAsDefaultPaymentMethod: isWanted || isDefault,
    currentLocation: usePhonePlace(REVIEW_ORDER_SCREEN),
    altCustomerId: useAppSelector(state => state.customer.altCustomerId),
    callback: getOrderErrorStep(reviewType),
  };
  // Undefined tells the page that there is no such option to show, as with in-store payment or
  // outside checkout.
  const always =
    isCheckout && hasChoice && paymentType !== PaymentType.IN_STORE
      ? { isChosen: isWanted, isDefault, onPress: toggleDefault }
      : undefined;
  return { checkout, choices, cards, always };
}
