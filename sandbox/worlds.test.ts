/*
 * Runs the sandbox server in memory and checks that each browser or phone has its own world, and
 * that worlds outlast a restart. Most tests switch one caller's world offline and then ask for a
 * status: 503 tells an offline world, 204 an online one. Closing the app writes the worlds to a
 * file and the next createSandbox reads them, so a close followed by a create stands for a
 * restart.
 */
import { existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { serialize } from 'node:v8';
import type { FastifyInstance } from 'fastify';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { logIn, signUp } from './identity/logIn';
import { loadWorlds, saveWorlds } from './keptWorlds';
import { createSandbox } from './server';
import { signIn } from './signIn.testing';
import { createWorld } from './world';

const folder = mkdtempSync(join(tmpdir(), 'ruvo-worlds-'));
const worldsFile = join(folder, 'worlds');
let app: FastifyInstance;

beforeEach(async () => {
  app = await createSandbox({ worldsFile });
});
afterEach(async () => {
  // Closing comes first, since it saves the worlds into the folder that is then removed.
  await app.close();
  rmSync(folder, { recursive: true });
});

const goOffline = (headers: Record<string, string>) =>
  app.inject({ method: 'POST', url: '/sandbox/network', headers, payload: { online: false } });
const check = async (headers: Record<string, string>) =>
  (await app.inject({ url: '/generate_204', headers })).statusCode;

/**
 * Another cookie stands before the world's, so the name must also be found in the middle of the
 * header.
 */
const ann = { cookie: 'theme=dark; ruvo_world=ann' };
const ben = { cookie: 'ruvo_world=ben' };

it('gives every browser a world of its own', async () => {
  await goOffline(ann);

  expect(await check(ann)).toBe(503);
  expect(await check(ben)).toBe(204);
});

it('shares nothing that changes between two worlds', () => {
  const records = (thing: unknown, known = new Set<object>()): Set<object> => {
    // The set of known objects ends the walk at cycles, and is the result as well. Functions are
    // passed over.
    if (typeof thing !== 'object' || thing === null || known.has(thing)) return known;
    known.add(thing);
    // What a Map or Set holds is not among its properties, so Object.values would miss it.
    const parts = thing instanceof Map || thing instanceof Set ? [...thing.entries()].flat() : Object.values(thing);
    for (const part of parts) records(part, known);
    return known;
  };
  const others = records(createWorld());
  // Compared by identity: equal contents are fine, but one object in both worlds fails.
  expect([...records(createWorld())].filter(one => others.has(one))).toEqual([]);
});

it('names a new world for every browser that opens a page', async () => {
  // Accepting text/html is what marks a page being opened, and earns a random name instead of one
  // made from address and user agent.
  const open = () => app.inject({ url: '/', headers: { accept: 'text/html,*/*' } });
  const cookies = [await open(), await open()].map(({ cookies: [cookie] }) => cookie?.value);

  expect(new Set(cookies).size).toBe(2);
});

it('keeps the requests of a phone together that has no cookie yet', async () => {
  await goOffline({ 'user-agent': 'a phone' });

  expect(await check({ 'user-agent': 'a phone' })).toBe(503);
  expect(await check({ 'user-agent': 'another phone' })).toBe(204);
});

it('starts the caller’s world afresh, and no other', async () => {
  await goOffline(ann);
  await goOffline(ben);
  // A reset refills the same world object, so the name still leads to it.
  await app.inject({ method: 'POST', url: '/sandbox/reset', headers: ann });

  expect(await check(ann)).toBe(204);
  expect(await check(ben)).toBe(503);
});

it('carries the worlds over a restart', async () => {
  await goOffline(ann);
  await app.close();
  // Assigned to the shared variable, so that afterEach closes the new app.
  app = await createSandbox({ worldsFile });

  expect(await check(ann)).toBe(503);
});

it('knows after a restart what has gone into the bag, and the request that brought it', async () => {
  // Made once, so both requests carry the same sign-in and the same request id.
  const headers = { ...(await signIn(app)), 'VRK-requestId': 'one' };
  const payload = { storeNumber: '01204', menuItems: [{ menuItemUUID: 'trail-mix', menuItemQuantity: 1 }] };
  const add = async () => (await app.inject({ method: 'POST', url: '/v6/orders/bag', headers, payload })).json();
  const order = await add();
  await app.close();
  app = await createSandbox({ worldsFile });

  expect(order.menuItems).toMatchObject([{ menuItemQuantity: 1 }]);
  // The repeated request gets the first answer back, still with a quantity of 1 and not 2.
  expect(await add()).toEqual(order);
});

it('keeps no password that somebody has typed', async () => {
  const world = createWorld();
  const dora = { email: 'dora@example.com', password: 'my one and only' };
  signUp(world, dora);
  saveWorlds(new Map([['dora', { world, seenAt: Date.now() }]]), worldsFile);

  expect(readFileSync(worldsFile).includes(dora.password)).toBe(false);
  const kept = loadWorlds(worldsFile).get('dora');
  expect(kept && logIn(kept.world, dora).account?.email).toBe(dora.email);
  expect(kept && logIn(kept.world, { ...dora, password: 'a guess' }).account).toBeUndefined();
});

it('leaves nothing of worlds from another make, which kept passwords', async () => {
  // Closed before the write, or its own save would replace the file made here.
  await app.close();
  writeFileSync(worldsFile, serialize({ make: 'an earlier one', worlds: new Map([['dora', 'my one and only']]) }));
  expect(loadWorlds(worldsFile).size).toBe(0);
  expect(existsSync(worldsFile)).toBe(false);
});

it('starts with fresh worlds when the old ones can’t be read', async () => {
  await goOffline(ann);
  await app.close();
  writeFileSync(worldsFile, 'half a fi');
  app = await createSandbox({ worldsFile });

  expect(await check(ann)).toBe(204);
});
