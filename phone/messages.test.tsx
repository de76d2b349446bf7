import { expect, it } from '@jest/globals';
import { GeofenceManager } from '../src/state/services/messages/geofenceManager';
import { driveToStore, sendMessage } from './outside';
import { see, signIn, tap } from './walk';

it('tells that an order is ready, and sees a car come', async () => {
  await signIn();
  sendMessage({
    title: 'Your Ruvo order',
    body: 'Your order will be ready shortly.',
    data: { contentIDType: 'ORDER_PROCESSED', pushPayloadDetails: '{"orderId":7,"orderNumber":"412"}' },
  });
  await see('Order: #412');
  await tap('OK');

  await GeofenceManager.addCustomFence({ id: '7', name: 'Lane', latitude: 38.84, longitude: -97.6, radiusMeters: 150 });
  await driveToStore();
  expect(GeofenceManager.listGeofences()).toEqual([]);
});
