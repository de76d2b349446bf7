/*
 * Checks what the store is told when a car is parked at a spot or noticed in the lane. Both
 * services take the phone's id from the stored credentials, so each test saves these before it
 * subscribes.
 */
import { firstValueFrom } from 'rxjs';
import { afterEach, expect, it, vi } from 'vitest';
import { SecureLocalStorage } from '#/foundation/constants';
import { setSensitiveItem } from '#/foundation/localStorage';
import { createCredentials, serve } from '#/state/store.testing';
import { announceLaneArrival, setPickupDetails } from './curbsideCheckIn';

afterEach(() => void vi.unstubAllGlobals());

// Spots are filled up to two characters, letters included, and a missing one is sent as a single
// 0.
it.each([
  ['5', '05'],
  ['12', '12'],
  ['A', '0A'],
  [undefined, '0'],
])('tells the store of the spot %s as %s', async (parkedLocation, sentSpot) => {
  await setSensitiveItem(SecureLocalStorage.CREDENTIALS, createCredentials());
  const sent = serve(() => ({ body: { orderId: 7 } }));
  await firstValueFrom(setPickupDetails({ orderId: 7, storeNumber: '01204', parkedLocation }));
  expect(sent[0]).toMatchObject({
    method: 'POST',
    url: expect.stringMatching(/\/orders\/7\/pickup$/),
    body: { deviceId: '700001', deliveryMethod: 1, parkedLocation: sentSpot },
  });
});

// The id has to be in the header as well as in the body, and the method is 3 for the lane, where a
// parked car has 1.
it('names the phone whose car is in the lane', async () => {
  await setSensitiveItem(SecureLocalStorage.CREDENTIALS, createCredentials());
  const sent = serve(() => ({ body: {} }));
  await firstValueFrom(announceLaneArrival({ orderId: 7, storeNumber: '01204' }));
  expect(sent[0]?.headers.get('VRK-deviceID')).toBe('700001');
  expect(sent[0]?.body).toEqual({ deviceId: '700001', deliveryMethod: 3 });
});
