import { removeLeadingZeros } from '#/foundation/commonUtils';
import { OrderStatus } from '#/foundation/constants';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import type { RootState } from '#/state/storeRef';

/** Where the order doesn't name its store's limit, that of the chosen store counts: the bag is made there. */
export function getSodiumThreshold({ orderingSummary }: Pick<RootState, 'orderingSummary'>, order: OrderRecord) {
  const { store, storeNumber, orderStatus } = order;
  const chosen = orderingSummary.selectedStore;
  const isBag = !orderStatus || orderStatus === OrderStatus.INCART;
  const isMadeThere =
    isBag || removeLeadingZeros(store?.storeNumber ?? storeNumber) === removeLeadingZeros(chosen?.storeNumber);
  return store?.sodiumThreshold ?? (isMadeThere ? chosen?.sodiumThreshold : undefined);
}
