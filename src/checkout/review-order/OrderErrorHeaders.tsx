/*
 * Turns the troubles of a submitted order into banners and reports to analytics when an item is
 * unavailable. The list is worked out anew on each render from the order alone.
 */
import { useEffect } from 'react';
import { TroubleBanners } from '#/common/faces/TroubleBanners';
import { OrderStatus } from '#/foundation/constants';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import { trackBagIssue } from '#/state/analytics/bag';
import { REVIEW_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { useAppSelector } from '#/state/hooks';

/**
 * Also serves as the mark by which the header finds this trouble in the list.
 */
const ITEMS =
  "We're sorry!  The item(s) you chose are unavailable. Please remove or try another store or order type to complete your order.";
const INGREDIENTS =
  "We're sorry!  Ingredients you chose are unavailable. Please edit items or try another store to complete your order.";
const TAX =
  "We're sorry!  Tax amount is temporarily unavailable. When you pick up and pay at the store, tax will be added at the register.";

/** What stands in the way of an order that was sent and not made yet. */
export function listOrderTroubles({ orderStatus, menuItems, hasMissingIngredients, tax }: OrderRecord): string[] {
  if (orderStatus !== OrderStatus.SUBMITTED) return [];
  // Several unavailable items still give one message. A tax of 0 is a known tax and no trouble;
  // only undefined is.
  return [
    ...(menuItems.some(({ isAvailable }) => !isAvailable) ? [ITEMS] : []),
    ...(hasMissingIngredients ? [INGREDIENTS] : []),
    ...(tax === undefined ? [TAX] : []),
  ];
}

export function OrderErrorHeaders({ order }: { order: OrderRecord }) {
  const storeId = useAppSelector(state => state.orderingSummary.selectedStore?.storeId ?? -1);
  const troubles = listOrderTroubles(order);
  const hasGoneItem = troubles.includes(ITEMS);
  // Depends on a boolean, not on the list, which is a new array each time. A render that changes
  // neither value sends no second report; another store does.
  useEffect(() => {
    if (!hasGoneItem) return;
    trackBagIssue({
      bag_issue: 'item_unavailable',
      continue: 'no',
      app_screen_view: REVIEW_ORDER_SCREEN,
      store_id: storeId,
    });
  }, [hasGoneItem, storeId]);

  return <TroubleBanners troubles={troubles} />;
}
