/*
 * Adds the customer's id to calls and passes them to the sender. `startCustomerData` sets the key
 * without which calls are dropped; `identify` and `reset` change the id that later calls carry.
 */
import { onAppStateChange } from './appState';
import { type CustomerDataCall, type CustomerDataFields, sendCustomerData } from './customerDataSender';

let writeKey: string | undefined;
let userId: string | undefined;

async function send(call: Omit<CustomerDataCall, 'userId'>) {
  if (writeKey !== undefined) await sendCustomerData({ ...call, userId }, writeKey);
}

export const customerData = {
  track: (event: string, fields: CustomerDataFields = {}) => send({ type: 'track', name: event, fields }),
  screen: (name: string, fields: CustomerDataFields = {}) => send({ type: 'screen', name, fields }),
  identify: (id: string, traits: CustomerDataFields = {}) => {
    // Set before sending, so that the identify call carries the new id already.
    userId = id || undefined;
    return send({ type: 'identify', fields: traits });
  },
  /** Forgets the customer. */
  reset: async () => {
    userId = undefined;
  },
};

/**
 * Nobody awaits these events, so a failure left uncaught would surface as an unhandled rejection.
 */
const noteAppState = (event: string) => customerData.track(event).catch(() => {});

/** Nothing is sent before; asking again changes nothing. */
export function startCustomerData(key: string) {
  if (writeKey !== undefined) return;
  // Must come before the first event, which would be dropped without it.
  writeKey = key;
  noteAppState('Application Opened');
  onAppStateChange(state => {
    if (state === 'active') noteAppState('Application Opened');
    if (state === 'background') noteAppState('Application Backgrounded');
  });
}
