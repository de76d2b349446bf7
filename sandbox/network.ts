import type { FastifyInstance } from 'fastify';
import { bodyWith } from './schema';
import { errorBody } from './serviceError';

const SERVICE = /^\/(v\d+|mobile|paymentgateway)\//;

/** The network of the phone: without it no service can be reached. The app asks an address of its own how it stands. */
export function phoneNetwork(app: FastifyInstance) {
  app.addHook('onRequest', async ({ world, url, raw }, reply) => {
    if (world.isOnline || !SERVICE.test(url)) return;
    raw.destroy();
    return reply.hijack();
  });

  app.get('/generate_204', async ({ world }, reply) =>
    world.isOnline ? reply.code(204).send() : reply.code(503).send(errorBody('SE503')),
  );
  app.get('/sandbox/network', async ({ world }) => ({ online: world.isOnline }));
  app.post<{ Body: { online: boolean } }>(
    '/sandbox/network',
    { schema: bodyWith({ online: 'boolean' }) },
    async ({ world, body }) => {
      world.isOnline = body.online;
      return body;
    },
  );
}
