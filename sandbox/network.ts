import type { FastifyInstance } from 'fastify';
import { bodyWith } from './schema';
import { errorBody } from './serviceError';

/** The address by which the app finds out whether it is online. */
export function networkCheck(app: FastifyInstance) {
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
