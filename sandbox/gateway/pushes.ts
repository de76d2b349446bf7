import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { bodyWith } from '../schema';
import type { Push } from '../world/pushes';
import { requireCustomer } from './guards';

/** The messaging service. A browser can't be called, so it asks. */
export function pushRoutes(app: FastifyInstance) {
  app.get('/sandbox/push', async ({ world }) => world.pushes.splice(0));
  app.post<{ Body: Omit<Push, 'messageId'> & { messageId?: string } }>(
    '/sandbox/push',
    { schema: bodyWith({ data: 'object' }, { title: 'string', body: 'string', messageId: 'string' }) },
    async ({ world, body: { messageId = randomUUID(), title, body, data } }) => {
      const message = { messageId, title, body, data };
      world.pushes.push(message);
      return message;
    },
  );

  // Anybody may tell of a fence: these two say nothing of a customer.
  for (const path of ['/authStatus', '/geofence-events']) app.post(path, async () => ({}));

  for (const path of ['/v6/iterable/register', '/v6/iterable/event/trackPushOpen', '/v6/live-activity/register']) {
    app.post(path, async request => {
      await requireCustomer(request);
      return {};
    });
  }
}
