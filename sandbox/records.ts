/*
 * Keeps analytics events and crash reports in the lists of the request's world and hands them out
 * again. Both lists grow through the same helper, which drops the oldest entry beyond a fixed
 * number.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { bodyWith } from './schema';
import type { AnalyticsEvent } from './world/records';

const KEPT = 2000;

function record<Entry>(entries: Entry[], entry: Entry) {
  entries.push(entry);
  // One entry comes in at a time, so dropping one is enough: 2001 become 2000 again.
  if (entries.length > KEPT) entries.shift();
}

const event = bodyWith({ service: 'string', name: 'string' }, { fields: 'object' });

const now = () => new Date().toISOString();

/** Analytics and crash reporting, where nothing leaves the machine: what the app sends can be read back, newest last. */
export function recordServices(app: FastifyInstance) {
  app.post<{ Body: Pick<AnalyticsEvent, 'service' | 'name' | 'fields'>[] }>(
    '/sandbox/analytics',
    { schema: { body: { type: 'array', items: event.body } } },
    async ({ world, body }, reply) => {
      for (const { service, name, fields } of body) {
        record(world.records.events, { id: randomUUID(), service, name, fields, receivedAt: now() });
      }
      return reply.code(204).send();
    },
  );
  // At least 1, because slice(-0) would return the whole list instead of nothing.
  const howMany = { querystring: { type: 'object', properties: { latest: { type: 'integer', minimum: 1 } } } };
  app.get<{ Querystring: { latest?: number } }>(
    '/sandbox/events',
    { schema: howMany },
    async ({ world, query: { latest = KEPT } }) => world.records.events.slice(-latest),
  );

  app.post<{ Body: Record<string, unknown> }>(
    '/sandbox/reports',
    { schema: bodyWith({}) },
    async ({ world, body }, reply) => {
      // The time is set last, so a receivedAt in the report itself can't replace it.
      record(world.records.reports, { ...body, receivedAt: now() });
      return reply.code(204).send();
    },
  );
  app.get('/sandbox/reports', async ({ world }) => world.records.reports);
}
