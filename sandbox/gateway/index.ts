/*
 * Hooks the gateway's groups of routes onto the one Fastify instance that the caller hands in.
 * Each group is called directly and not through app.register, so they share that instance with no
 * scope or prefix of their own between them. Two groups that declared the same method and path
 * would therefore clash while the app is being set up, not when a request comes.
 */
import type { FastifyInstance } from 'fastify';
import { accountRoutes } from './account';
import { applicationRoutes } from './application';
import { gatewayControls } from './controls';
import { deviceRoutes } from './devices';
import { favoriteRoutes } from './favorites';
import { homeRoutes } from './home';
import { itemRoutes } from './items';
import { menuRoutes } from './menu';
import { bagRoutes } from './orders/bag';
import { checkoutRoutes } from './orders/checkout';
import { scheduleRoutes } from './orders/schedule';
import { paymentRoutes } from './payments';
import { pushRoutes } from './pushes';
import { retailMediaRoutes } from './retailMedia';
import { rewardsRoutes } from './rewards';
import { sessionRoutes } from './sessions';
import { socialRoutes } from './social';
import { storeRoutes } from './stores';

/** The chain's gateway as far as signing in and starting up need it. */
export function gateway(app: FastifyInstance) {
  sessionRoutes(app);
  deviceRoutes(app);
  socialRoutes(app);
  applicationRoutes(app);
  accountRoutes(app);
  bagRoutes(app);
  checkoutRoutes(app);
  favoriteRoutes(app);
  homeRoutes(app);
  itemRoutes(app);
  menuRoutes(app);
  paymentRoutes(app);
  pushRoutes(app);
  retailMediaRoutes(app);
  rewardsRoutes(app);
  scheduleRoutes(app);
  storeRoutes(app);
  gatewayControls(app);
}
