import { useOnce } from '#/common/hooks/useOnce';
import { getDeliveryMethod, getPickupMethod } from '#/state/analytics/pickup';
import { trackPurchaseDetail } from '#/state/analytics/purchase';
import { CURRENCY } from '#/state/analytics/vocabulary';
import { useAppSelector } from '#/state/hooks';

type Options = {
  /** Home shows the same page of an order that was counted long ago. */
  isNew: boolean;
  /** As the order has it, unless named. */
  paymentType?: string;
  storeNumber?: string;
  promoCode?: string;
};

/** Counts an order as a purchase once the customer sees that it stands. */
export function usePurchaseRecord({ isNew, paymentType, storeNumber, promoCode = '' }: Options) {
  const { currentOrder: order, inBagOffers } = useAppSelector(state => state.currentOrder);
  const reply = useAppSelector(state => state.actionedOrder.response);
  const chosenPayment = useAppSelector(state => state.orderCheckoutStorage.orderCheckoutUserSelection.paymentType);
  const chosenMethod = useAppSelector(state => state.orderSetup.deliveryMethod);
  const method = order.deliveryMethod ?? chosenMethod;
  useOnce(() => {
    if (!isNew) return;
    const lines = order.menuItems.map(({ menuItemId }) => ({ menuItemId: menuItemId ?? '' }));
    trackPurchaseDetail({ status: reply?.status ?? undefined }, lines, inBagOffers, {
      value: order.totalPrice ?? 0,
      store_number: storeNumber ?? order.storeNumber ?? '',
      payment_type: paymentType ?? String(order.paymentType ?? chosenPayment ?? ''),
      pickup_option: getPickupMethod(method),
      coupon: promoCode,
      fulfillment_method: getDeliveryMethod(method),
      currency: CURRENCY,
      transaction_id: String(order.orderId ?? ''),
    });
  });
}
