/*
 * Serves a page with the cards that belong to no customer, and two controls that pay with or lock
 * a customer's first gift card. All of them work on the cards in the request's world, so a lock
 * set here makes the next payment fail, and a card removed from a wallet turns up on the page.
 */
import type { FastifyInstance } from 'fastify';
import { html } from '../../pages/html';
import { sendPage } from '../../pages/page';
import { bodyWith } from '../../schema';
import { refuse } from '../../serviceError';
import type { World } from '../../world';
import type { GiftCard } from '../../world/giftCards';
import { findCustomer } from '../controls';
import { balanceOf, listGiftCards, spend } from './accounts';
import { describeBalance } from './describe';

/**
 * The lookahead wants one more digit after the four, so no space trails at the end:
 * 6006491260310108 becomes 6006 4912 6031 0108.
 */
const inFours = (number: string) => number.replace(/\d{4}(?=\d)/g, '$& ');

const face = (card: GiftCard) => html`
<article class="card">
  <p class="quiet small">$${balanceOf(card).toFixed(2)}${card.isLocked && ', locked'}${!card.isReloadable && ', can’t be reloaded'}</p>
  <h2>${inFours(card.giftCardNumber)}</h2>
  <p>PIN ${card.pin}</p>
</article>`;

/**
 * First means first in the order of the world's list, which the wallet's setasprimary route
 * changes.
 */
const findFirst = (world: World) => {
  const { customerId } = findCustomer(world);
  const [card] = listGiftCards(world, customerId);
  if (!card) throw refuse('GC409', 'You have no gift card.');
  return { card, customerId };
};

/** Cards that somebody has been given, and the app doesn't know yet; and what happens to those that it knows. */
export function drawerRoutes(app: FastifyInstance) {
  app.post<{ Body: { cents: number } }>(
    '/sandbox/gift-cards/pay',
    { schema: bodyWith({ cents: 'integer' }) },
    async ({ world, body }) => {
      const { card, customerId } = findFirst(world);
      spend(world, customerId, body.cents, card.giftCardID);
      // This is the same object that was just charged, so the balance already includes the
      // purchase and any reload that it set off.
      return describeBalance(card);
    },
  );

  app.post<{ Body: { isLocked: boolean } }>(
    '/sandbox/gift-cards/lock',
    { schema: bodyWith({ isLocked: 'boolean' }) },
    async ({ world, body }) => {
      findFirst(world).card.isLocked = body.isLocked;
      return {};
    },
  );

  app.get('/sandbox/drawer', ({ world }, reply) => {
    const cards = world.giftCards.filter(({ customerId }) => !customerId);
    return sendPage(reply, {
      title: 'The cards in your drawer',
      body: html`<main><h1>In your drawer</h1>${cards.map(face)}</main>`,
    });
  });
}
