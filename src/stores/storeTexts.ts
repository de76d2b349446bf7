import type { StoreDetailRecord } from '#/state/actions/stores/storeDetails';

/** "6AM - 10PM | RUVO #571", or what there is of it. */
export const headline = (hours: string, label: string) => [hours, label].filter(Boolean).join(' | ');

export const NO_ORDERS_NOW = 'You can’t order from this store right now.';

/** Why no order can be started on a store's own page; nothing where one can. */
export function getOrderBlock({ orderingAvailable, isStoreOpen, isTimeOfDayOrderingAvailable }: StoreDetailRecord) {
  if (orderingAvailable && isStoreOpen) return undefined;
  const takesLaterOrders = orderingAvailable && isTimeOfDayOrderingAvailable;
  return takesLaterOrders ? 'You can order for later under Order, Store Pick-up.' : NO_ORDERS_NOW;
}
