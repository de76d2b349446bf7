import { expect, it } from '@jest/globals';
import { waitFor } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';
import { GeofenceManager } from '../src/state/services/messages/geofenceManager';
import { driveToStore, lockScreen, sendMessage } from './outside';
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
  await driveToStore();
  await waitFor(() => expect(lockScreen.size).toBe(0));
  expect(await GeofenceManager.listGeofences()).toEqual([]);
});
