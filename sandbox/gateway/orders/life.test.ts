/*
 * Plays placed orders through the HTTP routes of a fresh sandbox while the test decides what time
 * it is. An order is placed, the clock is set forward or a step is posted, and the next request
 * makes the order catch up before it answers. The expectations therefore depend on the waits in
 * life.ts, and changing a wait there shifts the tables here. Home, the order itself, the gift card
 * balance and the pushes are read back to see that they tell the same story.
 */
import type { FastifyInstance } from 'fastify';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox } from '../../server';
import { signIn } from '../../signIn.testing';

let app: FastifyInstance;
let ann: Record<string, string>;
beforeEach(async () => {
  // Date alone is faked, so real timers still run for the server and its promises. The clock
  // stands at noon on 10 March, as months count from 0, and moves when a test sets it.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 10, 12) });
  app = await createSandbox();
  ann = await signIn(app);
});
afterEach(() => void vi.useRealTimers());

const send = async (method: 'GET' | 'POST' | 'PUT' | 'DELETE', url: string, payload?: object) => {
  const reply = await app.inject({ method, url, payload, headers: ann });
  // The HTTP code is called httpStatus because replies bring a status of their own, such as
  // 'success', which would overwrite it in the spread. An empty body adds nothing.
  return { httpStatus: reply.statusCode, ...(reply.body && reply.json()) };
};
const pass = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000);

/**
 * The payment replaces the default as a whole: passing just a paymentMethodId of 0 also drops the
 * gift card, which gives an order that isn't paid in the app.
 */
async function place(deliveryMethod: number, payment: object = { paymentMethodId: 1, giftCardId: 31001 }) {
  const storeNumber = deliveryMethod === 3 ? '00342' : '01204';
  const menuItems = [{ menuItemUUID: 'trail-mix', menuItemQuantity: 1 }];
  const { orderId } = await send('POST', '/v6/orders/bag', { storeNumber, deliveryMethod, menuItems });
  const order = { storeNumber, deliveryMethod, isASAPOrder: true, ...payment };
  await send('POST', `/paymentgateway/pg/v6/orders/${orderId}/submit`, order);
  return orderId;
}

/** What Home says of it, once it is sure that the order says the same. */
async function look(orderId: number) {
  const { orders } = await send('GET', '/v6/application/customer/home');
  const onHome = orders.find((order: { orderId: number }) => order.orderId === orderId);
  const order = await send('GET', `/v6/orders/${orderId}`);
  if (onHome) {
    for (const name of ['orderStatus', 'deliveryMethod', 'parkedLocation', 'delivery', 'receiptDateTime']) {
      expect(order[name], name).toEqual(onHome[name]);
    }
  }
  // The delivery status is dropped when there is none, so other orders compare with two values and
  // deliveries with three.
  return [order.orderStatus, Boolean(onHome), order.delivery?.deliveryStatus].filter(part => part !== undefined);
}

type Push = { data: { contentIDType: string } };
const readPushes = async () => {
  const pushes: Push[] = (await app.inject({ url: '/sandbox/push', headers: ann })).json();
  return pushes.map(({ data }) => data.contentIDType);
};
const arrive = (orderId: number) => send('PUT', '/v6/orders/submit/asap', { orderId, storeNumber: '01204' });
const readBalance = async () => (await send('GET', '/v6/application/customer/home')).giftCards[0].balance;

// The seconds of a row count from the row before it. At the counter the order is accepted at 120
// and collected at 300, so the looks at 125 and 325 fall just after each. At the door the steps
// fall due at 4, 24, 64 and 124, and the looks come at 5, 25, 65 and 125. At the curb nothing
// happens, even after an hour, because nobody has said that they are there.
it.each<[string, number, [seconds: number, ...standing: unknown[]][]]>([
  [
    'at the counter',
    0,
    [
      [0, 'SUBMITTED', true],
      [125, 'COMPLETED_AND_PAID', true],
      [200, 'COMPLETED_AND_PAID', false],
    ],
  ],
  [
    'in the lane',
    3,
    [
      [60, 'SUBMITTED', true],
      [125, 'COMPLETED_AND_PAID', true],
    ],
  ],
  [
    'at the curb',
    1,
    [
      [0, 'SUBMITTED', true],
      [3600, 'SUBMITTED', true],
    ],
  ],
  [
    'at the door',
    2,
    [
      [0, 'SUBMITTED', true, 'PENDING_ORDER'],
      [5, 'COMPLETED_AND_PAID', true, 'CREATED'],
      [20, 'COMPLETED_AND_PAID', true, 'ASSIGNED'],
      [40, 'COMPLETED_AND_PAID', true, 'PICKED_UP'],
      [60, 'COMPLETED_AND_PAID', false, 'DELIVERED'],
    ],
  ],
])('moves an order that is collected %s', async (_, deliveryMethod, way) => {
  const orderId = await place(deliveryMethod);
  for (const [seconds, ...standing] of way) {
    pass(seconds);
    expect(await look(orderId)).toEqual(standing);
  }
});

