/*
 * Drives the fuel routes by injected requests, from switching on a pump to the receipt, the push
 * and the balance of the gift card. A new sandbox and a new sign-in come before each test.
 * Balances are compared before and after, so the tests don't depend on what the card holds at the
 * start.
 */
import type { FastifyInstance } from 'fastify';
import { beforeEach, expect, it } from 'vitest';
import { createSandbox } from '../../server';
import { signIn } from '../../signIn.testing';

const AUTHORIZE = '/paymentgateway/pg/v6/fuel/transactions/payment/authorize';
const ROAD_TRIPS = 31001;

let app: FastifyInstance;
let ann: Record<string, string>;
beforeEach(async () => {
  app = await createSandbox();
  ann = await signIn(app);
});

const send = async (method: 'GET' | 'POST', url: string, payload?: object, headers?: Record<string, string>) => {
  const reply = await app.inject({ method, url, payload, headers: { ...ann, ...headers } });
  return { status: reply.statusCode, body: reply.json() };
};

/**
 * The fields are spread last and replace whole keys, so a new pump number leaves store and payment
 * as they are. An undefined preAuthLimit vanishes in the JSON, and the gateway falls back on its
 * own maximum.
 */
const activate = (fields: object = {}, preAuthLimit?: number, headers?: Record<string, string>) =>
  send(
    'POST',
    AUTHORIZE,
    {
      storeNumber: '01204',
      pumpNumber: '7',
      payment: { customerPaymentMethodId: 1, giftCardId: ROAD_TRIPS, preAuthLimit },
      ...fields,
    },
    headers,
  );
const readBalance = async () => {
  const { body } = await send('GET', '/v6/application/customer/paymentMethod?paymentPurpose=fuel');
  return body.paymentMethods.giftCard[0].balance;
};

it('holds the limit, and takes no more than what was fueled', async () => {
  const before = await readBalance();
  const { body } = await activate({}, 20);
  // The full 20 is gone as soon as the pump is on; the unused part returns only when the nozzle is
  // hung up.
  expect(await readBalance()).toBe(before - 20);
  await send('POST', '/sandbox/fuel', { step: 'hangUp', gallons: 2 });
  const receipt = (await send('GET', `/v6/fuel/transactions/${body.transactionId}/detail`)).body;
  expect(receipt.itemDetail.quantity).toBe(2);
  expect(await readBalance()).toBeCloseTo(before - receipt.itemDetail.totalAmount);
  expect((await send('GET', '/sandbox/push')).body).toMatchObject([
    { data: { pushPayloadDetails: JSON.stringify({ transactionId: body.transactionId }) } },
  ]);
});

it('tells nobody else who has signed in on the phone meanwhile', async () => {
  await activate({}, 20);
  await signIn(app, 'ben@example.com');
  await send('POST', '/sandbox/fuel', { step: 'hangUp' });
  expect((await send('GET', '/sandbox/push')).body).toEqual([]);
});

it('has one fill-up a pump, and gives all back when nobody lifts the nozzle', async () => {
  const before = await readBalance();
  // With the same request id the second call gets the first answer again. Without it, the next
  // call meets the pump that is still on and is refused.
  const sentTwice = { 'VRK-requestId': 'one' };
  const first = await activate({}, 20, sentTwice);
  expect((await activate({}, 20, sentTwice)).body).toEqual(first.body);
  expect((await activate({}, 20)).body.error).toBe('FA4011');
  expect((await activate({ pumpNumber: '3' })).body.error).toBe('FA4009');
  expect((await activate({ pumpNumber: '4' })).body.error).toBe('FA4010');
  expect((await activate({ pumpNumber: '70' })).body.error).toBe('FA4004');
  // This step expires the fill-up at once, so the test needn't wait for the real time to pass.
  await send('POST', '/sandbox/fuel', { step: 'wait' });
  expect(await readBalance()).toBe(before);
});

it.each([
  ['around a pump', '38.8403', ['01204']],
  ['a mile out of town', '38.8723', []],
])('finds a store only within the radius: %s', async (_, latitude, found) => {
  // The second latitude is 0.032 degrees off the first, about 3.5 km, far beyond the 250 metres
  // asked for.
  const { body } = await send('GET', `/v6/fuel/home?latitude=${latitude}&longitude=-97.6114&limit=1&radiusMeters=250`);
  expect(body.fuelStores.map(({ storeNumber }: { storeNumber: string }) => storeNumber)).toEqual(found);
});
