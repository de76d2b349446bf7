import type { FastifyInstance } from 'fastify';
import type { Customer } from '../world/customers';
import { requireCustomer } from './guards';

function ageOf(birthdate: string) {
  const now = new Date();
  const born = new Date(birthdate);
  const hadBirthday = now.toISOString().slice(5, 10) >= birthdate.slice(5);
  return now.getUTCFullYear() - born.getUTCFullYear() - (hadBirthday ? 0 : 1);
}

const describeCustomer = ({ customerId, sessionId, birthdate, ...shown }: Customer) => ({
  ...shown,
  age: birthdate && ageOf(birthdate),
});

export function homeRoutes(app: FastifyInstance) {
  app.get('/v6/application/customer/home', async request => {
    const { customer } = await requireCustomer(request);
    // Each of the lists is filled by its own service.
    return {
      ...describeCustomer(customer),
      itemsInCart: 0,
      hasDeliveryAddress: false,
      showStoreNumberPreference: true,
      orders: [],
      giftCards: [],
      verifications: [],
      donationPrompt: { showPrompt: false },
    };
  });

  app.get('/v6/application/customer/recentsAndFavorites', async request => {
    await requireCustomer(request);
    return { favoriteMenuItems: [], recentMenuItems: [] };
  });
}
