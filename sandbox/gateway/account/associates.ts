/*
 * Links a customer to an associate id and tells whether one is linked. Failed tries are counted on
 * the customer, so the count lasts beyond the request.
 */
import type { FastifyInstance } from 'fastify';
import { bodyWith } from '../../schema';
import { ServiceError } from '../../serviceError';
import { requireCustomer } from '../guards';

const TRIES = 3;

export function associateRoutes(app: FastifyInstance) {
  app.get('/v6/customerAccount/associate', async request => {
    const { associateId } = (await requireCustomer(request)).customer;
    return associateId ? { linked: true, associateStatus: 'active' } : { linked: false };
  });

  app.post<{ Body: { associateId: string; lastName: string } }>(
    '/v6/customerAccount/associate',
    { schema: bodyWith({ associateId: 'string', lastName: 'string', dateOfBirth: 'string' }) },
    async request => {
      const { customer } = await requireCustomer(request);
      const { associateId, lastName } = request.body;
      const tries = customer.associateTries ?? 0;
      // Comes before the look at the id: failures with 0, 1 and 2 tries behind them answer PEV4001
      // and bring the count to 3, after which even a right id gets PEV4002.
      if (tries >= TRIES) {
        throw new ServiceError(409, 'PEV4002', {
          description: 'You have used up your tries. Please ask your store manager.',
          displayType: 'Banner',
        });
      }
      // Both must fit: exactly six digits, and the customer's own last name, whether in capitals
      // or not.
      if (!/^\d{6}$/.test(associateId) || lastName.toLowerCase() !== customer.lastName.toLowerCase()) {
        customer.associateTries = tries + 1;
        throw new ServiceError(409, 'PEV4001', {
          description: 'We know no such associate. The sandbox takes any six digits with your own last name.',
          displayType: 'Banner',
        });
      }
      customer.associateId = associateId;
      return { status: 'Linked' };
    },
  );
}
