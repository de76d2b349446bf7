/*
 * Turns a signed-in account into a customer. Both registering routes share one handler: it gives
 * back the customer an account already has, or else makes one; on the social path the account
 * first gets a new id and the email that was sent. Account and customer are tied by customerId,
 * and both live in the request's world.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { sendVerification } from '../../identity/mail';
import { bodyWith } from '../../schema';
import { refuse } from '../../serviceError';
import type { World } from '../../world';
import { type Account, findOwner } from '../../world/accounts';
import { createCustomer } from '../../world/customers';
import { requireAccount } from '../guards';
import { readCustomer } from './profile';

type NewCustomer = Parameters<typeof readCustomer>[0] & {
  firstName: string;
  lastName: string;
  emailAddress: string;
  rewardCardId?: string;
};

const FIRST_NEW_ID = 200_001;

function register(world: World, account: Account, sent: NewCustomer) {
  const { emailAddress, rewardCardId } = sent;
  const isTaken = world.customers.some(({ rewardsCardNumber }) => rewardsCardNumber === rewardCardId);
  if (isTaken) throw refuse('VE410', 'This rewards card belongs to somebody else.');

  // With 3 customers in the world, the new id is 200004.
  const customerId = String(FIRST_NEW_ID + world.customers.length);
  const { firstName, lastName } = sent;
  // The order matters: readCustomer adds no phone number unless one was sent, so the empty one
  // stays or is replaced.
  const details = { firstName, lastName, emailAddress, phoneNumber: '', ...readCustomer(sent, {}) };
  world.customers.push(
    createCustomer(customerId, { ...details, ...(rewardCardId && { rewardsCardNumber: rewardCardId }) }),
  );
  account.name = `${firstName} ${lastName}`;
  // From here on a repeated request is answered with this id and makes no second customer.
  account.customerId = customerId;
  return customerId;
}

/** From now on the provider knows the account by an id of its own; tokens with the earlier one go on serving. */
function adopt(world: World, account: Account, email: string) {
  const owner = findOwner(world.accounts, email);
  // The account may hold this email already, which is no clash.
  if (owner && owner !== account) {
    throw refuse('VE409', 'This email has an account already.');
  }
  // Done before the id is replaced, or the earlier one would be lost and its tokens would lead
  // nowhere.
  account.earlierIds = [...(account.earlierIds ?? []), account.id];
  account.id = `auth0|${randomUUID()}`;
  account.email = email;
  account.isEmailVerified = false;
  sendVerification(world, account);
}

export function registrationRoutes(app: FastifyInstance) {
  const schema = bodyWith(
    { firstName: 'string', lastName: 'string', emailAddress: 'string' },
    { rewardCardId: 'string', preferences: 'array', verifications: 'array' },
  );

  for (const path of ['/v6/customerAccount', '/v6/customerAccount/social']) {
    app.post<{ Body: NewCustomer }>(path, { schema }, async request => {
      const { account } = await requireAccount(request);
      // The answer to the first request may have been lost.
      if (account.customerId) return { customerID: account.customerId };
      // Before register, so a taken email is refused while there is no customer yet.
      if (path.endsWith('/social')) adopt(request.world, account, request.body.emailAddress);
      return { customerID: register(request.world, account, request.body) };
    });
  }

  app.post('/v6/customerAccount/email-resend', async request => {
    const { account } = await requireAccount(request);
    // A verified account gets the same answer but no mail.
    if (!account.isEmailVerified) sendVerification(request.world, account);
    return {};
  });

  app.post<{ Body: { email: string } }>(
    '/v6/social/verify',
    { schema: bodyWith({ email: 'string' }) },
    async request => {
      await requireAccount(request);
      return { emailFound: findOwner(request.world.accounts, request.body.email) !== undefined };
    },
  );
}
