import type { FastifyInstance } from 'fastify';
import { ServiceError } from '../serviceError';
import { type Poster, posters } from '../world/ads';
import { drawDish, drawPicture, drawPoster } from './draw';

const posterNamed = new Map<string, Poster>(Object.entries(posters));

function drawNamedPoster(name: string) {
  const poster = posterNamed.get(name);
  return poster && drawPoster(poster);
}

/** Food, stores and campaigns, drawn when first asked for. */
export function pictures(app: FastifyInstance) {
  const drawn = new Map<string, Buffer>();

  const serve = (path: string, draw: (name: string) => Buffer | undefined) =>
    app.get<{ Params: { name: string } }>(path, async ({ url, params: { name } }, reply) => {
      const [address = ''] = url.split('?');
      const picture = drawn.get(address) ?? draw(name);
      if (!picture) throw new ServiceError(404, 'SE404', { description: `There is no picture "${name}"` });
      drawn.set(address, picture);
      return reply.type('image/png').header('cache-control', 'max-age=86400').send(picture);
    });

  serve('/images/:name.png', drawPicture);
  serve('/images/dishes/:name.png', drawDish);
  serve('/images/posters/:name.png', drawNamedPoster);
  serve('/v1/static/:name', drawNamedPoster);
}
