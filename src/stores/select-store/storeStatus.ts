import type { Store } from '#/state/actions/stores/stores';

type Listing = {
  store: Store;
  /** Can be chosen. */
  isAvailable: boolean;
  /** The list is there to choose a store from. */
  isSelectStoreList: boolean;
};

/** Why a store can't be had now; nothing where it can. */
export function getStoreStatus({ store, isAvailable, isSelectStoreList }: Listing): string[] {
  const isClosed = !store.isStoreOpen;
  if (isAvailable && !isClosed) return [];

  const takesLaterOrders = store.isTimeOfDayOrderingAvailable === true;
  const isOutOfReach = isSelectStoreList && store.isAvailable === true && isClosed && !takesLaterOrders;
  if (isOutOfReach) return ['Store unavailable'];

  const opensAgain = isClosed && !!store.openingTime && !!store.closingTime && (takesLaterOrders || !isSelectStoreList);
  const reason = isSelectStoreList ? 'Ordering unavailable' : 'Store unavailable';
  return [...(opensAgain ? [] : [reason]), ...(isClosed ? ['Closed Now'] : [])];
}
