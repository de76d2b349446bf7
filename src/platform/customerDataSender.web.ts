/*
 * Hands customer-data calls to the sandbox as beacons, with the type and user id folded into the
 * fields.
 */
import type { CustomerDataCall } from './customerDataSender';

/** The sandbox plays the platform. */
export async function sendCustomerData({ type, name, fields, userId }: CustomerDataCall) {
  const event = JSON.stringify({ name, fields: { ...fields, type, userId } });
  navigator.sendBeacon?.('/sandbox/analytics/customer-data', new Blob([event], { type: 'application/json' }));
}
