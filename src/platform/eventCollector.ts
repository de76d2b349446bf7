import { onAppStateChange } from './appState';
import { buildSettings } from './buildSettings';

const ADDRESS = buildSettings.ANALYTICS_URL;
const GATHERING_MS = 500;

let events: readonly string[] = [];

/** What doesn't arrive is lost: nobody waits for an event. */
function send() {
  if (!ADDRESS || !events.length) return;
  const body = `[${events.join()}]`;
  events = [];
  // Kept alive, so that the last events outlive the page.
  fetch(ADDRESS, { method: 'POST', headers: { 'content-type': 'application/json' }, body, keepalive: true }).catch(
    () => {},
  );
}

onAppStateChange(send);

/**
 * Hands an event to the chain's own collector, which takes what no outside service can take for want of an account.
 * All services share one queue, which keeps their events in order.
 */
export function collectEvent(service: string, name: string, fields: object) {
  if (!ADDRESS) return;
  events = [...events, JSON.stringify({ service, name, fields })];
  if (events.length === 1) setTimeout(send, GATHERING_MS);
}
