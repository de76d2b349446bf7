/*
 * Serves PNGs over HTTP: each route takes a name from the address and passes it to its own drawing
 * function. A drawing is made at the first request and then kept in memory for as long as the app
 * lives. A name that yields nothing ends in a 404.
 */
import { readFileSync } from 'node:fs';
import type { FastifyInstance } from 'fastify';
import { ServiceError } from '../serviceError';
import { type Poster, posters } from '../world/ads';
import { drawDish, drawMark, drawPicture, drawPoster } from './draw';

const posterNamed = new Map<string, Poster>(Object.entries(posters));

function drawNamedPoster(name: string) {
  const poster = posterNamed.get(name);
  return poster && drawPoster(poster);
}

/** How to collect an order: the chain shows what the app has with it. */
const nextSteps: Readonly<Record<string, string>> = {
  next_step_curbside_image: 'nextStepCurbsideImage',
  next_step_curbside_text: 'nextStepCurbsideDesc',
  next_step_instore_paid_image: 'nextStepInStoreImage',
  next_step_instore_paid_text: 'nextStepInStoreDesc',
  next_step_instore_unpaid_image: 'nextStepInstoreUnpaidImage',
  next_step_instore_unpaid_text: 'nextStepInStoreUnPaidDesc',
  next_step_gorvane_text: 'nextStepGorvaneDesc',
  next_step_walkup_image: 'nextStepWalkupImage',
  next_step_walkup_text: 'nextStepWalkupDesc',
  App_Gorvane_Sign_202x170_3X: 'nextStepGorvaneImage',
};

function readNextStep(name: string) {
  // `hasOwn` keeps inherited names such as `constructor` from counting as a step. As only names in
  // the table reach the file path, a request can't choose another file.
  const file = Object.hasOwn(nextSteps, name) ? nextSteps[name] : undefined;
  return file ? readFileSync(new URL(`../../src/images/order-next-step/${file}.png`, import.meta.url)) : undefined;
}

/** Food, stores and campaigns, drawn when first asked for. */
export function pictures(app: FastifyInstance) {
  const drawn = new Map<string, Buffer>();

  const serve = (path: string, draw: (name: string) => Buffer | undefined) =>
    app.get<{ Params: { name: string } }>(path, async ({ url, params: { name } }, reply) => {
      // The query plays no part in the drawing, so `burger.png?w=352` and `burger.png` share one
      // entry. The route's path stays in the key, because a mark and a picture may have the same
      // name.
      const [address = ''] = url.split('?');
      const picture = drawn.get(address) ?? draw(name);
      if (!picture) throw new ServiceError(404, 'SE404', { description: `There is no picture "${name}"` });
      // Comes after the check, so unknown names don't fill the map.
      drawn.set(address, picture);
      return reply.type('image/png').header('cache-control', 'max-age=86400').send(picture);
    });

  serve('/images/:name.png', drawPicture);
  serve('/images/dishes/:name.png', drawDish);
  serve('/images/marks/:name.png', drawMark);
  serve('/images/posters/:name.png', drawNamedPoster);
  // Posters are looked up first, so a poster would win over a next step of the same name.
  serve('/v1/static/:name', name => drawNamedPoster(name) ?? readNextStep(name));
}
