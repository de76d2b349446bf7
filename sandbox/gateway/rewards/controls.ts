/*
 * Serves the sandbox's own side of the rewards: a view of the customer's account, a register that
 * scans an activated reward or rings up a coffee, and the game pages. Each route gets the account
 * through `findCustomerBook`, which also books orders collected since the last look, so even a GET
 * can change the world. Changes are made directly on that shared account object. The game page and
 * its form both ask `findBar`, so what the page shows and what an entry needs follow the same
 * rule.
 */
import type { FastifyInstance } from 'fastify';
import { formStyle } from '../../pages/formStyle';
import { html } from '../../pages/html';
import { sendPage } from '../../pages/page';
import { bodyWith } from '../../schema';
import { refuse, ServiceError } from '../../serviceError';
import type { World } from '../../world';
import { ageOf } from '../../world/customers';
import { countPoints, earnPoints, spendPoints } from '../../world/rewards/points';
import { createPurchase } from '../../world/rewards/purchases';
import { findCustomer } from '../controls';
import { findRewards, punchCards } from './book';

const ADULT = 18;

/** Why the customer can't enter a game; nothing for who can. */
function findBar(world: World, points: number) {
  // Age is settled before points, so a minor is never told how many points are lacking. An empty
  // answer is falsy and means the way is free: with 100 points needed, 99 gives a text and exactly
  // 100 gives none.
  const age = ageOf(findCustomer(world));
  if (age === undefined) return 'Must be 18 to enter. Please add your birthday to your profile first.';
  if (age < ADULT) return 'Must be 18 to enter.';
  const available = countPoints(findCustomerBook(world).points);
  return available < points ? `You need ${points} points to enter, and have ${available}.` : '';
}

const findCustomerBook = (world: World) => findRewards(world, findCustomer(world).customerId);

/** What a cashier can do, and what the book of points says. */
export function registerControls(app: FastifyInstance) {
  app.get('/sandbox/rewards', async ({ world }) => {
    const account = findCustomerBook(world);
    return { ...account, availablePoints: countPoints(account.points) };
  });

  app.post<{ Body: { scan: 'reward' | 'card' } }>(
    '/sandbox/register',
    { schema: bodyWith({ scan: 'string' }) },
    async ({ world, body: { scan } }) => {
      const account = findCustomerBook(world);
      if (scan === 'reward') {
        // Activations are appended as they are made, so the last unscanned one is the newest.
        // Scanning again takes the one before it, until none is left and the 409 follows.
        const reward = account.activations.findLast(({ isScanned }) => !isScanned);
        if (!reward) throw refuse('VE409', 'No reward is activated.');
        reward.isScanned = true;
        return reward;
      }
      const coffee = { name: 'Medium House Blend Coffee', quantity: 1, price: 2.29 };
      // The number comes from the count of purchases: the first on an empty list is R50000, the
      // third R50002. It stays unique only while purchases are added and not removed.
      const purchase = createPurchase(`R${50000 + account.purchases.length}`, new Date().toISOString(), [coffee]);
      account.purchases.push(purchase);
      earnPoints(account.points, purchase.points);
      punchCards(world, account, ['medium-house-blend-coffee']);
      return purchase;
    },
  );

  // The games' own pages, which the app opens inside itself.
  app.get<{ Params: { id: string } }>('/games/:id', ({ world, params }, reply) => {
    const game = world.rewardsGames.find(({ campaignId }) => campaignId === params.id);
    const account = findCustomerBook(world);
    const entries = account.entries.filter(({ campaignId }) => campaignId === params.id).length;
    if (!game) throw new ServiceError(404, 'SE404', { description: 'This game is over.' });
    const bar = findBar(world, game.gamePointsRequired);
    return sendPage(reply, {
      title: game.header,
      style: formStyle,
      body: html`<main><div class="card">
        <h1>${game.header}</h1><p>${game.subheader}. ${game.gamePointsRequired} points an entry; you have ${entries}.</p>
        ${bar ? html`<p><b>${bar}</b></p>` : html`<form method="post"><button>Enter for ${game.gamePointsRequired} points</button></form>`}
      </div></main>`,
    });
  });
  app.post<{ Params: { id: string } }>('/games/:id', ({ world, params }, reply) => {
    const game = world.rewardsGames.find(({ campaignId }) => campaignId === params.id);
    const account = findCustomerBook(world);
    // The bar is checked again here, because points may have gone since the page was drawn. An
    // entry that is barred costs nothing, and the page shown after the redirect gives the reason.
    if (game && !findBar(world, game.gamePointsRequired)) {
      const { campaignId, gameName, gamePointsRequired: points } = game;
      spendPoints(account.points, points);
      account.entries.push({ campaignId, gameName, points, at: new Date().toISOString() });
    }
    // A 303 makes the browser fetch the page with GET, so reloading it doesn't send the form and
    // pay for a second entry.
    return reply.redirect(`/games/${params.id}`, 303);
  });
}
