/*
 * Takes one signed-in session through a pushed order message and then through two fences that go
 * once they are entered. The helpers from `outside` play the phone's surroundings, and
 * `GeofenceManager` and `lockScreen` show what the app made of them.
 */
import { expect, it } from '@jest/globals';
import { Platform } from 'react-native';
import { GeofenceManager } from '../src/state/services/messages/geofenceManager';
import { driveToStore, leave, lockScreen, places, sendMessage } from './outside';
import { see, signIn, tap } from './walk';

it('tells that an order is ready, and sees a car come', async () => {
  await signIn();
  sendMessage({
    title: 'Your Ruvo order',
    body: 'Your order will be ready shortly.',
    data: { contentIDType: 'ORDER_PROCESSED', pushPayloadDetails: '{"orderNumber":"412"}' },
  });
  await see('Order: #412');
  await tap('OK');

  const circle = { latitude: 38.84, longitude: -97.6, radiusMeters: 150 };
  await GeofenceManager.addCustomFence({ ...circle, id: '7', name: 'Lane', removeOnEntry: true });
  expect([...lockScreen.values()]).toEqual(Platform.OS === 'ios' ? ['Gorvane Pickup'] : []);
  // A phone may put the app to sleep as soon as it says that it is done.
  await driveToStore();
  // `driveToStore` waits for the task of each fence, so both checks run right after it, with no
  // further wait.
  expect(lockScreen.size).toBe(0);
  expect(await GeofenceManager.listGeofences()).toEqual([]);

  // Now a watched position has to end the fence. It is the circle's own centre, 0 of 150 metres
  // away.
  leave.isForAnyTime = false;
  await GeofenceManager.addCustomFence({ ...circle, id: '8', name: 'Lane', removeOnEntry: true });
  places.call({ coords: circle, timestamp: Date.now() });
  expect(await GeofenceManager.listGeofences()).toEqual([]);
});
