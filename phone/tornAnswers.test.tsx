/*
 * Checks that an answer whose connection breaks off counts as no answer, with status 0, using a
 * real local server.
 */
import { createServer } from 'node:http';
import { afterAll, beforeAll, expect, it } from '@jest/globals';
import { lastValueFrom } from 'rxjs';
import { send } from '../src/state/services/api/transport';

const WHOLE = '{"points":1285}';

/** Breaks off after as many letters of its answer as the path says. */
const server = createServer(({ url = '' }, reply) => {
  // The length promises all 15 letters, so fewer are known to be incomplete.
  reply.writeHead(200, { 'content-type': 'application/json', 'content-length': WHOLE.length });
  // The wait of 50 ms lets the written part arrive before the connection is destroyed.
  reply.write(WHOLE.slice(0, Number(url.slice(1))), () => setTimeout(() => reply.destroy(), 50));
  reply.flushHeaders();
});

beforeAll(() => new Promise<void>(resolve => server.listen(0, resolve)));
afterAll(() => void server.close());

it.each([0, 8])('takes an answer that breaks off after %i letters for none', async length => {
  const address = server.address();
  const port = typeof address === 'object' ? address?.port : undefined;
  // On an iPhone the played network never finishes reading such a body, so the request needs a
  // timeout.
  const answer = lastValueFrom(send('GET', { url: `http://localhost:${port}/${length}`, timeout: 500 }));
  await expect(answer).rejects.toMatchObject({ status: 0 });
});
