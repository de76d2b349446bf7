/*
 * Turns the reply to an order that stands into the actions that finish the checkout, and then
 * reports the purchase to analytics. confirmOrder is the way in: its actions store the reply,
 * close the dialog, renew favourites and lead to the next step, and only after them does the
 * recording run. Everything is read from the state the caller passes, so that state must already
 * hold the order with its menu items.
 */
import { concat, defer, EMPTY, type Observable, of } from 'rxjs';
import { getPaymentType } from '#/foundation/commonUtils';
import { DeliveryMethods } from '#/foundation/constants';
import { findFavoritePartiallyMappedMenuItem, getPromoCode, tipPercentage } from '#/foundation/orderingHelpers';
import type { AppAction } from '#/state/actions';
import { closeModalAction } from '#/state/actions/app/modal';
import { type ActionedOrderReply, actionedOrderSuccessAction, setCurbsideAction } from '#/state/actions/bag/order';
import type { SentOrder } from '#/state/actions/checkout/checkoutFlow';
import { favoriteMenuItemAction } from '#/state/actions/menu/menuFavorites';
import { resetInAppCreditCardAction } from '#/state/actions/pay/creditCard';
import { reloadRewards } from '#/state/actions/rewards/rewards';
import { branchOrderStatus } from '#/state/analytics/attributionEvents';
import { segmentOrderStatus } from '#/state/analytics/customerDataOrder';
import { getDeliveryMethod, getPickupMethod } from '#/state/analytics/pickup';
import { trackPurchaseDetail } from '#/state/analytics/purchase';
import { CURRENCY } from '#/state/analytics/vocabulary';
import type { RootState } from '#/state/storeRef';
import { goToNextStep } from './placedOrderStep';

// The purchase is recorded when the order stands, and once.

function recordDelivery(reply: ActionedOrderReply, submission: SentOrder, { currentOrder }: RootState) {
  const { currentOrder: order, inBagOffers } = currentOrder;
  // Items, prices and store come from the order in the state, while order id, payment type and tip
  // come from the submission. Missing amounts count as 0.
  trackPurchaseDetail({ status: reply.status ?? undefined }, order.menuItems, inBagOffers, {
    transaction_id: String(submission.orderId ?? ''),
    payment_type: getPaymentType(submission.paymentType) ?? '',
    pickup_option: getPickupMethod(order.deliveryMethod),
    store_number: order.storeNumber ?? '',
    fulfillment_method: getDeliveryMethod(order.deliveryMethod),
    currency: CURRENCY,
    value: order.totalPrice ?? 0,
    coupon: getPromoCode(order),
    delivery_tip: tipPercentage(order.subTotal ?? 0, submission.deliveryOptions?.tip ?? 0),
  });
}

/**
 * The shared description of an order for analytics. A null pickup time becomes undefined, and an
 * order not marked as ASAP counts as false.
 */
export const describeSent = (submission: SentOrder, { currentOrder }: RootState) => ({
  order: currentOrder.currentOrder,
  isASAPOrder: submission.isASAPOrder ?? false,
  pickupDateTime: submission.pickupDateTime ?? undefined,
  paymentType: submission.paymentType,
});

function recordPurchase(reply: ActionedOrderReply, submission: SentOrder, state: RootState) {
  const told = { status: reply.status ?? undefined };
  const sent = describeSent(submission, state);
  // Both trackers get the same two objects, so their reports of one order agree.
  branchOrderStatus(told, sent);
  segmentOrderStatus(told, sent);
  // The submission decides here, not the delivery method of the order in the state; without
  // delivery options no purchase detail is tracked.
  if (submission.deliveryOptions?.deliveryMethod === DeliveryMethods.IN_APP_DELIVERY) {
    recordDelivery(reply, submission, state);
  }
}

/** A favourite that had to be chosen anew for this order is kept as it was ordered. */
const renewFavorites = ({ currentOrder, home }: RootState) =>
  findFavoritePartiallyMappedMenuItem(currentOrder.currentOrder.menuItems, home.favoriteMenuItems).map(favorite =>
    favoriteMenuItemAction({
      alias: favorite.displayName,
      orderMenuItemId: favorite.orderMenuItemId,
      isCombo: favorite.isCombo,
      menuItemId: favorite.menuItemId,
      replacedFavoriteId: favorite.favoriteId,
      ...(favorite.productGroupId && { productGroupId: favorite.productGroupId }),
    }),
  );

/** The customer comes first: a record that fails must not hold them in front of an order that stands. */
export const confirmOrder = (
  reply: ActionedOrderReply,
  submission: SentOrder,
  state: RootState,
): Observable<AppAction> =>
  concat(
    of(
      actionedOrderSuccessAction(reply),
      closeModalAction(),
      setCurbsideAction(null),
      // From the next order on a card that was added for this one is like any other.
      resetInAppCreditCardAction(),
      reloadRewards,
      ...renewFavorites(state),
      goToNextStep(reply, submission, state),
    ),
    defer(() => {
      // defer puts this off until concat has emitted the actions above, so an error thrown here
      // reaches the subscriber after the customer has moved on. It runs anew for each
      // subscription: subscribing twice would record the purchase twice.
      recordPurchase(reply, submission, state);
      // Recording adds no action of its own; the stream simply completes.
      return EMPTY;
    }),
  );
