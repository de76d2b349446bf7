import type { FastifyInstance } from 'fastify';
import { ageCheckRoutes } from './ageCheck';
import { associateRoutes } from './associates';
import { profileRoutes } from './profile';
import { registrationRoutes } from './registration';
import { socialRoutes } from './social';

/** What the chain knows of a customer, and how somebody becomes one. */
export function accountRoutes(app: FastifyInstance) {
  profileRoutes(app);
  registrationRoutes(app);
  socialRoutes(app);
  associateRoutes(app);
  ageCheckRoutes(app);
}
