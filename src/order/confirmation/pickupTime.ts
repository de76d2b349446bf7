import { displayValidatedDay, getStoreClock, withStoreZone } from '#/foundation/commonUtils';
import { convertPickDateTime } from '#/foundation/homeOrderHelpers';
import type { PickupSelection } from '#/state/actions/checkout/checkoutChoice';
import type { StoreTimeZone } from '#/state/actions/stores/storeRecord';

type PlacedOrder = {
  /** As it was chosen at checkout, or the time itself. */
  orderPickupTime?: PickupSelection | string | null;
  timeZone?: StoreTimeZone | null;
};

/** With the store's zone where it isn't the phone's. */
export function getPickupTimeText({ orderPickupTime: pickup, timeZone }: PlacedOrder): string {
  const text =
    typeof pickup === 'string' ? displayValidatedDay(pickup) : convertPickDateTime(pickup, getStoreClock(timeZone));
  return withStoreZone(text, timeZone);
}
