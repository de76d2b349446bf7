/*
 * Sends analytics events and crash reports to a sandbox and reads them back over HTTP. Each test
 * starts a sandbox of its own, so the lists hold just what that test has sent.
 */
import type { FastifyInstance } from 'fastify';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { createSandbox } from './server';

let app: FastifyInstance;

beforeEach(async () => {
  app = await createSandbox();
});
afterEach(() => app.close());

const post = (url: string, payload: object) => app.inject({ method: 'POST', url, payload });

it('lists the events of all services, newest last', async () => {
  await post('/sandbox/analytics', [{ service: 'phone', name: 'screen_view', fields: { screen: 'Home' } }]);
  // A second request with two services checks that the order holds across requests and within one.
  await post('/sandbox/analytics', [
    { service: 'phone', name: 'login' },
    { service: 'customer-data', name: 'Sign In Completed' },
  ]);

  // A partial match, as the stored events also carry a random id and a time; the number of events
  // must still be exact.
  expect((await app.inject('/sandbox/events')).json()).toMatchObject([
    { service: 'phone', name: 'screen_view', fields: { screen: 'Home' } },
    { service: 'phone', name: 'login' },
    { service: 'customer-data', name: 'Sign In Completed' },
  ]);
});

it('lists the crash reports as they came', async () => {
  await post('/sandbox/reports', { exception: { value: 'no menu' } });

  expect((await app.inject('/sandbox/reports')).json()).toMatchObject([{ exception: { value: 'no menu' } }]);
});

it('refuses an event without a name', async () => {
  // The body is validated before the handler runs, so nothing of it is recorded.
  expect((await post('/sandbox/analytics', [{ service: 'phone', fields: {} }])).statusCode).toBe(400);
  expect((await app.inject('/sandbox/events')).json()).toEqual([]);
});
