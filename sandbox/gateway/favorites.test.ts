/*
 * Checks recent and favourite items, ads and the campaigns on Home. Nearly everything goes through
 * the sandbox's routes with the headers of one signed-in customer. The order of the recents is
 * tested on a world of its own, where orders can be put together by hand. The small helpers send a
 * request, read both lists and pick items out of them.
 */
import type { FastifyInstance } from 'fastify';
import { beforeEach, expect, it } from 'vitest';
import type { SentSavedItem } from '../../src/state/actions/home/customerHomeItems';
import { createSandbox } from '../server';
import { signIn } from '../signIn.testing';
import { createWorld } from '../world';
import { createOrder } from '../world/orders';
import { findRecents } from '../world/savedItems';

let app: FastifyInstance;
let headers: Record<string, string>;
// The tests add, rename and remove favourites, so each one starts from a new sandbox.
beforeEach(async () => {
  app = await createSandbox();
  headers = await signIn(app);
});

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';
/**
 * Puts /v6/ before the path, so routes outside it, such as /sandbox/ad-reports, are called through
 * app.inject instead.
 */
const send = (method: Method, path: string, payload?: object) =>
  app.inject({ method, url: `/v6/${path}`, payload, headers });
const read = async () => (await send('GET', 'application/customer/recentsAndFavorites')).json();
const namesOf = (saved: SentSavedItem[]) => saved.map(({ alias }) => alias);
/**
 * Looks for the item's own name, which stays when a favourite gets another alias.
 */
const find = (saved: SentSavedItem[], displayName: string) => saved.find(one => one.displayName === displayName);

it('remembers what was ordered, and knows what has become of it', async () => {
  const { recentMenuItems: recents, favoriteMenuItems: favorites } = await read();
  expect(find(recents, 'Porch Light Burger')).toMatchObject({ isReadyForBag: true, isAvailable: true });
  expect(find(recents, 'Oven-roasted Turkey')).toMatchObject({ isReadyForBag: false, isAvailable: true });
  expect(find(recents, 'Loaded Potato Soup')).toMatchObject({ isAvailable: false });
  expect(find(favorites, 'Cola Lollipops')).toMatchObject({ isAvailable: false, isDiscontinued: true });
  expect(find(favorites, 'Lunch Trio')).toMatchObject({ isReadyForBag: true, comboUUID: 'lunch-trio' });
});

it('puts what was ordered last before everything else, and names each thing once', () => {
  const world = createWorld();
  const place = { customerId: '100021', storeNumber: '01204', deliveryMethod: 0 } as const;
  const line = (id: number, entryId: string) => ({
    id,
    entryId,
    quantity: 1,
    ingredients: [],
    components: [],
    isGone: false,
  });
  const placed = createOrder(world.orderBook, place);
  const bag = createOrder(world.orderBook, place);
  // Being submitted is what sets this order apart from the bag, whose state is left as createOrder
  // made it.
  Object.assign(placed, { state: 'SUBMITTED', lines: [line(1, 'fries'), line(2, 'wings')] });
  bag.lines.push(line(3, 'club'));
  world.orderBook.orders.push(placed, bag);

  const recents = findRecents(world, '100021').map(({ entryId }) => entryId);
  // The club from the bag is missing here, because something counts as recent only once it has
  // been ordered.
  expect(recents.slice(0, 3)).toEqual(['fries', 'wings', 'porch-light-burger']);
  expect(recents.filter(id => id === 'fries')).toHaveLength(1);
});

it('keeps a favourite until it is taken away', async () => {
  const { recentMenuItems } = await read();
  const burger = find(recentMenuItems, 'Porch Light Burger');
  // Carries the id of the ordered line, by which the second request below is recognized as the
  // same wish.
  const wish = { menuItemUUID: burger?.menuItemUUID, orderMenuItemId: burger?.orderMenuItemId, alias: 'Burger' };
  const { favoriteId } = (await send('POST', 'favorites/menu', wish)).json();
  // Whoever didn't hear the answer asks again.
  expect((await send('POST', 'favorites/menu', wish)).json()).toMatchObject({ favoriteId });

  await send('PUT', 'favorites/menu', { favoriteId, alias: 'Friday burger', isCombo: false, type: 'RENAME' });
  const renamed = await read();
  // The filter would catch both "Burger" and "Friday burger", so a single result shows that the
  // old alias is gone and that asking twice saved one favourite.
  expect(namesOf(renamed.favoriteMenuItems).filter(name => name?.includes('urger'))).toEqual(['Friday burger']);
  // The recent item keeps its own name and is tied to the favourite by its id.
  expect(find(renamed.recentMenuItems, 'Porch Light Burger')).toMatchObject({ favoriteId });

  await send('DELETE', `favorites/${favoriteId}/menu`);
  expect(namesOf((await read()).favoriteMenuItems)).not.toContain('Friday burger');
  // The first removal already took it away, so the second finds nothing and is refused.
  expect((await send('DELETE', `favorites/${favoriteId}/menu`)).statusCode).toBe(400);
});

it('keeps ten favourites at most, and puts a new one in the place of the one that it replaces', async () => {
  const add = (menuItemUUID: string, more = {}) => send('POST', 'favorites/menu', { menuItemUUID, alias: '', ...more });
  const items = ['fries', 'wings', 'club', 'onion-rings', 'hot-dog', 'corn-dog'];
  // One after another, so that the list fills in a known order. All six fit and the seventh is
  // refused, which means the customer began with 10 - 6 = 4 favourites.
  for (const item of items) expect((await add(item)).statusCode).toBe(200);
  expect((await add('hash-browns')).statusCode).toBe(409);

  const [first, second] = (await read()).favoriteMenuItems;
  // The list is still full, but a replacement doesn't lengthen it and is let through.
  await add('hash-browns', { replacedFavoriteId: first.favoriteId });
  // The new favourite stands where the first one stood, and the second hasn't moved.
  expect(namesOf((await read()).favoriteMenuItems).slice(0, 2)).toEqual(['Hash Browns', second.alias]);
});

it('answers a search for ads with the place that it is for, and hears who looked', async () => {
  const place = { placement: 'menusubcategory', category: 'Snacks & Candy' };
  const { banners, ...echo } = (await send('POST', 'rmn/ads/search', place)).json();
  expect(echo).toMatchObject(place);
  // The picture's address is absolute, and inject needs just its path.
  expect((await app.inject(new URL(banners[0].imageUrl).pathname)).headers['content-type']).toBe('image/png');

  await send('POST', `rmn/ads/report/impression/${banners[0].id}`);
  await send('GET', `rmn/ads/report/click/${banners[0].id}`);
  // The reports come back in the order in which they were sent: the impression as a view, the
  // click as a tap.
  expect((await app.inject('/sandbox/ad-reports')).json()).toMatchObject([{ what: 'view' }, { what: 'tap' }]);
});

it('fills Home with campaigns, and its block with ads', async () => {
  expect((await send('GET', 'application/customer/home/campaign')).json().campaigns.length).toBeGreaterThan(1);
  const block = await send('GET', 'application/appDefaults/type/adBlock?key=ruvo.ad.block.home');
  expect(block.json().appDefaults[0].values).toHaveLength(2);
  // An unknown key gives an empty list rather than an error.
  expect((await send('GET', 'application/appDefaults/type/adBlock?key=none')).json().appDefaults).toEqual([]);
});
