/*
 * Checks the reads of the menu, the search, the kitchen's bad days and the calorie count by
 * injecting requests, with no port opened. Each test builds its own sandbox first, then asks
 * through small helpers that fill in the token, the store and the way of pickup. Several tests
 * flatten the whole menu with readItems and follow pathOf from its entries to their details, so
 * they hold for whatever the menu has and not just for a few known ids.
 */
import type { FastifyInstance } from 'fastify';
import { beforeEach, describe, expect, it } from 'vitest';
import type { SentCategory, SentMenuItem } from '../../src/state/actions/menu/menuRecord';
import { createSandbox } from '../server';

let app: FastifyInstance;
beforeEach(async () => {
  app = await createSandbox();
});

/**
 * The gateway only checks that the token isn't blank, so any text will do.
 */
const headers = { 'X-D-Token': 'a token' };
/**
 * The way of pickup goes into a header and the store into the path, which is where placeOf looks
 * for them.
 */
const ask = (path: string, fulfillmentType = 'PICKUP', store = '01204') =>
  app.inject({ url: `/mobile/api/v1/store/${store}/${path}`, headers: { ...headers, fulfillmentType } });
/**
 * The route merges the payload into the state of the kitchen, so a field left out keeps the value
 * it had.
 */
const upset = (payload: object) => app.inject({ method: 'POST', url: '/sandbox/kitchen', payload });

/**
 * A category's own items come first, then those of its subcategories, at any depth. A missing list
 * counts as empty, because half a menu loses some of them.
 */
const itemsIn = ({ subCategories, menuItems }: SentCategory): SentMenuItem[] => [
  ...(menuItems ?? []).flatMap(item => item ?? []),
  ...(subCategories ?? []).flatMap(category => (category ? itemsIn(category) : [])),
];
const readItems = async (...place: [string?, string?]) => {
  const { categories }: { categories: SentCategory[] } = (await ask('menu', ...place)).json().jsonMenu;
  return categories.flatMap(itemsIn);
};
const namesOf = (things: readonly SentMenuItem[]) => things.map(({ displayName }) => displayName);

const pathOf = ({ isCombo, menuItemUUID }: SentMenuItem) => `menu/${isCombo ? 'combo' : 'menu-item'}/${menuItemUUID}`;

it.each([
  ['01204', 'PICKUP'],
  ['08186', 'PICKUP'],
  ['00633', 'DELIVERY'],
])('tells the same of every item of store %s for %s, wherever one asks', async (store, way) => {
  const items = await readItems(way, store);
  // Guards against an empty menu, over which the loop below would pass without checking anything.
  expect(items.length).toBeGreaterThan(100);
  // What can't be had answers 204 without a body, so there would be nothing to compare.
  for (const item of items.filter(({ isAvailable }) => isAvailable)) {
    const { displayName, imageUrl, price, isProductGroup } = item;
    const reply = (await ask(pathOf(item), way, store)).json();
    if (item.isCombo) {
      // The price isn't compared, because the details of a combo have none.
      expect(reply).toMatchObject({ displayName, imageUrl });
      expect(reply.comboItems.every(({ menuItems }: { menuItems: unknown[] }) => menuItems.length > 0)).toBe(true);
    } else {
      expect(reply.menuItemJson).toMatchObject({ displayName, imageUrl, price, isProductGroup });
    }
  }
});

it('leads from every size and kind to an item of its own', async () => {
  const groups = (await readItems()).filter(({ isProductGroup }) => isProductGroup);
  for (const group of groups) {
    const { menuItemJson } = (await ask(pathOf(group))).json();
    const prices = [];
    for (const { id } of menuItemJson.associatedMenuItems) {
      prices.push((await ask(`menu/menu-item/${id}`)).json().menuItemJson.price);
    }
    // The tile of a group must show its cheapest item: with 2.49, 1.99 and 2.99 it says 1.99. For
    // a group that leads to no item Math.min gives Infinity, so that fails too.
    expect(Math.min(...prices)).toBe(group.price);
  }
});

