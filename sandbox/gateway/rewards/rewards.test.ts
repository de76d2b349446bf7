/*
 * Checks how reward points are spent, earned and given back, by sending requests to a sandbox
 * built anew before each test, so that no test sees another's points. Requests as a customer go
 * through send, and readPoints asks for the balance afterwards. The sums rest on two numbers: Ann
 * starts with 1200 points, and a coffee reward costs her 350. Calls under /sandbox set the scene
 * from outside, such as a register that scans a coupon.
 */
import type { FastifyInstance } from 'fastify';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { createSandbox } from '../../server';
import { signIn } from '../../signIn.testing';
import { pointsOn } from '../../world/rewards/purchases';

let app: FastifyInstance;
let ann: Record<string, string>;
beforeEach(async () => {
  app = await createSandbox();
  ann = await signIn(app);
});

/**
 * Headers given by a test come last and so win over Ann's, which is how the same helper can act
 * for Ben. The reply must be JSON, as its fields are spread beside the status code.
 */
const send = async (method: 'GET' | 'POST' | 'PUT' | 'DELETE', url: string, payload?: object, headers = {}) => {
  const reply = await app.inject({ method, url, payload, headers: { ...ann, ...headers } });
  return { status: reply.statusCode, ...reply.json() };
};
const readPoints = async () => (await send('GET', '/v6/customer/rewards')).availablePoints;

const [coffee, hotDog] = [{ offerId: '5201' }, { offerId: '5206' }];

