/*
 * Lets a person or a test look into the order book and steer what happens next. The routes write
 * straight to the shared world: a trouble for the whole book, a mishap on the newest bag, or a
 * step in the life of an order. The app's own routes then read those same objects, as submit does
 * with the trouble 'failed'.
 */
import type { FastifyInstance } from 'fastify';
import { refuse } from '../../serviceError';
import { FIRST_ID, type OrderTrouble, orderTroubles } from '../../world/orders';
import { isUnderWay, type Step, steps, take } from './life';

/** What can become of the newest line while it lies in the bag. */
const mishaps = ['lineGone', 'ingredientGone', 'needsChoice'] as const;

/** What a person or a test can see of the orders, and do to them. */
export function orderControls(app: FastifyInstance) {
  /** The books: what was ordered, and what was taken for it. */
  app.get('/sandbox/orders', async ({ world }) => ({
    placed: world.orderBook.orders.filter(({ placing, orderId }) => placing && orderId > FIRST_ID),
    charges: [...world.purses.values()].flatMap(({ charges }) => charges.filter(({ isRefunded }) => !isRefunded)),
  }));

  app.post<{ Body: { trouble: OrderTrouble } }>(
    '/sandbox/orders',
    { schema: { body: { type: 'object', required: ['trouble'], properties: { trouble: { enum: orderTroubles } } } } },
    async ({ world, body }) => {
      world.orderBook.trouble = body.trouble;
      return body;
    },
  );

  app.post<{ Body: { mishap: (typeof mishaps)[number] } }>(
    '/sandbox/bag',
    { schema: { body: { type: 'object', required: ['mishap'], properties: { mishap: { enum: mishaps } } } } },
    async ({ world, body: { mishap } }) => {
      // The last bag in the book is taken, whoever owns it, and its last line.
      const line = world.orderBook.orders.findLast(({ state }) => state === 'INCART')?.lines.at(-1);
      // A line without ingredients of its own lends the first one of its first component.
      const ingredient = line?.ingredients[0] ?? line?.components[0]?.ingredients[0];
      if (line && mishap === 'lineGone') line.isGone = true;
      else if (ingredient) ingredient.trouble = mishap === 'needsChoice' ? 'needsChoice' : 'gone';
      return { line, ingredient };
    },
  );

  app.post<{ Body: { step: Step | 'hold' } }>(
    '/sandbox/orders/life',
    { schema: { body: { type: 'object', required: ['step'], properties: { step: { enum: [...steps, 'hold'] } } } } },
    async ({ world, body: { step } }) => {
      const underWay = world.orderBook.orders.filter(isUnderWay).toReversed();
      // The search does the work itself: from the newest order on, it tries the step on each until
      // take accepts one. Holding needs no such test and stops at the newest under way.
      const order = underWay.find(one => {
        if (step !== 'hold') return take(world, one, step);
        one.isHeld = true;
        return true;
      });
      if (!order) throw refuse('VE409', 'No order can take this step now.');
      return order;
    },
  );
}