it('brings an order to the car, once somebody has said where it stands', async () => {
  const orderId = await place(1);
  expect(await arrive(orderId)).toMatchObject({ httpStatus: 200, status: 'success' });
  // Whoever asks again, because no answer came, hears the same.
  expect(await arrive(orderId)).toMatchObject({ status: 'success' });
  const details = await send('GET', `/v6/orders/${orderId}/pickup`);
  expect(details).toMatchObject({ orderId, storeLocation: { storeNumber: '01204', telephone: expect.any(String) } });
  // An hour is far more than any wait, yet the order stays on Home: without a parked location a
  // curbside order has no next step.
  pass(3600);
  expect(await look(orderId)).toEqual(['COMPLETED_AND_PAID', true]);

  await send('POST', `/v6/orders/${orderId}/pickup`, { deliveryMethod: 1, parkedLocation: '05' });
  expect((await send('GET', `/v6/orders/${orderId}`)).parkedLocation).toBe('5');
  // The acceptance has sent no push here. The one that follows a minute later comes from the
  // delivery to the parked car.
  expect(await readPushes()).toEqual([]);
  pass(60);
  expect(await look(orderId)).toEqual(['COMPLETED_AND_PAID', false]);
  expect(await readPushes()).toEqual(['ORDER_PROCESSED']);
  expect(
    (await send('POST', `/v6/orders/${orderId}/pickup`, { deliveryMethod: 1, parkedLocation: '06' })).httpStatus,
  ).toBe(409);
});

it('calls the others once it is ready, and meets nobody at night', async () => {
  // Not paid in the app, so acceptance leaves it at COMPLETED and not at COMPLETED_AND_PAID.
  const orderId = await place(0, { paymentMethodId: 0 });
  expect(await arrive(orderId)).toMatchObject({ status: 'processed' });
  // Exactly the wait of an awaited order. A step that falls due at this very moment is taken, as
  // just later ones are put off.
  pass(5);
  expect(await look(orderId)).toEqual(['COMPLETED', true]);
  expect(await readPushes()).toEqual(['ORDER_PROCESSED']);
  const next = await place(1);
  // The jump of eleven hours can't accept this order by itself, since a curbside order waits for
  // its customer. What is tested is thus the refused arrival alone.
  vi.setSystemTime(new Date(2026, 2, 10, 23));
  expect(await arrive(next)).toMatchObject({ status: 'failure', details: { errorTitle: expect.any(String) } });
  expect(await look(next)).toEqual(['SUBMITTED', true]);
});

it.each([
  ['at the counter', 0, '2026-03-10T12:15'],
  ['at the curb', 1, '2026-03-10T12:15'],
])('makes an order for tomorrow at once for who is %s today', async (_, deliveryMethod, time) => {
  // Asked for tomorrow at 07:30, but the arrival at noon today moves it to 12:15, a quarter of an
  // hour after the standing clock.
  const pickupDateTime = '2026-03-11T07:30:00';
  const orderId = await place(deliveryMethod, { paymentMethodId: 1, giftCardId: 31001, pickupDateTime });
  await arrive(orderId);
  expect((await send('GET', `/v6/orders/${orderId}`)).pickupDateTime).toContain(time);
});

it.each([
  ['noAnswer', 'timeout'],
  ['registerDown', 'failure'],
  ['soldOut', 'unavailable'],
  ['slowStore', 'processed'],
])('answers by %s with %s, and keeps the order', async (trouble, status) => {
  const orderId = await place(1);
  // Set after the order has been placed, so that the arrival is what meets the trouble.
  await send('POST', '/sandbox/orders', { trouble });
  expect(await arrive(orderId)).toMatchObject({ status });
  // No time passes before this look. That matters for slowStore, where an awaited order would be
  // accepted after 60 seconds.
  expect(await look(orderId)).toEqual(['SUBMITTED', true]);
});

it.each([
  [0, ['deny'], 'FAILED', ['ORDER_DENIED']],
  [0, ['cancel'], 'CANCELLED', ['ORDER_FAILURE']],
  [2, ['deny'], 'DELIVERY_ORDER_DENIED', ['DELIVERY_ORDER_DENIED']],
  [2, ['accept', 'noDriver'], 'FAILED', ['DELIVERY_ORDER_PROCESSED', 'DELIVERY_FAILURE']],
])('gives the money back when order %i meets %j', async (deliveryMethod, steps, state, pushes) => {
  const before = await readBalance();
  const orderId = await place(deliveryMethod);
  expect(await readBalance()).toBeLessThan(before);
  // One after the other, because noDriver is refused until the delivery has been accepted.
  for (const step of steps) await send('POST', '/sandbox/orders/life', { step });
  // Leaves out the delivery status, which just the deliveries have.
  expect((await look(orderId)).slice(0, 2)).toEqual([state, false]);
  // Pushes are compared in order: the delivery that finds no driver was first reported as being
  // made.
  expect([await readBalance(), await readPushes()]).toEqual([before, pushes]);
});

it('lets nobody cancel what the store has made', async () => {
  const orderId = await place(0);
  // Acceptance is the border for the customer. The store's own cancel step still works after it,
  // until the order is collected.
  await send('POST', '/sandbox/orders/life', { step: 'accept' });
  expect((await send('DELETE', `/v6/orders/${orderId}`)).httpStatus).toBe(409);
  expect(await look(orderId)).toEqual(['COMPLETED_AND_PAID', true]);
});

it('begins an order of the lane when its car is first seen, however often that is told', async () => {
  const see = (orderId: number) => send('POST', `/v6/orders/${orderId}/pickup`, { deliveryMethod: 3 });
  // A curbside order is no order of the lane, so seeing its car there is a bad request.
  expect(await see(await place(1))).toMatchObject({ httpStatus: 400 });
  const orderId = await place(3);
  expect(await see(orderId)).toMatchObject({ httpStatus: 200, orderId });
  pass(3);
  expect(await see(orderId)).toMatchObject({ httpStatus: 200, orderId });
  pass(3);
  // Six seconds after the first sighting but three after the second: had the second one started
  // the wait of 5 seconds again, the order would still be SUBMITTED. Unseen, it would have waited
  // 120.
  expect(await look(orderId)).toEqual(['COMPLETED_AND_PAID', true]);
});
