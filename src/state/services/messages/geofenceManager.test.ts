import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DeliveryMethods } from '#/foundation/constants';
import { plainStorage } from '#/platform/plainStorage';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { forgetOrderNewsEpic } from '#/state/epics/messages/orderNews';
import { setUserInfo } from '#/state/services/session/credentials';
import { serve, signIn } from '#/state/store.testing';
import { GeofenceManager, type LaneOrder } from './geofenceManager';

const notes = vi.hoisted((): string[] => []);
vi.mock('#/platform/push', async original => ({
  ...(await original<object>()),
  showNote: async ({ body }: { body: string }) => void notes.push(body),
}));

const NOON = new Date('2026-03-10T12:00:00Z');
const at = (minutes: number) => new Date(NOON.getTime() + minutes * 60_000).toISOString();
const store = { latitude: 38.84, longitude: -97.6 };

const order: LaneOrder = {
  ...store,
  orderId: '7',
  storeId: '00342',
  storeName: 'Ruvo 12th Avenue',
  storeAddress: '1730 12th Avenue',
  orderName: 'Ann H.',
  asapOrder: false,
  pickupTimeTextOnly: '12:10pm',
  readyTimeWindow: at(0),
  expiryTime: at(40),
  gorvaneLiveActivityEnabled: false,
};

function drive(latitude: number) {
  localStorage.setItem('ruvoPhonePlace', `${latitude},${store.longitude}`);
  window.dispatchEvent(new StorageEvent('storage', { key: 'ruvoPhonePlace' }));
  return vi.advanceTimersByTimeAsync(10);
}
const HOME = store.latitude + 0.1;
const THERE = store.latitude + 0.001;

beforeEach(async () => {
  vi.useFakeTimers({ now: NOON });
  localStorage.clear();
  localStorage.setItem('ruvoPhonePermissions', JSON.stringify({ location: 'granted' }));
  await drive(HOME);
  notes.length = 0;
});
afterEach(async () => {
  await GeofenceManager.removeAllGeofences();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

async function placeOrder(changes: Partial<LaneOrder> = {}, status = 200) {
  const sent = serve(({ url }) => ({ status: url.endsWith('/pickup') ? status : 200, body: {} }));
  const app = signIn({}, forgetOrderNewsEpic);
  await setUserInfo(app.credentials);
  await GeofenceManager.createGorvaneFenceForOrder({ ...order, ...changes });
  return { ...app, getArrivals: () => sent.filter(({ url }) => url.endsWith('/orders/7/pickup')) };
}

it('tells the store of a car once, however often it comes and goes', async () => {
  const { getArrivals } = await placeOrder();
  await Promise.all([drive(THERE), drive(THERE)]);
  await drive(HOME);
  await drive(THERE);
  expect(getArrivals()).toMatchObject([{ body: { deviceId: '700001', deliveryMethod: DeliveryMethods.GORVANE } }]);
  expect(notes.at(-1)).toMatch(/^You’re here!/);
});

it('sends a customer into the lane of whom the store has not heard', async () => {
  const { getArrivals } = await placeOrder({}, 503);
  await drive(THERE);
  expect(getArrivals()).toHaveLength(1);
  expect(notes.at(-1)).toBe('Pull into the Gorvane Pickup Lane and give your name.');
});

it.each([
  ['still waits', THERE, 1],
  ['has left again', HOME, 0],
])('tells of a car that came too early when its time comes, if it %s', async (_, place, arrivals) => {
  const { getArrivals } = await placeOrder({ readyTimeWindow: at(20), expiryTime: at(60) });
  await drive(THERE);
  await drive(place);
  await vi.advanceTimersByTimeAsync(19 * 60_000);
  expect(getArrivals()).toHaveLength(0);
  await vi.advanceTimersByTimeAsync(2 * 60_000);
  expect(getArrivals()).toHaveLength(arrivals);
});

it('tells at once of a car whose order is wanted as soon as possible', async () => {
  const { getArrivals } = await placeOrder({ asapOrder: true, readyTimeWindow: at(5) });
  await drive(THERE);
  expect(getArrivals()).toHaveLength(1);
});

it('waits for nobody’s car after a sign-out, nor when the order’s time is over', async () => {
  const { getArrivals, dispatch } = await placeOrder();
  dispatch(logoutSuccessAction());
  await drive(THERE);
  expect(getArrivals()).toHaveLength(0);

  await drive(HOME);
  await GeofenceManager.createGorvaneFenceForOrder(order);
  await vi.advanceTimersByTimeAsync(41 * 60_000);
  await GeofenceManager.cleanupExpiredFences();
  expect(await GeofenceManager.listGeofences()).toEqual([]);
});

it('sees a car only where the customer lets it', async () => {
  localStorage.setItem('ruvoPhonePermissions', JSON.stringify({ location: 'blocked' }));
  const { getArrivals } = await placeOrder();
  await drive(THERE);
  expect(getArrivals()).toHaveLength(0);
  localStorage.setItem('ruvoPhonePermissions', JSON.stringify({ location: 'granted' }));
  await GeofenceManager.init();
  await vi.advanceTimersByTimeAsync(10);
  expect(getArrivals()).toHaveLength(1);
});

it('tells the store of a car also where a full phone notes no fence', async () => {
  vi.spyOn(plainStorage, 'setItem').mockRejectedValue(new Error('full'));
  const { getArrivals } = await placeOrder();
  await drive(THERE);
  expect(getArrivals()).toHaveLength(1);
});

it('goes on with the fences of before the app ended', async () => {
  await placeOrder();
  vi.resetModules();
  const restarted = await import('./geofenceManager');
  await restarted.GeofenceManager.init();
  expect(await restarted.GeofenceManager.listGeofences()).toMatchObject([{ id: '7' }]);
});
