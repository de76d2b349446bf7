import type { FastifyInstance } from 'fastify';
import { expect, it } from 'vitest';
import { createSandbox } from './server';
import { signIn } from './signIn.testing';

/** The router prints its routes as a tree: each line goes on from the nearest one that is indented less. */
function listRoutes(app: FastifyInstance) {
  const pieces: string[] = [];
  return app
    .printRoutes({ commonPrefix: false })
    .split('\n')
    .flatMap(line => {
      const [, indent = '', piece = '', methods = ''] = line.match(/^([│ ]*)[├└]── (\S*)(?: \((.*)\))?/) ?? [];
      pieces.splice(indent.length / 4, pieces.length, piece);
      return methods.split(', ').map(method => ({ method, url: pieces.join('') }));
    });
}

it('lets no body break a service', async () => {
  const app = await createSandbox();
  await app.ready();
  const routes = listRoutes(app).filter(({ method }) => method === 'POST' || method === 'PUT');
  expect(routes).toContainEqual({ method: 'POST', url: '/v6/customer/favorite/location' });

  const broken = [];
  for (const { method, url } of routes as { method: 'POST' | 'PUT'; url: string }[]) {
    // Anew each time: some of them sign the customer out.
    const headers = { ...(await signIn(app)), 'content-type': 'application/json' };
    for (const payload of ['null', '[null]', '"text"', '{}', '{"half']) {
      const { statusCode } = await app.inject({ method, url, headers, payload });
      if (statusCode >= 500) broken.push(`${method} ${url} ${payload}`);
    }
  }
  expect(broken).toEqual([]);
});
