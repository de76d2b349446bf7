import type { FastifyInstance } from 'fastify';
import { beforeEach, describe, expect, it } from 'vitest';
import { createSandbox } from '../../server';
import { signIn } from '../../signIn.testing';

let app: FastifyInstance;
let ann: Record<string, string>;
beforeEach(async () => {
  app = await createSandbox();
  ann = await signIn(app);
});

const send = async (method: 'GET' | 'POST' | 'PUT' | 'DELETE', url: string, payload?: object, headers = {}) => {
  const reply = await app.inject({ method, url, payload, headers: { ...ann, ...headers } });
  return { status: reply.statusCode, ...reply.json() };
};
const readPoints = async () => (await send('GET', '/v6/customer/rewards')).availablePoints;

const [coffee, hotDog, refill] = [
  { offerId: '5201' },
  { offerId: '5206' },
  { offerId: '4101', userOfferId: '100021-4101' },
];

describe('a report of what was used without a network', () => {
  const report = (offers: object[], times: string) =>
    send('PUT', '/v6/customer/offer/activate', { offers }, { 'VRK-redemptionTimes': times });

  it('counts once, however often it comes, and another use of the same offer again', async () => {
    await report([coffee, refill], 'noon,noon');
    await report([coffee, refill], 'noon,noon');
    expect(await readPoints()).toBe(850);
    await report([coffee], 'one');
    expect(await readPoints()).toBe(500);
  });

  it('is taken whole or not at all', async () => {
    expect(await report([coffee, { offerId: 'gone' }], 'noon,noon')).toMatchObject({ status: 404, error: 'RO404' });
    expect(await readPoints()).toBe(1200);
  });
});

it('knows which coupon a register has taken', async () => {
  const { couponCode } = await send('PUT', '/v6/customer/rewards/redeem', hotDog);
  const ask = () => send('POST', '/v6/customer/rewards/coupon/status', { offers: [{ couponCode }] });
  expect(await ask()).toMatchObject({ offerStatuses: [{ couponCode, status: 'ACTIVE' }] });
  await send('POST', '/sandbox/register', { scan: 'reward' });
  expect(await ask()).toMatchObject({ offerStatuses: [{ couponCode, status: 'REDEEMED' }] });
});

it('takes the points of a wish that came twice once', async () => {
  const select = (id: string) =>
    send('POST', '/v6/customerAccount/loyalty/offer/select', coffee, { 'VRK-requestId': id });
  await Promise.all([select('one'), select('one')]);
  expect(await readPoints()).toBe(850);
  await select('two');
  expect(await readPoints()).toBe(500);
});

const selectCoffee = () => send('POST', '/v6/customerAccount/loyalty/offer/select', coffee);
const orderCoffee = () =>
  send('POST', '/v6/orders/bag', {
    storeNumber: '01204',
    menuItems: [{ menuItemUUID: 'medium-house-blend-coffee', menuItemQuantity: 1 }],
  });

it('takes a reward off the order that it fits, and gives its points back with the order', async () => {
  await selectCoffee();
  expect(await send('GET', '/v6/orders/bag')).toMatchObject({
    offers: [{ offerId: '5201', applicability: 'INAPPLICABLE' }],
  });
  const { orderId, storeNumber, ...bag } = await orderCoffee();
  expect(bag.totalDiscount).toBe(bag.subTotal);
  expect(bag.offers[0].applicability).toBeUndefined();

  await send('POST', '/v6/orders/review', { orderId });
  const payment = { paymentMethodId: 1, giftCardId: 31001, storeNumber, deliveryMethod: 0 };
  await send('POST', `/paymentgateway/pg/v6/orders/${orderId}/submit`, payment);
  expect(await readPoints()).toBe(850);
  await send('DELETE', `/v6/orders/${orderId}`);
  expect(await readPoints()).toBe(1200);
});

it('takes rewards off in the app alone: who pays at the register keeps the points', async () => {
  await selectCoffee();
  const { orderId } = await orderCoffee();
  expect(await send('POST', '/v6/orders/review', { orderId, paymentType: 0 })).toMatchObject({
    offers: [],
    totalDiscount: 0,
  });
  expect(await readPoints()).toBe(1200);
});