describe('a report of what was used without a network', () => {
  const report = (offers: object[], id: string) =>
    send('PUT', '/v6/customer/offer/activate', { offers }, { 'VRK-requestId': id });

  it.each([
    ['once by a gateway that knows its id', false, 850],
    ['by a forgetful one each time', true, 500],
  ])('is booked %s', async (_, active, points) => {
    // The same report goes out twice with one id: booked once it leaves 1200 - 350 = 850, booked
    // both times 1200 - 2 * 350 = 500.
    await send('POST', '/sandbox/forgetful', { active });
    await report([coffee], 'one');
    await report([coffee], 'one');
    expect(await readPoints()).toBe(points);
  });

  it('is taken whole or not at all', async () => {
    // The good coffee stands before the unknown offer, so a gateway that booked as it went would
    // have taken 350 points before it failed.
    expect(await report([coffee, { offerId: 'gone' }], 'one')).toMatchObject({ status: 404, error: 'RO404' });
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

// 8.80 holds 88 full ten cents. Binary fractions can't hold 9.78 or 0.98 exactly, so a difference
// a hair under 8.80 must not cost the last point.
it('gives the points of each full ten cents, also after a discount', () => expect(pointsOn(9.78 - 0.98)).toBe(88));

it('takes the points of a wish that came twice once', async () => {
  const select = (id: string) =>
    send('POST', '/v6/customerAccount/loyalty/offer/select', coffee, { 'VRK-requestId': id });
  // Both leave before either is answered, so the second can arrive while the first is still being
  // handled. The new id further down makes a new wish, which costs another 350.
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
  // Nothing has been ordered yet, so the reward is listed without fitting anything.
  expect(await send('GET', '/v6/orders/bag')).toMatchObject({
    offers: [{ offerId: '5201', applicability: 'INAPPLICABLE' }],
  });
  const { orderId, storeNumber, ...bag } = await orderCoffee();
  // The one coffee is the whole order, so a free coffee takes off the full subtotal.
  expect(bag.totalDiscount).toBe(bag.subTotal);
  expect(bag.offers[0].applicability).toBeUndefined();

  await send('POST', '/v6/orders/review', { orderId });
  const payment = { paymentMethodId: 1, giftCardId: 31001, storeNumber, deliveryMethod: 0 };
  await send('POST', `/paymentgateway/pg/v6/orders/${orderId}/submit`, payment);
  // The 350 points stay spent while the order stands, and come back when it is deleted.
  expect(await readPoints()).toBe(850);
  await send('DELETE', `/v6/orders/${orderId}`);
  expect(await readPoints()).toBe(1200);
});

it('takes rewards off in the app alone: who pays at the register keeps the points', async () => {
  await selectCoffee();
  const { orderId } = await orderCoffee();
  // Reviewing with paymentType 0 drops the reward from the order and returns the 350 points that
  // choosing it had taken.
  expect(await send('POST', '/v6/orders/review', { orderId, paymentType: 0 })).toMatchObject({
    offers: [],
    totalDiscount: 0,
  });
  expect(await readPoints()).toBe(1200);
});

it('welcomes who orders in the app for the first time, and shows it with the order', async () => {
  const ben = await signIn(app, 'ben@example.com');
  // Orders one snack and carries it through to delivery, then returns the points it should earn:
  // one for each ten cents of the subtotal, rounded down.
  const order = async () => {
    const { orderId, storeNumber, subTotal } = await send(
      'POST',
      '/v6/orders/bag',
      { storeNumber: '01204', menuItems: [{ menuItemUUID: 'trail-mix', menuItemQuantity: 1 }] },
      ben,
    );
    const payment = { paymentMethodId: 0, storeNumber, deliveryMethod: 0 };
    await send('POST', `/paymentgateway/pg/v6/orders/${orderId}/submit`, payment, ben);
    for (const step of ['accept', 'deliver']) await send('POST', '/sandbox/orders/life', { step }, ben);
    return Math.floor(subTotal * 10);
  };
  const read = async () => (await send('GET', '/v6/customer/rewards', undefined, ben)).availablePoints;
  const points = await order();
  expect(await read()).toBe(350 + points);
  const { transactions } = await send('GET', '/v6/customerAccount/loyalty/transactions', undefined, ben);
  expect(transactions).toMatchObject([{ loyaltyInfo: { pointsEarned: 350 + points } }]);
  // The second order adds only its own points, so the 350 of welcome are counted once.
  await order();
  expect(await read()).toBe(350 + 2 * points);
});

it.each([
  ['is too young', '2012-01-01', 0, 'Must be 18'],
  ['has too few points', '1990-05-14', 1150, 'have 50'],
  ['can enter', '1990-05-14', 0, 'you have 2'],
])('tells at a game’s door who %s', async (_, birthdate, spent, word) => {
  const [year, month, day] = birthdate.split('-');
  const birthday = { birthYear: year, birthMonth: month, birthDay: day };
  expect((await send('PUT', '/v6/customerAccount', birthday)).status).toBe(200);
  // Coffees bring the balance down: 1150 runs the loop four times, at 1150, 800, 450 and 100, and
  // 0 skips it.
  for (let left = spent; left > 0; left -= 350) await send('PUT', '/v6/customer/rewards/redeem', coffee);
  // The page is read as text and not as JSON, so these two calls go past send and carry none of
  // Ann's headers.
  await app.inject({ method: 'POST', url: '/games/road-trip' });
  expect((await app.inject({ url: '/games/road-trip' })).body).toContain(word);
});

it('offers at a register alone, or in the app alone, what is for it', async () => {
  const { bonusOffers, rewardStoreOffers } = await send('GET', '/v6/customer/rewards');
  type Offer = { redemptionChannels: string[]; isAvailableOffline: boolean };
  const offers: Offer[] = [...bonusOffers, ...rewardStoreOffers.flatMap(({ offer }: { offer: Offer[] }) => offer)];
  const mobileOnly = offers.filter(({ redemptionChannels }) => !redemptionChannels.includes('IN_STORE'));
  // Without this, an empty list would let the next check pass with nothing looked at.
  expect(mobileOnly.length).toBeGreaterThan(0);
  expect(mobileOnly.filter(({ isAvailableOffline }) => isAvailableOffline)).toEqual([]);
});

it('neither lists nor gives what ended last night', async () => {
  const lastDay = { offerId: '4105', userOfferId: '100021-4105' };
  const readIds = async () =>
    (await send('GET', '/v6/customer/rewards')).bonusOffers.map(({ offerId }: { offerId: string }) => offerId);
  expect(await readIds()).toContain('4105');
  // Only Date is faked and moved on by a day; real timers keep running, so whatever waits on them
  // still ends.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 24 * 60 * 60_000 });
  ann = await signIn(app);
  expect(await readIds()).not.toContain('4105');
  expect(await send('PUT', '/v6/customer/rewards/redeem', lastDay)).toMatchObject({ status: 404, error: 'RO404' });
  vi.useRealTimers();
});

it('lists on the receipt of an order all that makes up its total', async () => {
  const menuItems = [{ menuItemUUID: 'club', menuItemQuantity: 4 }];
  const order = { storeNumber: '01204', deliveryMethod: 2 };
  const { orderId } = await send('POST', '/v6/orders/bag', { ...order, menuItems });
  await send('POST', '/v6/orders/review', { orderId, promoCodes: ['TREAT2'] });
  // Promo code, tip, round-up and delivery meet in one order, so that the receipt has many kinds
  // of rows to add up.
  const payment = { paymentMethodId: 1, giftCardId: 31001, tip: 1.5, roundUpAccepted: true };
  await send('POST', `/paymentgateway/pg/v6/orders/${orderId}/submit`, { ...order, ...payment });
  for (const step of ['accept', 'deliver']) await send('POST', '/sandbox/orders/life', { step });

  const url = '/v6/customerAccount/loyalty/transaction';
  // The receipt is looked up by a header, the order id with an O before it, and not by the URL.
  const receipt = await send('GET', url, undefined, { 'VRK-transactionPurchaseID': `O${orderId}` });
  const { totalGrossAmount, totalTaxSalesAmount, totalPurchaseAmount, orderCharge, deliveryDetails } = receipt;
  // This fee can be missing, and a single undefined would turn the sum into NaN.
  const { deliveryFee, ruvoDeliveryFee = 0, tip } = deliveryDetails;
  const charges: { orderChargeTitle?: string; orderChargeValue: number }[] = orderCharge;
  const rows = [totalGrossAmount, ruvoDeliveryFee, deliveryFee, tip, totalTaxSalesAmount];
  // Rows are only added, so the discount has to come as a negative value for the sum to meet the
  // total.
  const sum = [...rows, ...charges.map(({ orderChargeValue }) => orderChargeValue)].reduce((one, two) => one + two);
  expect(sum).toBeCloseTo(totalPurchaseAmount, 2);
  expect(charges.map(({ orderChargeTitle }) => orderChargeTitle)).toEqual([
    'Service Fee',
    'Donation',
    'Discounts & Promotions',
  ]);
});
