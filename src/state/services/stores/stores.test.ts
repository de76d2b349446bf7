/*
 * Checks which address, body and token the store services send to the gateway, and how a chosen
 * way to get an order is translated before it is sent. A customer and a guest token are both in
 * the store during each test, so the authorization header shows which of them a call has picked.
 * serve records the requests and answers them.
 */
import { firstValueFrom, type Observable } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { API_HOST_MG } from '#/foundation/config';
import { getAnonymousUserTokenSuccessAction } from '#/state/actions/session/session';
import { setOrderConfiguration } from '#/state/services/bag/orderSetup';
import { createCredentials, serve, signIn, tokenFor } from '#/state/store.testing';
import { getStoreDeliveryDetails, getStoreDetail } from './storeDetails';
import { addFavorites, getStores, getStoresForUnauthenticatedCustomer, removeFavorites } from './stores';

const place = { latitude: 38.84, longitude: -97.61 };
const credentials = createCredentials();
const customer = `Bearer ${credentials.accessToken}`;
const guest = { access_token: tokenFor(60, { guest: true }), token_type: 'Bearer' };

// The guest token goes into the same store that signIn has set up, so it must be dispatched after
// it.
beforeEach(() => {
  signIn(credentials).dispatch(getAnonymousUserTokenSuccessAction(guest));
});
afterEach(() => vi.unstubAllGlobals());

type Call = () => Observable<unknown>;

// A row without an authorization expects the customer's token, and one without a body expects
// none. Some ids hold characters that would change the address if they were sent raw: 7&8 has to
// arrive as 7%268.
it.each<[string, Call, { url: string; authorization?: string; body?: object }]>([
  ['a customer’s search', () => getStores(place), { url: '/application/store/home?lat=38.84&lng=-97.61' }],
  [
    'a guest’s search',
    () => getStoresForUnauthenticatedCustomer(place),
    { url: '/location?limit=10&lat=38.84&lon=-97.61', authorization: `Bearer ${guest.access_token}` },
  ],
  [
    'a new favourite',
    () => addFavorites({ favoriteType: 'STORE', locationID: '00571' }),
    {
      url: '/customer/favorite/location',
      body: { favoriteType: 'STORE', locationID: '00571', customerID: credentials.customerId },
    },
  ],
  [
    'a removed favourite',
    () => removeFavorites({ favoriteID: '7&8' }),
    { url: '/customer/favorite/location?customerID=100021&favoriteID=7%268' },
  ],
  ['a store', () => getStoreDetail('00571/..', true), { url: '/location/store/00571%2F..' }],
  [
    'a store for a guest',
    () => getStoreDetail('00571', false),
    { url: '/location/store/00571', authorization: `Bearer ${guest.access_token}` },
  ],
  ['the ways to get an order', () => getStoreDeliveryDetails('0?'), { url: '/orders/store/0%3F/deliverymethods' }],
])('asks the gateway for %s', async (_, call, { url, authorization = customer, body }) => {
  const sent = serve(() => ({ body: {} }));
  await firstValueFrom(call());
  // An array must match in length too, so this also proves that the call sent one request and no
  // more.
  expect(sent).toMatchObject([{ url: API_HOST_MG + url, body }]);
  expect(sent[0]?.headers.get('authorization')).toBe(authorization);
});

/**
 * A store with a drive-through lane, told by its delivery option.
 */
const lane = {
  coords: null,
  storeNumber: '1',
  address: null,
  deliveryOptions: [{ deliveryMethodDesc: 'DELIVERY_METHOD_GORVANE' }],
};
/**
 * The same store without the lane.
 */
const plain = { ...lane, deliveryOptions: [] };

// The second column is what the customer chose and the last what the gateway is told. At a store
// with a lane, pickup (0) and no choice (-1) both become 3; without the lane pickup stays 0.
// Curbside (1) is sent as pickup (0) during setup and as itself only at checkout. Delivery stays
// 2.
it.each([
  ['no choice yet', -1, lane, 'setup', 3],
  ['pickup', 0, lane, 'setup', 3],
  ['pickup where there is no lane', 0, plain, 'setup', 0],
  ['curbside', 1, lane, 'setup', 0],
  ['delivery', 2, lane, 'setup', 2],
  ['curbside at checkout', 1, lane, 'checkout', 1],
] as const)('sets an order up: %s', async (_, deliveryMethod, store, flow, told) => {
  const sent = serve(() => ({ body: {} }));
  await firstValueFrom(setOrderConfiguration({ deliveryMethod, store, flow }));
  expect(sent).toMatchObject([
    { method: 'PUT', body: { customerId: '100021', storeNumber: '1', deliveryMethod: told } },
  ]);
});
