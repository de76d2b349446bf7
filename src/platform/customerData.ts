import { onAppStateChange } from './appState';
import { type CustomerDataCall, type CustomerDataFields, sendCustomerData } from './customerDataSender';

let writeKey: string | undefined;
let userId: string | undefined;

async function send(type: CustomerDataCall['type'], name: string, fields: CustomerDataFields) {
  if (writeKey !== undefined) await sendCustomerData({ type, name, fields, userId }, writeKey);
}

export const customerData = {
  track: (event: string, fields: CustomerDataFields = {}) => send('track', event, fields),
  screen: (name: string, fields: CustomerDataFields = {}) => send('screen', name, fields),
  identify: (id: string, traits: CustomerDataFields = {}) => {
    userId = id || undefined;
    return send('identify', id, traits);
  },
  /** Forgets the customer. */
  reset: async () => {
    userId = undefined;
  },
};

const noteAppState = (event: string) => customerData.track(event).catch(() => {});

/** Nothing is sent before; asking again changes nothing. */
export function startCustomerData(key: string) {
  if (writeKey !== undefined) return;
  writeKey = key;
  noteAppState('Application Opened');
  onAppStateChange(state => {
    if (state === 'active') noteAppState('Application Opened');
    if (state === 'background') noteAppState('Application Backgrounded');
  });
}
