import { collectEvent } from './eventCollector';
import { phone } from './phone';
import { postEvents } from './postEvents';

export type CustomerDataFields = Readonly<Record<string, unknown>>;

/** One message to the customer-data platform. */
export type CustomerDataCall = {
  type: 'track' | 'screen' | 'identify';
  /** Of the event or the screen. */
  name?: string;
  fields: CustomerDataFields;
  userId?: string;
};

const ADDRESS = 'https://api.segment.io/v1/';

const bodyOf = ({ type, name, fields }: CustomerDataCall) => {
  if (type === 'identify') return { traits: fields };
  return type === 'track' ? { event: name, properties: fields } : { name, properties: fields };
};

type Message = { type: string; body: string };

/** What a day without a network leaves; beyond it the oldest go. */
const CAP = 1000;

let waiting: readonly Message[] = [];
let lastRun: Promise<void> = Promise.resolve();

/** These may be over at the next try. Any other refusal is for good, and must not hold up the rest. */
const isPassing = (status: number) => status === 408 || status === 429 || status >= 500;

async function sendWaiting(writeKey: string) {
  for (let next = waiting[0]; next; next = waiting[0]) {
    const message = next;
    const { ok, status } = await postEvents(ADDRESS + message.type, message.body, {
      headers: { authorization: `Basic ${btoa(`${writeKey}:`)}` },
    });
    if (ok || !isPassing(status)) waiting = waiting.filter(other => other !== message);
    if (!ok) throw new Error(`The customer-data platform answered ${status}`);
  }
}

/** Without a key there is no account to send to. What doesn't arrive goes out before the next message. */
export async function sendCustomerData(call: CustomerDataCall, writeKey: string) {
  const { type, name = type, fields, userId } = call;
  if (!writeKey) return collectEvent('customer-data', name, { ...fields, type, userId });
  const timestamp = new Date().toISOString();
  const anonymousId = await phone.getUniqueId();
  const body = JSON.stringify({ ...bodyOf(call), userId, anonymousId, timestamp });
  waiting = [...waiting, { type, body }].slice(-CAP);
  lastRun = lastRun.catch(() => {}).then(() => sendWaiting(writeKey));
  return lastRun;
}
