import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { createWorld, type World } from './world';

declare module 'fastify' {
  interface FastifyRequest {
    /** The caller's own world. */
    world: World;
  }
}

const COOKIE = 'ruvo_world';

/** Gives each request the world that its browser's cookie names, and a new browser a fresh one. */
export function useWorlds(app: FastifyInstance) {
  const worlds = new Map<string, World>();

  app.decorateRequest('world');
  app.addHook('onRequest', async (request, reply) => {
    const named = request.headers.cookie?.match(new RegExp(`${COOKIE}=([\\w-]+)`))?.[1];
    const name = named ?? randomUUID();
    if (!named) reply.header('set-cookie', `${COOKIE}=${name}; Path=/; HttpOnly; SameSite=Lax`);
    const world = worlds.get(name) ?? createWorld();
    worlds.set(name, world);
    request.world = world;
  });

  app.post('/sandbox/reset', async request => {
    Object.assign(request.world, createWorld());
    return { ok: true };
  });
}
