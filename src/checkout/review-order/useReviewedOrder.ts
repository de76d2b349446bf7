import { useEffect, useEffectEvent, useRef } from 'react';
import { useChange } from '#/common/hooks/useChange';
import { useReturn } from '#/common/hooks/useReturn';
import { useStable } from '#/common/hooks/useStable';
import { LONG_AWAY_MS, OrderStatus, type PaymentType, ReviewType } from '#/foundation/constants';
import { isDeepEqual } from '#/foundation/isDeepEqual';
import { getPromoCodes } from '#/foundation/orderingHelpers';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { useVisit } from '#/router/useVisit';
import { unseen } from '#/state/actions/app/common';
import { loadReviewOrderAction } from '#/state/actions/bag/order';
import { clearCurrentOrderAction, loadCurrentOrderAction } from '#/state/actions/bag/orderBag';
import { isPromoCodeError } from '#/state/actions/bag/orderDialogs';
import type { OrderId, OrderRecord } from '#/state/actions/bag/orderRecord';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getStoreState, type RootState } from '#/state/storeRef';

/** Openers have it from the gateway, which may send a text. */
function getOrderId(navigation: Navigation): OrderId | undefined {
  const id = navigation.getParam('orderId');
  return typeof id === 'string' || typeof id === 'number' ? id : undefined;
}

/** The slice holds one order at a time, and that may still be another one. */
export function isOrderOf(navigation: Navigation, { orderId }: Pick<OrderRecord, 'orderId'>) {
  const wanted = getOrderId(navigation);
  return Boolean(orderId) && (!wanted || String(wanted) === String(orderId));
}

/** How far the order has come, as Home hears of it with each push message. */
const getProgress =
  (navigation: Navigation) =>
  ({ home: { pendingOrders, completedOrders } }: RootState) => {
    const order = [pendingOrders ?? [], completedOrders ?? []].flat().find(one => isOrderOf(navigation, one));
    return order && `${order.isOrderCompleted} ${order.delivery?.deliveryStatus}`;
  };

/** An order that was placed: loaded when its page opens, forgotten when it closes, so that it never passes for the bag. */
export function usePlacedOrder(navigation: Navigation, isWanted: boolean) {
  const dispatch = useAppDispatch();
  const load = useStable(() => {
    const orderId = getOrderId(navigation);
    const storeNumber = navigation.getParam('storeNumber', '');
    if (orderId) dispatch(loadCurrentOrderAction({ orderId, storeNumber, orderHelpDetails: true }));
  });
  function forget() {
    const order = getStoreState()?.currentOrder.currentOrder;
    // An order that was taken back is the bag by now, and may have been loaded as such while this page was still leaving.
    if (order?.orderStatus !== OrderStatus.INCART) dispatch(clearCurrentOrderAction());
  }
  useVisit(navigation, {
    begin() {
      if (!isWanted) return;
      dispatch(clearCurrentOrderAction());
      load();
    },
    end: () => isWanted && forget(),
  });
  // A cancellation may have reached the store although its answer didn't reach the phone.
  useChange(
    useAppSelector(state => state.actionedOrder.error),
    failure => {
      // A call for help that fails is another matter, and has a page of its own above this one.
      if (isWanted && failure && navigation.isFocused()) load();
    },
  );
  const loadInView = () => {
    if (isWanted && navigation.isFocused()) load();
  };
  useChange(useAppSelector(getProgress(navigation)), loadInView);
  useReturn(loadInView);
  // A customer who comes back has followed the order or asked for help with it, and it may stand otherwise by now.
  const wasLeft = useRef(false);
  useNavigationEvent(navigation, 'didBlur', () => {
    wasLeft.current = true;
  });
  useNavigationEvent(navigation, 'didFocus', () => {
    if (isWanted && wasLeft.current) load();
  });
  return load;
}

/** The bag as the server prices it for the way it is paid. */
export function useOrderPricing(navigation: Navigation, reviewType: ReviewType, paymentType: PaymentType) {
  const dispatch = useAppDispatch();
  const { currentOrder: order, isLoading, error } = useAppSelector(state => state.currentOrder);
  const { paymentType: pricedFor, reviewOrderConfig: config } = useAppSelector(
    state => state.orderCheckoutStorage.orderCheckoutUserSelection,
  );
  const defaultPayment = useAppSelector(state => state.paymentMethods.defaultPaymentMethod);
  const isUnderWay = useAppSelector(state => state.actionedOrder.isLoading);

  const getPricing = (promoCode: readonly string[], shouldShowDefaultPayment = true) => ({
    orderId: order.orderId,
    storeNumber: navigation.getParam('storeNumber', '') || order.storeNumber,
    paymentType,
    promoCode,
    shouldShowDefaultPayment,
    config,
  });
  // There is nothing left to price while the order is being placed, nor while its next steps lie above this page.
  const canPrice = () => Boolean(order.orderId) && navigation.isFocused() && !isUnderWay;
  const priceWith = (promoCode: readonly string[]) => {
    if (canPrice()) dispatch(loadReviewOrderAction(getPricing(promoCode)));
  };

  const appliedCodes = getPromoCodes(order, paymentType);
  const isCheckout = reviewType === ReviewType.CHECKOUT;
  // A code that was refused changes nothing. Any other failure leaves open what the server would take now.
  const isUncertain = error !== null && !isPromoCodeError(error);
  const isPriced = order.isReviewedOrder === true && pricedFor === paymentType && !isUncertain;
  // Some ways lead here with the bag as it was: its price, and how it is handed over, may no longer hold.
  const isToBePriced = isCheckout && Boolean(order.orderId) && !isPriced && !isLoading && !error && !isUnderWay;
  /** The app loads this price by itself, so no overlay covers the page. Meanwhile the button says why it is off. */
  const priceByItself = (shouldShowDefaultPayment = true) => {
    // A promo code may be on its way, which the order doesn't have yet.
    if (isLoading || !canPrice()) return;
    dispatch(unseen(loadReviewOrderAction(getPricing(appliedCodes, shouldShowDefaultPayment))));
  };
  const price = useEffectEvent(() => priceByItself());
  useEffect(() => {
    if (isToBePriced) price();
  }, [isToBePriced]);

  // An order that was refused may cost something else by now: a customer who comes back to it sees the sum of today.
  const wasRefused = useRef(false);
  useChange(
    useAppSelector(state => state.actionedOrder.error),
    refusal => {
      wasRefused.current = refusal !== null;
    },
  );
  useNavigationEvent(navigation, 'didFocus', () => {
    if (isCheckout && wasRefused.current) priceByItself();
    wasRefused.current = false;
  });

  // Prices change over night. Who comes back from a wallet's sheet is paying by now.
  useReturn(awayMs => {
    if (isCheckout && awayMs > LONG_AWAY_MS) priceByItself();
  });

  useChange(defaultPayment, (now, before) => {
    if (isCheckout && !isDeepEqual(now, before)) priceByItself(false);
  });

  return { order, isLoading, error, isPriced: !isCheckout || isPriced, getPricing, priceWith, appliedCodes };
}
