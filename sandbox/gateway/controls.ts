/*
 * Lets a person or a test change how the sandbox behaves while it runs. The routes write straight
 * into the caller's world, which the other routes read, so a change shows with the next request
 * and needs no restart. Where a customer is concerned and no email is given, findCustomer falls
 * back on the newest session. Schemas turn a malformed body away before its handler runs.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { pictureOf } from '../addresses';
import { bodyWith } from '../schema';
import { refuse } from '../serviceError';
import type { World } from '../world';
import { findByEmail, type Refusal, refusals } from '../world/accounts';
import { type UpgradeVerdict, upgradeVerdicts } from '../world/preferences';
import { startSession } from './sessions';

/** Whoever signed in last, unless somebody is named. */
export function findCustomer({ customers, sessions }: World, email?: string) {
  // Sessions come out in the order in which they were added, so the last one is the newest. With
  // no sessions this is undefined, no customer matches, and the refusal below follows.
  const newest = [...sessions.values()].at(-1)?.customerId;
  const customer = customers.find(({ emailAddress, customerId }) =>
    email ? emailAddress === email : customerId === newest,
  );
  if (!customer) throw refuse('VE409', 'Nobody is signed in.');
  return customer;
}

/** What a person or a test can set off, each for the caller's world. */
export function gatewayControls(app: FastifyInstance) {
  app.post<{ Body: { active: boolean; text?: string; checkEveryMs?: number } }>(
    '/sandbox/maintenance',
    { schema: bodyWith({ active: 'boolean' }, { text: 'string', checkEveryMs: 'integer' }) },
    async ({ world, body: { active, text = '', checkEveryMs = world.maintenance.checkEveryMs } }) => {
      // A call without checkEveryMs keeps the current interval, whereas one without a text drops
      // the former text. The default reads world, so world has to stand before body in the
      // parameter's pattern.
      world.maintenance = { active, text, checkEveryMs };
      return world.maintenance;
    },
  );

  app.post<{ Body: { verdict: UpgradeVerdict } }>(
    '/sandbox/upgrade',
    { schema: { body: { type: 'object', required: ['verdict'], properties: { verdict: { enum: upgradeVerdicts } } } } },
    async ({ world, body }) => {
      // The same appSupport goes out with the application preferences, so the app hears the
      // verdict when it next asks for them.
      world.appSupport.userMobileVersionUpgrade = body.verdict;
      return world.appSupport;
    },
  );

  // Keys that are sent are added or overwritten and the others stay, so a preference can be
  // changed here but not removed.
  app.post<{ Body: Record<string, string> }>(
    '/sandbox/preferences',
    { schema: { body: { type: 'object', additionalProperties: { type: 'string' } } } },
    async ({ world, body }) => Object.assign(world.preferences, body),
  );

  app.post<{ Body: { title?: string; description?: string; picture?: string; recurrence?: number } }>(
    '/sandbox/spotlight',
    {
      schema: bodyWith({}, { title: 'string', description: 'string', picture: 'string', recurrence: 'integer' }),
    },
    async request => {
      const {
        title = 'Donut Friday',
        description = 'Buy one, share one: every Friday from 3PM.',
        picture = 'donut',
        recurrence = 1,
      } = request.body;
      const { spotlights } = request.world;
      spotlights.push({
        messageId: randomUUID(),
        title,
        description,
        recurrence,
        imageUrl: pictureOf(request, picture),
      });
      return spotlights;
    },
  );

  app.post<{ Body?: { email?: string } }>('/sandbox/other-device', async ({ world, body }) => {
    const customer = findCustomer(world, body?.email);
    // A fresh random id makes this a session on another device than those the customer already
    // uses.
    const deviceId = startSession(world, customer, randomUUID(), { deviceType: 'iOS' });
    return { customerId: customer.customerId, deviceId };
  });

  app.post<{ Body: { email?: string; refusal?: Refusal } }>(
    '/sandbox/account',
    { schema: { body: { type: 'object', properties: { email: { type: 'string' }, refusal: { enum: refusals } } } } },
    async ({ world, body: { email, refusal } }) => {
      // findCustomer is asked only when no email is given, so an account can be named while nobody
      // is signed in.
      const account = findByEmail(world.accounts, email ?? findCustomer(world).emailAddress);
      if (!account) throw refuse('VE409', `Nobody signs in as ${email}.`);
      // Without a refusal in the body this stores undefined, which lifts an earlier one.
      account.refusal = refusal;
      return { email: account.email, refusal };
    },
  );

  // What the live gateway may be like: a forgetful one ignores the ids of requests, a frugal one leaves out of its answers all
  // that it may.
  for (const [day, flag] of [['forgetful', 'isForgetful'] as const, ['frugal', 'isFrugal'] as const]) {
    // Two passes add /sandbox/forgetful for isForgetful and /sandbox/frugal for isFrugal. The
    // literal types from "as const" are what let world[flag] take a boolean.
    app.post<{ Body: { active: boolean } }>(
      `/sandbox/${day}`,
      { schema: bodyWith({ active: 'boolean' }) },
      async ({ world, body }) => {
        world[flag] = body.active;
        return body;
      },
    );
  }

  app.post<{ Body: { down: boolean } }>(
    '/sandbox/loyalty',
    { schema: bodyWith({ down: 'boolean' }) },
    async ({ world, body }) => {
      world.isLoyaltyDown = body.down;
      return body;
    },
  );
}
