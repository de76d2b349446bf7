import { createHash, randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { type Inhabited, loadWorlds, saveWorlds } from './keptWorlds';
import { createWorld, type World } from './world';

declare module 'fastify' {
  interface FastifyRequest {
    /** The caller's own world. */
    world: World;
  }
}

const COOKIE = /(?:^|; )ruvo_world=([\w-]{1,64})(?:;|$)/;
const YEAR_SECONDS = 365 * 24 * 60 * 60;
const LONG_GONE_MS = 7 * 24 * 60 * 60 * 1000;

/**
 * A browser opens a page first and has its cookie for all that follows. A phone's app sends several requests before it
 * has heard of a cookie, and they must meet in one world.
 */
function nameNewcomer({ headers, ip }: FastifyRequest) {
  if (headers.accept?.includes('text/html')) return randomUUID();
  return createHash('sha256').update(`${ip} ${headers['user-agent']}`).digest('hex').slice(0, 32);
}

function dropLongGone(worlds: Map<string, Inhabited>) {
  for (const [name, { seenAt }] of worlds) {
    if (seenAt < Date.now() - LONG_GONE_MS) worlds.delete(name);
  }
}

/** Gives each request the world that its browser's cookie names, and a new browser a fresh one. */
export function ownWorlds(app: FastifyInstance, keptIn?: string) {
  const worlds = loadWorlds(keptIn);

  app.decorateRequest('world');
  app.addHook('onRequest', async (request, reply) => {
    const named = request.headers.cookie?.match(COOKIE)?.[1];
    const name = named ?? nameNewcomer(request);
    if (!named) {
      reply.header('set-cookie', `ruvo_world=${name}; Path=/; Max-Age=${YEAR_SECONDS}; HttpOnly; SameSite=Lax`);
    }
    if (!worlds.has(name)) dropLongGone(worlds);
    const world = worlds.get(name)?.world ?? createWorld();
    worlds.set(name, { world, seenAt: Date.now() });
    request.world = world;
  });
  app.addHook('onClose', async () => saveWorlds(worlds, keptIn));

  app.post('/sandbox/reset', async request => {
    Object.assign(request.world, createWorld());
    return { ok: true };
  });
}
