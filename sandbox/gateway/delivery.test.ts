/*
 * Checks delivery from the search for an address to the order that goes there, through the
 * sandbox's own routes. The tests share a signed-in customer's headers, and findStore chains the
 * place search to the search for a store.
 */
import type { FastifyInstance } from 'fastify';
import { beforeEach, expect, it } from 'vitest';
import settings from '../../settings/sandbox.json';
import { createSandbox } from '../server';
import { signIn } from '../signIn.testing';

let app: FastifyInstance;
let ben: Record<string, string>;
// A new sandbox for each test keeps addresses and troubles of one test out of the next.
beforeEach(async () => {
  app = await createSandbox();
  ben = await signIn(app, 'ben@example.com');
});

async function send(method: 'GET' | 'POST' | 'PUT', url: string, payload?: object, headers = {}) {
  const reply = await app.inject({ method, url, payload, headers: { ...ben, ...headers } });
  return reply.json();
}

/**
 * Takes the first suggestion for the text and passes its place_id on in a header, so the text must
 * match at least one place.
 */
async function findStore(text: string) {
  const query = { key: settings.GOOGLE_PLACES_API_KEY, input: text };
  const { predictions } = (await app.inject({ url: '/google/maps/api/place/autocomplete/json', query })).json();
  return send('GET', '/v6/delivery/stores/nearest', undefined, { 'VRK-placeId': predictions[0].place_id });
}

it('takes longer the further it is, and goes neither everywhere nor at every hour', async () => {
  const near = await findStore('940 linden');
  const further = await findStore('1020 main');
  // Both addresses get the same store, so the longer time below can come from the distance alone.
  expect([near, further].map(({ locations }) => locations[0].storeNumber)).toEqual(['01204', '01204']);
  expect(further.eta).toBeGreaterThan(near.eta);
  expect(await findStore('100 1st ave')).toMatchObject({
    error: 'IAD2040',
    messageDescription: 'Delivery address: 100 1st Avenue, Larkmoor, KS 67496, USA',
  });
  expect(await findStore('1200 birch')).toMatchObject({ error: 'IAD2041' });
  // This address had a store a moment ago, so only the missing drivers can explain the refusal.
  await send('POST', '/sandbox/orders', { trouble: 'driversGone' });
  expect(await findStore('940 linden')).toMatchObject({ error: 'IAD2041' });
});

it('remembers where something was to be brought, and has every order know it', async () => {
  const { addressId, eta } = await findStore('1020 main');
  // Asking about an address gives it an id but doesn't list it. The PUT below does that.
  expect(await send('GET', '/v6/delivery/addresses')).toEqual([]);
  const address = '1020 Main Street';
  await send('PUT', '/v6/delivery/address', { addressId, address, unit: '4b', phoneNumber: '7855550142' });
  await send('PUT', '/v6/orders/store', { storeNumber: '01204', deliveryMethod: 2 });
  expect(await send('GET', '/v6/delivery/addresses')).toMatchObject([{ addressId, address }]);

  const told = { eta, deliveryAddress: address, unit: '4b', deliveryPhoneNumber: '7855550142' };
  expect((await send('GET', '/v6/orders/summary')).delivery).toMatchObject(told);
  const line = { menuItemUUID: 'trail-mix', menuItemQuantity: 1 };
  const bag = await send('POST', '/v6/orders/bag', { storeNumber: '01204', deliveryMethod: 2, menuItems: [line] });
  expect(bag.delivery).toMatchObject(told);
  expect((await send('GET', '/v6/application/customer/home')).hasDeliveryAddress).toBe(true);
});
