/*
 * Chooses the screen that follows a placed order and builds its parameters. A delivery resets the
 * stack to the order's progress over Home, a pickup with a known method opens OrderNextStep, and
 * whatever is left gets the plain submission screen. The submission tells how the order was sent,
 * the state adds the store's time zone and the prices, and the reply may bring the pickup time.
 */
import { getStoreClock } from '#/foundation/commonUtils';
import { ASAP, DeliveryMethods, ORDERING_FLOW, PaymentType } from '#/foundation/constants';
import { calculateTotalTax } from '#/foundation/orderItemHelpers';
import { getPromoCode } from '#/foundation/orderingHelpers';
import { trueNow } from '#/foundation/phoneClock';
import { getReadyTime } from '#/foundation/readyTime';
import { navigateAction, resetAction, to } from '#/router/actions';
import type { ActionedOrderReply } from '#/state/actions/bag/order';
import type { NextStepParams, SentOrder } from '#/state/actions/checkout/checkoutFlow';
import type { RootState } from '#/state/storeRef';

const { IN_STORE_PICKUP, CURBSIDE, IN_APP_DELIVERY, GORVANE, WALK_UP_WINDOW } = DeliveryMethods;

const goTo = <Name extends keyof NextStepParams>(routeName: Name, params: NextStepParams[Name]) =>
  navigateAction(to(routeName, params));

/** "Back" then leads home, and not into the checkout of an order that stands. */
const waitForDelivery = ({ orderId, store }: SentOrder) =>
  resetAction(1, [
    navigateAction({ ...to('Tabs'), action: navigateAction(to('Home')) }),
    goTo('HomeProcessOrder', { orderId, storeNumber: store?.storeNumber }),
  ]);

/** The way the customer fetches the order. A curbside order says so by its options. */
function getPickupType({ deliveryMethod, curbsideOptions }: SentOrder) {
  // Widened to number[] because includes on the narrower type would not accept just any method.
  if (([IN_STORE_PICKUP, WALK_UP_WINDOW, GORVANE] as readonly number[]).includes(deliveryMethod)) return deliveryMethod;
  return curbsideOptions?.deliveryMethod === CURBSIDE ? CURBSIDE : undefined;
}

/** "As soon as possible" becomes a time, which all screens show from then on: the store's own, where it tells. */
function fixPickupTime({ orderPickupTime: pickup }: SentOrder, clock?: string, told?: string | null) {
  // A pickup with a set time, or none at all, passes unchanged. For ASAP, a missing or empty time
  // from the store gives way to one reckoned from the store's clock.
  if (pickup?.time !== ASAP) return pickup;
  return { ...pickup, readyAt: told || getReadyTime(trueNow(clock)).format() };
}

/** Leads from a placed order to what the customer does next. */
export function goToNextStep(reply: ActionedOrderReply, submission: SentOrder, state: RootState) {
  const { currentOrder, orderingSummary } = state;
  const { orderId, store, paymentType, pickupDateTime, isASAPOrder } = submission;
  // Has to come first: a delivery would otherwise get no pickup type and fall through to the
  // submission screen.
  if (submission.deliveryOptions?.deliveryMethod === IN_APP_DELIVERY) return waitForDelivery(submission);

  const order = currentOrder.currentOrder;
  const orderType = getPickupType(submission);
  // Compared with undefined, so that a method numbered 0 would still count as a pickup.
  if (orderType !== undefined) {
    const { transactionIdToDisplay } = order;
    const timeZone = orderingSummary.selectedStore?.timeZone ?? order.store?.timeZone;
    const orderPickupTime = fixPickupTime(submission, getStoreClock(timeZone), reply.pickupDateTime);
    // False for other pickup types, and spreading false adds nothing, so paymentType is handed
    // over for in-store pickup only.
    const payment = orderType === IN_STORE_PICKUP && { paymentType };
    const orderData = { orderPickupTime, transactionIdToDisplay, orderType, timeZone, ...payment };
    return goTo('OrderNextStep', { from: ORDERING_FLOW, orderId, orderData });
  }
  // Both flags must be exactly true; a store that is missing or leaves one out counts as unable to
  // take payment.
  const canPayAtStore = store?.isInStorePaymentAvailable === true && store.isInStoreTimeOfDayOrderingAvailable === true;
  return goTo('OrderSuccessfulSubmission', {
    paymentType,
    pickupDateTime,
    isASAPOrder,
    promoCode: getPromoCode(order),
    isPayingAtStore: canPayAtStore && paymentType === PaymentType.IN_STORE,
    discount: order.totalDiscount ?? 0,
    feeTotal: calculateTotalTax(order),
  });
}
