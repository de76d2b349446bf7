// Notices that a customer comes to the drive-through lane, while the app runs: a fence stands around the store of each lane
// order, and when the car comes in, the store hears of it.
import { firstValueFrom } from 'rxjs';
import {
  isDevBundle,
  isGorvaneAndroidGeofenceEnabled,
  isGorvaneGeofenceEnabled,
  type PreferenceList,
} from '#/foundation/commonUtils';
import { trueNow } from '#/foundation/phoneClock';
import { type FenceEntry, onFenceEntry } from '#/platform/fences';
import { liveActivities } from '#/platform/liveActivities';
import type { OrderActivity } from '#/platform/orderActivities';
import { phone } from '#/platform/phone';
import { showNote } from '#/platform/push';
import { trackGeofenceCreated, trackGeofenceDetected, trackGeofenceExpired } from '#/state/analytics/geofences';
import { withRenewedSession } from '#/state/services/session/renewedSession';
import { announceLaneArrival } from '#/state/services/tracking/curbsideCheckIn';
import {
  findExpiredFences,
  type LaneFence,
  listFences,
  removeAllFences,
  removeFences,
  setFence,
  takeFence,
  watchAgain,
} from './fenceBook';
import { reportEntry } from './fenceReports';
import { askForAlways, checkLocationPermissionStatus } from './permissions';

/** What the customer is to do at the lane. */
export const PULL_IN = 'Pull into the Gorvane Pickup Lane and give your name.';
const ARRIVED = 'You’re here! Give your name at the window and we’ll hand you your order.';
const RADIUS_METERS = 150;

/** The chain switches it by the phones' systems. */
export const isLaneWatched = (preferences: PreferenceList) =>
  phone.os === 'android' ? isGorvaneAndroidGeofenceEnabled(preferences) : isGorvaneGeofenceEnabled(preferences);

/** On an iPhone's lock screen, or else as a note. */
const tell = (orderId: string, message: string) =>
  liveActivities
    ? liveActivities.updateGorvane(orderId, message)
    : showNote({ title: 'Gorvane Pickup', body: message, data: { orderId } });

const tellDeveloper = (title: string, body: string) => isDevBundle() && showNote({ title, body }).catch(() => {});

async function removeWithActivities(...ids: string[]) {
  await removeFences(...ids);
  for (const id of ids) await liveActivities?.endGorvane(id).catch(() => {});
}

type Timing = 'success' | 'early' | 'expired';

function evaluateGorvaneTiming({ readyTimeWindow = '', expiryTime = '' }: LaneFence): Timing {
  const now = trueNow().ms;
  if (now < Date.parse(readyTimeWindow)) return 'early';
  return now > Date.parse(expiryTime) ? 'expired' : 'success';
}

async function postGorvaneArrival({ id: orderId, storeId: storeNumber }: LaneFence) {
  // The app may have been behind others for an hour, and its token run out.
  const announced = firstValueFrom(withRenewedSession(() => announceLaneArrival({ orderId, storeNumber })));
  const hasStoreHeard = await announced.then(
    () => true,
    () => false,
  );
  await tell(orderId, hasStoreHeard ? ARRIVED : PULL_IN);
}

async function meetLaneOrder(fence: LaneFence, timing: Timing) {
  const welcome = `Welcome to ${fence.name}. Pull into the Gorvane lane — we’re getting your order ready.`;
  tellDeveloper('Gorvane arrival 🏁', fence.name ? welcome : 'Fence ENTER detected.');
  if (timing === 'early') {
    tellDeveloper('Gorvane timing guard', 'You arrived before the ready window. Arrival call skipped.');
    return setFence({ ...fence, isEarly: true });
  }
  await removeFences(fence.id);
  await postGorvaneArrival(fence);
}

async function meetCustomFence({ id, storeId, name, removeOnEntry }: LaneFence) {
  tellDeveloper('Entered custom fence 🏁', `Entered: ${name || 'Unnamed fence'} (ID: ${storeId})`);
  if (!removeOnEntry) return removeFences(id);
  await removeWithActivities(id);
  tellDeveloper('Fence removed', `Deleted ${name || 'custom fence'} on entry.`);
}

async function meet(entry: FenceEntry) {
  const fence = takeFence(entry.id);
  if (!fence) return;
  const isLane = fence.method === 'Gorvane';
  const fence_status = isLane ? evaluateGorvaneTiming(fence) : 'success';
  trackGeofenceDetected({ order_id: fence.id, store_id: fence.storeId, fence_status });
  reportEntry(fence, entry);
  await (isLane ? meetLaneOrder(fence, fence_status) : meetCustomFence(fence));
}

onFenceEntry(entry => meet(entry).catch(() => {}));

export type LaneOrder = {
  orderId: string;
  storeId: string;
  latitude: number;
  longitude: number;
  storeName: string;
  storeAddress: string;
  orderName: string;
  asapOrder: boolean;
  pickupTimeTextOnly: string;
  readyTimeWindow: string;
  expiryTime: string;
  gorvaneLiveActivityEnabled: boolean;
};

const startActivity = (activity: Omit<OrderActivity, 'title' | 'message'>) =>
  liveActivities?.startGorvane({ ...activity, title: 'Gorvane Pickup', message: PULL_IN });

const announceFence = ({ orderId, storeAddress: address, orderName: name, pickupTimeTextOnly: time }: LaneOrder) =>
  startActivity({ orderId, time, address, name }) ?? tell(orderId, PULL_IN);

type CustomFence = {
  id: string;
  name: string;
  latitude: number;
  longitude: number;
  radiusMeters: number;
  removeOnEntry: boolean;
};

export const GeofenceManager = {
  /** Begins to watch the fences, also those of before the app ended. Again whenever the customer may have allowed more. */
  init: watchAgain,

  async createGorvaneFenceForOrder(order: LaneOrder) {
    const { orderId: id, storeId, storeName: name, latitude, longitude, expiryTime } = order;
    // What is wanted as soon as possible is begun at once, and its car is never too early.
    const readyTimeWindow = order.asapOrder ? undefined : order.readyTimeWindow;
    // The car may stand there already, and what is said then comes last. It is seen also where the phone shows nothing.
    if (order.gorvaneLiveActivityEnabled) await announceFence(order).catch(() => {});
    const circle = { id, latitude, longitude, radius: RADIUS_METERS };
    await setFence({ ...circle, method: 'Gorvane', storeId, name, readyTimeWindow, expiryTime });
    const location_permission = await checkLocationPermissionStatus();
    trackGeofenceCreated({ order_id: id, store_id: storeId, asap_order: order.asapOrder, location_permission });
  },

  async cleanupExpiredFences() {
    const expired = await findExpiredFences();
    if (expired.length === 0) return;
    await removeWithActivities(...expired.map(({ id }) => id));
    for (const { id, storeId } of expired) trackGeofenceExpired({ order_id: id, store_id: storeId });
  },

  cancelGorvaneFenceForOrder: (orderId: string) => removeWithActivities(orderId),

  async removeAllGeofences() {
    await removeAllFences();
    await liveActivities?.endAllActivities();
  },

  listGeofences: listFences,
  removeFenceById: (id: string) => removeWithActivities(id),

  async addCustomFence({ id: storeId, radiusMeters: radius, ...fence }: CustomFence) {
    const id = `custom-${storeId}`;
    await startActivity({ orderId: id, time: 'orderPickupTime', address: 'address', name: 'orderName' });
    await setFence({ ...fence, id, storeId, radius, method: 'Custom' });
    return id;
  },

  async upgradeToAlwaysAuthorization() {
    await askForAlways().catch(() => {});
    await watchAgain();
  },
};
