/*
 * Reports when a geofence for an order is created, detected or expired, each time with the order
 * and store ids. The trackers pick their fields by name, so other properties on the object passed
 * in are not sent.
 */
import { event, type Id } from './event';
import { EventHeaderTags } from './vocabulary';

// Where the drive-through lane notices a customer's arrival.

type Fence = { order_id: Id; store_id: Id };
type NewFence = Fence & {
  /** The order is wanted as soon as possible. */
  asap_order: boolean;
  location_permission: 'always' | 'foreground' | 'blocked' | 'denied' | 'unknown';
};
/**
 * The status is optional; without it the field goes out as undefined.
 */
type MetFence = Fence & { fence_status?: 'success' | 'early' | 'expired' | 'fail' };

export const trackGeofenceCreated = event(
  EventHeaderTags.GEOFENCE_CREATED,
  ({ order_id, store_id, asap_order, location_permission }: NewFence) => ({
    order_id,
    store_id,
    asap_order,
    location_permission,
  }),
);
export const trackGeofenceDetected = event(
  EventHeaderTags.GEOFENCE_DETECTED,
  ({ order_id, store_id, fence_status }: MetFence) => ({ order_id, store_id, fence_status }),
);
export const trackGeofenceExpired = event(EventHeaderTags.GEOFENCE_EXPIRED, ({ order_id, store_id }: Fence) => ({
  order_id,
  store_id,
}));
