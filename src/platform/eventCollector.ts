import { onAppStateChange } from './appState';
import { buildSettings } from './buildSettings';
import { postEvents } from './postEvents';
import { quietMoment } from './quietMoment';

const ADDRESS = buildSettings.ANALYTICS_URL;
const GATHERING_MS = 500;
/** A browser sends no more than 64 KB on behalf of a page that is gone. */
const PIECE_BYTES = 60_000;
/** What a day without a network leaves; beyond it the oldest go. */
const CAP = 1000;

let events: readonly string[] = [];
let isSending = false;
let isWaiting = false;

const sizeOf = (text: string) => new TextEncoder().encode(text).length + 1;

/** As many of the oldest as fit together; one that is too large goes alone. */
function takePiece() {
  let size = 0;
  const end = events.findIndex((event, index) => {
    size += sizeOf(event);
    return index > 0 && size > PIECE_BYTES;
  });
  const piece = end < 0 ? events : events.slice(0, end);
  events = events.slice(piece.length);
  return piece;
}

async function deliver(piece: readonly string[]) {
  const body = `[${piece.join()}]`;
  try {
    const { ok } = await postEvents(ADDRESS ?? '', body, {
      // So that the last events outlive the page.
      keepalive: sizeOf(body) <= PIECE_BYTES + 2,
    });
    return ok;
  } catch {
    return false;
  }
}

/** One piece after the other. What doesn't arrive waits in front of the queue for the next event or change of the app. */
async function send() {
  if (!ADDRESS || isSending) return;
  isSending = true;
  let hasArrived = true;
  while (hasArrived && events.length) {
    const piece = takePiece();
    hasArrived = await deliver(piece);
    if (!hasArrived) events = [...piece, ...events].slice(-CAP);
  }
  isSending = false;
}

onAppStateChange(send);

/**
 * Hands an event to the chain's own collector, which takes what no outside service can take for want of an account.
 * All services share one queue, which keeps their events in order.
 */
export function collectEvent(service: string, name: string, fields: object) {
  if (!ADDRESS) return;
  events = [...events, JSON.stringify({ service, name, fields })].slice(-CAP);
  if (isWaiting) return;
  isWaiting = true;
  setTimeout(async () => {
    await quietMoment();
    isWaiting = false;
    send();
  }, GATHERING_MS);
}
