/*
 * Sends each event as a JSON beacon, and neither waits for a reply nor reports one.
 */
import type { AnalyticsFields } from './phoneAnalytics';

/** The sandbox plays the service. */
export async function logEvent(name: string, fields: AnalyticsFields): Promise<void> {
  const event = JSON.stringify({ name, fields });
  navigator.sendBeacon?.('/sandbox/analytics/phone', new Blob([event], { type: 'application/json' }));
}
