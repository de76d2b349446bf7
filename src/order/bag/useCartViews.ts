/*
 * Reports a view of the bag to analytics when the first recommended offer changes to another id.
 * Rendering depends on that id alone; the lines, total, store and delivery method are read inside
 * the callback, so the event carries what the store holds at that moment, and packCart turns them
 * into its numbered fields.
 */
import { useStore } from 'react-redux';
import { useChange } from '#/common/hooks/useChange';
import { trackViewCart } from '#/state/analytics/bag';
import { getDeliveryMethod } from '#/state/analytics/customerData';
import { ORDER_BAG_SCREEN } from '#/state/analytics/vocabulary';
import { useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { getOffers } from './offers';
import { packCart } from './viewCart';

/** Tells once of each new recommendation what it was made for. It has to be there before the bag's lines are. */
export function useCartViews() {
  const { getState } = useStore<RootState>();
  const recommendationId = useAppSelector(state => getOffers(state.currentOrder.recommendedMenuItems)[0]);
  useChange(recommendationId, id => {
    // An id that goes away sends no event.
    if (!id) return;
    const { currentOrder, orderSetup, orderingSummary } = getState();
    const { menuItems, totalPrice } = currentOrder.currentOrder;
    const fulfillmentMethod = getDeliveryMethod(orderSetup.deliveryMethod);
    // Null becomes undefined here, so JSON.stringify leaves the store out of the packed texts
    // instead of writing null.
    const storeId = orderingSummary.selectedStore?.storeId ?? undefined;
    trackViewCart({
      screen_view: ORDER_BAG_SCREEN,
      fulfillment_method: fulfillmentMethod,
      store_id: storeId,
      ...packCart({ lines: menuItems, totalPrice, storeId, fulfillmentMethod, recommendationId: id }),
    });
  });
}
