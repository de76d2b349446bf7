/*
 * Serves a signed-in customer's own account: reading it, changing its preferences and deleting it.
 * Each route first calls requireCustomer, which yields the customer, account and session that the
 * rest of the work relies on.
 */
import type { FastifyInstance } from 'fastify';
import { bodyWith } from '../schema';
import { describeVerifications } from '../world/customers';
import { requireCustomer } from './guards';

const MONTHS = new Intl.DateTimeFormat('en-US', { month: 'long', timeZone: 'UTC' });

function describeBirthday(birthdate: string) {
  // A date without a time is read as UTC midnight, so the UTC getters and the UTC month name keep
  // the day whatever the machine's time zone: 1990-05-14 gives 14, MAY and 1990.
  const day = new Date(birthdate);
  return { birthDay: day.getUTCDate(), birthMonth: MONTHS.format(day).toUpperCase(), birthYear: day.getUTCFullYear() };
}

export function accountRoutes(app: FastifyInstance) {
  app.get('/v6/customerAccount', async request => {
    const { customer } = await requireCustomer(request);
    const { customerId, altCustomerId, firstName, lastName, emailAddress, phoneNumber, birthdate } = customer;
    return {
      customerId,
      altCustomerId,
      firstName,
      lastName,
      emailAddress,
      phoneNumber,
      ...(birthdate && describeBirthday(birthdate)),
      preferences: [],
      verifications: describeVerifications(customer),
    };
  });

  type Preference = { preferenceCategory: string; description: string };
  app.put<{ Body: { preferences?: Preference[] } }>(
    '/v6/customerAccount',
    { schema: bodyWith({}, { preferences: 'array' }) },
    async request => {
      await requireCustomer(request);
      const isRoundUp = ({ preferenceCategory }: Preference) => preferenceCategory === 'ROUNDUPPREFERENCE';
      // Whatever the answer, it has been asked.
      if (request.body.preferences?.some(isRoundUp)) request.world.questions.asksForDonation = false;
      return {};
    },
  );

  app.delete('/v6/customerAccount', async request => {
    const { customer, account, session } = await requireCustomer(request);
    const { accounts, customers, sessions } = request.world;
    sessions.delete(session.id);
    // indexOf has to find the very objects the world holds: at -1, splice would take out the last
    // entry instead.
    customers.splice(customers.indexOf(customer), 1);
    accounts.splice(accounts.indexOf(account), 1);
    return {};
  });
}
