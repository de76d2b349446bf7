/*
 * Adds social sign-ins to a customer's account, lists them and takes them away. Linking needs two
 * tokens in one request: the customer's own and, in the VRK-socialToken header, that of the
 * account to be taken in.
 */
import type { FastifyInstance } from 'fastify';
import { header } from '../../headers';
import { bodyWith } from '../../schema';
import { refuse } from '../../serviceError';
import type { Account } from '../../world/accounts';
import { requireAccount, requireCustomer } from '../guards';

export function socialRoutes(app: FastifyInstance) {
  /** From now on whoever signs in through the other provider comes in as this customer. */
  app.post('/v6/social/link', async request => {
    const { account } = await requireCustomer(request);
    const { world } = request;
    // The second token is handed over as authorization, so it is checked the same way as a
    // request's own.
    const { account: social } = await requireAccount({
      world,
      headers: { authorization: header(request, 'VRK-socialToken') },
    });
    // Only a bare social account may be taken in: not the customer's own, none with a password and
    // none that has a customer.
    if (social === account || social.password || social.customerId) {
      throw refuse('VE409', 'This sign-in belongs to another account.');
    }
    account.socialIdentities.push(...social.socialIdentities);
    // Its identities live on in the customer's account; if it stayed, two accounts would hold the
    // same ones.
    world.accounts.splice(world.accounts.indexOf(social), 1);
    return {};
  });

  app.get('/v6/social/enrollments', async request => {
    const { account } = await requireCustomer(request);
    return { social_identities: account.socialIdentities };
  });

  app.post<{ Body: { social_identities: Partial<Account['socialIdentities'][number]>[] } }>(
    '/v6/social/unlink',
    { schema: bodyWith({ social_identities: 'array' }) },
    async request => {
      const { account } = await requireCustomer(request);
      const named = request.body.social_identities;
      // Provider and user_id must both match, so another identity at the same provider stays.
      account.socialIdentities = account.socialIdentities.filter(
        ({ provider, user_id }) => !named.some(other => other.provider === provider && other.user_id === user_id),
      );
      return {};
    },
  );
}
