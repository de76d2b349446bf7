import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { bodyWith } from './schema';

const KEPT = 2000;

function record<Entry>(entries: Entry[], entry: Entry) {
  entries.push(entry);
  if (entries.length > KEPT) entries.shift();
}

const now = () => new Date().toISOString();

/** Analytics and crash reporting, where nothing leaves the machine: what the app sends can be read back, newest last. */
export function recordServices(app: FastifyInstance) {
  app.post<{ Params: { service: string }; Body: { name: string; fields?: Record<string, unknown> } }>(
    '/sandbox/analytics/:service',
    { schema: bodyWith({ name: 'string' }, { fields: 'object' }) },
    async ({ world, params, body: { name, fields } }, reply) => {
      record(world.records.events, { id: randomUUID(), service: params.service, name, fields, receivedAt: now() });
      return reply.code(204).send();
    },
  );
  app.get<{ Querystring: { latest?: number } }>('/sandbox/events', async ({ world, query: { latest = KEPT } }) =>
    world.records.events.slice(-latest),
  );

  app.post<{ Body: Record<string, unknown> }>(
    '/sandbox/reports',
    { schema: bodyWith({}) },
    async ({ world, body }, reply) => {
      record(world.records.reports, { ...body, receivedAt: now() });
      return reply.code(204).send();
    },
  );
  app.get('/sandbox/reports', async ({ world }) => world.records.reports);
}
