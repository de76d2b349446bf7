import type { FastifyInstance } from 'fastify';
import { ServiceError } from '../serviceError';
import { drawPicture } from './draw';

/** Food, stores and campaigns, drawn when first asked for. */
export function pictures(app: FastifyInstance) {
  const drawn = new Map<string, Buffer>();

  app.get<{ Params: { name: string } }>('/images/:name.png', async ({ params: { name } }, reply) => {
    const picture = drawn.get(name) ?? drawPicture(name);
    if (!picture) throw new ServiceError(404, 'SE404', { description: `There is no picture "${name}"` });
    drawn.set(name, picture);
    return reply.type('image/png').header('cache-control', 'max-age=86400').send(picture);
  });
}
