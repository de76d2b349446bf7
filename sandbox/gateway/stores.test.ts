/*
 * Checks finding stores, their opening hours, favourites, the store of an order and the distance
 * from it, through requests to a new sandbox for each test. Requests go out as Ann unless other
 * headers are passed. The searches start mostly from two places, and the store numbers and counts
 * expected are those of the sandbox's own world.
 */
import type { FastifyInstance } from 'fastify';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { GatewayStore } from '../../src/state/actions/stores/stores';
import { createSandbox } from '../server';
import { signIn, signInAsGuest } from '../signIn.testing';

let app: FastifyInstance;
let ann: Record<string, string>;
beforeEach(async () => {
  app = await createSandbox();
  ann = await signIn(app);
});

/**
 * Headers passed here replace Ann's altogether, so a guest's request carries nothing of hers.
 */
const request = (method: 'GET' | 'POST' | 'PUT' | 'DELETE', url: string, payload?: object, headers = ann) =>
  app.inject({ method, url, payload, headers });
/**
 * Reads the body without looking at the status; tests that care about the status call request.
 */
const read = async (url: string) => (await request('GET', url)).json();
const numbersOf = (stores: GatewayStore[]) => stores.map(({ storeNumber }) => storeNumber);

const larkmoor = '/v6/application/store/home?lat=38.8403&lng=-97.6114';
const tansyCreek = '/v6/application/store/home?lat=38.7636&lng=-97.4553';

describe('a search', () => {
  it('finds the nearest stores first, and none far away', async () => {
    const { nearestStores } = await read(larkmoor);
    // arrayContaining ignores order; the next line pins which store comes first.
    expect(numbersOf(nearestStores)).toEqual(expect.arrayContaining(['01204', '00571', '00342']));
    expect(nearestStores[0].storeNumber).toBe('01204');
    expect(nearestStores).toHaveLength(20);
    expect((await read(tansyCreek)).nearestStores[0].addresses[0].city).toBe('Tansy Creek');
    expect((await read('/v6/application/store/home?lat=0&lng=0')).nearestStores).toEqual([]);
  });

  it('answers a guest with as many as asked for', async () => {
    const guest = await signInAsGuest(app);
    const asGuest = async (url: string) => request('GET', url, undefined, guest);
    expect((await asGuest('/v6/location?limit=10&lat=38.84&lon=-97.61')).json().locations).toHaveLength(10);
    expect((await asGuest('/v6/location/store/00571')).json()).toMatchObject({ storeNumber: '00571' });
    expect((await asGuest(larkmoor)).statusCode).toBe(401);
  });

  it('finds 500 stores when told to', async () => {
    await request('POST', '/sandbox/stores', { found: 500 });
    // The set drops repeats, so 500 different stores are needed and not just 500 entries.
    expect(new Set(numbersOf((await read(larkmoor)).nearestStores)).size).toBe(500);
  });
});

it.each([
  ['00:30', ['00877']],
  ['03:00', []],
  ['12:00', ['00571', '00877']],
  ['22:30', ['00877']],
])('opens and closes its stores by the clock: %s', async (time, open) => {
  // A time without a zone is read as local time, which is what the stores go by.
  vi.useFakeTimers({ now: new Date(`2025-05-02T${time}:00`), toFake: ['Date'] });
  ann = await signIn(app);
  const stores = [];
  for (const number of ['00571', '00877', '01015']) stores.push(await read(`/v6/location/store/${number}`));
  // Put back before the check, so that a wrong result doesn't leave later tests with a stopped
  // clock.
  vi.useRealTimers();
  expect(numbersOf(stores.filter(({ isStoreOpen }) => isStoreOpen))).toEqual(open);
});

it('remembers favourites, ten at most', async () => {
  const favorites = async () => (await read(larkmoor)).favoriteStores;
  const add = (locationID: string) =>
    request('POST', '/v6/customer/favorite/location', { favoriteType: 'STORE', locationID, customerID: '100021' });
  // Ann may already have favourites, so later counts are compared with this one.
  const before = (await favorites()).length;

  const { customerFavoriteID } = (await add('01204')).json();
  // A second request for the same store adds nothing, so the count grows by one and not two.
  await add('01204');
  expect(await favorites()).toHaveLength(before + 1);
  expect((await read(larkmoor)).nearestStores[0]).toMatchObject({ storeNumber: '01204', isFavorite: true });

  const url = `/v6/customer/favorite/location?customerID=100021&favoriteID=${customerFavoriteID}`;
  // The elements are awaited in turn, so the second removal finds the favourite gone.
  expect([(await request('DELETE', url)).statusCode, (await request('DELETE', url)).statusCode]).toEqual([200, 400]);
  expect(await favorites()).toHaveLength(before);

  const { nearestStores } = await read(tansyCreek);
  const replies = [];
  // Twenty stores are tried for ten places, one after another, so the list is full before the
  // last.
  for (const number of numbersOf(nearestStores)) replies.push(await add(String(number)));
  expect(replies.at(-1)?.json()).toMatchObject({ error: 'VE409' });
  expect(await favorites()).toHaveLength(10);
});

it('takes the store of an order, unless it takes none', async () => {
  const choose = (storeNumber: string) =>
    request('PUT', '/v6/orders/store?markStoreAsDefault=true', {
      customerId: '100021',
      storeNumber,
      deliveryMethod: 0,
    });
  expect((await choose('00342')).statusCode).toBe(200);
  expect((await choose('00219')).statusCode).toBe(409);
  // The first choice must still hold, although a refused one came after it.
  expect(await read('/v6/location/store/00342')).toMatchObject({ isLastSelectedForCustomer: true });
  expect((await read('/v6/orders/store/00342/deliverymethods')).deliveryOptions).toContainEqual(
    expect.objectContaining({ deliveryMethodCode: 3, deliveryMethodDesc: 'DELIVERY_METHOD_GORVANE' }),
  );
  expect(numbersOf((await read('/v6/location/recents')).recentStores)).toContain('00571');
});

it('tells who has gone to another store than the order’s how far that one is', async () => {
  const check = (query = '') => request('GET', `/v6/location/verify/01204${query}`);
  // Near the order's store, or without a position, there is nothing to tell, so the answer has no
  // content.
  expect([(await check('?lat=38.8403&lng=-97.6114')).statusCode, (await check()).statusCode]).toEqual([204, 204]);
  // With 0 digits closeTo accepts a distance less than 0.5 away from 10.
  expect((await check('?lat=38.7636&lng=-97.4553')).json()).toMatchObject({
    distance: expect.closeTo(10, 0),
    store: { storeNumber: '01204' },
  });
});
