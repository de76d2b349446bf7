/*
 * Hands a newly placed order to the phone's own services, once per screen. Ids and store details
 * come from the current order in the app's state, while the method, time and payment come from the
 * order passed in. A Gorvane order gets a geofence around its store. Curbside, in-store and
 * walk-up orders get a live activity, if the preferences allow it. Other methods get nothing.
 */
import { useOnce } from '#/common/hooks/useOnce';
import {
  getExpiryTimeFromPickup,
  getPickupDateFromOrder,
  getReadyTimeWindowFromPickup,
  isGlobalLiveActivityEnabled,
} from '#/foundation/commonUtils';
import { ASAP, DeliveryMethods, PaymentType } from '#/foundation/constants';
import { readDate } from '#/foundation/dates';
import { isPosition } from '#/foundation/distance';
import { formattedName } from '#/foundation/homeOrderHelpers';
import { liveActivities } from '#/platform/liveActivities';
import type { PickupSelection } from '#/state/actions/checkout/checkoutChoice';
import { useAppSelector } from '#/state/hooks';
import { GeofenceManager, isLaneWatched } from '#/state/services/messages/geofenceManager';

type PlacedOrder = {
  orderType?: DeliveryMethods;
  /**
   * Follows only the selection made at checkout; with a ready-made time as text, nothing is
   * started.
   */
  orderPickupTime?: PickupSelection | string | null;
  timeZone?: { timeZoneId?: string | null } | null;
  paymentType?: PaymentType;
};

const { GORVANE, CURBSIDE, IN_STORE_PICKUP, WALK_UP_WINDOW } = DeliveryMethods;

const HEAD_TO_PICKUP = 'Head to Mobile Order Pickup to grab your order.';
const PAY_FIRST = 'Pay at the register, then head to Mobile Order Pickup to grab your order.';

/** What an iPhone's lock screen says of an order until it is collected. */
const signs: Partial<Record<DeliveryMethods, { title: string; message: string }>> = {
  [CURBSIDE]: {
    title: 'Curbside Pickup',
    message: 'Park in any numbered spot and enter the spot number into the Ruvo App.',
  },
  [IN_STORE_PICKUP]: { title: 'In-Store Pickup', message: HEAD_TO_PICKUP },
  [WALK_UP_WINDOW]: { title: 'Walk-up Window', message: 'Head to the Walk-up Window and give your name.' },
};

/** Lets the phone go with an order that was just placed: it waits for the car in the lane, and shows where to go. */
export function useOrderNews(order: PlacedOrder, isNew: boolean) {
  const { orderId, storeNumber, store } = useAppSelector(state => state.currentOrder.currentOrder);
  const { firstName, lastName } = useAppSelector(state => state.home);
  const preferences = useAppSelector(state => state.session.preferences);

  async function follow() {
    // Without an id there is nothing to tie the fence or the live activity to.
    if (!orderId || typeof order.orderPickupTime === 'string') return;
    const { orderType, orderPickupTime, timeZone } = order;
    const pickup = getPickupDateFromOrder({ orderPickupTime, timeZone });
    // A pickup at 16:45 reads "4:45pm".
    const time = readDate(pickup.ms).format('h:mma');
    const name = formattedName(firstName ?? '', lastName);
    const address = store?.addressLine1 ?? '';
    const isShown = isGlobalLiveActivityEnabled(preferences);

    if (orderType === GORVANE) {
      const position = { latitude: store?.latitude, longitude: store?.longitude };
      // A fence needs the customer's consent in the preferences and real coordinates. The store
      // may lack either coordinate, and then no fence is made.
      if (!isLaneWatched(preferences) || !isPosition(position)) return;
      await GeofenceManager.createGorvaneFenceForOrder({
        ...position,
        orderId: String(orderId),
        storeId: storeNumber ?? '',
        storeName: store?.name ?? '',
        storeAddress: address,
        orderName: name,
        asapOrder: orderPickupTime?.time === ASAP,
        pickupTimeTextOnly: time,
        readyTimeWindow: getReadyTimeWindowFromPickup(pickup),
        expiryTime: getExpiryTimeFromPickup(pickup),
        gorvaneLiveActivityEnabled: isShown,
      });
      // The lane ends here because its live activity is switched by the flag handed over with the
      // fence.
      return;
    }
    // An unset method gives false and one without a sign gives undefined; the next line stops at
    // both.
    const sign = orderType !== undefined && signs[orderType];
    if (!sign || !isShown) return;
    // Only in-store pickup can lead past the register, so an unpaid one gets PAY_FIRST and the
    // rest keep the sign's message.
    const isUnpaid = orderType === IN_STORE_PICKUP && order.paymentType === PaymentType.IN_STORE;
    const message = isUnpaid ? PAY_FIRST : sign.message;
    // The message has to follow the spread sign, or the sign's own would replace it. Where the
    // phone offers no live activities, the call is skipped.
    await liveActivities?.startPickup({ ...sign, message, orderId: String(orderId), time, address, name });
  }

  useOnce(() => {
    // The order stands, whatever the phone makes of it.
    if (isNew) follow().catch(() => {});
  });
}
