/*
 * Plays a network that fails in several ways, and checks which messages arrive and in what order.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { sendCustomerData } from './customerDataSender';

afterEach(() => vi.unstubAllGlobals());

const track = (name: string) => sendCustomerData({ type: 'track', name, fields: {} }, 'key');

it('sends again what a lost network has held back, in order, and not what was refused for good', async () => {
  // The first message gets no answer, and then 503 when the second sets off a new run. The third's
  // run delivers the first and drops the second on 400. The fourth's run delivers the third, then
  // itself.
  const answers = [undefined, 503, 200, 400];
  const arrived: string[] = [];
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    const status = answers.length ? answers.shift() : 200;
    if (!status) throw new TypeError('Failed to fetch');
    if (status === 200) arrived.push(JSON.parse(body).event);
    return new Response(null, { status });
  });

  await expect(track('first')).rejects.toThrow('Failed to fetch');
  await expect(track('second')).rejects.toThrow('503');
  await expect(track('third')).rejects.toThrow('400');
  await track('fourth');
  expect(arrived).toEqual(['first', 'third', 'fourth']);
});