it('delivers less than it hands over the counter', async () => {
  const [delivered, pickedUp] = [namesOf(await readItems('DELIVERY')), namesOf(await readItems())];
  expect(pickedUp).toEqual(expect.arrayContaining(delivered));
  expect(pickedUp).toContain('Fountain Drink');
  expect(delivered).not.toContain('Fountain Drink');
});

it('finds items by any word of their name, those that begin with it first', async () => {
  // The store number comes without its leading zero, so this also covers the padding in placeOf.
  const search = async (text: string) =>
    namesOf((await ask(`menu/menu-item?storeNumber=1204&search=${text}`, 'PICKUP', '1204')).json().menuItems);
  // The first two begin with the word and rank alike, so they keep their order in the menu; in the
  // third it comes later in the name.
  expect((await search('coffee')).slice(0, 3)).toEqual(['Coffee & Cookie', 'Coffee', 'Iced Coffee']);
  expect(await search('CHEESEST')).toEqual(['Depot Cheesesteak']);
  expect(await search('unicorn')).toEqual([]);
  // A blank text has to find nothing, although every name would match it once findEntries has put
  // a space before both.
  expect(await search('%20')).toEqual([]);
});

// An unknown store is an error, but a store that takes no orders and an item that can't be had are
// ordinary empty replies.
it.each([
  ['without a token', () => app.inject('/mobile/api/v1/store/01204/menu'), 403],
  ['for a store that isn’t there', () => ask('menu', 'PICKUP', '99999'), 400],
  ['for a store that takes no orders', () => ask('menu', 'PICKUP', '00219'), 204],
  ['of an item that nobody knows', () => ask('menu/menu-item/unicorn'), 204],
  ['of an item that is gone for good', () => ask('menu/menu-item/cola-lollipops'), 204],
])('has nothing to tell %s', async (_, request, status) => {
  expect((await request()).statusCode).toBe(status);
});

describe('on a bad day', () => {
  it('has sold out what somebody says, everywhere', async () => {
    await upset({ soldOut: ['club', 'avocado', 'coffee'] });
    const club = (await readItems()).find(({ menuItemUUID }) => menuItemUUID === 'club');
    expect(club?.isAvailable).toBe(false);
    expect((await ask('menu/menu-item/club')).statusCode).toBe(204);
    // Only coffee was named as sold out, so this one has to go along with it.
    expect((await ask('menu/menu-item/small-decaf-coffee')).statusCode).toBe(204);
    expect((await ask('menu/menu-item?search=club')).json().menuItems).toEqual([]);
    // The quotes limit the match to the id as a whole string; a name or note may still mention
    // avocado.
    expect((await ask('menu/menu-item/tuna-salad')).body).not.toContain('"avocado"');
  });

  it('has half a menu, or none', async () => {
    const whole = await readItems();
    await upset({ menu: 'half' });
    const half = await readItems();
    // Every fourth list of items is lost, every third price and every second picture, hence fewer
    // items, and gaps in those that are left.
    expect(half.length).toBeLessThan(whole.length);
    expect(half.some(({ price }) => price === undefined)).toBe(true);
    expect(half.some(({ imageUrl }) => imageUrl === undefined)).toBe(true);
    await upset({ menu: 'none' });
    expect((await ask('menu')).statusCode).toBe(204);
  });
});

it('counts the calories of an item and all that is on it', async () => {
  const condiments = ['club-itself', 'sourdough', 'tomato', 'unicorn'].map(condimentUUID => ({
    condimentUUID,
    isSelected: condimentUUID !== 'tomato',
  }));
  const payload = { menuItem: { menuItemUUID: 'club', condiments } };
  const reply = await app.inject({ method: 'POST', url: '/mobile/api/v1/store/01204/nutrition', headers, payload });
  const { menuItem } = reply.json();
  const [itself, sourdough, tomato, unicorn] = menuItem.condiments.map(
    ({ nutrition }: { nutrition: { calories: { quantity: number } } }) => nutrition.calories.quantity,
  );
  // Tomato isn't selected and unicorn is unknown, so neither adds to the sum. Tomato still gets
  // its own count, and unicorn gets -1.
  expect(menuItem.nutrition.calories.quantity).toBe(itself + sourdough);
  expect(tomato).toBeGreaterThan(0);
  expect(unicorn).toBe(-1);
});
