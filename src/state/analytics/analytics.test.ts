/*
 * Pins down what trackEvent and trackSessionStartEvent hand to logEvent: the choice of screen, the
 * fields left out, the common fields written last, and the silence on failure. logEvent is mocked,
 * while the store is merely watched until the last test makes it throw.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { logEvent } from '#/platform/phoneAnalytics';
import * as storeRef from '#/state/storeRef';
import { trackEvent, trackSessionStartEvent } from './analytics';

vi.mock('#/platform/phoneAnalytics');
vi.mock('#/state/storeRef', { spy: true });

// Resetting also drops queued results such as a rejection, which clearing would keep. The void
// matters: the mock is itself a function, and Vitest would call a function returned from
// beforeEach as cleanup.
beforeEach(() => void vi.mocked(logEvent).mockReset());

const common = { alt_customer_id: '', env: 'DEV', time_stamp: expect.stringMatching(/^\d{4}-.+T.+\.\d{3}Z$/) };

// In the first row app_screen_view is empty and so passed over, and firebaseScreen 'A' then wins
// over firebasescreen 'B', whatever the order of the keys.
it.each([
  ['the screen that is named first', { firebasescreen: 'B', firebaseScreen: 'A', app_screen_view: '' }, 'A'],
  ['the last name that is left', { firebasescreen: 'B' }, 'B'],
  ['no screen for a name under another key', { app_screen_name: 'C' }, 'default'],
  ['no screen at all', undefined, 'default'],
])('records %s', async (_, fields, app_screen_view) => {
  await trackEvent('test', fields);
  expect(logEvent).toHaveBeenCalledExactlyOnceWith('test', { ...fields, ...common, app_screen_view });
});

it('leaves out what has no value, and writes its own fields over the caller’s', async () => {
  // The null inside lines has to survive, since only the values at the top level are looked at.
  const kept = { text: '', count: 0, flag: false, lines: [null] };
  await trackEvent('test', { ...kept, gone: null, missing: undefined, price: Number.NaN, alt_customer_id: 'mine' });
  expect(logEvent).toHaveBeenCalledExactlyOnceWith('test', { ...kept, ...common, app_screen_view: 'default' });
});

it('lets a session start without a screen and a customer of its own', async () => {
  await trackSessionStartEvent('user_authenticated', { altCustomerId: 'a-1' });
  const { env, time_stamp } = common;
  expect(logEvent).toHaveBeenCalledExactlyOnceWith('user_authenticated', { altCustomerId: 'a-1', env, time_stamp });
});

it('fails nobody, whether the service refuses or the store can’t be read', async () => {
  vi.mocked(storeRef.getStoreState).mockImplementation(() => {
    throw new Error('a reducer is running');
  });
  // Rejects the first call only. 'lost' must still resolve, and 'kept' then shows that recording
  // goes on, with an empty customer id because reading the store throws.
  vi.mocked(logEvent).mockRejectedValueOnce(new Error('refused'));
  await trackEvent('lost');
  await trackEvent('kept');
  expect(logEvent).toHaveBeenLastCalledWith('kept', expect.objectContaining({ alt_customer_id: '' }));
});
