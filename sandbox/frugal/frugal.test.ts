/*
 * Checks frugal answers through real requests, with a new sandbox and sign-in for each test. One
 * test compares the full and the frugal answers to the same calls, the other compares the table
 * with the routes that exist. The send helper reads headers at the time of the call, so a later
 * sign-in takes effect at once.
 */
import type { FastifyInstance, HTTPMethods } from 'fastify';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { createSandbox } from '../server';
import { signIn } from '../signIn.testing';
import { frugalAnswers } from '.';

let app: FastifyInstance;
let headers: Record<string, string>;

beforeEach(async () => {
  app = await createSandbox();
  headers = await signIn(app);
});
afterEach(() => app.close());

const send = async (method: 'GET' | 'POST', url: string, payload?: object) =>
  (await app.inject({ method, url, payload, headers })).body;

it('leaves out, once it is a frugal day, what there is none of, what nobody needs, and what nobody reads', async () => {
  const ask = async (locationID: string) => [
    JSON.parse(await send('GET', '/v6/application/preferences')),
    JSON.parse(await send('GET', '/v6/orders/bag')),
    await send('POST', '/v6/customer/favorite/location', { favoriteType: 'STORE', locationID, customerID: '100021' }),
    await send('POST', '/v6/logout'),
  ];
  const full = await ask('00571');
  expect(full).toMatchObject([{ stateList: [], appSupport: {} }, { menuItems: [] }, {}, {}]);
  expect(full[2]).toContain('customerFavoriteID');

  // The last call in ask logged out, so the second round needs a session of its own.
  headers = await signIn(app);
  await send('POST', '/sandbox/frugal', { active: true });
  const { preferences } = full[0];
  // preferences comes back whole, the bag loses its empty menuItems, and the two texts replace
  // their records.
  expect(await ask('01204')).toEqual([{ preferences }, {}, '{}', '']);
});

it('keeps short only what somebody answers', () => {
  const isServed = (route: string) => {
    const [method = '', url = ''] = route.split(' ');
    return app.hasRoute({ method: method as HTTPMethods, url });
  };
  // What is left over are the keys no route serves, so a failure names them.
  expect(Object.keys(frugalAnswers).filter(route => !isServed(route))).toEqual([]);
});
