import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance } from 'fastify';
import { bodyWith } from './schema';
import { errorBody } from './serviceError';
import type { Fault } from './world/faults';

declare module 'fastify' {
  interface FastifyRequest {
    losesAnswer: boolean;
    /** How long the service takes for the work that nobody waits for any more. */
    brokenOffFor?: number;
  }
}

function matches({ path }: Fault, asked: string) {
  const [start = '', end] = path.split('*');
  return end === undefined ? asked === path : asked.startsWith(start) && asked.endsWith(end);
}

function takeFault(faults: Fault[], asked: string) {
  const fault = faults.find(candidate => matches(candidate, asked));
  if (!fault) return;
  fault.times -= 1;
  if (fault.times <= 0) faults.splice(faults.indexOf(fault), 1);
  return fault;
}

const failure = (status: number) => (status < 400 ? {} : errorBody(`SE${status}`));

/**
 * Makes the caller's next requests fail, wait or break off. Without `times` only one; faults on the same path come one
 * after another; DELETE ends them all.
 */
export function faultsOnDemand(app: FastifyInstance) {
  app.decorateRequest('losesAnswer', false);
  app.decorateRequest('brokenOffFor');
  app.addHook('onSend', async (request, reply) => {
    if (!request.losesAnswer) return;
    request.raw.socket.resetAndDestroy();
    reply.hijack();
  });

  // Not earlier: the service has to know what it was asked.
  app.addHook('preHandler', async request => {
    if (request.brokenOffFor === undefined) return;
    request.raw.socket.resetAndDestroy();
    await wait(request.brokenOffFor);
  });

  app.addHook('onRequest', async (request, reply) => {
    const path = request.url.split('?', 1)[0] ?? '';
    if (path === '/sandbox/faults' || path === '/sandbox/reset') return;
    const fault = takeFault(request.world.faults, path);
    if (!fault) return;

    const { status, body, delayMs = 0, drop, breakOff = false, loseAnswer = false } = fault;
    request.losesAnswer = loseAnswer || breakOff;
    // A browser sends again by itself, as the app on Android never does, what breaks off before anything has come back. What has
    // come must then end with a reset: after a plain end it would count as an empty answer.
    if (drop || request.losesAnswer) reply.raw.writeProcessing();
    if (breakOff) {
      request.brokenOffFor = delayMs;
      return;
    }
    await wait(delayMs);
    if (drop) {
      request.raw.socket.resetAndDestroy();
      return reply.hijack();
    }
    if (status !== undefined || body !== undefined)
      return reply.code(status ?? 200).send(body ?? failure(status ?? 200));
  });

  app.post<{ Body: Omit<Fault, 'times'> & { times?: number } }>(
    '/sandbox/faults',
    {
      schema: bodyWith(
        { path: 'string' },
        {
          status: 'integer',
          delayMs: 'integer',
          drop: 'boolean',
          breakOff: 'boolean',
          loseAnswer: 'boolean',
          times: 'integer',
        },
      ),
    },
    async ({ world, body }) => {
      world.faults.push({ ...body, times: body.times ?? 1 });
      return world.faults;
    },
  );

  app.delete('/sandbox/faults', async ({ world }) => {
    world.faults = [];
    return world.faults;
  });
}
