/*
 * Checks the faults that can be planned for the sandbox: false answers, delays, broken connections
 * and lost answers. `plan` posts a fault and `ask` requests a path that otherwise answers 204, so
 * a 204 shows that no fault is left to change the answer. Most tests inject their requests, but
 * those that break a connection listen on a real port and use `fetch`.
 */
import type { FastifyInstance } from 'fastify';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox } from './server';

let app: FastifyInstance;

beforeEach(async () => {
  app = await createSandbox();
});
afterEach(() => app.close());

const plan = (fault: object) => app.inject({ method: 'POST', url: '/sandbox/faults', payload: fault });
const ask = (url = '/generate_204') => app.inject(url);

it.each([
  ['a status', { status: 500 }, 500, 'SE500'],
  ['a status and a body', { status: 409, body: { error: 'OE1' } }, 409, 'OE1'],
  ['a body alone', { body: { error: 'none' } }, 200, 'none'],
])('answers once with %s', async (_, fault, status, error) => {
  await plan({ path: '/generate_204', ...fault });

  // The query is cut off before paths are compared. Without `times` the fault is used up here, so
  // the next request gets its 204.
  const answer = await ask('/generate_204?at=once');
  expect([answer.statusCode, answer.json().error]).toEqual([status, error]);
  expect((await ask()).statusCode).toBe(204);
});

it('lets a late answer through after its delay', async () => {
  await plan({ path: '/generate_204', delayMs: 60 });
  const start = performance.now();

  expect((await ask()).statusCode).toBe(204);
  // Less than the 60 ms asked for, since timers and clocks don't agree to the millisecond.
  expect(performance.now() - start).toBeGreaterThan(50);
});

it('breaks the connection off', async () => {
  await plan({ path: '/generate_204', drop: true });
  const address = await app.listen();

  // Faults belong to the caller's world. Injected requests bear this user agent by default, so
  // `fetch` names itself the same to meet the planned fault.
  await expect(fetch(`${address}/generate_204`, { headers: { 'user-agent': 'lightMyRequest' } })).rejects.toThrow();
});

it.each([
  ['loses an answer after the work is done', { loseAnswer: true }],
  ['works on after the connection has broken off', { breakOff: true, delayMs: 20 }],
])('%s', async (_, fault) => {
  await plan({ path: '/sandbox/preferences', ...fault });
  const url = `${await app.listen()}/sandbox/preferences`;
  const set = (preferences: object) =>
    fetch(url, {
      method: 'POST',
      headers: { 'content-type': 'application/json', 'user-agent': 'lightMyRequest' },
      body: JSON.stringify(preferences),
    });

  await expect(set({ soup: 'on' })).rejects.toThrow();
  // An empty change reads the preferences back. It is repeated because the work may still go on
  // after the caller has lost its connection.
  await vi.waitFor(async () => expect(await (await set({})).json()).toMatchObject({ soup: 'on' }));
});

it('meets all paths with one beginning and end, as often as asked, one fault after another', async () => {
  await plan({ path: '/gen*_204', status: 500, times: 2 });
  await plan({ path: '/generate_204', status: 401 });

  // The requests run in turn. The first fault also matches the third path but is removed after two
  // uses, which leaves the second its one.
  const statuses = [await ask(), await ask(), await ask(), await ask()].map(({ statusCode }) => statusCode);
  expect(statuses).toEqual([500, 500, 401, 204]);
});

it.each(['DELETE /sandbox/faults', 'POST /sandbox/reset'])('ends with %s, which no fault can meet', async request => {
  const [method, url] = request.split(' ') as ['DELETE' | 'POST', string];
  // A lone "*" matches every path, so these two requests get through only because the hook lets
  // them pass before it looks for a fault.
  await plan({ path: '*', status: 500, times: 99 });
  await app.inject({ method, url });

  expect((await ask()).statusCode).toBe(204);
});

it('refuses a fault without a path', async () => {
  const answer = await plan({ status: 500 });

  expect(answer.statusCode).toBe(400);
  expect(answer.json().description).toContain('path');
});
