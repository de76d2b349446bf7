import { collectEvent } from './eventCollector';
import { phone } from './phone';

export type CustomerDataFields = Readonly<Record<string, unknown>>;

/** One message to the customer-data platform, each sent at once. */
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

/** Without a key there is no account to send to. */
export async function sendCustomerData(call: CustomerDataCall, writeKey: string) {
  const { type, name = type, fields, userId } = call;
  if (!writeKey) return collectEvent('customer-data', name, { ...fields, type, userId });
  const timestamp = new Date().toISOString();
  const anonymousId = await phone.getUniqueId();
  const response = await fetch(ADDRESS + type, {
    method: 'POST',
    headers: { authorization: `Basic ${btoa(`${writeKey}:`)}`, 'content-type': 'application/json' },
    body: JSON.stringify({ ...bodyOf(call), userId, anonymousId, timestamp }),
  });
  if (!response.ok) throw new Error(`The customer-data platform answered ${response.status}`);
}
